using SkiaSharp;

namespace Engine;

public enum TextAlign { Left, Centre, Right }

public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>How a text looks and how it fills its box.</summary>
public sealed record TextStyle
{
    /// <summary>Height of one line. A capital fills 0.7 of it, as in most fonts.</summary>
    public float Size { get; init; } = 24;

    public SKColor Colour { get; init; } = new(0x2B, 0x2E, 0x4A);
    public bool Bold { get; init; }
    public TextAlign Align { get; init; } = TextAlign.Centre;
    public VerticalAlign VerticalAlign { get; init; } = VerticalAlign.Middle;

    /// <summary>Goes on in a new line where the box ends.</summary>
    public bool Wrap { get; init; } = true;

    /// <summary>Makes the text smaller, down to <see cref="SmallestSize"/>, until it fits into its box.</summary>
    public bool BestFit { get; init; }

    public float SmallestSize { get; init; } = 8;

    public SKColor Outline { get; init; } = SKColors.White;

    /// <summary>How far the outline looks out from under the letters; 0 is none.</summary>
    public float OutlineWidth { get; init; }

    /// <summary>Distance of two lines, in heights of a line.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>The look of the game's titles: coloured letters on a white edge with a dark blue shadow.</summary>
    public bool Title { get; init; }

    /// <summary>Reads <c>&lt;b&gt;</c>, <c>&lt;color=#RRGGBB&gt;</c> (or a simple name such as red) and <c>&lt;size=30&gt;</c>. Off for what a player types.</summary>
    public bool Tags { get; init; } = true;
}
