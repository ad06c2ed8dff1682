namespace Airport.Classic;

/// <summary>What a hook counts.</summary>
public sealed class BehaviourValuesContainer1
{
    public float timer;
    /// <summary>The timer runs.</summary>
    public bool isTiming;
    /// <summary>Where somebody stops.</summary>
    public float DestanationX;

    public void TimingChange() => isTiming = !isTiming;
}
