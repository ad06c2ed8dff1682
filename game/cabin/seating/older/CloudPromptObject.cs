using Airport.Cabin;
using Engine;

namespace Airport.Seating;

/// <summary>A cloud over a seat, with its ticket. Whoever taps it taps the seat.</summary>
public sealed class CloudPromptObject : SeatSign
{
    public required Chair _activeElement;
    bool pulses;

    protected override float Growing => 0.7f;

    public void ShowColor() => SetBottomOfTicketColor(_activeElement.GetColor().Seen());

    public void ShowPrompts(bool pulses)
    {
        this.pulses = pulses;
        Node.On = true;
    }

    protected override void Beckon()
    {
        if (pulses && !IsUsed) Node.SizeTo(Node.Size - 0.2f, 0.6f).Loop(kind: LoopKind.BackAndForth);
    }

    public override void OnPress(Touch touch) => ClickAutomatic();
    public void ClickAutomatic() => _activeElement.ClickAutomatic();
}
