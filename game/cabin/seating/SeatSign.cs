using Airport.Cabin;
using Engine;

namespace Airport.Seating;

/// <summary>Floats over a seat as soon as its node is switched on, until the child has shown the seat.</summary>
public abstract class SeatSign : Component, IPress
{
    public required Sprite bottomOfTicketSpriteRenderer;

    float size;

    public bool IsUsed { get; private set; }

    /// <summary>Seconds in which it grows, and shrinks again.</summary>
    protected abstract float Growing { get; }

    public void SetBottomOfTicketColor(SeatColor color) => bottomOfTicketSpriteRenderer.Picture = SeatColorHelper.Ticket(color);

    protected override void OnWake() => size = Node.Size;

    protected override void OnEnable()
    {
        Node.Size = 0;
        Node.SizeTo(size, Growing).With(Eases.OutBack).OnDone(Beckon);
    }

    /// <summary>It has grown, and wants to be tapped.</summary>
    protected abstract void Beckon();

    public void OnPress(Touch touch) => Use();

    public virtual void Use()
    {
        if (IsUsed) return;
        IsUsed = true;
        Tween.Kill(Node);
        Node.SizeTo(0, Growing).With(Eases.InBack).OnDone(() => Node.On = false);
    }
}
