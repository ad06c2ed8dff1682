using Game.FingerTutorials;
using static Airport.BaggageClaim.BaggageStatePostflightBaggageControl;

namespace Airport.BaggageClaim;

/// <summary>
/// The story of baggage claim. Suitcases ride round on the belt until everybody of the family has got the own one,
/// from the belt or back from a panda.
/// </summary>
public sealed class GamePostflightBaggageControlController : Component
{
    const float secondsBetweenPlaces = 4.25f, secondsToReminder = 8, secondsBetweenReminders = 20;
    const string wumpoEntryVoice = "hp-17";
    const string wumpoSomeoneTookOurBagsVoice = "pp - Maybe someone else have taken our luggage";
    const string wumpoTakeOffOurBagsVoice = "pp - Take off our bags from the conveyor belt";
    const string wumpoNewAdventuresVoice = "pp - New adventures are waiting for us";
    const string papaPandasAreScatteredVoice = "dp - Pandas are scattered";

    public required WumpoPersonPostflightBaggageControl[] wumpoFamily;
    public required PandaPersonPostflightBaggageControl[] pandaFamily;
    public required Node[] conveyerPath;
    public required int conveyerPlaces;
    /// <summary>The rubber below the plates. Its marks come every unit, so it rolls by one and jumps back.</summary>
    public required Node conveyerStrip;
    public required Template<ConveyerPlacePostflightBaggageControl> conveyerPlaceTemplate;

    public readonly List<ConveyerPlacePostflightBaggageControl> conveyerPlacesList = [];
    public int wumpoFamilyPersonsNumberReceivedBaggages { get; private set; }
    Routine? notificationRoutine;
    double lastReminder = double.MinValue;

    PersonBase Member(PersonType type) => wumpoFamily.First(m => m.PersonBase.type == type).PersonBase;

    protected override void OnStart()
    {
        GameProgress.Begin(BaggageClaimScene.Card);
        PostflightBaggageControlInitScene();
        Run(GameRoutine());
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
    }

    void PostflightBaggageControlInitScene()
    {
        for (int i = 0; i < conveyerPlaces; i++) conveyerPlacesList.Add(conveyerPlaceTemplate.Copy(on: false));
        foreach (var member in wumpoFamily) member.onPersonReceivedBaggage.Add(this, HandlePersonReceivedBaggage);
        foreach (var panda in pandaFamily) panda.onWrongBaggageTaken.Add(this, HandleWrongBaggageTaken);
    }

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        AudioController.PlaySound("transporter_loop", volume_override: 0.5f, loop: true);
        conveyerStrip.LocalMoveXTo(1, 1 / ConveyerPlacePostflightBaggageControl.speed).With(Eases.Linear).Loop();
        yield return Member(PersonType.Wumpo).Say(wumpoEntryVoice);
        Run(StartConveyerRoutine());
        notificationRoutine = Run(NotificateRoutine());
        Node.Add(new ShowsNextStep { next = CarryNext });
        yield return Wait.Until(() => wumpoFamilyPersonsNumberReceivedBaggages == wumpoFamily.Length);

        notificationRoutine.Stop();
        foreach (var member in wumpoFamily) member.Cheer();
        Member(PersonType.Wumpo).SayAtOnce(wumpoNewAdventuresVoice);
        yield return 5f;
        NextLevel();
    }

    IEnumerator StartConveyerRoutine()
    {
        Vector2[] path = [.. conveyerPath.Select(p => p.Place)];
        foreach (var place in conveyerPlacesList)
        {
            place.Node.On = true;
            place.onBaggageTakenFromConveyer.Add(this, HandleBaggageTakenFromConveyer);
            place.MoveByPath(path);
            yield return secondsBetweenPlaces;
        }
    }

    /// <summary>Reminds a child that has not taken anything for a while: twice, then it has heard it.</summary>
    IEnumerator NotificateRoutine()
    {
        for (int reminders = 0; reminders < 2;)
        {
            yield return secondsToReminder;
            if (Time.Now - lastReminder < secondsBetweenReminders || AudioControllerHelper.IsVoiceSpeaking()) continue;
            if (!wumpoFamily.Any(m => m.wumpoFamilyPersonBaggage is { IsActive: true, BaggageState: OnConveyer })) continue;
            Member(PersonType.Wumpo).SayAtOnce(wumpoTakeOffOurBagsVoice);
            lastReminder = Time.Now;
            reminders++;
        }
    }

    /// <summary>The hand carries a suitcase to its owner: the one that stays in sight longest. What a panda has does not ride away.</summary>
    IEnumerator? CarryNext(FingerSkeleton hand)
    {
        var view = Camera.Main!.View;
        var owner = wumpoFamily.Where(m => m.wumpoFamilyPersonBaggage is { IsActive: true, BaggageState: OnConveyer or TakenByOther } bag
            && bag.Node.Place.X > view.Left + 1 && bag.Node.Place.X < view.Right - (bag.BaggageState == OnConveyer ? 2.5f : 0)).MinBy(m => m.wumpoFamilyPersonBaggage.Node.Place.X);
        return owner == null ? null : hand.Drag(owner.wumpoFamilyPersonBaggage.Node, owner.Node);
    }

    public void HandleBaggageTakenFromConveyer()
    {
        notificationRoutine?.Stop();
        notificationRoutine = Run(NotificateRoutine());
    }

    public void HandlePersonReceivedBaggage() => wumpoFamilyPersonsNumberReceivedBaggages++;

    /// <summary>A panda has a suitcase of the family: father or heroine notices.</summary>
    public void HandleWrongBaggageTaken()
    {
        if (AudioControllerHelper.IsSpecificAudioVoicePlaying(papaPandasAreScatteredVoice)) return;
        if (Chance.Below(2) == 1) Member(PersonType.Papa).SayAtOnce(papaPandasAreScatteredVoice);
        else Member(PersonType.Wumpo).SayAtOnce(wumpoSomeoneTookOurBagsVoice);
    }

    public void NextLevel() => GameProgress.Finish(BaggageClaimScene.Card);
}
