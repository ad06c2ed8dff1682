/*
 * Paints a two-sided switch by moving and recolouring one flag image, then passes the new state
 * on; CanvasConstructor.AddToggle fills its fields and hooks OnChange to the toggle.
 */
using SkiaSharp;

namespace ZUB;

public partial class CanvasConstructor
{
    /// <summary>A toggle of the developers' screens and what shows its state.</summary>
    public sealed class ChangeToggle
    {
        static readonly SKColor green = new(150, 220, 160), red = new(215, 160, 160);

        public required Image background;
        public required Label label;
        public required Toggle toggle;
        public event Action<ChangeToggle, bool>? OnChangeEvent;

        public void OnChange(bool isOn)
        {
            Frame flag = background.Node.NeedFrame();
            flag.AnchorMin = new(isOn ? 0 : 0.5f, 0);
            flag.AnchorMax = new(isOn ? 0.5f : 1, 1);
            background.Colour = isOn ? green : red;
            // Raised last, so listeners find the flag already moved.
            OnChangeEvent?.Invoke(this, isOn);
        }
    }
}
