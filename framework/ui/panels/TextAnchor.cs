namespace ZUB;

/// <summary>The nine places of a text, in reading order.</summary>
public enum TextAnchor { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

public static class TextAnchors
{
    /// <summary>As a share of the parent, from its lower left corner.</summary>
    public static Vector2 Share(this TextAnchor anchor) => new((int)anchor % 3 * 0.5f, 1 - (int)anchor / 3 * 0.5f);

    public static TextStyle Aligned(this TextStyle style, TextAnchor anchor) =>
        style with { Align = (TextAlign)((int)anchor % 3), VerticalAlign = (VerticalAlign)((int)anchor / 3) };
}
