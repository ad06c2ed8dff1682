using SkiaSharp;

namespace Engine;

/// <summary>How the picture comes about: who is seen, in which order, where on the screen.</summary>
public sealed partial class World
{
    /// <summary>100 pixels of a picture are one unit in the world; for controls they are 100 of 1920 × 1080.</summary>
    public const float PixelsPerUnit = 100;

    internal List<Camera> Cameras { get; } = [];
    internal List<Renderer> Renderers { get; } = [];
    internal List<Canvas> Canvases { get; } = [];
    internal List<Layout> Layouts { get; } = [];
    public Screen Screen { get; }

    /// <param name="Unit">Units of the node for one pixel of a picture.</param>
    readonly record struct Item(Renderer Renderer, Matrix3x2 ToScreen, SKColor Colour, float Unit, SortKey Key);

    readonly List<(Camera Camera, List<Item> Items)> views = [];
    readonly List<Item> controls = [];
    readonly Painter painter = new();
    /// <summary>Games that run side by side share their images.</summary>
    static readonly Lock oneDraws = new();
    int lookedAt = -1;
    long lastLook;
    int drawings;

    /// <summary>How sharp pictures are drawn: 1 is as sharp as the screen.</summary>
    public float PictureQuality = 1;

    internal int LayerIndex(string name)
    {
        for (int i = 0; i < Options.Layers.Count; i++)
            if (Options.Layers[i] == name) return i;
        Log.Once($"no sorting layer \"{name}\": drawn in the first one");
        return 0;
    }

    /// <summary>Frames that were played without a picture, because there was no time for one.</summary>
    public int Missed { get; set; }

    /// <summary>Off: the last drawn picture is still right.</summary>
    public bool PictureChanged
    {
        get
        {
            Collect();
            return painter.Unfinished || Fingerprint() != lastLook;
        }
    }

    /// <summary>Draws the game as it is now.</summary>
    public void Draw(SKCanvas canvas, int width, int height)
    {
        using var turn = oneDraws.EnterScope();
        if (width != Screen.WindowWidth || height != Screen.WindowHeight)
        {
            Screen.Resize(width, height);
            lookedAt = -1;
        }
        Collect();
        lastLook = Fingerprint();
        painter.Unfinished = false;
        if (++drawings % 15 == 0)
        {
            Pictures.ForgetOutgrown();
            PieceSheets.ForgetOutgrown();
        }
        canvas.Clear(new SKColor(0xFF2B2E4A));
        canvas.Save();
        var view = Screen.View;
        float top = Screen.WindowHeight - view.Top;
        canvas.ClipRect(new(view.X, top, view.X + view.Width, top + view.Height));
        // from points of the view (y up) to the canvas (y down)
        var flip = Matrix3x2.CreateScale(1, -1) * Matrix3x2.CreateTranslation(view.X, top + view.Height);
        (painter.Canvas, painter.Paper) = (canvas, new(0, 0, width, height));
        foreach (var (camera, items) in views)
        {
            if (camera.Background is { } background) canvas.DrawColor(background, background.Alpha == 255 ? SKBlendMode.Src : SKBlendMode.SrcOver);
            foreach (var item in items) Draw(canvas, item, flip);
            painter.Soft.Flush();
        }
        foreach (var item in controls) Draw(canvas, item, flip);
        painter.Soft.Flush();
        canvas.Restore();
    }

    void Draw(SKCanvas canvas, in Item item, in Matrix3x2 flip)
    {
        if (item.Renderer.IsDestroyed) return;
        var clip = item.Renderer.Node.GetAbove<ClipArea>();
        // people in a row are gathered; whoever comes next lies in front of all of them
        bool gathers = clip == null && item.Renderer is FigureRenderer or FigurePart or Puppet;
        if (!gathers) painter.Soft.Flush();
        canvas.Save();
        for (; clip != null; clip = clip.Node.Parent?.GetAbove<ClipArea>())
        {
            if (!clip.Enabled) continue;
            canvas.SetMatrix(Painter.Skia(clip.Node.Matrix * ViewOf(item) * flip));
            var a = clip.Current;
            if (clip.Round > 0) canvas.ClipRoundRect(new(new(a.Left, a.Bottom, a.Right, a.Top), clip.Round), antialias: true);
            else canvas.ClipRect(new(a.Left, a.Bottom, a.Right, a.Top), antialias: true);
        }
        var m = Matrix3x2.CreateScale(item.Unit, -item.Unit) * item.ToScreen * flip;
        painter.Stillness = item.Renderer.Stillness;
        painter.Stillness.Begin(Clock.Frame);
        if (item.Renderer.Lift is > 0 and var lift)
        {
            var way = lift * MathF.Sqrt(Math.Abs(m.GetDeterminant())) * new Vector2(14, 20);     // the light comes from the upper left
            Draw(item, m * Matrix3x2.CreateTranslation(way), Faded(shadow, item.Colour.Alpha / 255f));
            m = Matrix3x2.CreateScale(1 + 0.06f * lift) * m;
        }
        Draw(item, m, item.Colour);
        painter.Stillness.End();
        if (!gathers) painter.Soft.Flush();
        canvas.Restore();
    }

    static readonly SKColor shadow = new(0x382B2E4A);

    void Draw(in Item item, in Matrix3x2 m, SKColor colour)
    {
        painter.Canvas.SetMatrix(Painter.Skia(m));
        painter.Scale = MathF.Sqrt(Math.Abs(m.GetDeterminant())) * PictureQuality;
        painter.Colour = colour;
        if (painter.Scale <= 1e-4f) return;
        painter.Visible = painter.Canvas.LocalClipBounds;
        if (painter.Visible.IsEmpty) return;
        try { item.Renderer.Draw(painter); }
        catch (Exception e) { Complain(item.Renderer, "drawing", e); }
    }

