namespace Tests;

/// <summary>The white hand of hints, as a child sees it: where its fingertip is on the screen, and whether it presses there.</summary>
readonly record struct SeenHand(Vector2 Tip, bool Presses)
{
    /// <summary>null: there is no hand, or it points beyond the screen.</summary>
    public static SeenHand? In(World world)
    {
        var hand = world.Scenes.Loaded.SelectMany(s => s.All<Puppet>()).FirstOrDefault(p => p.IsActive && p.Track.Movements.All.Contains("tap_hold"));
        if (hand == null) return null;
        var tip = hand.Node.GetAbove<PointingHand>()?.Node ?? hand.Node;
        var (presses, aside) = hand.Track.Current is { } movement ? Look(movement.Name.ToLowerInvariant(), movement.Time) : default;
        var place = Camera.Main!.ToScreen(tip.Place + tip.Size * aside * Vector2.UnitX);
        return new Area(0, 0, world.Screen.View.Width, world.Screen.View.Height).Contains(place) ? new(place, presses) : null;
    }

    /// <summary>What the movements of the hand look like after some seconds. One of them also goes aside.</summary>
    static (bool Presses, float Aside) Look(string movement, float time) => movement switch
    {
        "tap" => (time is > 0.2f and < 0.45f, 0),
        "tap_long" => (time is > 0.2f and < 2.7f, 0),
        "tap_down" => (time > 0.2f, 0),
        "tap_hold" or "tap_hold_long" => (true, 0),
        "swipe_right" => (time is > 0.2f and < 1.2f, Math.Clamp(2 * time - 1.5f, -0.9f, 0.9f)),
        _ => default,
    };
}
