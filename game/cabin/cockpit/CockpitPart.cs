namespace Airport.Cockpit;

/// <summary>Something in the cockpit that waits for a tap or several. A sign shows where, until all is done.</summary>
public abstract class CockpitPart : Component, IPress
{
    /// <summary>A hand, which goes from lever to lever, or a light around the whole part.</summary>
    public required Node sign;

    public bool IsUsed { get; private set; }

    /// <summary>Waits for the child, until nothing is left to do here.</summary>
    public IEnumerator BeUsed()
    {
        SetWaiting(true);
        while (!IsUsed) yield return null;
    }

    public void OnPress(Touch touch)
    {
        if (IsUsed) return;
        IsUsed = Use();
        SetWaiting(!IsUsed);
    }

    /// <summary>One tap. True: nothing is left to do here.</summary>
    protected abstract bool Use();

    public bool IsWaiting { get; private set; }

    /// <summary>What a hand points at.</summary>
    public virtual Node Next => Node;

    void SetWaiting(bool waits)
    {
        Node.Need<Collider>().Enabled = sign.On = IsWaiting = waits;
        if (waits && sign.Get<SkeletonFinger>() != null) sign.Place = Next.Place;
    }
}
