using Airport.VehicleService;
using SkiaSharp;
using ZUB.Utility;

namespace Airport;

/// <summary>How much room a plane needs, or a track has.</summary>
public enum RunawaySize { OneTrack, TwoTracks }

/// <summary>A kind of plane: its looks and its numbers.</summary>
public sealed record PlaneEntity(int Id, RunawaySize RunawaySize, float ScaleFactor, float FlightSpeed, float TimeToNextFlight, float DurationRefueling, int Price, int reward, uint Paint)
{
    const RunawaySize small = RunawaySize.OneTrack, large = RunawaySize.TwoTracks;

    /// <summary>All planes of the game, in the order of the album.</summary>
    public static readonly IReadOnlyList<PlaneEntity> All =
    [
        // size, scale, speed, rest, task seconds, price, coins, colour
        // (a task: the bus needs 15 s to come, and packs up when 15 are left; no two alike, so that planes don't all ask at once)
        new(1, small, 1.25f, 1.8f, 6, 36, 0, 10, 0xFF8E5BC0),
        new(2, small, 1.25f, 1.8f, 6, 39, 50, 10, 0xFFFF9EBB),
        new(3, small, 1.3f, 1.9f, 7, 37, 100, 12, 0xFF3E7FE0),
        new(4, small, 1.3f, 1.9f, 7, 41, 150, 12, 0xFF6CC35B),
        new(5, small, 1.35f, 2, 8, 38, 200, 14, 0xFF8FD6F5),
        new(6, large, 1.5f, 1.8f, 10, 45, 300, 20, 0xFFA9DDF7),
        new(7, small, 1.35f, 2, 8, 42, 350, 15, 0xFFFFC93C),
        new(8, small, 1.35f, 2.2f, 8, 40, 400, 15, 0xFFE8443A),
        new(9, small, 1.4f, 2.1f, 8, 43, 450, 16, 0xFFFF8F3C),
        new(10, small, 1.4f, 2.1f, 8, 44, 500, 16, 0xFFC9D3DF),
        new(11, large, 1.6f, 1.8f, 12, 46, 600, 25, 0xFF4566B8),
    ];

    [HiddenMenuExtension(HiddenMenuExtension.GUILine, priority = 50)]
    static void AddToMenu(Node values) => DeveloperPage.AddChoice(values, "plane to serve", [.. All.Select(p => $"{p.Id} of {All.Count}")],
        SentPlane.Id - 1, place => SentPlane.Id = All[place].Id);

    public Picture Skin { get; } = new($"game/hub/airfield/art/plane_{Id:00}");
    /// <summary>What it throws on the ground.</summary>
    public Picture ShadowPlane { get; } = new("things/plane_shadow");
    public SKColor Colour => new(Paint);
    public bool IsLarge => RunawaySize == large;
}
