/*
 * Plays the game of sorting bags onto the belt, both as a quick solver and as a child who waits,
 * dawdles or taps too much. IsOpen tells when the shelf takes bags, Bags splits those still on it
 * by the latest task, and Solve puts the two together for one round. The tests wait for IsOpen
 * before they call Bags or Solve, because the task list must hold a task and the bags must be
 * tappable. Spoken lines are recognised by the names of their clips.
 */
using Airport.CheckInBags;

namespace Tests;

public class CheckInBagsTests
{
    static readonly GameCard card = GameCard.Of(Scenes.Game1Remade)!;

    /// <summary>
    /// One bag with an enabled collider that is not yet on the belt is enough, so a shelf from
    /// which some bags are gone still counts as open.
    /// </summary>
    internal static bool IsOpen(GamePreflightBaggageController game) => !game.isTaskPassed && game.bagsOnShelf.Any(b => b.collider.Enabled && !b.isOnConveyer);

    internal static Baggage[] Bags(GamePreflightBaggageController game, bool right)
    {
        // The newest task is the last in the list; with an empty list this index throws.
        var task = game.preflightBaggageTasks[^1];
        return [.. game.bagsOnShelf.Where(b => !b.isOnConveyer && task.Accepts(b.BaggageColor) == right)];
    }

