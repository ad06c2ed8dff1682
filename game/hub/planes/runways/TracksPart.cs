using SkiaSharp;

namespace Airport;

/// <summary>Places the six tracks with their lamps. Planes touch down at the right end and roll left.</summary>
static class TracksPart
{
    const int pairs = 8;
    static readonly SKColor left = new(0xFF7CF3FF), right = new(0xFFFFE27C);

    public static RunwayTrack[] Build()
    {
        var field = new Node("Runways");
        // far, then near; each pair of neighbours together carries a large plane
        var t0 = Track(field, 0, new(1.2f, 0.9f), -2.75f, -12.5f, Lamps(-12.6f, 1.1f, 0.9f, 0.56f, 0.62f));
        var t1 = Track(field, 1, new(0.2f, -0.7f), -8.25f, -12.5f, Lamps(-12.8f, 0.8f, -0.7f, 0.56f, 0.62f));
        var t2 = Track(field, 2, new(0.7f, 0.1f), -2.75f, -12.5f, null, t0, t1);
        var t3 = Track(field, 3, new(8, -2.7f), 2.75f, -10, Lamps(-9.7f, 7.7f, -2.7f, 0.71f, 0.8f));
        var t4 = Track(field, 4, new(7, -4.3f), -2.75f, -10, Lamps(-10.2f, 7.2f, -4.3f, 0.71f, 0.8f));
        var t5 = Track(field, 5, new(7.5f, -3.5f), 0, -10, null, t3, t4);
        field.Add(new PlaneRunway { _minimumDistanceToLanding = 8 });
        return [t0, t1, t2, t3, t4, t5];
    }

    static RunwayTrack Track(Node field, int id, Vector2 start, float middle, float end, RunwayFlashlights? lamps, RunwayTrack? rightHalf = null, RunwayTrack? leftHalf = null)
    {
        var node = new Node("track " + id, field);
        Node Point(string name, float x) => PlanesPart.Point(name, start with { X = x }, node);
        bool isDouble = rightHalf != null;
        return node.Add(new RunwayTrack
        {
            id = id, size = isDouble ? RunawaySize.TwoTracks : RunawaySize.OneTrack, purchase = isDouble, premium = isDouble,
            startTrackPoint = Point("start", start.X), middleTrackPoint = Point("middle", middle), endTrackPoint = Point("end", end),
            track_1 = rightHalf, track_2 = leftHalf, runwayFlashlights = lamps,
        });
    }

    /// <summary>Small lamps along both edges; what flashes is a lit lamp over each dark one.</summary>
    static RunwayFlashlights Lamps(float from, float to, float y, float half, float size)
    {
        var chain = new Node("lamps");
        Picture dark = PlanesPart.Art("runway_lamp"), lit = dark.Only("lamp:on").With("lamp:on");
        // one kind after another: a graphics card draws equal pictures in one go
        Row(dark, y + half, 1);
        Row(dark, y - half, 1);
        var lefts = Row(lit.Tinted(left), y - half, 0);
        var rights = Row(lit.Tinted(right), y + half, 0);
        return chain.Add(new RunwayFlashlights { flashLights = [.. lefts.Zip(rights, (l, r) => new FlashLight(l, r))] });

        // the chase runs the way the planes roll
        Sprite[] Row(Picture lamp, float height, float alpha) => [.. Enumerable.Range(0, pairs).Select(i =>
            new Node("lamp", chain) { LocalPosition = new(to + (from - to) * i / (pairs - 1), height, 0), Size = size }.Add(new Sprite(lamp) { Order = 5, Alpha = alpha }))];
    }
}
