/*
 * Builds the node tree of the FadeScreen template: a full-screen colour, a bar, a plane and a
 * percentage, with ServiceFade added last. The three indicators start switched off; once on, each
 * resets itself and follows SceneLoaderBase.OnLoadProgressChange.
 */
using SkiaSharp;
using ZUB.SceneManagement;

namespace ZUB;

/// <summary>The look of the curtain: one calm colour, and a little plane that fills up while the next scene loads.</summary>
static class Curtain
{
    internal static readonly Picture Track = new Picture("framework/curtain_plane").Only("track"), Plane = new Picture("framework/curtain_plane").Only("plane");

    [Template("FadeScreen")]
    static void Build(Node root)
    {
        root.NeedFrame().Fill();
        root.Add(new Image { Colour = new SKColor(0xFF1F4E79) });
        root.Add(new AlphaGroup { Alpha = 0 });

        var bar = root.AddFrame("LoadingBar", 420, 18, y: -204, on: false);
        // Each radius is half the height: 18 gives 9, and an inset of 2 on every side leaves 14
        // and 7, then 10 and 5.
        bar.Add(new Image { Round = 9, Colour = new SKColor(0xFF8FB6D9) });
        var inside = bar.AddFrame("inside");
        inside.NeedFrame().Fill(2);
        inside.Add(new Image { Round = 7, Colour = new SKColor(0xFF1F4E79) });
        var white = inside.AddFrame("white");
        white.NeedFrame().Fill(2);
        white.Add(new Image { Round = 5 });
        // Progress moves the right anchor of the white strip: 0.25 puts it at a quarter of the
        // inside.
        bar.Add(new LoadingProgressRect { transform = white.NeedFrame() });

        var plane = root.AddFrame("LoadingPlane", 120, 120, y: -120, on: false);
        plane.Add(new Image(Track));
        var filled = plane.AddFrame("plane");
        filled.NeedFrame().Fill();
        // Both layers come from the same picture, so the plane fills from the left in line with
        // its track.
        plane.Add(new LoadingIndicator { indicator = filled.Add(new Image(Plane) { FillKind = FillKind.FromLeft }) });

        var percent = root.AddFrame("LoadingPercent", 200, 24, y: -232, on: false);
        percent.Add(new LoadingPercent { percent_field = percent.Add(new Label("", new() { Size = 22, Bold = true, Colour = SKColors.White })) });
        LongWait.Add(root, plane, percent);
        root.Add(new ServiceFade());
    }
}
