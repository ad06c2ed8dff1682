namespace Airport.Classic;

/// <summary>What a hook counts.</summary>
public sealed class BehaviourValuesContainer1
{
    public float timer;
    /// <summary>The timer runs.</summary>
    public bool isTiming;

    public void TimingChange() => isTiming = !isTiming;
}
