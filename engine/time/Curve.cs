namespace Engine;

/// <summary>A soft line through all its points, measured so that one can go along it at an even speed.</summary>
public sealed class Curve
{
    const int Steps = 16;       // short straight pieces between two points
    readonly Vector2[] places;
    readonly float[] lengths;   // from the start to each place

    public Curve(IReadOnlyList<Vector2> points)
    {
        if (points.Count == 0) throw new ArgumentException("a curve needs a point", nameof(points));
        places = new Vector2[(points.Count - 1) * Steps + 1];
        lengths = new float[places.Length];
        places[0] = points[0];
        for (int i = 1; i < places.Length; i++)
        {
            int k = (i - 1) / Steps;
            Vector2 P(int n) => points[Math.Clamp(n, 0, points.Count - 1)];
            places[i] = Between(P(k - 1), P(k), P(k + 1), P(k + 2), ((i - 1) % Steps + 1) / (float)Steps);
            lengths[i] = lengths[i - 1] + Vector2.Distance(places[i - 1], places[i]);
        }
    }

    public float Length => lengths[^1];

    /// <summary>The place after a share (0 to 1) of the way.</summary>
    public Vector2 At(float share)
    {
        float way = Math.Clamp(share, 0, 1) * Length;
        int i = Array.BinarySearch(lengths, way);
        if (i < 0) i = ~i;
        if (i <= 0) return places[0];
        if (i >= places.Length) return places[^1];
        float piece = lengths[i] - lengths[i - 1];
        return piece <= 0 ? places[i] : Vector2.Lerp(places[i - 1], places[i], (way - lengths[i - 1]) / piece);
    }

    static Vector2 Between(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
        .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
}
