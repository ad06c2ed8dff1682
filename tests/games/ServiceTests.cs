/*
 * Plays the meal round and the call round with a simulated finger and checks who is served, with
 * what, and where the trolley and the stewardess stand. Open starts a scene and fetches its
 * controller. Serve takes one wish from the wait to the right tap, and ServeAll repeats it until
 * the scene changes or no wish comes in time. The tests either compare a whole round with the
 * passengers' wishes or watch one condition while a round goes on. Waiting goes through the
 * finger, and every wait has a limit, so a stuck game shows up as a failed check.
 */
using Airport.Cabin;
using Airport.DemandingPassenger;
using Airport.Feeding;

namespace Tests;

/// <summary>Meals and calls: the two rounds with the trolley.</summary>
public class ServiceTests
{
    static T Open<T>(Scenes scene, out World world, out Finger finger, int seed = 1) where T : ServiceGame
    {
        (world, finger) = GamePlay.Open(scene, seed);
        return GamePlay.Controller<T>(world);
    }

    /// <summary>
    /// The collider of the first thing stands for them all, so the round must have at least one
    /// thing by the time this is asked.
    /// </summary>
    static bool CanBeTapped(ServiceGame game) => game.things[0].Node.Need<Collider>().Enabled;

    /// <summary>Serves everybody who wishes for something.</summary>
    internal static List<(WishingPassenger Who, Picture What)> ServeAll(ServiceGame game, World world, Finger finger)
    {
        // Noted beforehand, because a change of scene ends the wait as well as a new wish does;
        // the second half of the condition tells the two apart.
        var scene = world.Scenes.Active;
        var served = new List<(WishingPassenger, Picture)>();
        while (finger.Until(() => world.Scenes.Active != scene || CanBeTapped(game), 60) && world.Scenes.Active == scene) served.Add(Serve(game, finger));
        return served;
    }

    /// <summary>Waits for a wish. Before the right thing the child taps a wrong one ten times.</summary>
    internal static (WishingPassenger Who, Picture What) Serve(ServiceGame game, Finger finger)
    {
        Assert.True(finger.Until(() => CanBeTapped(game), 20));
        // Read before any tap: the wrong taps are checked against this pair, and it is what the
        // caller gets back.
        var (who, what) = (game.Current!, game.Current!.Wish!);
        GamePlay.IsSaid(finger, "bormot", within: game is FeedGameController ? 5 : 0.1);      // there she may still praise the one before
        var wrong = game.things.First(t => t != what);
        // The request has to be over first, so that the line expected below is heard after the
        // wrong taps and not under another voice.
        Assert.True(finger.Until(() => !AudioControllerHelper.IsVoiceSpeaking(), 10));
        for (int i = 0; i < 10; i++) finger.Tap(wrong.Node);
        finger.Wait(0.3);
        GamePlay.IsSaid(finger, "sds-35");
        // Ten wrong taps may neither serve the passenger nor lock the things.
        Assert.Equal((who, true), (game.Current, CanBeTapped(game)));
        finger.Tap(what.Node);
        Assert.False(CanBeTapped(game));
        return (who, what.Picture);
    }