    static void Solve(GamePreflightBaggageController game, Finger finger, bool triesWrong)
    {
        if (triesWrong)
        {
            // The wrong bags and the early press of the button come first, so the right ones are
            // picked in a game that has already had to refuse something.
            foreach (var bag in Bags(game, right: false)) finger.Tap(bag.Node);
            finger.Tap("ready button");
        }
        var right = Bags(game, right: true);
        foreach (var bag in right) finger.TapAt(finger.PointOf(bag.Node));      // more than wanted, as fast as can be
        finger.Tap("ready button");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Bags_of_every_task_go_on_the_belt(bool triesWrong)
    {
        var (world, finger) = GamePlay.Open(Scenes.Game1Remade, 1);
        finger.Wait(0.1);
        var game = GamePlay.Controller<GamePreflightBaggageController>(world);
        // Lifts the usual limit of rounds so that one visit can go through all the different
        // tasks.
        game.totalStagesOfGame = 99;        // there are no more than 13
        Assert.False(IsOpen(game), "the shelf is open before anybody knows what is wanted");
        for (int i = 0; i < PreflightBaggageTask.Different; i++)
        {
            Assert.True(finger.Until(() => game.preflightBaggageTasks.Count == i + 1 && IsOpen(game), 30), $"task {i + 1} never begins");
            Solve(game, finger, triesWrong);
            // Solve tapped all the fitting bags, so this also proves that surplus taps put no
            // extra bag on the belt.
            Assert.Equal(game.numberOfBags, game.bagsOnConveyer.Count);
            Assert.All(game.bagsOnConveyer, b => Assert.True(game.preflightBaggageTasks[^1].Accepts(b.BaggageColor)));
        }
        Assert.Equal(PreflightBaggageTask.Different, game.preflightBaggageTasks.Distinct().Count());
        // Exactly one of the tasks may have the colour Different; together with the line above, no
        // task comes twice.
        Assert.Single(game.preflightBaggageTasks, t => t.TaskColor == BaggageColor.Different);
        GamePlay.EndsOnTheMap(world, finger, card);
        Assert.Equal(1, world.Saved.GetInt("FirstGameTwo"));
    }

    [Fact]
    public void Wanted_bags_glow_are_counted_and_ride_off()
    {
        var (world, finger) = GamePlay.Open(Scenes.Game1Remade, 2);
        var game = GamePlay.Controller<GamePreflightBaggageController>(world);
        Assert.True(finger.Until(() => IsOpen(game), 15));
        Assert.NotEqual(BaggageColor.Different, game.taskColor);
        HashSet<Baggage> glowing = [], wanted = [.. Bags(game, right: true)];
        // Gathers over six seconds each bag whose glow has passed 0.9, since they need not shine
        // at the same moment. The comparison of the sets then fails for a wanted bag that stays
        // dark as well as for an unwanted one that shines.
        finger.OnFrame = () => glowing.UnionWith(game.bagsOnShelf.Where(b => b.Node.Find("glow")!.Size > 0.9f));
        finger.Wait(6);
        finger.OnFrame = null;
        Assert.Equal(wanted, glowing);

        string[] numbers = ["pp -  (11)", "pp -  (12)", "pp -  (13)", "pp -  (14)"];
        // Zip gives each tapped bag its number in order, so the first must be counted with clip
        // 11, the second with clip 12, and four at most.
        foreach (var (bag, number) in wanted.Zip(numbers).Take(game.numberOfBags))
        {
            finger.Tap(bag.Node);
            GamePlay.IsSaid(finger, number);
        }
        finger.Wait(3);
        Assert.All(game.bagsOnConveyer, b => Assert.True(b.Node.Place.X > Camera.Main!.View.Right, "the belt stands"));
    }

    [Fact]
    public void The_green_button_is_pressed_where_it_is_seen()
    {
        var (world, finger) = GamePlay.Open(Scenes.Game1Remade, 1);
        finger.Wait(0.1);
        Assert.True(finger.Until(() => IsOpen(GamePlay.Controller<GamePreflightBaggageController>(world)), 30));
        // Aims at the centre of the drawn sprite and not at the button's node, so the test fails
        // if picture and touch area drift apart.
        finger.TapAt(Camera.Main!.ToScreen(finger.Find("ready button").Find("up")!.Need<Sprite>().WorldBounds.Centre));
        GamePlay.IsSaid(finger, "hp_sg-114");       // "not yet"
    }

    /// <summary>It is joined from four clips. A wrong bag between two of them would get an answer that talks across it.</summary>
    [Fact]
    public void The_task_is_one_sentence()
    {
        var (_, finger) = GamePlay.Open(Scenes.Game1Remade, 2);
        GamePlay.IsSaid(finger, "pp -  (18)", 15);
        // Runs in each frame from the first clip until the last one is heard, so a single silent
        // frame between two clips fails the test.
        finger.OnFrame = () => Assert.True(AudioControllerHelper.IsVoiceSpeaking());
        GamePlay.IsSaid(finger, "pp -  (3)", 5);
    }

    [Fact]
    public void The_card_can_be_tapped_away()
    {
        var (world, finger) = GamePlay.Open(Scenes.Game1Remade, 2);
        var game = GamePlay.Controller<GamePreflightBaggageController>(world);
        Assert.True(finger.Until(() => game.uiController.taskPanel.Node.IsActive, 15));
        finger.Wait(0.6);
        for (int i = 0; i < 3; i++)     // more taps do not hold it up
        {
            finger.Tap(game.uiController.taskPanel.Node);
            finger.Wait(0.2);
        }
        Assert.True(finger.Until(() => IsOpen(game), 0.6), "the shelf stays closed");
        // Looks again after six seconds: whatever the card had still planned when it was tapped
        // away must not close the shelf once more.
        finger.Wait(6);
        Assert.True(IsOpen(game));
    }

    [Fact]
    public void A_child_that_waits_is_shown_a_wanted_bag_and_hears_again_what_is_wanted()
    {
        var (world, finger) = GamePlay.Open(Scenes.Game1Remade, 3);
        var game = GamePlay.Controller<GamePreflightBaggageController>(world);
        Assert.True(finger.Until(() => IsOpen(game), 15));
        var shown = GamePlay.Tutorial(world, finger, 12);
        Assert.NotNull(shown);
        finger.TapAt(Camera.Main!.ToScreen(shown.Value));
        Assert.Single(game.bagsOnConveyer);
        // Silence first, so that the clip awaited next is a new request and not the end of an
        // earlier one.
        Assert.True(finger.Until(() => !AudioControllerHelper.IsVoiceSpeaking(), 5));
        GamePlay.IsSaid(finger, "pp -  (18)", 12);
    }

    [Fact]
    public void Who_gets_on_slowly_hears_the_task_only_once()
    {
        var (world, finger) = GamePlay.Open(Scenes.Game1Remade, 3);
        var game = GamePlay.Controller<GamePreflightBaggageController>(world);
        // Listening starts before the task is spoken, so the list holds its first telling and
        // would also hold a repetition.
        var lines = GamePlay.Listen(finger);
        Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => game.isTaskPassed, 60));
        Assert.Single(lines, "pp -  (18)");
    }

    [Fact]
    public void Many_visits_with_pauses_never_hang() => GamePlay.ManyVisits(Scenes.Game1Remade, (world, finger, chance) =>
    {
        var game = GamePlay.Controller<GamePreflightBaggageController>(world);
        // Solves on about one call in sixty while the shelf is open, half of the times with wrong
        // bags first. The number is drawn only when the shelf is open.
        if (IsOpen(game) && chance.Next(60) == 0) Solve(game, finger, chance.Next(2) == 0);
    });
}
