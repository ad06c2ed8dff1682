/*
 * Plays the classic bag drop scene, in which a task names bags, the child brings them to the slots
 * of a belt, and a red button sends them off. Most tests start with Open, which waits until the
 * belt is open and the button can be tapped; before that the task is still being told. A saved
 * value picks one of two ways to play: with isTwoPlus a tap brings a bag and wrong ones stay away,
 * otherwise bags are dragged and wrong ones can lie on the belt until they are taken off. The
 * tests compare belt.Count, the slots' children and button.countOfGamesPlayed with what the finger
 * did.
 */
using Airport.Classic;
using Airport.Classic.BagDrop;
using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

public class BagDropTests
{
    /// <summary>Three tasks, each with a mistake first.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_bags_ride_away_three_times(bool isTwoPlus)
    {
        var (world, finger) = GamePlay.Open(Scenes.Game1Remade, 1, remembers: Of(isTwoPlus), set: ContentSet.Classic);
        finger.Wait(0.1);
        var belt = GamePlay.Controller<DropBagSlot1>(world);
        var button = GamePlay.Controller<TapButton1>(world);
        Assert.Equal(isTwoPlus, belt.IsTwoPlus);
        // Colour and type of the bags as they are laid down, over all three tasks. At the end it
        // must equal the list kept for the later scene, in the same order.
        List<(ColorEnums1, TypeOfBagsEnum1)> chosen = [];
        for (int turn = 1; turn <= 3; turn++)
        {
            Assert.True(finger.Until(() => belt.IsOpen && button.isCanTap, 40), $"task {turn} is never told");
            int wanted = belt.task.NumberOfBagsToCollect;
            var right = belt.task.bags.Where(belt.task.IsRight).Take(wanted).ToArray();
            // With isTwoPlus the tapped wrong bag never reaches the belt. Otherwise it lies there,
            // count 1, and must be dragged away before the right ones come.
            if (belt.task.bags.FirstOrDefault(b => !belt.task.IsRight(b)) is { } wrong)
            {
                Put(wrong);
                Assert.Equal(isTwoPlus ? 0 : 1, belt.Count);
                if (!isTwoPlus) finger.Drag(wrong.Node, Home(wrong));
                finger.Wait(1);
                Assert.Equal(0, belt.Count);
            }
            Put(right[0]);
            // At least two bags are wanted, so a single one is refused and the count of games
            // stays where it was.
            finger.Tap(button.Node);        // too few
            Assert.Equal(turn - 1, button.countOfGamesPlayed);
            if (isTwoPlus && belt.task.bags.FirstOrDefault(b => !belt.task.IsRight(b)) is { } another) finger.Tap(another.Node);     // while she still answers
            finger.Wait(1);
            foreach (var bag in right.Skip(1)) Put(bag);
            // The condition itself taps the button, again and again, until the game is counted.
            // Once it is, the tapping stops, so the next task gets no stray press.
            Assert.True(finger.Until(() =>
            {
                if (button.countOfGamesPlayed < turn) finger.Tap(button.Node);      // hammered while Loffa still answers
                return button.countOfGamesPlayed == turn;
            }, 30), "the button never comes free");
        }
        GamePlay.EndsOnTheMap(world, finger, DragBagsController1.Card, new(Level: 2, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 20));
        Assert.Equal(chosen, GameOneServiceContainer1.ChosenBags.Select(b => (b.collor, b.typeOfBag)));
        GamePlay.GoTo(finger, Scenes.Menu);
        Assert.Empty(GameOneServiceContainer1.ChosenBags);      // a new journey

        void Put(BagItem1 bag)
        {
            // In the dragging game a wrong bag is noted as well: it stays in the list of chosen
            // bags even after it has been taken off the belt.
            if (!isTwoPlus || belt.task.IsRight(bag)) chosen.Add((bag.currentCollor, bag.typeOfBag));
            if (isTwoPlus) finger.Tap(bag.Node); else finger.Drag(bag.Node, belt.slots[1]);
            finger.Wait(0.6);
        }
        // The place of another bag serves as the drop target, which is enough to get this one off
        // the belt.
        Node Home(BagItem1 bag) => belt.task.bags.First(b => b != bag).Node;
    }

