using Engine;

namespace Airport.Seating;

/// <summary>The cloud of the older boarding: it pulses, so that one sees which seat is meant.</summary>
public sealed class CloudPromptObject : SeatSign
{
    protected override float Growing => 0.7f;

    protected override void Beckon()
    {
        if (!IsUsed) Node.SizeTo(Node.Size - 0.2f, 0.6f).Loop(kind: LoopKind.BackAndForth);
    }
}
