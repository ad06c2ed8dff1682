namespace Airport.Classic;

/// <summary>What a state of a character tells its animator at each entry, and whether the character walks in it.</summary>
/// <param name="Enter">Gets the character, and how often this state was entered with this time.</param>
public sealed record State1(Action<Character1, int> Enter, bool Walks = false)
{
    /// <summary>All states by the names that events carry. Leaving a state undoes nothing.</summary>
    public static readonly IReadOnlyDictionary<string, State1> All = new Dictionary<string, State1>
    {
        ["IdleState"] = new(StandStill),
        ["IdleTalkState"] = new((c, _) => c.Animator.Set("IsTalking", true)),
        ["MoveState"] = Walk("Speed"),
        ["JoyRunState"] = Walk("JoySpeed"),
        ["SpecRunTalkState"] = Walk("SpecRunSpeed"),
        ["MoveUpstairsState"] = new((c, _) => c.Animator.Trigger("MoveUpstairs"), Walks: true),
        ["MoveToAirplaneState"] = new(BoardThePlane, Walks: true),
        ["Joy"] = Do("Joy"),
        ["JumpState"] = Do("Jump"),
        ["JumpFromTableState"] = Do("JumpFromTable"),
        ["JumpToOfficerState"] = Do("JumpToOfficer"),
        ["DrinkState"] = Do("Drink"),
        ["AfraidState"] = Do("Fright"),
        ["AfraidSecondState"] = Do("FrightParrot"),
        ["GivePassportState"] = Do("GivePassport"),
        ["TakePassportState"] = Do("TakePassport"),
        ["StampPassportState"] = Do("Stamp"),
        ["TakeState"] = Do("Take"),
        ["DogTicketMoveState"] = Do("ShowTicket"),
    };

    static State1 Do(string trigger) => new((c, _) => c.Animator.Trigger(trigger));
    static State1 Walk(string speed) => new((c, _) => c.Animator.Set(speed, 1f), Walks: true);

    static void StandStill(Character1 who, int times)
    {
        string? moving = who.Animator.Current;
        if (moving == "spec_run") who.Animator.Set("JoySpeed", 0f);
        if (moving == "spec_run_talk") who.Animator.Set("SpecRunSpeed", 0f);
        if (who is not (Lizard1 or Parrot1)) who.Animator.Set("Speed", 0f);
        else if (times > 1) who.Animator.Trigger("ToIdle");
    }

    static void BoardThePlane(Character1 who, int times)
    {
        if (times == 1) who.Animator.Set("InMoving", true); else who.Animator.Set("Speed", 1f);
        who.Animator.Trigger("MoveToAirplane");
    }
}
