namespace Tests;

/// <summary>A child that knows nothing of the game. It waits for the hand, looks on, and does just the same.</summary>
/// <param name="isClumsy">It presses and lets go beside the place, and one time in three too early.</param>
/// <param name="taps">It does so where no hand comes.</param>
sealed class CopyingChild(World world, int seed, bool isClumsy = false, bool taps = false)
{
    const double patience = 20, longestLook = 5;
    /// <summary>In pixels: a hand that is suddenly so far away begins anew; one that goes less far only taps or holds.</summary>
    const float jump = 100, drag = 20;
    /// <summary>So far beside the place, in pixels.</summary>
    const float slip = 30;

    /// <summary>Where the hand goes without lifting off, or without pressing, and what it takes along.</summary>
    sealed record Gesture(bool Presses, Node? Thing, Vector2 Place)
    {
        public List<Vector2> Way { get; } = [];
    }

    readonly Finger finger = new(world);
    readonly TappingChild tapping = new(world, seed);
    readonly Random random = new(seed);
    double lastHand;

    /// <returns>False: there was nothing to do.</returns>
    public bool DoSomething() => taps ? CopyTheHand(lastHand + patience - Time.RealNow) || tapping.DoSomething() : CopyTheHand(patience);

    /// <returns>False: no hand has come.</returns>
    public bool CopyTheHand(double patience)
    {
        if (!finger.Until(() => SeenHand.In(world) != null, patience)) return false;
        foreach (var gesture in Watch()) Copy(gesture);
        lastHand = Time.RealNow;
        return true;
    }

    /// <summary>Until the hand goes, or the child has seen enough. A hand that never presses shows its way, too.</summary>
    IEnumerable<Gesture> Watch()
    {
        var seen = new List<Gesture>();
        finger.Until(() =>
        {
            if (SeenHand.In(world) is not var (tip, presses)) return true;
            if (seen.Count == 0 || seen[^1].Presses != presses || Vector2.Distance(seen[^1].Way[^1], tip) > jump)
            {
                var thing = world.Input.Under(tip, out _);
                seen.Add(new(presses, thing, PlaceOf(thing)));
            }
            seen[^1].Way.Add(tip);
            return false;
        }, longestLook);
        return seen.Exists(g => g.Presses) ? seen.Where(g => g.Presses) : seen;
    }

    void Copy(Gesture shown)
    {
        var (from, way, aside) = (shown.Way[0], shown.Way, Vector2.Zero);
        if (isClumsy)
        {
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            aside = slip * new Vector2(cos, sin);
            if (random.Next(3) == 0) way = way[..(way.Count / 2)];
        }
        finger.Press(aside + (shown.Thing.Alive() ? from + PlaceOf(shown.Thing) - shown.Place : from));       // it may ride on a belt
        if (shown.Way.TrueForAll(p => Vector2.Distance(from, p) < drag)) finger.Wait(way.Count * Clock.FrameLength);
        else foreach (var place in way) finger.MoveTo(place + aside, Clock.FrameLength);
        finger.Release();
        finger.Wait(0.3);
    }

    static Vector2 PlaceOf(Node? thing) => thing == null ? default : Camera.Main!.ToScreen(thing.Place);
}
