using SkiaSharp;

namespace Airport.VehicleService.Painting;

/// <summary>What the driver wishes for: a colour in a thought that floats above the car.</summary>
public sealed class Cloud : Component
{
    public required Sprite spriteRendererOrderImage;

    protected override void OnWake() => Node.Size = 0;

    public void ShowCloud(SKColor colour)
    {
        spriteRendererOrderImage.Picture = spriteRendererOrderImage.Picture!.Tinted(colour);
        Node.SizeTo(1, 0.5f).With(Eases.OutBack).OnDone(() => Node.SizeTo(1.05f, 1.4f).With(Eases.InOutSine).Loop(-1, LoopKind.BackAndForth));
    }

    public void HideCloud()
    {
        Tween.Kill(Node);
        Node.SizeTo(0, 0.4f);
    }
}
