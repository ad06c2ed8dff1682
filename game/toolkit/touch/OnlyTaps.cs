namespace Airport;

/// <summary>
/// Small children tap what wants to be dragged or held. Two taps in a row may be slips; from the third on the game does
/// it for the child: <c>if (taps.Count(touch)) bag.FlyHome();</c>
/// </summary>
public struct OnlyTaps
{
    const int slips = 2;
    /// <summary>In pixels: a finger that goes further drags.</summary>
    const float widestTap = 40;

    sealed class Child { public OnlyTaps Drags; }
    static readonly PerRun<Child> child = new(() => new());

    int inARow;

    public static bool IsTap(Touch touch) => !touch.Lost && touch.Travelled < widestTap;

    /// <summary>Counts a touch that has ended. True: this child only taps.</summary>
    public bool Count(Touch touch) => Count(IsTap(touch));
    /// <inheritdoc cref="Count(Touch)"/>
    public bool Count(bool isTap) => (inARow = isTap ? inARow + 1 : 0) > slips;

    /// <summary>Counts a touch on anything that wants to be dragged: whoever only taps one thing does not drag the next.</summary>
    public static bool CountDrag(Touch touch) => child.Value.Drags.Count(touch);
}
