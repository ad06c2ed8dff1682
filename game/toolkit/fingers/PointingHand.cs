namespace Airport;

/// <summary>
/// The white hand that gives hints. Its node is the fingertip, anywhere in the world; the hand is drawn there, above
/// everything and controls too, and no touch notices it.
/// </summary>
public sealed class PointingHand : Component
{
    /// <summary>Above the screens of a scene, below the cards of a pause.</summary>
    const int Order = 500;
    const float FadeTime = 0.12f;

    Node screen = null!, hand = null!;
    Puppet puppet = null!;

    protected override int WakeOrder => -1;     // its neighbours play movements as they wake

    protected override void OnWake()
    {
        screen = Node.AddChild("above all");
        screen.Add(new Canvas { Order = Order });
        hand = screen.AddFrame("hand");
        puppet = hand.Add(new Puppet("pointing_hand", ""));
    }

    protected override void OnEnable()
    {
        Follow();
        puppet.Alpha = 0;
        puppet.FadeTo(1, FadeTime);
    }

    protected override void OnLateUpdate() => Follow();

    void Follow()
    {
        if (Camera.Main is not { } camera) return;
        Vector2 tip = camera.ToScreen(Node.Place), beside = camera.ToScreen(Node.Place + Vector2.UnitX);
        float pixels = screen.Need<Canvas>().Scale * World.PixelsPerUnit;
        hand.Frame!.Position = Control.PointOn(screen, tip);
        hand.Size = Node.Size * (beside.X - tip.X) / pixels;
    }

    /// <summary>Plays a movement of the hand from its beginning.</summary>
    public Played Play(string movement, bool loop = false) => puppet.Track.Restart(movement, loop)!;
    public void Rest() => puppet.Track.Clear(atOnce: true);
    public float SecondsOf(string movement) => puppet.Track.Movements.SecondsOf(movement);

    /// <summary>
    /// Where the hand must go to point at something, be it in the world or on the screen: the middle of its picture, or
    /// the point itself if there is none.
    /// </summary>
    public static Vector2 PlaceOf(Node thing)
    {
        Vector2 middle = thing.Get<Renderer>()?.Bounds?.Centre ?? default;
        return thing.GetAbove<Canvas>() is { InWorld: false } canvas && Camera.Main is { } camera
            ? camera.ToWorld(Vector2.Transform(middle, canvas.ToScreen(thing)))
            : thing.ToWorld(middle);
    }
}
