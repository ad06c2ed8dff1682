/*
 * Checks how RubAway wipes a sprite away, both by the Share it reports and by the pixels of the
 * drawn frame. xUnit builds a new instance for each test, so the constructor gives every test its
 * own folder, world, camera and square, and Dispose takes them down. The tests stroke in world
 * units and call Drawn for a bitmap, in which IsThere looks up a world place.
 */
using SkiaSharp;

namespace Tests;

/// <summary>A red square of 4 × 4 units with a hole of 2 × 2 in its middle, before a green wall; a pixel is 0.1 units.</summary>
public sealed class RubAwayTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("dust").FullName;
    /// <summary>
    /// Field initialisers run from top to bottom, so the world exists before the first node; no
    /// node here is handed a world.
    /// </summary>
    readonly World world = new(new() { Width = 80, Height = 60 });
    readonly Node square = new("square");
    readonly RubAway dust;

    public RubAwayTests()
    {
        string file = Path.Combine(folder, "square");
        File.WriteAllText(file + ".svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="-200 -200 400 400">
              <path fill="#FF0000" fill-rule="evenodd" d="M-200 -200H200V200H-200Z M-100 -100H100V100H-100Z"/>
            </svg>
            """);
        // Size is half the height of the view: 6 units on 60 pixels give the 10 pixels a unit that
        // IsThere counts with. Lime has no red, so a red value tells picture from wall.
        new Node("Main Camera").Add(new Camera { Size = 3, Background = SKColors.Lime });
        square.Add(new Sprite(file));
        dust = square.Add(new RubAway());
    }

    public void Dispose()
    {
        world.Close();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Whether the square is seen at a place of the world.</summary>
    bool IsThere(SKBitmap screen, float x, float y) => screen.GetPixel((int)(40 + 10 * x), (int)(30 - 10 * y)).Red > 128;

    /// <summary>
    /// The caller owns the bitmap and has to dispose it.
    /// </summary>
    SKBitmap Drawn()
    {
        var screen = new SKBitmap(80, 60);
        using var canvas = new SKCanvas(screen);
        world.Draw(canvas, 80, 60);
        return screen;
    }

    [Fact]
    public void What_a_finger_rubs_is_gone_in_the_same_frame_and_only_that()
    {
        world.Frame();
        Assert.Equal(0, dust.Share);
        using var whole = Drawn();
        Assert.True(IsThere(whole, -1.5f, 1.5f));
        Assert.False(world.PictureChanged);

        // The last number reaches to both sides: 0.5 around x = -1.5 clears -2 to -1, which is 4
        // of the 12 square units covered.
        dust.Stroke(new(-1.5f, 3), new(-1.5f, -3), 0.5f);
        Assert.True(world.PictureChanged);
        using var rubbed = Drawn();
        for (float y = -1.9f; y < 2; y += 0.1f) Assert.False(IsThere(rubbed, -1.5f, y), $"there is dust at {y}");
        Assert.True(IsThere(rubbed, 1.5f, 0) && IsThere(rubbed, 0, 1.5f));
        Assert.InRange(dust.Share, 0.25f, 0.34f);    // a third of what the picture covers, less the soft edges

        dust.Stroke(new(-0.5f, 0), new(0.5f, 0), 0.4f);     // the hole is no part of the picture
        dust.Stroke(new(8, 8), new(9, 9), 1);
        Assert.InRange(dust.Share, 0.25f, 0.34f);

        // Seen from the lower left corner, the farthest dust still there is in the upper right
        // one; once nothing is left the answer is null.
        Assert.Equal(0, Vector2.Distance(new(2, 2), dust.FarthestLeft(new(-2, -2))!.Value), 0.1f);
        dust.Stroke(new(-2, 0), new(2, 0), 9);
        Assert.Null(dust.FarthestLeft(default));

        dust.Reset();
        using var again = Drawn();
        Assert.True(IsThere(again, -1.5f, 0));
        Assert.Equal(0, dust.Share);
    }

    [Fact]
    public void All_of_it_can_be_rubbed_away_also_when_it_is_small_turned_and_mirrored()
    {
        square.Place = new(1, -1);
        (square.Size, square.LocalAngle, square.Turn) = (0.5f, 30, 180);
        square.Need<Sprite>().FlipX = true;
        // an eighth around a corner of the square
        var corner = square.ToWorld(new(2, 2));
        // At half size a reach of 0.5 is 1 unit of the square's own. The quarter disc inside the
        // corner is 0.785 of 12 units, about 0.065.
        dust.Stroke(corner, corner, 0.5f);
        world.Frame();
        using var screen = Drawn();
        var inside = square.ToWorld(new(1.6f, 1.6f));
        Assert.False(IsThere(screen, inside.X, inside.Y));
        Assert.InRange(dust.Share, 0.02f, 0.07f);

        dust.Stroke(new(-1, -1), new(3, -1), 3);
        Assert.Equal(1, dust.Share);
        using var empty = Drawn();
        Assert.DoesNotContain(empty.Pixels, pixel => pixel.Red > 8);
    }

    [Fact]
    public void Thirty_strokes_a_second_of_a_quick_finger_leave_no_gaps()
    {
        // up and down over the whole square three times a second
        var last = new Vector2(-2, 2);
        for (int i = 1; i <= 60; i++)
        {
            // Ten strokes make one way down and up, while x moves on by 0.67, less than the 0.8
            // that a stroke is wide.
            float way = i * 0.2f % 2;
            Vector2 now = new(-2 + i / 15f, 2 - 4 * (way < 1 ? way : 2 - way));
            dust.Stroke(last, now, 0.4f);
            last = now;
        }
        Assert.InRange(dust.Share, 0.97f, 1);
    }
}
