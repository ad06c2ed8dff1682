using SkiaSharp;

namespace Engine;

/// <summary>The changes over time that scenes ask for most: <c>bag.MoveTo(new Vector2(3, 1), 0.5f).With(Eases.OutBack)</c>.</summary>
public static class NodeTweens
{
    static Vector2 Mix(Vector2 a, Vector2 b, float t) => a + (b - a) * t;
    static Vector3 Mix(Vector3 a, Vector3 b, float t) => a + (b - a) * t;
    static float Mix(float a, float b, float t) => a + (b - a) * t;

    /// <summary>To a place in the world; the depth stays.</summary>
    public static Tween MoveTo(this Node n, Vector2 goal, float seconds) => Tween.Of(n, () => n.Place, v => n.Place = v, goal, seconds, Mix);
    public static Tween MoveTo(this Node n, Vector3 goal, float seconds) => Tween.Of(n, () => n.Position, v => n.Position = v, goal, seconds, Mix);
    /// <summary>At so many units a second.</summary>
    public static Tween MoveAtSpeed(this Node n, Vector2 goal, float speed) => n.MoveTo(goal, Vector2.Distance(n.Place, goal) / Math.Max(speed, 1e-4f));
    public static Tween MoveXTo(this Node n, float x, float seconds) => Tween.Of(n, () => n.Place.X, v => n.Place = n.Place with { X = v }, x, seconds);
    public static Tween MoveYTo(this Node n, float y, float seconds) => Tween.Of(n, () => n.Place.Y, v => n.Place = n.Place with { Y = v }, y, seconds);
    /// <summary>To a place seen from the parent.</summary>
    public static Tween LocalMoveTo(this Node n, Vector3 goal, float seconds) => Tween.Of(n, () => n.LocalPosition, v => n.LocalPosition = v, goal, seconds, Mix);
    public static Tween LocalMoveTo(this Node n, Vector2 goal, float seconds) => n.LocalMoveTo(new Vector3(goal, n.LocalPosition.Z), seconds);
    public static Tween LocalMoveXTo(this Node n, float x, float seconds) => Tween.Of(n, () => n.LocalPosition.X, v => n.LocalPosition = n.LocalPosition with { X = v }, x, seconds);
    public static Tween LocalMoveYTo(this Node n, float y, float seconds) => Tween.Of(n, () => n.LocalPosition.Y, v => n.LocalPosition = n.LocalPosition with { Y = v }, y, seconds);
    /// <summary>A control, from its anchor.</summary>
    public static Tween FrameTo(this Node n, Vector2 goal, float seconds) => Tween.Of(n, () => n.NeedFrame().Position, v => n.NeedFrame().Position = v, goal, seconds, Mix);

    public static Tween SizeTo(this Node n, float size, float seconds) => n.ScaleTo(new(size), seconds);
    public static Tween ScaleTo(this Node n, Vector2 scale, float seconds) => Tween.Of(n, () => n.Scale, v => n.Scale = v, scale, seconds, Mix);

    /// <summary>To an angle seen from the parent, the shortest way.</summary>
    public static Tween AngleTo(this Node n, float degrees, float seconds) =>
        Tween.Of(n, () => n.LocalAngle, v => n.LocalAngle = v, degrees, seconds, (a, b, t) => a + MathF.IEEERemainder(b - a, 360) * t);
    /// <summary>By an angle, also more than once around.</summary>
    public static Tween AngleBy(this Node n, float degrees, float seconds)
    {
        float start = 0;
        return Tween.Of(n, () => start = n.LocalAngle, v => n.LocalAngle = v, 0f, seconds, (a, _, t) => a + degrees * t);
    }
    /// <summary>About the upright axis: 0 faces right, 180 left.</summary>
    public static Tween TurnTo(this Node n, float degrees, float seconds) => Tween.Of(n, () => n.Turn, v => n.Turn = v, degrees, seconds);

