using System.Collections;
using Airport.Cabin;
using Engine;
using ZUB;

namespace Airport.Seating;

/// <summary>The card over a seat. It grows in, rings, and soon a finger shows that it wants to be tapped.</summary>
public sealed class Ticket : Component, IPress
{
    const float growing = 0.5f, _showFingerDelay = 2;

    public required Sprite bottomOfTicketSpriteRenderer;
    public required Node finger;

    public bool IsUsed { get; private set; }

    public void SetBottomOfTicketColor(SeatColor color) => bottomOfTicketSpriteRenderer.Picture = SeatColorHelper.Ticket(color);

    protected override void OnEnable()
    {
        Node.Size = 0;
        Node.SizeTo(1, growing).With(Eases.OutBack);
        After(_showFingerDelay, ShowFinger);
        Run(Ring());
    }

    IEnumerator Ring()
    {
        while (true)
        {
            yield return AudioController.PlaySound("kartochka nad sideniem", volume_override: 0.5f);
            yield return 0.1f;
        }
    }

    void ShowFinger() => finger.On = true;

    public void OnPress(Touch touch)
    {
        if (IsUsed) return;
        IsUsed = true;
        Cancel(ShowFinger);
        StopRoutines();
        finger.On = false;
        Node.SizeTo(0, growing).With(Eases.InBack).OnDone(() => Node.On = false);
    }
}
