using MathCustom;
using SkiaSharp;

namespace FlightControl;

/// <summary>A plane of the game: it flies straight on until a child leads it, then finds its way, lands and earns a star.</summary>
public sealed class PlaneController : PoolObject
{
    public enum TypeLand { Big, Small, Helicopter, WaterPlane, AirShips, Balloons }

    /// <summary>How much smaller it looks on the ground, and how long it takes to come down.</summary>
    const float landedSize = 0.6f, landingTime = 4, leaving = 0.3f;
    /// <summary>Beyond the edge of the view by so much it is gone.</summary>
    const float farOutside = 4;

    public required TypeLand CurrentState;
    public required Sprite body;
    /// <summary>The ring around a chosen plane, the exclamation mark of one that has understood, and what the finger touches.</summary>
    public required Node ring, tap;
    public required Animator Attention;
    /// <summary>It flies after this while nobody leads it.</summary>
    public required Node MoveTarget;
    public Node? NightLight;
    public string sound = "zvyk samoleta";

    public float Speed = 2, Boost = 2;
    /// <summary>It flies freely; it is led to a landing place; it is inside a cloud; it is in the sky or was a moment ago.</summary>
    public bool KeepMoving, InUse, InObstacle, UsingInPool;
    public bool isHelicopter;

    Node? target, oldTarget;
    Vector2[] path = [];
    int targetIndex;
    bool hurries;
    float inTheAir;
    Vector2 bounds;
    Routine? following;
    AudioSource engine = null!;

    public string Colour => Node.Tag;
    /// <summary>It can be seen, and waits for somebody to lead it.</summary>
    public bool IsFree => Node.IsActive && !InUse;

    protected override void OnWake()
    {
        engine = Node.Add(new AudioSource());
        inTheAir = body.Lift;
    }

    protected override void OnStart()
    {
        if (!FlightEnterScript.TutorialMode && Camera.Main is { } camera) bounds = new Vector2(farOutside) * Node.Scale + camera.Extent;
    }

    // ---- free flight

    protected override void OnUpdate()
    {
        if (FlightEnterScript.TutorialMode || GameManager.IsOver || !KeepMoving) return;
        Fly(MoveTarget.Place, hurries ? Speed + 1 : Speed);
        Vector2 inside = Vector2.Clamp(Node.Place, -bounds, bounds);
        if (inside == Node.Place) return;
        Node.Place = inside;
        ReusePlane();
    }

    /// <summary>One frame's way towards a point, with the nose turning there.</summary>
    void Fly(Vector2 goal, float speed)
    {
        Vector2 way = goal - Node.Place;
        float step = speed * Time.Delta;
        if (way.Length() > 0.01f)
        {
            float heading = Geometry.CalcAngle(Node.Position, new(goal, 0)) - 90;
            Node.Angle += MathF.IEEERemainder(heading - Node.Angle, 360) * Math.Min(1, step);
        }
        Node.Place = way.Length() <= step ? goal : Node.Place + Vector2.Normalize(way) * step;
    }

    public override void OnObjectReuse()
    {
        Node.Size = 1;
        (InUse, KeepMoving, isHelicopter, Boost) = (false, true, false, 2);
        tap.On = true;
        ring.On = false;
        body.Lift = NightLight is { On: true } ? 0 : inTheAir;
    }

    /// <summary>Back into the pool.</summary>
    void ReusePlane()
    {
        (targetIndex, target, hurries, InObstacle) = (0, null, false, false);
        engine.Stop();
        InputManager.Instance?.Forget(this);
        PlaneManager.Instance?.Recycle(this);
    }

    // ---- what a child sees of it

    public void Choose(bool on)
    {
        ring.On = on;
        if (on && !engine.IsPlaying) AudioController.PlaySound(sound, engine, loop: true);
    }

    public void ShowLendingLights(bool show) => Light(GameManager.Instance?.MapScript, CurrentState, show);

    /// <summary>The lesson's map has the places of large and small planes the other way round.</summary>
    public void TutorialLendingLights(MyMap map, bool show) =>
        Light(map, CurrentState switch { TypeLand.Big => TypeLand.Small, TypeLand.Small => TypeLand.Big, var other => other }, show);

