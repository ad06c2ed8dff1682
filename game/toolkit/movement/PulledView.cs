namespace Airport;

/// <summary>
/// Lets a child pull the view with one finger, beside the things that follow a finger themselves. It glides on a little,
/// and gives way softly at its ends. It sits on the camera.
/// </summary>
public sealed class PulledView : Component
{
    /// <summary>A finger that moves the view less than this taps.</summary>
    const float TapWay = 0.3f;
    /// <summary>Never further past an end than this, in units: pictures of places are a little larger than the view.</summary>
    const float Give = 1;
    const float SpringBack = 10, Slowing = 4;

    /// <summary>All that may be seen.</summary>
    public required Area Limits;

    Camera camera = null!;
    Vector2 grabbed, speed;
    Touch? pulling;

    /// <summary>The finger has moved the view so far that it no longer taps.</summary>
    public bool HasMoved { get; private set; }

    protected override void OnWake() => camera = Node.Need<Camera>();
    protected override void OnDisable() => (pulling, speed) = (null, default);

    protected override void OnUpdate()
    {
        var input = World.Current.Input;
        if (input.Touch != pulling) Grab(input);
        if (pulling != null) Pull(input.Position);
        else Glide();
    }

    void Grab(Input input)
    {
        var touch = input.Touch;
        bool isFree = touch != null && !input.IsOverControl && touch.Pressed?.Get<IDrag>() == null;
        pulling = isFree ? touch : null;
        if (!isFree) return;
        grabbed = camera.ToWorld(touch!.StartScreen);
        HasMoved = false;
    }

    void Pull(Vector2 finger)
    {
        if (!HasMoved)
        {
            HasMoved = Vector2.Distance(grabbed, camera.ToWorld(finger)) > TapWay;
            grabbed = HasMoved ? camera.ToWorld(finger) : grabbed;
            return;
        }
        // what was grabbed stays under the finger; past its end the view gives way less and less
        Vector2 before = Node.Place, wanted = before + grabbed - camera.ToWorld(finger), free = Within(wanted), past = wanted - free;
        Node.Place = free + past * Give / (past.Length() + 2 * Give);
        speed = Vector2.Lerp(speed, (Node.Place - before) / Time.RealDelta, 0.3f);
    }

    void Glide()
    {
        Vector2 place = Node.Place, free = Within(place);
        float seconds = Time.RealDelta;
        speed *= place == free ? MathF.Exp(-Slowing * seconds) : 0;
        if (speed.Length() < 0.01f) speed = default;
        place += speed * seconds + (free - place) * Math.Min(1, SpringBack * seconds);
        if (Vector2.Distance(place, free) < 0.001f) place = free;
        if (place != Node.Place) Node.Place = place;
    }

    /// <summary>The nearest place from which nothing beyond the limits is seen.</summary>
    Vector2 Within(Vector2 place)
    {
        var room = new Area(Limits.X + camera.Extent.X, Limits.Y + camera.Extent.Y, Limits.Width - 2 * camera.Extent.X, Limits.Height - 2 * camera.Extent.Y);
        return new(room.Width > 0 ? Math.Clamp(place.X, room.Left, room.Right) : Limits.Centre.X, room.Height > 0 ? Math.Clamp(place.Y, room.Bottom, room.Top) : Limits.Centre.Y);
    }
}