    /// <summary>
    /// Both flags are waited for, since a tap on a closed belt or a locked button would leave the
    /// test without its first move.
    /// </summary>
    static (World World, Finger Finger, DropBagSlot1 Belt, TapButton1 Button) Open(bool isTwoPlus, int seed = 1)
    {
        var (world, finger) = GamePlay.Open(Scenes.Game1Remade, seed, remembers: Of(isTwoPlus), set: ContentSet.Classic);
        finger.Wait(0.1);
        var (belt, button) = (GamePlay.Controller<DropBagSlot1>(world), GamePlay.Controller<TapButton1>(world));
        Assert.True(finger.Until(() => belt.IsOpen && button.isCanTap, 40), "the task is never told");
        return (world, finger, belt, button);
    }

    /// <summary>
    /// Makes the step that writes the way to play into the saved values: 1 for isTwoPlus, 0 for the
    /// bigger child. It is passed to GamePlay.Open, because the scene reads the choice when it
    /// starts.
    /// </summary>
    static Action<SavedValues> Of(bool isTwoPlus) => saved => saved.Set(Fleximo4Parameters.IS_TWO_PLUS_CHOOSEN, isTwoPlus ? 1 : 0);
    static bool HasSaid(string words) => SoundManager1.Instanse!.HasSaid(words);

    [Fact]
    public void Loffa_asks_for_the_button_when_there_are_enough_bags_and_explains_an_empty_belt()
    {
        var (_, finger, belt, button) = Open(isTwoPlus: true);
        finger.Tap(button.Node);
        finger.Wait(0.1);
        Assert.True(HasSaid("Not right"));
        Assert.True(finger.Until(() => HasSaid("Put on"), 5), "the task is not repeated");
        Assert.True(finger.Until(() => button.isCanTap, 10));
        finger.Wait(3);
        // a child that waits hears it once more
        Assert.True(finger.Until(() => HasSaid("Put on"), 12), "nobody helps");
        Assert.True(finger.Until(() => button.isCanTap, 10));

        var right = belt.task.bags.Where(belt.task.IsRight).Take(belt.task.NumberOfBagsToCollect).ToArray();
        foreach (var bag in right)
        {
            // Asked before each tap, so it covers the empty belt and every number up to one short
            // of enough. Only after the last bag may the line come, within 3 seconds.
            Assert.False(finger.Until(() => HasSaid("hp-15"), 4), "too early");
            finger.Tap(bag.Node);
        }
        Assert.True(finger.Until(() => HasSaid("hp-15"), 3));
        // Her line must end first; then 13 seconds of silence show that she asks only once in that
        // time.
        Assert.True(finger.Until(() => !SoundManager1.Instanse!.IsPlaying(), 5));
        Assert.False(finger.Until(() => SoundManager1.Instanse!.IsPlaying(), 13), "she nags");
        finger.Tap(button.Node);
        Assert.Equal(1, button.countOfGamesPlayed);
    }

    [Fact]
    public void A_child_that_does_nothing_hears_the_task_twice_more()
    {
        var (_, finger, _, _) = Open(isTwoPlus: true);
        // Listening starts after Open, when the task has been told for the first time, so the two
        // lines counted are repetitions.
        var lines = GamePlay.Listen(finger);
        finger.Wait(60);
        Assert.Equal(2, lines.Count(line => line.Contains("Put on")));
    }

