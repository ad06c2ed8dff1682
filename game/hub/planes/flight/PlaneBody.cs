namespace Airport;

/// <summary>
/// Gives a plane weight and a temper. What is seen follows the plane's own place a little late, so that it swings
/// through corners and starts softly; it bobs in the air, leans into its way, nods when it brakes, and breathes when it
/// stands.
/// </summary>
public sealed class PlaneBody : Component
{
    /// <summary>How fast what is seen catches up, and how stiff the lean is.</summary>
    const float follow = 5, stiff = 7;
    /// <summary>On the ground for so long before a starting plane rises.</summary>
    const float runSeconds = 3;
    /// <summary>Higher up there is no ground below that could show a shadow.</summary>
    const float horizon = 4.5f;

    PlaneMap plane = null!;
    /// <summary>The part that bobs and leans; the rest only follows.</summary>
    public required Node rocking;
    public required AlphaGroup shadow;
    public required Particles dust;
    public required Sprite lids;

    Vector2 place, speed;
    float lean, leaning, squash, squashing, air = 1, run, groundY, clock, blink;
    bool wasOnGround;

    protected override void OnWake() => plane = Node.GetAbove<PlaneMap>()!;
    protected override void OnEnable() => Settle();

    void Settle()
    {
        place = Node.Parent!.Place;
        (speed, lean, leaning, squash, squashing) = (default, 0, 0, 0, 0);
        wasOnGround = plane.PlaneMotor?.IsOnGround ?? false;
        air = wasOnGround ? 0 : 1;
        clock = Chance.Range(0f, 10f);      // no two planes bob in step
        Show();
    }

    protected override void OnLateUpdate()
    {
        float dt = Time.Delta;
        if (dt <= 0) return;
        Vector2 goal = Goal(dt);
        if (Vector2.DistanceSquared(goal, place) > 9) { Settle(); return; }

        Vector2 push = follow * follow * (goal - place) - 2 * follow * speed;
        speed += push * dt;
        place += speed * dt;
        clock += dt;
        Blink(dt);

        bool onGround = plane.PlaneMotor.IsOnGround;
        if (onGround && !wasOnGround) TouchDown();
        wasOnGround = onGround;
        air += ((onGround || IsRolling ? 0 : 1) - air) * Math.Min(1, 2 * dt);

        // it faces left: a nose that points down is a positive angle
        float way = air * Math.Clamp(MathF.Atan2(-speed.Y, Math.Abs(speed.X) + 0.5f) * 180 / MathF.PI * 0.6f, -16, 14);
        float pushed = Math.Clamp((1 - air) * push.X * 1.6f, -5, 5);
        Swing(ref lean, ref leaning, way + pushed, stiff, dt);
        Swing(ref squash, ref squashing, 0, 14, dt);
        Show();
    }

    /// <summary>Where it belongs. A starting plane rolls for a while although its own place rises already.</summary>
    Vector2 Goal(float dt)
    {
        Vector2 own = Node.Parent!.Place;
        if (plane.State != PlaneState.TakeOff) { run = 0; return own; }
        if (run == 0) groundY = own.Y;
        run = Math.Min(1, run + dt / runSeconds);
        return own with { Y = float.Lerp(groundY, own.Y, Eases.InOutSine(run)) };
    }

    bool IsRolling => run is > 0 and < 0.35f;

    internal void PutOn(PlaneEntity model)
    {
        // they lie on the eyes that are painted on the plane
        (string kind, Vector2 eye) = model.Id switch { 1 => ("plane", new(-1.03f, 0.05f)), 6 => ("plane", new(-1.23f, 0.07f)), 11 => ("whale", new(-1.22f, 0.12f)), _ => ("plane", new Vector2(-1.23f, 0.09f)) };
        lids.Picture = new Picture("game/hub/planes/art/eyes_shut").Only(kind).Tinted(model.Colour);
        lids.Node.LocalPosition = new(eye, 0);
    }

    /// <summary>Shuts its eyes for so long.</summary>
    internal void ShutEyes(float seconds) => blink = -seconds;

    /// <summary>A little hop with happy eyes.</summary>
    internal void Rejoice()
    {
        ShutEyes(0.7f);
        squashing = 2.4f;
    }

    void Blink(float dt)
    {
        lids.Alpha = blink < 0 ? 1 : 0;
        bool wasShut = blink < 0;
        blink += wasShut ? dt : -dt;
        if (wasShut && blink >= 0) blink = Chance.Range(1.5f, 5);       // until the next time
        else if (!wasShut && blink <= 0) ShutEyes(0.14f);
    }

    void TouchDown()
    {
        ShutEyes(0.5f);
        squashing = -2.2f;
        dust.Emit(7);
    }

    static void Swing(ref float value, ref float speed, float goal, float stiff, float dt)
    {
        speed += (stiff * stiff * (goal - value) - 1.1f * stiff * speed) * dt;
        value += speed * dt;
    }

    void Show()
    {
        Node.Position = new(place, place.Y * GroundDepth.PerUnit);
        float breath = 0.012f * (1 - air) * MathF.Sin(2.2f * clock);
        rocking.LocalPosition = new(0, air * 0.11f * MathF.Sin(1.7f * clock), 0);
        rocking.LocalAngle = lean + air * 1.8f * MathF.Sin(1.1f * clock);
        rocking.Scale = new(1 - squash / 2, 1 + squash + breath);
        shadow.Alpha = Math.Clamp((horizon - place.Y) / 2, 0, 1);
    }
}
