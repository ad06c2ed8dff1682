using Airport.FamilyXray;

namespace Airport.Classic.Customs;

/// <summary>Leads through the visit: four bags ride through the machine, and those that ring are unpacked.</summary>
public sealed class XRayLevelGameController1 : Component
{
    public static readonly GameCard Card = FamilyXrayScene.Card with { Scene = Scenes.XRay, SetsHint = false };

    public required TrackController1 belt;
    public required XRayMachineController1 machine;
    public required BagsController1 bags;
    public required DialogController1 dialogs;
    public required XRayCanvasController1 table;
    public required MiniGameController1 unpacking;

    protected override void OnStart()
    {
        GameProgress.Begin(Card);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        Run(Play());
    }

    IEnumerator Play()
    {
        yield return dialogs.Greet();
        var announced = Run(dialogs.Announce());        // while the first bag comes
        while (true)
        {
            dialogs.WatchBelt();
            yield return belt.MoveToXRay();
            yield return Wait.While(() => belt.Pause);
            yield return machine.Scan();
            yield return announced;
            if (bags.CurrentBag.IsForbidden) yield return Unpack();
            else yield return dialogs.EverythingIsFine();
            machine.Close();
            if (machine.counter == BagsController1.Count) break;
            yield return belt.MoveToEnd();
            bags.DestroyCurrentBagFromTable();
            bags.SetCurrentBag();
        }
        Run(belt.MoveToEnd());
        yield return dialogs.Farewell();
        GameProgress.Finish(Card);
    }

    IEnumerator Unpack()
    {
        yield return dialogs.Suspicious();
        unpacking.SetGame([.. bags.CurrentBag.ImageIndexes.Select(i => CustomsThing.All[i])]);
        yield return table.Open();
        machine.Close();
        yield return Wait.Until(() => unpacking.IsOver);
        table.Close();
        machine.CalmDown();
        yield return dialogs.TellAbout(unpacking.Find);
    }
}
