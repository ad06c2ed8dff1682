using Airport.Cabin;

namespace Airport.Feeding;

/// <summary>The trolley goes from pair to pair. Whoever is hungry mumbles, dreams of some food, and gets it.</summary>
public sealed class GamePassengerFeedController : TrolleyGame
{
    /// <summary>So many are not hungry.</summary>
    public int _targetCount = 3;
    /// <summary>In the order in which they are served.</summary>
    public required PairOfSeats<PassengerFeedPerson>[] pairs;

    protected override void OnStart()
    {
        base.OnStart();
        GameProgress.Begin(FeedingScene.Card);
        PassengerFeedPerson[] people = [.. pairs.SelectMany(p => p.People)];
        DealWishes(people, things);
        Chance.Shuffle(people);
        foreach (var person in people.Take(Math.Clamp(_targetCount, 1, people.Length - 1))) person.Skip = true;
        Run(GameRoutine());
    }

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        yield return AudioController.PlayVoice("hp-13");
        foreach (var pair in pairs.Where(pair => pair.People.Any(p => !p.Skip)))
        {
            yield return PushTo(pair.Stop, pair.ViewX);
            foreach (var person in pair.People.Where(p => !p.Skip))
            {
                yield return Serve(person);
                yield return 1;
            }
        }
        // she rolls past everybody once more
        foreach (var person in pairs.SelectMany(p => p.People)) person.Do(AnimatorState.joy_sit);
        stewardess.SayMeanwhile("sds-36");
        yield return PushBack(pairs[0].ViewX, 3);
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);
        GameProgress.GoOn(Scenes.HarmfulClient);
    }

    protected override IEnumerator HandOver(WishingPassenger passenger, TrolleyThing food)
    {
        yield return food.Node.PunchSize(0.5f, 0.6f, swings: 1);
        ((PassengerFeedPerson)passenger).SetFoodOnTray(food);
    }
}
