using ZUB;
using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>
/// Somebody walks. In the ticket hall the family starts and stops one after another, and the mother and the heroine have
/// changed places: Loffa leads.
/// </summary>
public abstract class AWalkOutBehaviour1 : StateHook
{
    IStrategy1? logic;

    protected abstract IStrategy1 Choose(bool inHall);

    public override void OnStateEnter()
    {
        logic ??= Choose(IsIn(Scenes.Menu));
        logic.OnStateEnter();
    }

    public override void OnStateUpdate() => logic?.OnStateUpdate();
    public override void OnStateExit() => logic?.OnStateExit();
}

public sealed class LoffaWalkOutBehaviour1 : AWalkOutBehaviour1
{
    protected override IStrategy1 Choose(bool inHall) => inHall ? new WumpoMamaWalkStrategy1(Character) : new LoffaWalkStrategy1(Character);
}

public sealed class WumpyMamaWalkOutBehaviour1 : AWalkOutBehaviour1
{
    protected override IStrategy1 Choose(bool inHall) => inHall ? new LoffaWalkStrategy1(Character) : new WumpoMamaWalkStrategy1(Character);
}

public sealed class KavukWalkOutBehaviour1 : AWalkOutBehaviour1
{
    protected override IStrategy1 Choose(bool inHall) => new KavukWalkStrategy1(Character);
}

public sealed class WumpyPapaWalkOutBehaviour1 : AWalkOutBehaviour1
{
    protected override IStrategy1 Choose(bool inHall) => new WumpoPapaWalkStrategy1(Character);
}
