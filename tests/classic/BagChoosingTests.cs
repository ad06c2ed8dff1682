/*
 * Plays the classic bag choosing scene through a simulated finger: a board shows a quest, bags go
 * from their places onto a conveyor, and a button submits them. Open starts the scene with a seed
 * and hands back the finger and the controller, whose Quests, Choser and Conveyor the tests read
 * after each move. The quest being played is Quests[0], and an accepted one leaves the list, so
 * its length tells the progress from three down to none. After the last one the scene changes to
 * the menu, which the tests call the ticket hall. Nothing moves unless the finger lets time pass,
 * so the waits between the steps are part of each test.
 */
using Assets._Scripts.Game.G1ChooseBag;
using Game.FingerTutorials;

namespace Tests;

public class BagChoosingTests
{
    static (Finger Finger, GameContoller1 Game) Open(int seed)
    {
        var (world, finger) = GamePlay.Open(Scenes.ClassicBagChoosing, seed, set: ContentSet.Classic);
        finger.Wait(0.1);
        return (finger, GamePlay.Controller<GameContoller1>(world));
    }

    /// <summary>
    /// More bags can be correct than the quest wants, so only as many as it counts are taken. The
    /// result is an array and does not change when the quests move on.
    /// </summary>
    static Item1[] Right(GameContoller1 game) => [.. game.Choser.Items.Where(bag => bag.IsCorrectItem).Take(game.Quests[0].Count)];

    /// <summary>
    /// Keeps the bag's own X and changes only the height, so bags from different places are let go
    /// at different points along the belt. The wait lets the bag settle before the caller looks at
    /// it.
    /// </summary>
    static void PutOnBelt(Finger finger, GameContoller1 game, Item1 bag)
    {
        finger.Drag(bag.Node, Camera.Main!.ToScreen(new(bag.Node.Place.X, game.Conveyor.Node.Place.Y + 0.6f)));
        finger.Wait(1.5);
    }

    static bool IsHome(Item1 bag) => System.Numerics.Vector2.Distance(bag.PosInBug, bag.Node.Place) < 0.01f;
    static bool IsInTheHall => SceneLoader.GetCurrentScene() == Scenes.Menu;

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void Three_quests_lead_to_the_ticket_hall(int seed)
    {
        var (finger, game) = Open(seed);
        // The count of quests left is checked at the start of a turn and after submitting, so a
        // quest that is skipped or counted twice shows at once.
        for (int left = 3; left > 0; left--)
        {
            Assert.Equal(left, game.Quests.Count);
            finger.Wait(1.1);
            finger.Tap("QuestPanel");
            finger.Wait(1.1);
            Assert.False(game.QuestPanel.Node.On);
            var right = Right(game);
            // All but the first right bag are laid down, so the first submit comes one short.
            foreach (var bag in right.Skip(1)) PutOnBelt(finger, game, bag);
            finger.Tap("SubmitButton");     // one is missing
            // The wrong bag makes the number right again: for a quest of 3 there are 2 right bags
            // and 1 wrong one. The refusal can then only come from the kind of bag.
            if (game.Choser.Items.FirstOrDefault(bag => !bag.IsCorrectItem) is { } wrong)
            {
                PutOnBelt(finger, game, wrong);
                finger.Tap("SubmitButton");
                Assert.Equal(left, game.Quests.Count);
                // The default vector is the origin of the world. Dropped there, the wrong bag must
                // leave the belt, or the next submit would hold one too many.
                finger.Drag(wrong.Node, Camera.Main!.ToScreen(default));
                Assert.DoesNotContain(wrong, game.Conveyor.Items);
            }
            PutOnBelt(finger, game, right[0]);
            // Copied before the last tap, in the order on the belt, because the list handed on
            // must have the same bags in the same order.
            var chosen = game.Conveyor.Items.Select(bag => bag.Bag).ToList();
            finger.Tap("SubmitButton");
            Assert.Equal(left - 1, game.Quests.Count);
            if (left == 1) Assert.Equal(chosen, CrossSettings1.Quest[^1].Bags);     // for whoever packs them
            if (left > 1) finger.Wait(3.6);
        }
        Assert.True(finger.Until(() => IsInTheHall, 5));
    }

