using SkiaSharp;

namespace Airport.VehicleService;

/// <summary>How a customer's vehicle looks: its paint, how big it is, and which of two shapes it has.</summary>
public readonly record struct Look(string Skin, SKColor Paint, float Size, int Shape = 1)
{
    /// <summary>The looks of planes 1 to 11.</summary>
    public static readonly IReadOnlyList<Look> All =
    [
        new("Car1Purple", new(0xFF8E5BC0), 1), new("Car1Pink", new(0xFFFF9EBB), 1),
        new("Car1Blue", new(0xFF3E7FE0), 1.1f), new("Car1Green", new(0xFF6CC35B), 1.1f),
        new("Car1Azure", new(0xFF8FD6F5), 1.2f), new("Car2Azure", new(0xFFA9DDF7), 1.2f, Shape: 2),
        new("Car1Yellow", new(0xFFFFC93C), 1.25f), new("Car1Red", new(0xFFE8443A), 1.25f), new("Car1Orange", new(0xFFFF8F3C), 1.25f),
        new("Car1Grey", new(0xFFC9D3DF), 1.25f), new("Car2Blue", new(0xFF4566B8), 1.25f, Shape: 2),
    ];

    /// <summary>null: no plane has that number.</summary>
    public static Look? Of(int plane) => plane >= 1 && plane <= All.Count ? All[plane - 1] : null;
}
