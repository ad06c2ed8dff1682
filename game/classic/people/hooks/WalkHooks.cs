using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>
/// Somebody walks. In the ticket hall the family starts and stops one after another; elsewhere the scene leads it. The
/// mother and the heroine have changed places: Loffa leads.
/// </summary>
public abstract class AWalkOutBehaviour1 : StateHook
{
    IStrategy1? logic;

    protected abstract IStrategy1 Choose();

    public override void OnStateEnter()
    {
        if (IsIn(Scenes.Menu)) logic ??= Choose();
        logic?.OnStateEnter();
    }

    public override void OnStateUpdate() => logic?.OnStateUpdate();
    public override void OnStateExit() => logic?.OnStateExit();
}

public sealed class LoffaWalkOutBehaviour1 : AWalkOutBehaviour1
{
    protected override IStrategy1 Choose() => new WumpoMamaWalkStrategy1();
}

public sealed class WumpyMamaWalkOutBehaviour1 : AWalkOutBehaviour1
{
    protected override IStrategy1 Choose() => new LoffaWalkStrategy1(Character);
}

public sealed class KavukWalkOutBehaviour1 : AWalkOutBehaviour1
{
    protected override IStrategy1 Choose() => new KavukWalkStrategy1(Character);
}

public sealed class WumpyPapaWalkOutBehaviour1 : AWalkOutBehaviour1
{
    protected override IStrategy1 Choose() => new WumpoPapaWalkStrategy1(Character);
}
