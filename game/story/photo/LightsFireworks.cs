/*
 * Each new press that is not held by a framed node creates its own firework at that world point.
 * Its animator drives Show and later destroys the node, so several bursts can overlap without
 * sharing state.
 */
using Engine;
using SkiaSharp;
using ZUB;

namespace Airport.Story;

/// <summary>Wherever a finger touches the photo, a firework bursts.</summary>
sealed class LightsFireworks : Component
{
    const int inFront = 450;
    static readonly uint[] colours = [0xFFFFC93C, 0xFFFF6B5E, 0xFF9BE3C0, 0xFFFF9EBB, 0xFFFFE680];

    public required Picture picture;

    protected override void OnUpdate()
    {
        var input = World.Current.Input;
        if (!input.WasPressed || input.Touch?.Pressed?.Frame != null || Camera.Main is not { } camera) return;      // a button
        var firework = new Node("firework") { Place = camera.ToWorld(input.Position) };
        firework.Add(new Sprite(picture.Tinted(new SKColor(Chance.Of(colours)))) { Order = inFront });
        AudioController.PlaySound("zvezda");
        firework.Add(new Animator
        {
            First = "bursts", States = { ["bursts"] = new() { Seconds = 0.9f, Show = t => Show(firework, t), Events = [(0.85f, firework.Destroy)] } },
        });
    }

    /// <param name="t">0: not lit yet; 1: gone.</param>
    public static void Show(Node firework, float t)
    {
        // Grows from 0.2 to 2.1, quickly at first; the cap keeps it at 2.1 if t runs past 1.
        firework.Size = 0.2f + 1.9f * Eases.OutQuad(Math.Min(1, t));
        // Fully opaque up to t = 0.5, then 0.5 at 0.75 and 0 at 1. Without the test for t <= 0 an
        // unlit firework would show at full strength.
        firework.Need<Sprite>().Alpha = t <= 0 ? 0 : Math.Clamp(2 - 2 * t, 0, 1);
    }
}
