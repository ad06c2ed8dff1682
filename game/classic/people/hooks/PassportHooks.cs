using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>The officer has a passport in her hands: she stamps it.</summary>
public sealed class GivePassportBehaviour1 : StateHook
{
    public override void OnStateExit() => Raise("GiraffeChangeState", "StampPassportState");
}

/// <summary>The passport is back with its owner, who walks on.</summary>
public sealed class TakePassportBehaviour1(string owner, string howToGoOn, string? atLast = null) : StateHook
{
    public override void OnStateExit()
    {
        LetOfficerSpeak("EverythingIsFine");
        Raise(owner, howToGoOn);
        if (atLast != null) Raise(atLast);
    }
}

/// <summary>The officer hands the passports back in the order in which the family stands.</summary>
public sealed class GirafeStampBehaviour1 : StateHook
{
    static readonly string[] queue = ["MamaChangeState", "KavukChangeState", "LoffaChangeState", "PapaChangeState"];
    /// <summary>From the beginning of her movement until the stamp meets the paper.</summary>
    const float swing = 0.22f;
    int counter;

    public override void OnStateEnter() => Character.After(swing, () => AudioController.PlaySound("shtamp"));
    public override void OnStateExit() { if (counter < queue.Length) Raise(queue[counter++], "TakePassportState"); }
}