    [Fact]
    public void A_quick_child_may_press_the_button_at_once_and_is_asked_for_nothing_more()
    {
        // The scene is opened without the helper, which would wait until the task has been told.
        // Here the board is tapped away as soon as it appears.
        var (world, finger) = GamePlay.Open(Scenes.Game1Remade, 1, remembers: Of(isTwoPlus: true), set: ContentSet.Classic);
        Assert.True(finger.Until(() => world.Scenes.Active.All<ShowBagToCollectHandler1>().Any(b => b.Node.IsActive), 20));
        finger.Tap("QuestPanel");
        var (belt, button) = (GamePlay.Controller<DropBagSlot1>(world), GamePlay.Controller<TapButton1>(world));
        Assert.True(finger.Until(() => belt.IsOpen, 2));
        // No time passes between the taps on the bags and the button, so the button must count
        // bags that have only just been tapped.
        foreach (var bag in belt.task.bags.Where(belt.task.IsRight).Take(belt.task.NumberOfBagsToCollect)) finger.Tap(bag.Node);
        finger.Tap(button.Node);
        Assert.Equal(1, button.countOfGamesPlayed);
        Assert.False(finger.Until(() => HasSaid("Put on"), 3));
    }

    [Fact]
    public void The_whole_dome_of_the_red_button_can_be_pressed()
    {
        var (world, _, _, button) = Open(isTwoPlus: true);
        // The bounds are those of the dome alone within the picture file, in pixels.
        var dome = Pictures.GroupBounds(button.up.Need<Sprite>().Picture!.File, "button:up")!.Value;
        // Shares of the dome's width and height: its middle and four points a tenth away from the
        // edges. The corners are left out, since a round dome does not reach them.
        foreach (var (x, y) in new[] { (0.5f, 0.1f), (0.1f, 0.5f), (0.5f, 0.5f), (0.9f, 0.5f), (0.5f, 0.9f) })
        {
            // Picture pixels count downwards and the world counts upwards, hence the minus.
            // Dividing by the pixels per unit gives a point local to the button, which ToWorld
            // then places.
            var point = new Vector2(dome.Left + x * dome.Width, -(dome.Top + y * dome.Height)) / World.PixelsPerUnit;
            Assert.Equal(button.Node, world.Input.Under(Camera.Main!.ToScreen(button.up.ToWorld(point)), out bool _));
        }
    }

    [Fact]
    public void Bigger_children_are_told_when_a_colour_is_wrong()
    {
        var (_, finger, belt, button) = Open(isTwoPlus: false);
        // False sorts before true, so the wrong bags come first. Exactly the wanted number is laid
        // down, so the refusal must be about colour and not about the count.
        foreach (var bag in belt.task.bags.OrderBy(belt.task.IsRight).Take(belt.task.NumberOfBagsToCollect))
        {
            finger.Drag(bag.Node, belt.slots[1]);
            finger.Wait(0.6);
        }
        Assert.Equal(belt.task.NumberOfBagsToCollect, belt.Count);
        finger.Tap(button.Node);
        Assert.Equal(0, button.countOfGamesPlayed);
        Assert.True(finger.Until(() => HasSaid("Not right"), 0.5));
    }

    /// <summary>Whatever lies on the belt, who does what the hand shows sends the right bags off.</summary>
    [Fact]
    public void The_hand_leads_a_bigger_child_to_the_button()
    {
        var (world, finger, belt, button) = Open(isTwoPlus: false);
        // from the lowest shelf it has the shortest way back
        finger.Drag(belt.task.bags.Last(b => !belt.task.IsRight(b)).Node, belt.slots[0]);
        var child = new CopyingChild(world, 1);
        // Eight steps are enough: one to take the wrong bag off, at most four to bring right ones
        // and one for the button make six. A hand that leads in circles fails at the count below.
        for (int step = 0; step < 8 && button.countOfGamesPlayed == 0; step++)
        {
            finger.Wait(1);
            Assert.True(child.CopyTheHand(20), "no hand");
        }
        Assert.Equal(1, button.countOfGamesPlayed);
    }

