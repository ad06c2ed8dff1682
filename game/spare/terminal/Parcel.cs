using Scaner;
using ScanerController.Brask.ScenesManagment;
using SkiaSharp;

namespace Brask.ScenesManagment;

public enum ParcelSize { Size1, Size2, Size3, Size4, Size5, Size6, Size7, Size8, Size9, Size10, Size11, Size12, Size13, Size14, Size15 }

/// <summary>A coloured parcel for a department. Its body is called "box_sprite", and a sticker tells the number.</summary>
public sealed class Parcel : Component
{
    public ParcelSize Size;
    public CachedProp<SKColor> Color { get; private set; } = null!;
    public CachedProp<SKColor> StickerColor => Sticker.Color;
    public CachedProp<int> NumberOfDepartment { get; private set; } = null!;
    int order = -1000;

    DesireSticker Sticker => Node.Need<DesireSticker>();
    Node Body => Node.Find("box_sprite")!;

    protected override void OnWake()
    {
        Color = new(Body.Need<Sprite>().Colour, colour => Body.Need<Sprite>().Colour = colour);
        NumberOfDepartment = new(1, number =>
        {
            Sticker.Number.Value = number;
            SetSpriteOrder(order);      // the sticker is a new one
        });
    }

    /// <summary>The sticker lies on the body, and the number on the sticker.</summary>
    public void SetSpriteOrder(int order)
    {
        this.order = order;
        foreach (var picture in Node.GetAll<Renderer>(alsoInactive: true)) picture.Order = order + 1;
        Body.Need<Sprite>().Order = order;
        Node.Find("Number")!.Need<RendererOrderSetter>().SortingOrder = order + 2;
    }

    /// <summary>For the same department, and it looks the same.</summary>
    public bool Equals(Parcel? other) =>
        other != null && Color.Value == other.Color.Value && NumberOfDepartment.Value == other.NumberOfDepartment.Value && Size == other.Size;
}
