using SkiaSharp;

namespace Airport.VehicleService.Painting;

public enum CarColor { Grey, Azure, Blue, Pink, Red, Yellow, Green, Orange, Purple }

/// <summary>The five paints of the shop, and the grey of a piece that has none yet.</summary>
public static class Paints
{
    static readonly IReadOnlyDictionary<CarColor, SKColor> colours = new Dictionary<CarColor, SKColor>
    {
        [CarColor.Red] = new(0xFFF0524A), [CarColor.Yellow] = new(0xFFFFC93C), [CarColor.Green] = new(0xFF6CC35B),
        [CarColor.Orange] = new(0xFFFF9448), [CarColor.Purple] = new(0xFFA583E0), [CarColor.Grey] = new(0xFFB9BFCF),
    };

    public static IReadOnlyList<CarColor> All { get; } = [CarColor.Red, CarColor.Yellow, CarColor.Green, CarColor.Orange, CarColor.Purple];

    public static SKColor Of(CarColor colour) => colours[colour];
    public static CarColor Other(CarColor than) => Chance.Of(All.Where(c => c != than).ToArray());
}
