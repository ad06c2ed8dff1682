namespace Airport.Cabin;

/// <summary>Floats over a seat: it grows as soon as its node is switched on, and shrinks away when it has been used.</summary>
public class FloatingSign : Component
{
    float size;

    public bool IsUsed { get; private set; }

    /// <summary>Seconds in which it grows, and shrinks again.</summary>
    protected virtual float Growing => 1;

    protected override void OnWake() => size = Node.Size;

    protected override void OnEnable()
    {
        (IsUsed, Node.Size) = (false, 0);
        Node.SizeTo(size, Growing).With(Eases.OutBack).OnDone(Beckon);
    }

    /// <summary>It has grown, and wants to be tapped.</summary>
    protected virtual void Beckon() { }

    public virtual void Use()
    {
        if (IsUsed) return;
        IsUsed = true;
        Tween.Kill(Node);
        Node.SizeTo(0, Growing).With(Eases.InBack).OnDone(() => Node.On = false);
    }
}
