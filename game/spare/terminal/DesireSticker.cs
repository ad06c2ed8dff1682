using System.Text.RegularExpressions;
using Brask;
using Brask.Extenders;
using Scaner;
using SkiaSharp;

namespace ScanerController.Brask.ScenesManagment;

/// <summary>A coloured sticker with a number, on a parcel. Its place hangs below and is called "sticker".</summary>
public sealed partial class DesireSticker : Component
{
    const int inFront = 15;

    public int StartNumber;
    /// <summary>The sticker for each number, with its "Number" on it.</summary>
    public required Func<int, Template<Node>> stickers;
    public CachedProp<int> Number { get; private set; } = null!;
    public CachedProp<SKColor> Color { get; private set; } = null!;

    [GeneratedRegex(@"(sticker)(\d+)")]
    private static partial Regex Numbered { get; }

    protected override void OnWake()
    {
        Number = new(StartNumber, Stick);
        Color = new(Paper.Colour, colour => Paper.Colour = colour);
    }

    Sprite Paper => Node.FindChildsNameMatch(Numbered).First(n => !n.IsDestroyed).Need<Sprite>();

    void Stick(int number)
    {
        if (Node.FindChild("Number")?.Parent is { } old)
        {
            old.SetParent(null);        // gone at once: the new one bears the same names
            old.Destroy();
        }
        Node.FindChild("sticker")!.CreateChild(stickers(number)).Size = 1;
        Node.FindChild("Number")!.AddComponentIfNotExist<RendererOrderSetter>().SortingOrder = inFront;
        Node.GetAbove<GroupSorter>()?.UpdateLayer();
    }
}