    [Theory, InlineData(1), InlineData(2)]
    public void The_hand_shows_a_waiting_child_the_next_step(int seed)
    {
        var (finger, game) = Open(seed);
        // Looked up anew at each call, so the test holds on to no hand from an earlier step.
        FingerSkeleton Hand() => World.Current.Scenes.Active.All<FingerSkeleton>().First();
        void WaitForTheHand() => Assert.True(finger.Until(() => World.Current.Scenes.Active.All<FingerSkeleton>().Any(h => h.IsActive), 15), "no hand comes");
        WaitForTheHand();
        finger.Tap("QuestPanel");
        for (int bags = 1; bags <= game.Quests[0].Count; bags++)
        {
            finger.Wait(3);
            WaitForTheHand();
            // The test does not ask which bag is right: it takes the one whose pointing place is
            // nearest to the hand, as a child would. A hand at a wrong bag therefore makes the
            // submit at the end fail.
            var bag = game.Choser.Items.MinBy(item => System.Numerics.Vector2.Distance(PointingHand.PlaceOf(item.Node), Hand().Node.Place))!;
            PutOnBelt(finger, game, bag);
            Assert.Equal(bags, game.Conveyor.Items.Count);
        }
        // With enough bags on the belt the hand must point at the button. The tap goes to the
        // hand's own place, and one quest fewer shows that it hit.
        finger.Wait(3);
        WaitForTheHand();
        finger.TapAt(Camera.Main!.ToScreen(Hand().Node.Place));
        Assert.Equal(2, game.Quests.Count);
    }

    /// <summary>Also one that taps fast, and meets bags on their way.</summary>
    [Theory, InlineData(1, 1), InlineData(2, 0.1), InlineData(3, 0.1)]
    public void Who_only_taps_gets_to_the_ticket_hall_too(int seed, double pause)
    {
        var (finger, game) = Open(seed);
        for (int left = 3; left > 0; left--)
        {
            finger.Wait(1.1);
            finger.Tap("QuestPanel");
            finger.Wait(1.1);
            // The limit of 30 taps ends the loop if no bag ever arrives; the count of quests then
            // fails below.
            for (int taps = 0; taps < 30 && game.Conveyor.Items.Count < game.Quests[0].Count; taps++)
            {
                // A bag on its way is not yet among the conveyor's items, so with a short pause
                // the same bag is tapped again while it moves.
                finger.Tap(game.Choser.Items.First(bag => bag.IsCorrectItem && !game.Conveyor.Items.Contains(bag)).Node);
                // In the first quest the belt is still empty right after the second tap. With a
                // pause of 1 second this shows that one tap alone does not bring a bag.
                if (left == 3 && taps < 2) Assert.Empty(game.Conveyor.Items);
                finger.Wait(pause);
            }
            foreach (var bag in game.Choser.Items) finger.Tap(bag.Node);        // nothing wrong comes, and nothing right goes
            finger.Wait(1.5);
            finger.Tap("SubmitButton");
            Assert.Equal(left - 1, game.Quests.Count);
            if (left > 1) finger.Wait(3.6);
        }
        Assert.True(finger.Until(() => IsInTheHall, 5));
    }

    [Fact]
    public void Who_taps_one_bag_after_the_other_sees_no_more_come_than_are_wanted()
    {
        var (finger, game) = Open(2);
        finger.Wait(1.1);
        finger.Tap("QuestPanel");
        finger.Wait(1.1);
        var right = game.Choser.Items.Where(bag => bag.IsCorrectItem).ToArray();
        // Without a spare right bag the test could not show that the surplus is held back.
        Assert.True(right.Length > game.Quests[0].Count);
        // Goes through the right bags twice, 0.1 seconds apart, so taps also meet bags that are
        // moving or already there.
        foreach (var bag in right.Concat(right))
        {
            finger.Tap(bag.Node);
            finger.Wait(0.1);
        }
        finger.Wait(1);
        Assert.Equal(game.Quests[0].Count, game.Conveyor.Items.Count);
    }