    // what lies between the item's node and the screen: a camera or a canvas
    static Matrix3x2 ViewOf(in Item item) => Matrix3x2.Invert(item.Renderer.Node.Matrix, out var back) ? back * item.ToScreen : Matrix3x2.Identity;

    void Collect()
    {
        if (lookedAt == Clock.Frame) return;
        lookedAt = Clock.Frame;
        views.Clear();
        controls.Clear();
        foreach (var camera in Cameras.OrderBy(c => c.Depth))
        {
            var items = new List<Item>();
            var view = camera.View;
            var toScreen = camera.ToScreenMatrix;
            foreach (var r in Renderers)
            {
                var node = r.Node;
                if (r.Colour.Alpha == 0 || (r.Seen is { } b && !b.Transformed(node.Matrix).Overlaps(view))) continue;
                Canvas? canvas = null;
                SortingGroup? group = null;
                float alpha = 1;
                bool inHand = false;
                for (var n = node; n != null; n = n.Parent)
                    foreach (var c in n.Components)
                        switch (c)
                        {
                            case Canvas found: canvas ??= found; break;
                            case SortingGroup found when found.Enabled: group = found; break;
                            case AlphaGroup found when found.Enabled: alpha *= found.Alpha; break;
                            case BonePoint point when point.Draws(r): inHand = true; break;
                        }
                if (canvas is { InWorld: false } || alpha <= 0 || inHand) continue;
                var key = SortKey.Of(new(r.LayerIndex, r.Order, node.Position.Z, r.Number), group);
                items.Add(new(r, node.Matrix * toScreen, Faded(r.Colour, alpha), canvas == null ? 1 / PixelsPerUnit : 1, key));
            }
            items.Sort(static (a, b) => a.Key.CompareTo(b.Key));
            views.Add((camera, items));
        }
        foreach (var canvas in Canvases.OrderBy(c => c.Order)) canvas.Collect(Add);

        void Add(Renderer r, Matrix3x2 toScreen, float alpha) => controls.Add(new(r, toScreen, Faded(r.Colour, alpha), 1, default));
    }

    static SKColor Faded(SKColor c, float alpha) => alpha >= 1 ? c : c.WithAlpha((byte)(c.Alpha * Math.Max(0, alpha)));

    long Fingerprint()
    {
        var hash = new HashCode();
        hash.Add(Screen.WindowWidth);
        hash.Add(Screen.WindowHeight);
        foreach (var (camera, items) in views)
        {
            hash.Add(camera.Background);
            foreach (var i in items) Add(ref hash, i);
        }
        foreach (var i in controls) Add(ref hash, i);
        return (uint)hash.ToHashCode() + 1L;

        static void Add(ref HashCode hash, in Item i)
        {
            hash.Add(i.Renderer.Number);
            hash.Add(i.ToScreen);
            hash.Add((uint)i.Colour);
            hash.Add(i.Renderer.Look);
            hash.Add(i.Renderer.Lift);
        }
    }

    /// <summary>Draws the pictures of a scene that does not play yet, in the background.</summary>
    internal Task PreparePictures(Scene scene)
    {
        if (!Options.Draws) return Task.CompletedTask;
        var pictures = new List<(Picture, float, SKRect?)>();
        var others = new List<Action>();
        var camera = scene.Root.GetBelow<Camera>(true);
        float unit = Screen.View.Height / (2 * (camera?.Size ?? 5.4f)) / PixelsPerUnit;
        void Add(Node below, Func<Renderer, SKRect?> seen)
        {
            foreach (var r in below.GetAll<Renderer>(true))
            {
                if (below == scene.Root && r.Node.GetAbove<Growing>() != null) continue;
                var size = r.Node.WorldScale;
                float scale = (r.Node.GetAbove<Canvas>()?.Scale ?? unit) * Math.Max(size.X, size.Y);
                var own = new List<(Picture Picture, float Scale)>();
                r.Prepare(scale, own);
                pictures.AddRange(own.Select(o => (o.Picture, o.Scale, seen(r))));
                if (r.Preparing(scale) is { } other) others.Add(other);
            }
        }
        Add(scene.Root, r => camera == null || r.Node.GetAbove<Canvas>() != null ? null : Seen(r.Node, camera, Matrix3x2.Identity, 1));
        // a rung serves from the size of the one before it, when most is in view
        foreach (var growing in scene.Root.GetAll<Growing>(true))
            growing.Climb(() => Add(growing.Node, r => camera == null ? null : Seen(r.Node, camera, growing.Node.Matrix, 1 / Growing.Step)));
        return Task.WhenAll(Pictures.Prepare(pictures, Screen.WindowWidth * Screen.WindowHeight), Task.Run(() => Parallel.ForEach(others, other => other())));
    }

    /// <summary>The part in view, in picture space, when the node above has grown by so much.</summary>
    static SKRect? Seen(Node node, Camera camera, Matrix3x2 above, float growth)
    {
        Matrix3x2.Invert(above, out var back);
        var m = Matrix3x2.CreateScale(1 / PixelsPerUnit, -1 / PixelsPerUnit) * node.Matrix * back * Matrix3x2.CreateScale(growth) * above;
        if (!Matrix3x2.Invert(m, out var toPicture)) return null;
        var view = camera.View;
        return Painter.Skia(toPicture).MapRect(new SKRect(view.X, view.Y, view.Right, view.Top));
    }

    /// <summary>Room for the images of one scene and of what was seen lately: as much as the window 8 times over.</summary>
    internal void ForgetOldPictures()
    {
        if (!Options.Draws) return;
        using var turn = oneDraws.EnterScope();
        Pictures.Trim(8L * 4 * Screen.WindowWidth * Screen.WindowHeight);
    }
}
