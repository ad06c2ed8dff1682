using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>All pictures of the game: read once, drawn into images at the size they are shown, and kept. Every thread may ask.</summary>
public static class Pictures
{
    static readonly ConcurrentDictionary<string, Lazy<SvgFile>> files = new();
    static readonly ConcurrentDictionary<Picture, Lazy<PictureImages>> pictures = new();

    public static bool Exists(Picture picture) => ContentFiles.Find(picture.File + ".svg") != null;

    /// <summary>Tight bounds of what is visible, in px of the file, y down, around its 0/0.</summary>
    public static SKRect Bounds(Picture picture) => Images(picture).Bounds;

    /// <summary>What the artist's page shows of the plane.</summary>
    public static SKRect Page(Picture picture) => File(picture.File).Page;

    /// <summary>Bounds of one group with an id, or null if the file has none such.</summary>
    public static SKRect? GroupBounds(string file, string group) =>
        File(file).Elements.ContainsKey(group) ? Bounds(new Picture(file).Only(group)) : null;

    /// <summary>The ids of the layers, back to front, hidden ones too.</summary>
    public static IReadOnlyList<string> Groups(string file) => [.. File(file).Groups.Select(g => g.Id)];

    /// <summary>The picture as an image, for a place where one px of the file is <paramref name="scale"/> pixels of the window.</summary>
    /// <param name="visible">The part in view, in px of the file. Of a picture far larger than the window only this is drawn.</param>
    /// <param name="still">Off while it grows or shrinks: then an image that nearly fits will do, and no frame waits for a new one.</param>
    public static DrawnPicture Drawn(Picture picture, float scale, SKRect? visible = null, bool still = true) =>
        Images(picture).At(scale, visible, still);

    /// <summary>Draws the picture as shapes, its 0/0 at 0/0. For single drawings; a scene is faster with <see cref="Drawn"/>.</summary>
    public static void Draw(SKCanvas canvas, Picture picture) => Images(picture).Draw(canvas);

    /// <summary>Draws images in the background, so that they are there when a scene asks for them.</summary>
    /// <param name="window">How many pixels it has.</param>
    public static Task Prepare(IEnumerable<(Picture Picture, float Scale, SKRect? Visible)> wanted, float window)
    {
        var all = wanted.ToList();
        return Task.Run(() => Parallel.ForEach(all, one => Images(one.Picture).Prepare(one.Scale, one.Visible, window)));
    }

    /// <summary>What all images take.</summary>
    public static long Bytes => pictures.Values.Where(p => p.IsValueCreated).Sum(p => p.Value.Images.Sum(i => i.Bytes));

    /// <summary>Forgets the images that were not used for the longest time, until the rest takes no more than this. New ones wait for their use.</summary>
    public static void Trim(long bytes)
    {
        var all = from entry in pictures
                  where entry.Value.IsValueCreated
                  from image in entry.Value.Value.Images
                  where !image.IsFresh
                  orderby image.LastUsed descending
                  select (Picture: entry.Key, Images: entry.Value.Value, Image: image);
        foreach (var one in all.ToList())
            if ((bytes -= one.Image.Bytes) < 0 && !one.Images.Forget(one.Image)) pictures.TryRemove(one.Picture, out _);
        files.Clear(); // whoever has an image needs its file no more
    }

    /// <summary>Forgets images that nobody has used for a while because the picture is shown at another size now.</summary>
    internal static void ForgetOutgrown()
    {
        foreach (var one in pictures.Values)
            if (one.IsValueCreated) one.Value.ForgetOutgrown();
    }

    static PictureImages Images(Picture picture) =>
        pictures.GetOrAdd(picture, p => new(() => new PictureImages(File(p.File), p))).Value;

    internal static SvgFile File(string name) => files.GetOrAdd(name, n => new(() => ReadOrStandIn(n))).Value;

    static SvgFile ReadOrStandIn(string name)
    {
        try
        {
            return SvgFile.Read(name + ".svg");
        }
        catch (Exception e)
        {
            Log.Once($"No picture {name}: {e.Message}");
            return StandIn.File;
        }
    }
}
