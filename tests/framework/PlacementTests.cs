/*
 * Checks that things set at an edge, and the camera's view, follow the shape of the window.
 * EdgeRoom is played as a real run, and its places are read before and after a draw at another
 * size. The other tests build only a world, a camera and a SmartAspectRatio through View, and some
 * then call Screen.Resize. A camera's Size is half the height of its view in units.
 */
using SkiaSharp;
using ZUB.Utility;
using static ZUB.Alignment;

namespace Tests;

[SceneContent("EdgeRoom", Set = ContentSet.Developer)]
sealed class EdgeRoom : SceneBuilder
{
    protected override void Build()
    {
        Place("near", 3, 1).Add(new Alignment { hAlign = hAlignment.left, xOffset = 0.5f });
        // With relative set, offsets count in halves of the view: 1 and -1 come out at (10, -5)
        // when the view is 20 × 10 units.
        Place("corner").Add(new Alignment { relative = true, xOffset = 1, yOffset = -1 });
        Place("safe").Add(new SafeAreaAlignment { hAlign = hAlignment.right, vAlign = vAlignment.top });
        var safe = Screen().AddFrame("buttons");
        safe.NeedFrame().Fill();
        safe.Add(new SafeAreaContainer { ignoreY = true });
        Camera(5);
    }
}

public class PlacementTests
{
    [Fact]
    public void Things_stay_at_the_edges_of_whatever_window()
    {
        var platform = new Platform { SafeMargins = new(100, 80, 0, 0) };
        var world = GameRun.Start(new() { Draws = false, Width = 1600, Height = 800, Scene = "EdgeRoom", Platform = platform });
        var finger = new Finger(world);
        Vector2[] Places() => [.. new[] { "near", "corner", "safe" }.Select(n => finger.Find(n).Place).Select(p => new Vector2(MathF.Round(p.X, 3), MathF.Round(p.Y, 3)))];

        Assert.Equal([new(-9.5f, 1), new(10, -5), new(10, 4)], Places());       // 20 × 10 units, 80 px are one of them
        Assert.Equal((new Vector2(0.0625f, 0), Vector2.One), (finger.Find("buttons").NeedFrame().AnchorMin, finger.Find("buttons").NeedFrame().AnchorMax));

        using var canvas = new SKCanvas(new SKBitmap(1, 1));
        // The window size comes from the arguments, not from the one-pixel canvas. At 1200 × 800
        // the view is 15 units wide, so the left edge is -7.5 and "near" lands at -7.
        world.Draw(canvas, 1200, 800);
        Assert.Equal([new(-7, 1), new(7.5f, -5), new(7.5f, 4)], Places());
    }

    static (World World, Camera Camera) View(int width, int height)
    {
        var world = new World(new() { Draws = false, Width = width, Height = height });
        var camera = new Node("Main Camera").Add(new Camera { Size = 5 });
        camera.Node.Add(new SmartAspectRatio());
        return (world, camera);
    }

    [Theory]
    [InlineData(1600, 900, 1), InlineData(1200, 900, 1.143), InlineData(1440, 900, 1.111), InlineData(2140, 1000, 0.908)]
    public void The_camera_shows_more_or_less_in_windows_of_another_shape(int width, int height, double factor)
    {
        Assert.Equal(5 * factor, View(width, height).Camera.Size, 0.005);
    }

    [Fact]
    public void A_close_view_stays_close_when_the_window_changes()
    {
        var (world, camera) = View(1600, 900);
        camera.Size = 2;
        world.Screen.Resize(1200, 900);
        // A close view keeps its share of the whole: 2 of 5 becomes 2.286 of 5.715.
        Assert.Equal(2 * 1.143, camera.Size, 0.005);
        Assert.Equal(5 * 1.143, SmartAspectRatio.WholeSize(camera), 0.005);
        world.Screen.Resize(1600, 900);
        Assert.Equal(2, camera.Size, 0.005);
    }

    [Fact]
    public void A_view_that_glides_back_while_the_window_changes_sees_all_there_is()
    {
        var (world, camera) = View(1600, 900);
        camera.Size = 2;
        // The goal is worked out before the resize, as 5, yet the glide has to end at the new
        // whole size, 5.715.
        camera.SizeTo(SmartAspectRatio.WholeSize(camera), 1);
        var finger = new Finger(world);
        finger.Wait(0.5);
        world.Screen.Resize(1200, 900);
        finger.Wait(0.6);
        Assert.Equal(SmartAspectRatio.WholeSize(camera), camera.Size, 0.005);
    }

    [Fact]
    public void Who_stands_at_the_edge_stays_there_when_the_window_changes_during_a_close_view()
    {
        var (world, camera) = View(1600, 900);
        var officer = new Node("officer") { Place = new(8, 0) };
        officer.Add(new KeepsInSight { margin = 1 });
        camera.Size = 1;
        world.Screen.Resize(1200, 900);
        // The edge is measured in the whole view, not the close one: 5.715 × 4/3 is 7.62, less the
        // margin of 1 gives 6.62.
        Assert.Equal(SmartAspectRatio.WholeSize(camera) * 4 / 3 - 1, officer.Place.X, 0.01);
    }
}
