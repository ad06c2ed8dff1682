using Engine;

namespace Airport.Cockpit;

/// <summary>Something in the cockpit that waits for a tap or several. A finger shows where, until all is done.</summary>
public abstract class CockpitPart : Component, IPress
{
    public required Node finger;

    public bool IsUsed { get; private set; }

    public void Activate() => SetWaiting(true);

    public void OnPress(Touch touch)
    {
        if (IsUsed) return;
        IsUsed = Use();
        SetWaiting(!IsUsed);
    }

    /// <summary>One tap. True: nothing is left to do here.</summary>
    protected abstract bool Use();

    /// <summary>What the finger shows.</summary>
    protected virtual Node Next => Node;

    void SetWaiting(bool waits)
    {
        Node.Need<Collider>().Enabled = finger.On = waits;
        if (waits) finger.Place = Next.Place;
    }
}
