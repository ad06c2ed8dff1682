namespace Airport;

/// <summary>
/// Small children tap what wants to be dragged or held. Two taps in a row may be slips; from the third on the game does
/// it for the child: <c>if (OnlyTaps.CountDrag(touch)) bag.FlyHome();</c>
/// </summary>
public sealed class OnlyTaps
{
    const int slips = 2;
    /// <summary>In pixels: a finger that goes further drags.</summary>
    const float widestTap = 40;

    static readonly PerRun<OnlyTaps> drags = new(() => new());

    int inARow;

    public static bool IsTap(Touch touch) => !touch.Lost && touch.Travelled < widestTap;

    /// <summary>Counts a touch that has ended, on a button that wants to be held. True: this child only taps.</summary>
    public bool Count(bool isTap) => (inARow = isTap ? inARow + 1 : 0) > slips;

    /// <summary>The same for anything that wants to be dragged: whoever only taps one thing does not drag the next.</summary>
    public static bool CountDrag(Touch touch) => drags.Value.Count(IsTap(touch));
}
