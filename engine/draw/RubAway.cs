using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Lets strokes take away the picture of the <see cref="Sprite"/> beside it: dust, the silver of a lottery card, old
/// paint. What is gone is kept and counted in a small mask, a point for a few pixels; the screen is never read back.
/// </summary>
public sealed class RubAway : Component
{
    /// <summary>Pixels of the picture for one point of the mask.</summary>
    const int Grain = 4;
    /// <summary>This much of a stroke's radius is its soft edge.</summary>
    const float Soft = 0.35f;

    Picture? picture;               // the mask belongs to it
    SKRectI area;                   // of the mask, in points
    byte[] own = [], gone = [];     // how much of a point the picture covers; how much of it is rubbed away
    uint[] black = [];
    long covered, rubbed;
    SKImage? mask;                  // what is drawn; null: to be made anew

    Sprite Sprite => Node.Need<Sprite>();

    /// <summary>How much of the picture is gone, from 0 to 1. Of an empty picture nothing is left.</summary>
    public float Share
    {
        get
        {
            FitPicture();
            return covered == 0 ? 1 : (float)((double)rubbed / covered);
        }
    }

    /// <summary>Rises with every change.</summary>
    internal int Changes { get; private set; }

    /// <summary>Makes the picture whole again.</summary>
    public void Reset()
    {
        Array.Clear(gone);
        rubbed = 0;
        Changed();
    }

    /// <summary>
    /// Rubs along a line, in world units. Hand over where the finger was in the last frame and where it is now: then
    /// also a quick one leaves no gaps.
    /// </summary>
    public void Stroke(Vector2 from, Vector2 to, float radius)
    {
        FitPicture();
        float size = MathF.Sqrt(MathF.Abs(Node.Matrix.GetDeterminant()));
        if (!(size > 0 && radius > 0)) return;
        radius *= Points / size;
        Vector2 a = ToMask(from), b = ToMask(to), way = b - a, reach = new(radius);
        Vector2 low = Vector2.Max(Vector2.Min(a, b) - reach, default), high = Vector2.Min(Vector2.Max(a, b) + reach, new(area.Width, area.Height));
        float length = way.LengthSquared(), edge = Math.Max(1, radius * Soft);
        long before = rubbed;
        for (int y = (int)low.Y; y < high.Y; y++)
            for (int x = (int)low.X; x < high.X; x++)
            {
                var point = new Vector2(x + 0.5f, y + 0.5f);
                float along = length == 0 ? 0 : Math.Clamp(Vector2.Dot(point - a, way) / length, 0, 1);
                float inside = radius - Vector2.Distance(point, a + along * way);
                if (inside <= 0) continue;
                int i = y * area.Width + x;
                byte now = (byte)(255 * Math.Min(1, inside / edge));
                if (now <= gone[i]) continue;
                rubbed += own[i] * (now - gone[i]);
                gone[i] = now;
            }
        if (rubbed != before) Changed();
    }

    /// <summary>Of the places that are still covered, the one that is farthest from another place; null: there is none.</summary>
    public Vector2? FarthestLeft(Vector2 from)
    {
        FitPicture();
        var start = ToMask(from);
        Vector2? farthest = null;
        float way = -1;
        for (int i = 0; i < gone.Length; i++)
        {
            var point = new Vector2(i % area.Width, i / area.Width);
            if (own[i] < 128 || gone[i] > 127 || Vector2.DistanceSquared(point, start) is var far && far <= way) continue;
            (way, farthest) = (far, point);
        }
        return farthest is { } found ? Node.ToWorld(Flipped(found + new Vector2(area.Left, area.Top)) / Points) : null;
    }

    /// <summary>Points of the mask for a unit.</summary>
    const float Points = World.PixelsPerUnit / Grain;

    Vector2 ToMask(Vector2 world) => Flipped(Node.ToLocal(world) * Points) - new Vector2(area.Left, area.Top);
    /// <summary>The mask counts downwards.</summary>
    Vector2 Flipped(Vector2 place) => new(Sprite.FlipX ? -place.X : place.X, Sprite.FlipY ? place.Y : -place.Y);

    /// <summary>Draws what is left: the picture in a layer of its own, out of which the mask is taken.</summary>
    internal void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        var around = Pictures.Bounds(picture!);
        around.Inflate(2 / painter.Scale, 2 / painter.Scale);
        canvas.SaveLayer(around, null);
        painter.Draw(picture!);
        mask ??= Black(gone);
        var place = SKMatrix.CreateScaleTranslation(Grain, Grain, area.Left * Grain, area.Top * Grain);
        using var shader = mask.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), place);
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstOut, Shader = shader };
        canvas.DrawPaint(paint);
        canvas.Restore();
    }

    /// <summary>In full colours: without a graphics card Skia needs four times as long for a picture of mere alpha.</summary>
    SKImage Black(byte[] alpha)
    {
        for (int i = 0; i < alpha.Length; i++) black[i] = (uint)alpha[i] << 24;
        return SKImage.FromPixelCopy(new SKImageInfo(area.Width, area.Height), MemoryMarshal.AsBytes<uint>(black));
    }

    internal bool HasGaps => rubbed > 0 && picture == Sprite.Picture;

    void Changed()
    {
        mask?.Dispose();
        mask = null;
        Changes++;
    }

    /// <summary>Begins anew when the sprite shows another picture.</summary>
    void FitPicture()
    {
        if (picture == Sprite.Picture) return;
        picture = Sprite.Picture;
        var bounds = picture == null ? default : Pictures.Bounds(picture);
        area = SKRectI.Ceiling(new SKRect(bounds.Left / Grain, bounds.Top / Grain, bounds.Right / Grain, bounds.Bottom / Grain), outwards: true);
        area.Inflate(1, 1);     // so that no edge of the picture stays
        gone = new byte[area.Width * area.Height];
        own = new byte[gone.Length];
        black = new uint[gone.Length];
        if (picture != null)
        {
            using var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Alpha8));
            using var canvas = new SKCanvas(bitmap);
            canvas.Translate(-area.Left, -area.Top);
            canvas.Scale(1f / Grain);
            Pictures.Draw(canvas, picture);
            for (int y = 0; y < area.Height; y++)
                bitmap.GetPixelSpan().Slice(y * bitmap.RowBytes, area.Width).CopyTo(own.AsSpan(y * area.Width));
        }
        covered = own.Sum(point => 255L * point);
        Reset();
    }

    protected internal override void OnEnable() => Sprite.RubAway = this;
    protected internal override void OnDisable() => Sprite.RubAway = null;
    protected internal override void OnDestroy() => mask?.Dispose();
}
