using Airport.Cabin;
using Airport.Feeding;

namespace Airport.DemandingPassenger;

/// <summary>
/// The classic calls: the child taps a lamp, the stewardess walks there, and the child finds what is wanted. Then she
/// goes home, and somebody else calls.
/// </summary>
public sealed class HarmfulGameController : ClassicServiceGame
{
    static readonly GameCard card = FeedingScene.Card with { SetsHint = false };
    /// <summary>So many seconds after her the view sets out to each pair of seats.</summary>
    static readonly float[] later = [0.759f, 0.66f, 0.33f];

    /// <summary>Seconds for each unit of her way.</summary>
    public float speedMove = 0.35f;
    /// <summary>From the left.</summary>
    public required PairOfSeats<MyPassangerHarmful>[] rows;
    /// <summary>Only there to be mistaken: nobody wishes for it.</summary>
    public required TrolleyThing toy;

    protected override Node? Next => rows.SelectMany(r => r.People).FirstOrDefault(p => p._alarm.IsRinging)?._alarm.Node ?? base.Next;

    protected override void OnStart()
    {
        base.OnStart();
        GameProgress.Begin(Scenes.HarmfulClient);
        MyPassangerHarmful[] callers = [.. rows.SelectMany(r => r.People).Where(p => p.Node.On)];
        Chance.Shuffle(callers);
        callers = [.. callers.Take(Chance.Range(2, 4))];
        DealWishes(callers, things.Where(t => t != toy));
        Run(GameRoutine(callers));
    }

    IEnumerator GameRoutine(MyPassangerHarmful[] callers)
    {
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        foreach (var caller in callers)
        {
            caller._alarm.Ring(isVeryHarmful: caller == callers[0]);
            if (caller == callers[0]) AskWhoCalls();
            var askingAgain = Run(AskingAgain.With(AskWhoCalls));
            yield return Wait.Until(() => caller._alarm.IsAnswered);
            askingAgain.Stop();
            yield return 0.5f;
            int row = Array.FindIndex(rows, r => r.People.Contains(caller));
            yield return Walk(rows[row].Stop.Place.X, rows[row].ViewX, later[row]);
            yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);     // else the cloud comes without a word
            caller._alarm.Node.On = false;
            yield return Serve(caller);
            yield return Walk(Home, HomeView);
        }
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);
        GameProgress.Finish(card);
    }

    void AskWhoCalls() => Say("sds-37");

    IEnumerator Walk(float x, float viewX, float later = 0) => WalkTo(x, viewX, Math.Abs(x - stewardess.Node.Place.X) * speedMove, later);

    /// <summary>The seats of the next flight have other colours.</summary>
    protected override void OnDestroy() => CroossSceneData.Clear();

    protected override IEnumerator HandOver(WishingPassenger passenger, TrolleyThing thing)
    {
        var flying = new Node("flying thing").Add(new Sprite { Layer = CabinSet.Front, Order = 30 });
        yield return thing.FlyTo(passenger, flying, 0.5f);
        flying.Node.SizeTo(0, 0.2f).OnDone(flying.Node.Destroy);
        Cheer(passenger);
    }
}
