namespace Airport;

/// <summary>
/// Small children tap what wants to be dragged or held. Two taps in a row may be slips; from the third on the game does
/// it for the child: <c>if (taps.Count(isTap)) bag.FlyHome();</c>
/// </summary>
public struct OnlyTaps
{
    const int slips = 2;

    int inARow;

    /// <summary>Counts a touch that has ended. True: this child only taps.</summary>
    public bool Count(bool isTap) => (inARow = isTap ? inARow + 1 : 0) > slips;
}
