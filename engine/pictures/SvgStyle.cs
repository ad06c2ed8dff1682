using SkiaSharp;

namespace Engine;

/// <summary>How shapes are painted. A group hands it to everything inside; null means: as the group around says.</summary>
sealed record SvgStyle
{
    public SvgPaint? Fill { get; set; }
    public float? FillOpacity { get; set; }
    public SvgPaint? Stroke { get; set; }
    public float? StrokeWidth { get; set; }
    public SKStrokeCap? Cap { get; set; }
    public SKStrokeJoin? Join { get; set; }
    public float[]? Dashes { get; set; }
    public float? DashOffset { get; set; }

    /// <summary>What holds where a file says nothing.</summary>
    public static readonly SvgStyle Default = new()
    {
        Fill = new SvgPaint(SKColors.Black),
        FillOpacity = 1,
        Stroke = SvgPaint.None,
        StrokeWidth = 1,
        Cap = SKStrokeCap.Butt,
        Join = SKStrokeJoin.Miter,
        Dashes = [],
        DashOffset = 0,
    };

    public SvgStyle Within(SvgStyle outer) => new()
    {
        Fill = Fill ?? outer.Fill,
        FillOpacity = FillOpacity ?? outer.FillOpacity,
        Stroke = Stroke ?? outer.Stroke,
        StrokeWidth = StrokeWidth ?? outer.StrokeWidth,
        Cap = Cap ?? outer.Cap,
        Join = Join ?? outer.Join,
        Dashes = Dashes ?? outer.Dashes,
        DashOffset = DashOffset ?? outer.DashOffset,
    };
}

/// <summary>One colour, or the name of a gradient.</summary>
sealed record SvgPaint(SKColor Colour, string? Gradient = null)
{
    public static readonly SvgPaint None = new(SKColors.Transparent);
}
