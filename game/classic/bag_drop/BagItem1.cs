using System.Numerics;
using Engine;
using SkiaSharp;

namespace Airport.Classic.BagDrop;

public enum ColorEnums1
{
    Yellow, Red, Green, Blue,
    /// <summary>Any colour will do.</summary>
    Different,
}

/// <summary>
/// A bag of the shelf. The youngest tap it and it hops onto the belt; bigger children drag it there, and back.
/// </summary>
public sealed class BagItem1 : Component, IPress, IDrag
{
    const int resting = 4, held = 8;
    static readonly string[] kinds = ["trunk", "suitcase", "trolley", "rucksack", "handbag"];
    static readonly SKColor[] colours = [new(0xFFFFC93C), new(0xFFE8443A), new(0xFF6CC35B), new(0xFF3E9BEA)];

    public required Sprite look;
    public required DropBagSlot1 belt;
    public ColorEnums1 currentCollor { get; private set; }

    Node shelf = null!;
    Vector2 home, grip;
    bool isHeld;

    /// <param name="size">From 0, the trunk, to 4, the handbag.</param>
    public static Picture Look(int size, ColorEnums1 colour) => new Picture("game/classic/art/" + kinds[size]).Tinted(colours[(int)colour]);

    protected override void OnWake() => (shelf, home) = (Node.Parent!, Node.Place);

    public void Dress(int size, ColorEnums1 colour) => (currentCollor, look.Picture) = (colour, Look(size, colour));

    public void OnPress(Touch touch)
    {
        if (!belt.IsOpen || Tween.IsRunning(Node) && !belt.IsTwoPlus) return;
        if (belt.IsTwoPlus)
        {
            belt.OnTap(this);
            return;
        }
        (isHeld, grip, look.Order) = (true, Node.Place - touch.World, held);
        belt.Touched();
        SoundManager1.Instanse?.SoundPlay("TapBag");
    }

    public void OnDrag(Touch touch) { if (isHeld) Node.Place = touch.World + grip; }

    public void OnDragEnd(Touch touch)
    {
        if (!isHeld) return;
        isHeld = false;
        belt.OnDrop(this, isOnBelt: !touch.Lost && belt.Catches(touch.World));
    }

    public void GoTo(Node slot)
    {
        Tween.Kill(Node, complete: true);
        Node.SetParent(slot);
        Node.LocalMoveTo(Vector2.Zero, 0.3f).OnDone(() => look.Order = resting);
    }

    public void GoHome(float seconds = 0.5f)
    {
        Tween.Kill(Node, complete: true);
        Node.SetParent(shelf);
        Node.MoveTo(home, seconds).OnDone(() => look.Order = resting);
    }

    /// <summary>"Take me!"</summary>
    public void Shake() => Node.PunchSize(0.15f, 1.2f, swings: 4);
}
