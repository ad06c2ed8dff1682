using SkiaSharp;

namespace Engine;

/// <summary>
/// One group of a picture that moves by itself. A group called <c>mouth:smile</c> is one of several that take turns in
/// the slot "mouth".
/// </summary>
sealed class Piece
{
    public Piece(SvgGroup group)
    {
        int colon = group.Id.IndexOf(':');
        Slot = colon < 0 ? group.Id : group.Id[..colon];
        Variant = colon < 0 ? "" : group.Id[(colon + 1)..];
        AtRest = !group.Hidden;
        using var recorder = new SKPictureRecorder();
        Bounds = group.Draw(recorder.BeginRecording(new SKRect(-2000, -2000, 2000, 2000)));
        Shapes = recorder.EndRecording();
    }

    public string Slot { get; }
    public string Variant { get; }
    /// <summary>Shown when nothing else is asked for.</summary>
    public bool AtRest { get; }
    public SKPicture Shapes { get; }
    /// <summary>In pixels of the picture, y down.</summary>
    public SKRect Bounds { get; }
    /// <summary>Its place on the sheets.</summary>
    public int Number;

    /// <summary>What pieces cover together, in units, y up.</summary>
    public static Area Around(IEnumerable<Piece> pieces)
    {
        var all = SKRect.Empty;
        foreach (var piece in pieces)
            if (!piece.Bounds.IsEmpty) all = all.IsEmpty ? piece.Bounds : SKRect.Union(all, piece.Bounds);
        const float u = World.PixelsPerUnit;
        return new(all.Left / u, -all.Bottom / u, all.Width / u, all.Height / u);
    }
}
