using static Airport.Classic.Cues;

namespace Airport.Classic;

public interface IStrategy1
{
    void OnStateEnter() { }
    void OnStateUpdate();
    void OnStateExit() { }
}

/// <summary>How somebody walks in the ticket hall: stops some time after a cue and gives the next one.</summary>
/// <param name="cue">After this one the walker has so many seconds.</param>
/// <param name="next">The cue for the one behind.</param>
/// <param name="own">The walker's state event.</param>
public abstract class AWalkOutStrategy1(Character1 character, string cue, float seconds, string next, string own) : IStrategy1
{
    readonly BehaviourValuesContainer1 values = new();

    void ChangeFlag() => values.TimingChange();

    public void OnStateEnter() => Listen(cue, ChangeFlag, character);

    public void OnStateUpdate()
    {
        if (!values.isTiming) return;
        values.timer += Time.Delta;
        if (values.timer <= seconds) return;
        ChangeFlag();
        Raise(next);
        Raise(own, "IdleState");
    }

    public void OnStateExit()
    {
        StopListening(cue, ChangeFlag);
        AfterStop();
    }

    protected virtual void AfterStop() { }
}

/// <summary>The mother's way: she stops after Kavuk.</summary>
public sealed class LoffaWalkStrategy1(Character1 character) : AWalkOutStrategy1(character, "LoffaMoveBehFlag", 0.4f, "PapaMoveBehFlag", "MamaChangeState")
{
    protected override void AfterStop() => Raise("NowDogCanProposeTicket");
}

/// <summary>He stops first behind his sister.</summary>
public sealed class KavukWalkStrategy1(Character1 character) : AWalkOutStrategy1(character, "KavukMoveBehFlag", 0.3f, "LoffaMoveBehFlag", "KavukChangeState");

/// <summary>He stops last, and the dog begins to talk.</summary>
public sealed class WumpoPapaWalkStrategy1(Character1 character) : AWalkOutStrategy1(character, "PapaMoveBehFlag", 1.1f, "PapaMoveBehFlag", "PapaChangeState")
{
    protected override void AfterStop() => Raise("DogChangeState", "IdleTalkState");
}

/// <summary>Loffa's way: she runs ahead, and one after another the others follow.</summary>
public sealed class WumpoMamaWalkStrategy1 : IStrategy1
{
    static readonly (float At, string Who, string State)[] followers =
        [(0.5f, "KavukChangeState", "JoyRunState"), (0.8f, "MamaChangeState", "MoveState"), (1, "PapaChangeState", "MoveState")];
    float timer;
    int started;

    public void OnStateUpdate()
    {
        if (started == followers.Length) return;
        timer += Time.Delta;
        if (timer <= followers[started].At) return;
        var (_, who, state) = followers[started++];
        Raise(who, state);
    }
}
