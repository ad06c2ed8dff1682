/*
 * Draws each build twice, over magenta and over lime, and reports those whose top or bottom row of
 * pixels lets the colour behind show. No time passes between the two pictures, so the background
 * is what tells them apart. The builds run side by side and gather their findings in one bag,
 * which is judged at the end.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Tests;

public class NarrowWindowTests
{
    const int width = 400, height = 300;

    /// <summary>A window of 4:3 sees more above and below than any other.</summary>
    [Fact]
    public void No_place_ends_before_the_edge_of_a_narrow_window()
    {
        var ends = new ConcurrentBag<string>();
        Parallel.ForEach(RestlessChildTests.Builds, new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) }, build =>
        {
            var world = GameRun.Start(new() { IsFast = true, Seed = 1, Width = width, Height = height, Scene = build.Scene, Set = build.Set, Platform = new() { Clock = GamePlay.Clock } });
            Airport.Classic.ChosenCountryAndGameModeContainer1.chosenCountry = "Egypt";        // else the classic flight is over at once
            new Finger(world).Wait(1.5);
            using SKBitmap picture = Draw(world, SKColors.Magenta), other = Draw(world, SKColors.Lime);
            foreach (int y in new[] { 0, height - 1 })
            {
                var row = Enumerable.Range(0, width);
                bool isSeen = row.Any(x => picture.GetPixel(x, y) == SKColors.Magenta);
                // Magenta has a green of 0 and lime one of 255, so 32 open pixels of 400 give an
                // average of 20.4 and are reported.
                bool shinesThrough = row.Average(x => Math.Abs(picture.GetPixel(x, y).Green - other.GetPixel(x, y).Green)) > 20;      // half a pixel is a pale line
                if (isSeen || shinesThrough) ends.Add($"{build.Scene} ({build.Set}), {(y == 0 ? "above" : "below")}");
            }
            world.Close();
        });
        Assert.True(ends.IsEmpty, string.Join("\n", ends.Order()));
    }

    static SKBitmap Draw(World world, SKColor behind)
    {
        // A white background stays white in both pictures and so never counts as a gap.
        if (Camera.Main!.Background != SKColors.White) Camera.Main.Background = behind;       // white ceilings go on
        var picture = new SKBitmap(width, height);
        using var canvas = new SKCanvas(picture);
        world.Draw(canvas, width, height);
        return picture;
    }
}