    [Fact]
    public void Four_bags_find_room_and_close_the_gap_when_one_leaves()
    {
        var (world, finger, belt, _) = Open(isTwoPlus: false);
        Node shelf = world.Scenes.Active.Find("BagsContainer")!;
        var bags = belt.task.bags;
        // Five bags are dropped on the same slot. The first four must spread over the belt, and
        // the fifth must return to the shelf.
        foreach (var bag in bags[..5])
        {
            finger.Drag(bag.Node, belt.slots[2]);
            finger.Wait(0.6);
        }
        Assert.Equal((4, shelf), (belt.Count, bags[4].Node.Parent));
        finger.Drag(bags[1].Node, shelf);
        finger.Wait(1.2);
        // Bag 1 has left, so bags 0, 2 and 3 must fill the first three slots in their old order,
        // without a gap.
        Assert.Equal(bags[..1].Concat(bags[2..4]).Select(b => b.Node), belt.slots[..3].SelectMany(s => s.Children));
        Assert.Equal((3, shelf), (belt.Count, bags[1].Node.Parent));
    }

    /// <summary>Grabbed at its handle, the finger leaves the belt sooner than the bag.</summary>
    [Theory]
    [InlineData(0.3f, 2), InlineData(0.6f, 2), InlineData(1.2f, 1)]
    public void A_bag_lies_on_the_belt_until_it_is_pulled_off(float up, int left)
    {
        var (world, finger, belt, _) = Open(isTwoPlus: false);
        foreach (var put in belt.task.bags[..2])
        {
            finger.Drag(put.Node, belt.slots[2]);
            finger.Wait(0.6);
        }
        // The finger takes the bag 0.6 units above its place. Pulled up by 0.6, the finger is 1.2
        // above that place but the bag has moved only 0.6 and stays; pulled by 1.2, the bag
        // leaves.
        var handle = belt.task.bags[1].Node.Place + new Vector2(0, 0.6f);
        finger.Press(Camera.Main!.ToScreen(handle));
        finger.MoveTo(Camera.Main.ToScreen(handle + new Vector2(0, up)), 0.2);
        finger.Release();
        finger.Wait(1);
        // The belt's own count and the children of its slots must agree, or a bag would be lost or
        // counted twice.
        Assert.Equal((left, left), (belt.Count, belt.slots.Sum(s => s.Children.Count)));
        world.Close();
    }

    [Fact]
    public void Every_task_is_new_and_can_be_done()
    {
        for (int seed = 0; seed < 30; seed++)
        {
            var (world, finger) = GamePlay.Open(Scenes.Game1Remade, seed, set: ContentSet.Classic);
            finger.Wait(0.05);
            var task = GamePlay.Controller<BagColorAndSizeInstaller1>(world);
            List<ColorEnums1> colours = [];
            // The next task is drawn directly by SetBagValues, without playing, so many seeds can
            // be tried quickly.
            for (int turn = 0; turn < 3; turn++, task.SetBagValues())
            {
                colours.Add(task.CurrentCollorInGame);
                // The belt has room for four bags, so a larger number could never be fulfilled;
                // neither could a task with fewer right bags than it asks for.
                Assert.InRange(task.NumberOfBagsToCollect, 2, 4);
                Assert.True(task.bags.Count(task.IsRight) >= task.NumberOfBagsToCollect);
            }
            Assert.Equal(3, colours.Distinct().Count());
            Assert.True(colours[0] is not (ColorEnums1.Yellow or ColorEnums1.Red));
            world.Close();
        }
    }

    [Fact]
    public void The_board_shows_the_wanted_bags_and_all_look_at_it()
    {
        for (int seed = 1; seed < 6; seed++)
        {
            var (world, finger) = GamePlay.Open(Scenes.Game1Remade, seed, set: ContentSet.Classic);
            Assert.True(finger.Until(() => world.Scenes.Active.All<ShowBagToCollectHandler1>().Any(b => b.Node.IsActive), 20));
            var board = GamePlay.Controller<ShowBagToCollectHandler1>(world);
            var shown = board.images.Where(i => i.Node.On).Select(i => i.Picture).ToArray();
            Assert.Equal(board.task.NumberOfBagsToCollect, shown.Length);
            // Compared as sets, because two bags may have the same picture. Each picture shown
            // must belong to a right bag, while some right bags may be missing from the board.
            Assert.Subset(board.task.bags.Where(board.task.IsRight).Select(b => b.look.Picture).ToHashSet(), shown.ToHashSet());
            Assert.All(world.Scenes.Active.All<FigureRenderer>(), p => Assert.Equal(board.Node, p.Watched));
            finger.Tap(board.Node);
            // Half a second after the tap the wood must be partly transparent, and after 1.2
            // seconds the board must be off. Both together show a fade instead of a jump.
            finger.Wait(0.5);
            Assert.InRange(board.wood.Alpha, 0.1f, 0.9f);
            finger.Wait(0.7);
            Assert.False(board.Node.On);
            world.Close();
        }
    }

