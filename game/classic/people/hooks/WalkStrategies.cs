using Engine;
using ZUB;
using static Airport.Classic.Cues;

namespace Airport.Classic;

public interface IStrategy1
{
    void OnStateEnter();
    void OnStateUpdate();
    void OnStateExit();
}

/// <summary>
/// How somebody walks. In the hall: stops some time after a cue and gives the next one. At the passport desk: stops at
/// a place, and whoever stops for the second time stands before the officer.
/// </summary>
/// <param name="cue">In the hall: after this one the walker has this many seconds.</param>
/// <param name="next">In the hall: the cue for the one behind.</param>
/// <param name="own">The walker's state event.</param>
public abstract class AWalkOutStrategy1(Character1 character, string cue, float seconds, string next, string own) : IStrategy1
{
    protected readonly Character1 character = character;
    public readonly BehaviourValuesContainer1 values = new();
    protected bool isNearTable;
    int counter;
    bool hasSentOn;

    protected static bool IsInHall => IsIn(Scenes.Menu);

    public void ChangeFlag() => values.TimingChange();
    public void SetIsNearThetableToTrue() => isNearTable = true;

    public virtual void OnStateEnter() { if (IsInHall) Listen(cue, ChangeFlag, character); }
    public virtual void OnStateUpdate() { if (IsInHall && values.isTiming) UpdateMenuLogic(); }

    public virtual void OnStateExit()
    {
        if (IsInHall)
        {
            StopListening(cue, ChangeFlag);
            AtHallStop();
        }
        if (counter++ == 1) GoToOfficer();
    }

    // ---- the ticket hall

    protected virtual void UpdateMenuLogic()
    {
        values.timer += Time.Delta;
        if (values.timer <= seconds) return;
        ChangeFlag();
        Raise(next);
        Raise(own, "IdleState");
    }

    protected virtual void AtHallStop() { }

    // ---- the passport desk

    /// <summary>For a scene in which people walk to <see cref="BehaviourValuesContainer1.DestanationX"/>: call it every frame.</summary>
    public abstract void UpdatePassportControlLogic();

    protected bool HasArrived => character.Node.Place.X >= values.DestanationX;

    /// <summary>Once, when the walker is far enough: the next one may come.</summary>
    protected void SendOn(float from, string who, string? state = null)
    {
        if (hasSentOn || character.Node.Place.X <= from) return;
        hasSentOn = true;
        if (state != null) Raise(who, state); else Raise(who);
    }

    void GoToOfficer()
    {
        isNearTable = !isNearTable;
        string name = character.Node.Name;
        Raise("SetCurrentCharacterName", name);
        ServiceContainer1.CurrentPassportName = name;
        if (ChosenCountryAndGameModeContainer1.IsTwoPlusChosen) Raise("SetCurrentPassport", name);
        Speak("PresentYourPassport");
        Raise("GiraffeChangeState", "IdleTalkState");
    }
}

/// <summary>In the hall this is the mother's way: she stops after Kavuk.</summary>
public sealed class LoffaWalkStrategy1(Character1 character) : AWalkOutStrategy1(character, "LoffaMoveBehFlag", 0.4f, "PapaMoveBehFlag", "MamaChangeState")
{
    protected override void AtHallStop() => Raise("NowDogCanProposeTicket");

    public override void UpdatePassportControlLogic()
    {
        if (HasArrived)
        {
            if (isNearTable) Raise("DestroyLoffa");
            Raise("LoffaChangeState", "IdleState");
        }
        SendOn(6, "PapaChangeState", "MoveState");
    }
}

/// <summary>He stops first behind his sister.</summary>
public sealed class KavukWalkStrategy1 : AWalkOutStrategy1
{
    public KavukWalkStrategy1(Character1 character) : base(character, "KavukMoveBehFlag", 0.3f, "LoffaMoveBehFlag", "KavukChangeState") =>
        Listen("KavukWalkStrategy->SetIsNearTheTableToTrue", SetIsNearThetableToTrue, character);

    public void Dispose() => StopListening("KavukWalkStrategy->SetIsNearTheTableToTrue", SetIsNearThetableToTrue);

    public override void UpdatePassportControlLogic()
    {
        if (HasArrived)
        {
            Raise("KavukChangeState", "IdleState");
            if (isNearTable) Raise("DestroyKavuk");
        }
        SendOn(6, "LoffaChangeState", "JoyRunState");
    }

    /// <summary>At the end of the journey: he hops when he has seen it for a moment.</summary>
    public void UpdatePointOfDestinationLogic()
    {
        if (values.timer >= 1.1f) return;
        values.timer += Time.Delta;
        if (values.timer >= 1.1f) character.ChangeStateBehaviour("Joy");
    }
}

/// <summary>In the hall this is Loffa's way: she runs ahead, and one after another the others follow.</summary>
public sealed class WumpoMamaWalkStrategy1(Character1 character) : AWalkOutStrategy1(character, "", 0, "", "MamaChangeState")
{
    static readonly (float At, string Who, string State)[] followers =
        [(0.5f, "KavukChangeState", "JoyRunState"), (0.8f, "MamaChangeState", "MoveState"), (1, "PapaChangeState", "MoveState")];
    int started;

    public override void OnStateEnter() { }

    public override void OnStateUpdate()
    {
        if (!IsInHall || started == followers.Length) return;
        values.timer += Time.Delta;
        if (values.timer <= followers[started].At) return;
        var (_, who, state) = followers[started++];
        Raise(who, state);
    }

    public override void OnStateExit() { if (!IsInHall) base.OnStateExit(); }

    public override void UpdatePassportControlLogic()
    {
        if (HasArrived)
        {
            if (isNearTable) Raise("DestroyWumpoMama"); else Raise("MamaChangeState", "IdleState");
        }
        if (IsSaid) SendOn(6, "KavukChangeState", "JoyRunState");
    }
}

/// <summary>He stops last, and the dog begins to talk.</summary>
public sealed class WumpoPapaWalkStrategy1(Character1 character) : AWalkOutStrategy1(character, "PapaMoveBehFlag", 1.1f, "PapaMoveBehFlag", "PapaChangeState")
{
    protected override void AtHallStop() => Raise("DogChangeState", "IdleTalkState");

    public override void UpdatePassportControlLogic()
    {
        if (HasArrived) Raise("PapaChangeState", "IdleState");
        SendOn(10, "LoadPointOfDest");
    }
}
