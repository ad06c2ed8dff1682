using Airport.Cabin;

namespace Airport.Feeding;

/// <summary>The classic lunch: everybody is hungry, and is served row by row.</summary>
public sealed class FeedGameController : ClassicServiceGame
{
    const float walk = 2;

    /// <summary>In the order in which they are served. In the last one nobody sits: there she says goodbye.</summary>
    public required PairOfSeats<PassengerFeedPerson>[] rows;

    protected override void OnStart()
    {
        base.OnStart();
        GameProgress.Begin(FeedingScene.Card);
        DealWishes([.. rows.SelectMany(r => r.People)], things);
        Run(GameRoutine());
    }

    IEnumerator GameRoutine()
    {
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        yield return AudioController.PlayVoice("hp-13");
        foreach (var row in rows)
        {
            yield return 0.5f;
            yield return WalkTo(row.Stop.Place.X, row.ViewX, walk);
            foreach (var person in row.People.Where(p => p.Node.On)) yield return Serve(person);
        }
        const string goodbye = "sds-36";
        stewardess.SayMeanwhile(goodbye);
        yield return LocalizationExt.GetSoundLength(goodbye) + 1;
        GameProgress.GoOn(Scenes.HarmfulClient);
    }

    protected override IEnumerator HandOver(WishingPassenger passenger, TrolleyThing food)
    {
        Cheer(passenger);
        yield return 0.5f;
        ((PassengerFeedPerson)passenger).SetFoodOnTray(food);
    }
}
