using Engine;
using SkiaSharp;

namespace Airport.VehicleService.Painting;

/// <summary>The driver thinks of a colour.</summary>
public sealed class Cloud : Component
{
    public required Animator cloud;
    public required Sprite spriteRendererOrderImage;

    public void ShowCloud(SKColor colour)
    {
        spriteRendererOrderImage.Picture = spriteRendererOrderImage.Picture!.Tinted(colour);
        cloud.Play("FadeIn");
    }

    public void HideCloud() => cloud.Play("FadeOut");
}