    /// <summary>A quick push that swings back to where it was.</summary>
    /// <param name="swings">How often it goes there and back.</param>
    /// <param name="elastic">0: only to the side of the push; 1: as far to the other side.</param>
    public static Tween PunchSize(this Node n, float by, float seconds, int swings = 10, float elastic = 1)
    {
        Vector2 start = default;
        return Push(n, "size", () => start = n.Scale, v => n.Scale = start * (1 + by * v), seconds, swings, elastic);
    }
    /// <inheritdoc cref="PunchSize"/>
    public static Tween PunchAngle(this Node n, float degrees, float seconds, int swings = 10, float elastic = 1)
    {
        float start = 0;
        return Push(n, "angle", () => start = n.LocalAngle, v => n.LocalAngle = start + degrees * v, seconds, swings, elastic);
    }
    /// <inheritdoc cref="PunchSize"/>
    public static Tween PunchPlace(this Node n, Vector2 by, float seconds, int swings = 10, float elastic = 1)
    {
        Vector3 start = default;
        return Push(n, "place", () => start = n.LocalPosition, v => n.LocalPosition = start + new Vector3(by * v, 0), seconds, swings, elastic);
    }

    static Tween Push(Node n, string what, Action takeStart, Action<float> show, float seconds, int swings, float elastic)
    {
        Tween push = null!;
        return push = Tween.Of(n, () => { takeStart(); return 0f; }, show, 1f, seconds, (_, _, t) => Punch(t, swings, elastic)).With(Eases.Linear).Named((n, what))
            // pushed again before it is at rest: it would stay as crooked as it is now
            .OnStart(() => World.Current.Tweens.Kill(t => t != push && t.HasBegun && push.Id!.Equals(t.Id), complete: true));
    }

    static float Punch(float t, int swings, float elastic)
    {
        if (t >= 1) return 0;
        float wave = MathF.Sin(t * Math.Max(1, swings) * MathF.PI) * (1 - t);
        return wave < 0 ? wave * elastic : wave;
    }

    /// <summary>Along a soft curve through all points, at an even speed.</summary>
    public static Tween Follow(this Node n, IReadOnlyList<Vector2> points, float seconds)
    {
        Curve? curve = null;
        return Tween.Of(n, () => { curve = new([n.Place, .. points]); return 0f; }, v => n.Place = curve!.At(v), 1f, seconds);
    }

    public static Tween FadeTo(this Renderer r, float alpha, float seconds) => Tween.Of(r.Node, () => r.Alpha, v => r.Alpha = v, alpha, seconds);
    public static Tween FadeTo(this AlphaGroup g, float alpha, float seconds) => Tween.Of(g.Node, () => g.Alpha, v => g.Alpha = v, alpha, seconds);
    /// <summary>Up into a hand, or down again.</summary>
    public static Tween LiftTo(this Renderer r, float lift, float seconds) => Tween.Of(r.Node, () => r.Lift, v => r.Lift = v, lift, seconds);
    public static Tween ColourTo(this Renderer r, SKColor colour, float seconds) => Tween.Of(r.Node, () => r.Colour, v => r.Colour = v, colour, seconds, Mix);
    public static Tween FillTo(this Image i, float share, float seconds) => Tween.Of(i.Node, () => i.Fill, v => i.Fill = v, share, seconds);
    public static Tween SizeTo(this Camera c, float size, float seconds) => Tween.Of(c.Node, () => c.Size / c.Fitted, v => c.Size = v * c.Fitted, size / c.Fitted, seconds);
    /// <summary>The view glides to a place, nearer to it or further away.</summary>
    public static Tween LookAt(this Camera c, Vector2 place, float size, float seconds) => new Sequence(c.Node).Append(c.Node.MoveTo(place, seconds)).Join(c.SizeTo(size, seconds));

    public static SKColor Mix(SKColor a, SKColor b, float t)
    {
        byte M(byte x, byte y) => (byte)Math.Clamp(Mix((float)x, y, t), 0, 255);
        return new(M(a.Red, b.Red), M(a.Green, b.Green), M(a.Blue, b.Blue), M(a.Alpha, b.Alpha));
    }
}