    /// <summary>
    /// The numbers of a row do not add up to one total (3 and 3, 0 and 5, 6 and 1), so the second
    /// cannot be worked out from the first.
    /// </summary>
    [Theory, InlineData(3, 3), InlineData(0, 5), InlineData(6, 1)]
    public void The_hungry_get_their_food_and_the_others_are_passed_by(int notHungry, int fed)
    {
        var game = Open<GamePassengerFeedController>(Scenes.FeedPassengers, out var world, out var finger);
        // Set before the first wait, since Skip is read right after it to learn who is hungry.
        game._targetCount = notHungry;
        finger.Wait(0.1);
        PassengerFeedPerson[] hungry = [.. game.pairs.SelectMany(p => p.People).Where(p => !p.Skip)];
        float farthest = 0;
        // She walks towards smaller X, so the minimum is kept. Once she is gone she counts as 0,
        // which cannot lower it.
        finger.OnFrame = () => farthest = Math.Min(farthest, game.stewardess.Alive() ? game.stewardess.Node.Place.X : 0);
        float last = game.pairs.Last(pair => pair.People.Any(hungry.Contains)).Stop.Place.X;
        var served = ServeAll(game, world, finger);
        // The record starts at 0 and only falls: a last stop at -4 must give -4, but one at 2
        // would give 0.
        Assert.Equal(Math.Min(0, last), farthest, 1e-3f);       // she does not go on to those who want nothing
        Assert.Equal(fed, served.Count);
        // Both lists run in the order of the pairs and the people in them, so this checks the
        // order of serving too, and the next check can compare food by position.
        Assert.Equal(hungry, served.Select(s => s.Who));
        Assert.Equal(served.Select(s => s.What), hungry.Select(p => p.foodOnTraySpriteRenderer.Picture));
        Assert.Equal(Scenes.HarmfulClient, SceneLoader.GetCurrentScene());
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Three_callers_get_what_they_want(int seed)
    {
        var game = Open<GamePassengerStuffController>(Scenes.HarmfulClient, out var world, out var finger, seed);
        float home = game.stewardess.Node.Place.X;
        var served = ServeAll(game, world, finger);
        // Three different people and three different things: a caller who came back or a wish that
        // was repeated would lower a count.
        Assert.Equal((3, 3), (served.Select(s => s.Who).Distinct().Count(), served.Select(s => s.What).Distinct().Count()));
        Assert.Equal(home, game.stewardess.Node.Place.X, 1e-3f);
        Assert.True(GamePlay.IsOnTheMap);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Whoever_calls_is_soon_in_sight(int seed)
    {
        var game = Open<GamePassengerStuffController>(Scenes.HarmfulClient, out _, out var finger, seed);
        Assert.True(finger.Until(() => game.passengerStuffPeople.Any(p => p.wishAlarm.On && p.wishAlarm.Place.X > Camera.Main!.View.Left), 3));
    }

    [Theory, InlineData(Scenes.FeedPassengers), InlineData(Scenes.HarmfulClient)]
    public void Who_waits_for_long_mumbles_again(Scenes scene)
    {
        var game = Open<TrolleyGame>(scene, out var world, out var finger);
        Assert.True(finger.Until(() => CanBeTapped(game), 20));
        finger.Wait(3);
        GamePlay.IsAskedAgain(finger, "bormot");
        // The right tap must still count after the wish has been repeated.
        finger.Tap(game.Current!.Wish!.Node);
        Assert.False(CanBeTapped(game));
    }

    static Vector2 Point(Node person, string bone) => person.Need<FigureRenderer>().Bone(bone).Place;

    [Theory, InlineData(Scenes.FeedPassengers), InlineData(Scenes.HarmfulClient)]
    public void Neither_trolley_nor_stewardess_hides_a_face(Scenes scene)
    {
        for (int seed = 1; seed < 4; seed++)
        {
            var game = Open<TrolleyGame>(scene, out var world, out var finger, seed);
            var people = world.Scenes.Active.All<WishingPassenger>().ToArray();
            var trolley = world.Scenes.Active.All<Trolley>().Single().Node.Need<Sprite>();
            bool IsSeen(WishingPassenger who)
            {
                // A face is clear if it is above or beside the trolley and also above the
                // stewardess's head or more than 0.7 to her side. With eyes at X 2 and her at 1.5
                // the gap is 0.5, so the eyes must be higher.
                Vector2 eyes = Point(who.Node, "eyes"), stewardess = Point(game.stewardess.Node, "above_head");
                var front = trolley.WorldBounds;
                return (eyes.Y > front.Top || eyes.X < front.Left || eyes.X > front.Right) && (eyes.Y > stewardess.Y || Math.Abs(eyes.X - stewardess.X) > 0.7f);
            }
            while (finger.Until(() => SceneLoader.IsLoadingLevel() || CanBeTapped(game), 60) && !SceneLoader.IsLoadingLevel())
            {
                finger.Wait(1);
                Assert.All(people, who => Assert.True(IsSeen(who), $"one does not see {who}"));
                finger.Tap(game.Current!.Wish!.Node);
            }
            finger.Until(() => !SceneLoader.IsLoadingLevel(), 10);
            // Each seed has a world of its own, closed before the next one is opened.
            world.Close();
        }
    }

    [Fact]
    public void Fifty_rounds_with_random_taps_never_hang() => GamePlay.ManyVisits(Scenes.FeedPassengers, (world, finger, chance) =>
    {
        // Acts in about one call out of 25. With things in the scene a quarter of those follow the
        // hand and the others tap a random thing, so wrong taps and helpful ones are mixed.
        if (chance.Next(25) != 0) return;
        var things = world.Scenes.Active.All<TrolleyThing>().ToArray();
        if (things.Length == 0 || chance.Next(4) == 0) GamePlay.FollowTheHand(world, finger);
        else finger.Tap(things[chance.Next(things.Length)].Node);
    }, visits: 50);
}