    [Fact]
    public void The_rolling_belt_stands_in_a_pause()
    {
        var (_, finger, belt, button) = Open(isTwoPlus: true);
        foreach (var bag in belt.task.bags.Where(belt.task.IsRight).Take(belt.task.NumberOfBagsToCollect)) finger.Tap(bag.Node);
        finger.Tap(button.Node);
        finger.Wait(0.5);
        finger.Tap("menu");
        finger.Wait(1);
        float held = belt.Node.Place.X;
        // The pause must catch the belt on its way; a belt already at its end would stand still
        // without any pause.
        Assert.InRange(held, 0, 13.9f);
        // A press during the pause must change nothing: after 5 seconds X is exactly the same. The
        // second tap on the menu lets the belt go on to the next task.
        finger.Tap(button.Node);
        finger.Wait(5);
        Assert.Equal(held, belt.Node.Place.X);
        finger.Tap("menu");
        Assert.True(finger.Until(() => belt.Count == 0 && belt.IsOpen && button.isCanTap, 30), "no second task");
    }

    [Theory]
    [InlineData(0, 1), InlineData(1, 1), InlineData(5, 5)]
    public void The_first_visit_is_remembered(int before, int after)
    {
        var (world, _) = GamePlay.Open(Scenes.Game1Remade, 1, remembers: saved => saved.Set("FirstGameTwo", before), set: ContentSet.Classic);
        // Calls the step for the end of the game directly. It turns 0 into 1 and leaves other
        // values alone, so 5 stays 5.
        DragBagsController1.Card.AtFinish!(world.Saved);
        Assert.Equal(after, world.Saved.GetInt("FirstGameTwo"));
    }

    [Fact]
    public void Many_visits_with_pauses_never_hang() => GamePlay.ManyVisits(Scenes.Game1Remade, (world, finger, chance) =>
    {
        // Acts in about one call of twenty. Visits pass through moments in which the active scene
        // has no belt, and then nothing is done.
        if (chance.Next(20) != 0 || world.Scenes.Active.All<DropBagSlot1>().FirstOrDefault() is not { } belt) return;
        if (chance.Next(3) == 0) finger.Tap("red button"); else finger.Tap(belt.task.bags[chance.Next(8)].Node);
    }, ContentSet.Classic);

    /// <summary>This child takes too many, and wrong ones, but not for long.</summary>
    [Fact]
    public void Many_visits_of_bigger_children_never_hang() => GamePlay.ManyVisits(Scenes.Game1Remade, (world, finger, chance) =>
    {
        if (chance.Next(20) != 0 || world.Scenes.Active.All<DropBagSlot1>().FirstOrDefault() is not { } belt) return;
        var bag = belt.task.bags[chance.Next(8)];
        // A bag on the belt is already part of the count, hence the extra 1. With 3 wanted and 3
        // on the belt, one of those is still wanted (3 < 4), but a further one is not (3 < 3
        // fails).
        bool isWanted = belt.task.IsRight(bag) && belt.Count < belt.task.NumberOfBagsToCollect + (belt.Holds(bag) ? 1 : 0);
        // Apart from the button, the child moves a bag that lies wrongly, and in one case of eight
        // moves any bag. This makes mistakes but also mends them, so games get finished.
        if (chance.Next(4) == 0) finger.Tap("red button");
        else if (isWanted != belt.Holds(bag) || chance.Next(8) == 0) finger.Drag(bag.Node, belt.Holds(bag) ? world.Scenes.Active.Find("BagsContainer")! : belt.slots[chance.Next(4)]);
    }, ContentSet.Classic, remembers: Of(isTwoPlus: false));
}