    void Light(MyMap? map, TypeLand kind, bool show)
    {
        foreach (var area in map?.PlacesFor(kind) ?? [])
        {
            if (area.colour != Colour) continue;        // a green plane is not to be sent to the blue runway
            if (show) area.ShowLendingLights(); else area.HideLendingLights();
        }
    }

    public void SetNight(bool night)
    {
        body.Colour = night ? new SKColor(0xFF808080) : SKColors.White;
        if (NightLight != null) NightLight.On = night;
        body.Lift = night ? 0 : inTheAir;       // no shadows in the dark
    }

    // ---- on its way to a landing place

    /// <summary>A child has sent it to a landing point.</summary>
    public void Lead(Node landingPoint, bool helicopter)
    {
        (InUse, KeepMoving, tap.On) = (true, false, false);
        if (helicopter) isHelicopter = true;
        ring.On = false;
        Node.SetParent(landingPoint);
        LendingArea.Test(landingPoint);
        Attention.Trigger("obstacle");
        AudioController.PlaySound("voskrichatelnii znak");
        if (InObstacle) Run(LeaveObstacle(landingPoint));
        else OnTap(landingPoint);
    }

    /// <summary>Inside of a cloud it flies on, a little faster, and turns when it is out.</summary>
    IEnumerator LeaveObstacle(Node landingPoint)
    {
        KeepMoving = hurries = true;
        yield return Wait.While(() => InObstacle);
        KeepMoving = hurries = false;
        OnTap(landingPoint);
    }

    /// <summary>Asks for the way to a landing point, and takes it as soon as it is known.</summary>
    public void OnTap(Node landingPoint)
    {
        target = landingPoint;
        PathRequestManager.RequestPath(Node.Place, landingPoint.Place, (found, success) =>
        {
            if (this.Alive() && target == landingPoint) OnPathFound(found, success);        // else it is back in the pool meanwhile
        });
    }

    void OnPathFound(Vector2[] found, bool success)
    {
        bool flies = success && found.Length > 0;
        (InUse, KeepMoving, tap.On) = (flies, !flies, !flies);
        if (flies)
        {
            InputManager.Instance?.Forget(this);        // chosen anew while it was too near
            path = found;
            following?.Stop();
            following = Run(FlightEnterScript.TutorialMode ? FollowInTutorialMode() : FollowPath());
        }
        else OnTap(target!);        // too near, or at the rim of a cloud: it flies on until there is a way
    }

    IEnumerator FollowPath()
    {
        for (targetIndex = 0; targetIndex < path.Length; targetIndex++)
            while (!IsAt(path[targetIndex]))
            {
                if (GameManager.IsOver) yield break;
                Fly(path[targetIndex], Speed * Boost);
                yield return null;
            }
        yield return Land();
        FinishLanding();
    }

    /// <summary>For the lesson: slowly, and afterwards the plane is gone.</summary>
    IEnumerator FollowInTutorialMode()
    {
        const float slowly = 1.5f;
        for (targetIndex = 0; targetIndex < path.Length; targetIndex++)
            while (!IsAt(path[targetIndex]))
            {
                Fly(path[targetIndex], slowly);
                yield return null;
            }
        yield return Land();
        Landed.Raise();
        Node.Destroy();
    }

    /// <summary>In the lesson: it stands on the ground.</summary>
    public readonly Signal Landed = new();

    bool IsAt(Vector2 corner) => Vector2.Distance(Node.Place, corner) < 0.001f;

    /// <summary>It comes down, and at last makes room. A helicopter sets down on its pad, all others roll along their runway.</summary>
    IEnumerator Land()
    {
        oldTarget = target;
        var sinks = Node.SizeTo(landedSize, landingTime);
        body.LiftTo(0, landingTime);
        Node.AngleTo(0, 2.5f);
        if (CurrentState == TypeLand.Helicopter || isHelicopter)
        {
            Node.LocalMoveTo(Vector2.Zero, landingTime);
            yield return landingTime - leaving;
        }
        else
        {
            yield return Node.LocalMoveTo(new Vector2(0, 1), 2).With(Eases.Linear);
            Node.LocalMoveTo(new Vector2(0, 3), 4);
            yield return 4 - leaving;
        }
        sinks.Kill();
        yield return Node.SizeTo(0, leaving);
    }

    void FinishLanding()
    {
        GameManager.Instance?.Landed(this);
        var place = oldTarget!;
        ReusePlane();
        LendingArea.Test(place);
    }
}
