using Airport.Cabin;
using AirPortNew.DeveloperScene;

namespace Airport.Seating;

/// <summary>A cloud over a seat, with its ticket. Whoever taps it taps the seat.</summary>
public sealed class CloudPromptObject : SeatSign
{
    /// <summary>Around the middle of the cloud.</summary>
    static readonly Vector2[] eight = [new(0.15f, 0.12f), new(0.3f, 0), new(0.15f, -0.12f), default, new(-0.15f, 0.12f), new(-0.3f, 0), new(-0.15f, -0.12f), default];

    public required Chair _activeElement;
    bool pulses;

    protected override float Growing => 0.7f;

    public void ShowColor() => SetBottomOfTicketColor(_activeElement.GetColor().Seen());

    public void ShowPrompts(bool pulses)
    {
        this.pulses = pulses;
        Node.On = true;
    }

    /// <summary>The whole cloud pulses, unless a developer has chosen another way.</summary>
    protected override void Beckon()
    {
        if (!pulses || IsUsed) return;
        var ticket = bottomOfTicketSpriteRenderer.Node;
        if (ForTovikLoader.CRUTCH_TMP == TypeOfPrompt.TICKET_PATH) ticket.Follow([.. eight.Select(way => ticket.Place + way)], 3).With(Eases.Linear).Loop();
        else Pulse(ForTovikLoader.CRUTCH_TMP == TypeOfPrompt.TICKET_SCALE ? ticket : Node);
    }

    static void Pulse(Node thing) => thing.SizeTo(thing.Size - 0.2f, 0.6f).Loop(kind: LoopKind.BackAndForth);

    public override void OnPress(Touch touch) => ClickAutomatic();
    public void ClickAutomatic() => _activeElement.ClickAutomatic();
}