    [Fact]
    public void Loffa_tells_what_the_board_wants_and_twice_more_to_a_child_that_waits()
    {
        var (finger, game) = Open(3);
        var said = new List<string>();
        // Runs while the finger lets time pass and notes a phrase only when it differs from the
        // last one noted. A line that lasts for many frames is therefore counted once.
        finger.OnFrame = () => { if (Airport.Classic.SoundManager1.Instanse is { Phrase.Name: { } line } && said.LastOrDefault() != line) said.Add(line); };
        finger.Wait(60);
        Assert.Equal(3 * 4, said.Count);
        Assert.Contains(game.Quests[0].Count.ToString(), said[1]);
        Assert.Equal(said[..4], said[8..]);
    }

    [Fact]
    public void She_does_not_ask_for_bags_that_are_there()
    {
        var (finger, game) = Open(3);
        finger.Wait(1.1);
        finger.Tap("QuestPanel");
        finger.Wait(1.1);
        foreach (var bag in Right(game)) PutOnBelt(finger, game, bag);
        Assert.False(finger.Until(() => Airport.Classic.SoundManager1.Instanse!.HasSaid("Put on"), 35));
    }

    [Fact]
    public void A_board_that_is_wanted_while_it_fades_comes_back()
    {
        var (finger, game) = Open(1);
        finger.Wait(1.1);
        finger.Tap("QuestPanel");
        // The board needs up to 1.1 seconds to go, so after 0.5 it is still fading when it is
        // called back. It must end up on and fully opaque, and still be able to close.
        finger.Wait(0.5);
        finger.Tap("ShowQuestButton");
        finger.Wait(2);
        Assert.Equal((true, 1f), (game.QuestPanel.Node.On, game.QuestPanel.look.Alpha));
        finger.Tap("QuestPanel");
        finger.Wait(1.1);
        Assert.False(game.QuestPanel.Node.On);
    }

    [Fact]
    public void The_belt_holds_six_bags_and_the_seventh_goes_home()
    {
        var (finger, game) = Open(1);
        finger.Tap("QuestPanel");
        // The bags are put down one by one, so the belt must hold the first six in that order, and
        // the seventh must be back at its own place.
        foreach (var bag in game.Choser.Items.Take(7)) PutOnBelt(finger, game, bag);
        Assert.Equal(game.Choser.Items.Take(6), game.Conveyor.Items);
        Assert.True(IsHome(game.Choser.Items[6]));
    }

    [Fact]
    public void Escape_leads_to_the_ticket_hall_without_a_pause()
    {
        var (finger, _) = Open(1);
        finger.Press(Key.Escape);
        Assert.False(PauseManager.IsPaused());
        Assert.True(finger.Until(() => IsInTheHall, 5));
    }

    /// <summary>Whatever a wild child does at whatever moment, no bag is lost.</summary>
    [Fact]
    public void Every_bag_finds_its_place()
    {
        for (int seed = 0; seed < 10; seed++)
        {
            var (finger, game) = Open(seed);
            // The same seed drives the scene and the child, so a failure can be played again from
            // the number in its message.
            var chance = new Random(seed);
            for (int i = 0; i < 150 && !SceneLoader.IsLoadingLevel() && !IsInTheHall; i++)
            {
                // These are the bags that lie wrongly: correct ones not yet on the belt, and wrong
                // ones that are on it. Moving them brings the game forward.
                var right = game.Choser.Items.Where(bag => bag.IsCorrectItem != game.Conveyor.Items.Contains(bag)).ToArray();
                if (chance.Next(6) == 0) finger.Tap(new[] { "SubmitButton", "ShowQuestButton" }[chance.Next(2)]);
                else if (game.QuestPanel.Node.On) finger.Tap("QuestPanel");
                else finger.Drag((chance.Next(5) > 0 && right.Length > 0 ? right : game.Choser.Items)[0].Node, Camera.Main!.ToScreen(new(chance.Next(-6, 6), chance.Next(2) * 4 - 3)));
                // About one move in three is followed by a check. The 4 seconds let bags in flight
                // arrive, and the scene is asked again because it may have been left meanwhile.
                if (chance.Next(3) > 0 || IsInTheHall) continue;
                finger.Wait(4);
                if (!SceneLoader.IsLoadingLevel() && !IsInTheHall)
                    Assert.All(game.Choser.Items, bag => Assert.True(game.Conveyor.Items.Contains(bag) || IsHome(bag), $"{seed}: {bag.Node} is lost"));
            }
        }
    }
}
