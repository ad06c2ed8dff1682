using static Tests.StoryRun;

namespace Tests;

/// <summary>What the family goes through at the airports: bags are looked into, passports stamped, suitcases found.</summary>
public class StoryControlsTests
{
    static T The<T>() where T : Component => World.Current.Scenes.Active.All<T>().First();

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void The_officer_gets_what_she_asks_for_and_a_stowaway_runs_away(int seed)
    {
        var (world, finger) = Open(Scenes.Scene5, seed);
        var game = The<Scene5>();
        var asked = new Dictionary<PlayerType, int>();
        bool wrong = false, turned = false;
        while (Here(Scenes.Scene5))
        {
            Assert.True(finger.Until(() => !Here(Scenes.Scene5) || game.Next() != null || !turned && World.Current.Scenes.Active.All<Bug>().Any(b => !b.block && b.Node.GetAbove<Officer>() == null), 40), "nothing more happens");
            if (!Here(Scenes.Scene5)) break;
            if (game.Next() is not var (thing, table))
            {
                finger.Wait(0.8);
                finger.Tap("bug");
                turned = The<Bug>().block;
                continue;
            }
            var bag = game.bags.Single(b => b.items.Contains(thing));
            if (!wrong && bag.items.Find(i => i != thing && !i.placed) is { } other)
            {
                finger.Drag(other.Node, table.Node);
                finger.Wait(2);
                Assert.Equal((false, thing), (other.placed, game.Next()!.Value.Thing));
                Assert.True(Vector2.Distance(other.Node.Place, other.defaultPosition) < 0.1f);
                wrong = true;
            }
            finger.Drag(thing.Node, table.Node);
            finger.Wait(0.2);
            Assert.True(thing.placed);
            asked[bag.type] = asked.GetValueOrDefault(bag.type) + 1;
        }
        Assert.True(finger.Until(() => Here(Scenes.Scene6_1), 5));
        Assert.Equal((4, true, true), (asked.Count, wrong, turned));
        Assert.All(asked.Values, n => Assert.InRange(n, 1, 3));
        Assert.Empty(ItemSpawn.items);
        world.Close();
    }

    [Fact]
    public void What_the_officer_wanted_lies_on_the_table_and_the_arrow_goes()
    {
        var (world, finger) = Open(Scenes.Scene5);
        var game = The<Scene5>();
        Assert.True(finger.Until(() => game.Next() != null, 20));
        finger.Wait(1);
        var (thing, table) = game.Next()!.Value;
        var cloud = game.bags.Single(b => b.items.Contains(thing)).cloud!;
        Assert.Equal((true, true), (game.arrow.Alpha > 0.9f, cloud.On));
        finger.Drag(thing.Node, table.Node);
        finger.Wait(1.5);
        Assert.Equal((false, false), (game.arrow.Alpha > 0.1f, cloud.On));
        Assert.InRange(Vector2.Distance(thing.Node.Place, table.Node.Place), 0, 1.6f);
        world.Close();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_wrong_thing_is_answered_and_with_the_right_one_the_question_ends(bool taps)
    {
        var (world, finger) = Open(Scenes.Scene5);
        var game = The<Scene5>();
        Assert.True(finger.Until(() => game.Next() != null, 20));
        var (thing, table) = game.Next()!.Value;
        var bag = game.bags.Single(b => b.items.Contains(thing));
        finger.Wait(8);         // the question is over
        var wrong = bag.items.Find(i => i != thing)!;
        for (int tap = 0; taps && tap < 2; tap++)
        {
            finger.Tap(wrong.Node);
            Assert.True(finger.Until(() => !wrong.busyBack, 1));
        }
        if (taps) finger.Tap(wrong.Node);
        else finger.Drag(wrong.Node, table.Node);
        Assert.Equal((true, true), (IsHeard("gf-3"), Tween.IsRunning(bag.xRayItems.Single(x => x.item == thing.item).Node)));
        Assert.True(finger.Until(() => !IsHeard("gf-3"), 5));
        Assert.True(finger.Until(AudioControllerHelper.IsVoiceSpeaking, 1));        // the name again
        finger.Drag(thing.Node, table.Node);
        finger.Wait(0.1);
        Assert.False(finger.Until(AudioControllerHelper.IsVoiceSpeaking, 1.5), "the officer asks for what lies there");
        world.Close();
    }

    [Theory, InlineData(Scenes.Scene5), InlineData(Scenes.Scene8)]
    public void Whoever_only_taps_gets_on_too(Scenes scene)
    {
        var (world, finger) = Open(scene);
        Func<(DragGame_Child Thing, DragGame_Parent Goal)?> next = scene == Scenes.Scene5 ? The<Scene5>().Next : The<Scene8>().Next;
        for (int tap = 1; tap <= 3; tap++)
        {
            Assert.True(finger.Until(() => next() is ({ busyBack: false }, _), 60));
            var (thing, goal) = next()!.Value;
            finger.Tap(thing.Node);
            Assert.Equal(tap == 3, thing.currentState == DragGame_Child_State.dropCorrect && thing.Node.Parent?.Get<Conveyor>() == null);
            finger.Wait(1.5);
            if (tap == 3) Assert.InRange(Vector2.Distance(thing.Node.Place, goal.Node.Place), 0, 1.6f);
        }
        world.Close();
    }

    [Fact]
    public void Between_two_things_of_a_bag_the_officer_rests_but_not_with_the_last_bag()
    {
        var rests = new HashSet<bool>();
        for (int seed = 1; rests.Count < 2; seed++)
        {
            Assert.InRange(seed, 1, 10);
            var (world, finger) = Open(Scenes.Scene5, seed);
            var game = The<Scene5>();
            var bags = new List<Bag>();
            double brought = 0;
            while (finger.Until(() => !Here(Scenes.Scene5) || game.Next() != null, 40) && Here(Scenes.Scene5))
            {
                var (thing, table) = game.Next()!.Value;
                var bag = game.bags.Single(b => b.items.Contains(thing));
                if (bags.Contains(bag))
                {
                    bool last = bags.Count == 4;
                    Assert.InRange(Time.RealNow - brought, last ? 0 : 1.9, last ? 0.2 : 2.2);
                    rests.Add(!last);
                }
                else bags.Add(bag);
                finger.Drag(thing.Node, table.Node);
                brought = Time.RealNow;
                finger.Wait(0.05);
            }
            world.Close();
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_beetle_runs_at_its_pace_even_if_it_was_turned_over_in_the_hand(bool tapped)
    {
        var (world, finger) = Open(Scenes.Scene5);
        var officer = The<Officer>();
        officer.FindBug();
        finger.Wait(0.1);
        if (tapped) finger.Tap("bug");
        var bug = The<Bug>();
        Assert.Equal(tapped, bug.block);
        finger.Wait(0.8);
        officer.Release();
        Assert.True(finger.Until(() => bug.Node.Place == bug.floor, 3));
        finger.Wait(0.4);
        Assert.Equal(bug.Node, world.Input.Under(Camera.Main!.ToScreen(bug.Node.Place + 0.4f * Vector2.UnitY), out _));     // on the table, too
        finger.Wait(2.6);
        Assert.InRange(bug.Node.Place.X, -8, -7);       // 4 units a second
        finger.Wait(0.5);
        Assert.True(bug.Node.IsDestroyed);
        world.Close();
    }

    [Theory, InlineData(1), InlineData(2)]
    public void The_hand_waits_at_each_turn_until_a_child_had_time_to_think(int seed)
    {
        var (world, finger) = Open(Scenes.Scene10, seed);
        var game = The<Scene10>();
        static bool Helps() => World.Current.Scenes.Active.All<PointingHand>().Any(h => h.IsActive);
        for (int turn = 0; turn < 3; turn++)
        {
            Assert.True(finger.Until(() => IsHeard("gf-2"), 40));
            Assert.True(finger.Until(() => !AudioControllerHelper.IsVoiceSpeaking(), 9));
            Assert.False(finger.Until(Helps, 9), "too early");
            Assert.True(finger.Until(Helps, 6), "never");
            var (thing, goal) = game.Next()!.Value;
            finger.Drag(thing.Node, goal.Node);
            finger.Wait(3);         // the question that came with the hand is over
        }
        world.Close();
    }

    [Theory]
    [InlineData(1, true), InlineData(2, false), InlineData(3, true), InlineData(4, false)]
    public void Everybody_gets_the_right_passport_stamped(int seed, bool taps)
    {
        var (world, finger) = Open(Scenes.Scene10, seed);
        var game = The<Scene10>();
        var served = new List<PlayerType>();
        while (served.Count < 4)
        {
            Assert.True(finger.Until(() => game.Next() != null, 40), $"nothing more happens after {served.Count}");
            var (thing, goal) = game.Next()!.Value;
            var other = (game.gameType == Scene10.GameType.drag ? game.PanelPassports : game.stamps).First(t => t != thing);
            for (int i = 0; i < 2; i++)
            {
                // a wrong one comes back once the officer has said so
                if (taps) finger.Tap(other.Node);
                else finger.Drag(other.Node, goal.Node);
                Assert.True(finger.Until(() => game.Next() != null && !other.busyBack, 10));
                Assert.Equal(thing, game.Next()!.Value.Thing);
                Assert.True(Vector2.Distance(other.Node.Place, other.defaultPosition) < 0.1f);
            }
            served.Add(game.currentPlayer);
            if (taps) finger.Tap(thing.Node);
            else finger.Drag(thing.Node, goal.Node);
            finger.Wait(1);
            Assert.Null(game.Next());
        }
        Assert.Equal([PlayerType.mama, PlayerType.kavuk, PlayerType.lOfa, PlayerType.pApa], served);
        Assert.True(finger.Until(() => Here(Scenes.MapNew), 25));
        Assert.Equal(game.gameType == Scene10.GameType.drag ? 1 : 0, world.Saved.GetInt("PassportGameType", -1));
        Assert.Equal((8, 1, 0), (world.Saved.GetInt("scenes_games_complete"), world.Saved.GetInt("scenes_after_complete"), world.Saved.GetInt("Hint")));
        world.Close();
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void While_the_officer_corrects_nothing_can_be_taken_and_then_the_right_one_hops_at_its_pace(int seed)
    {
        var (world, finger) = Open(Scenes.Scene10, seed);
        var game = The<Scene10>();
        Assert.True(finger.Until(() => game.Next() != null && !AudioControllerHelper.IsVoiceSpeaking(), 40));
        var (right, goal) = game.Next()!.Value;
        foreach (var wrong in (game.gameType == Scene10.GameType.drag ? game.PanelPassports : game.stamps).Where(t => t != right))
        {
            finger.Drag(wrong.Node, goal.Node);
            finger.Wait(0.1);
            finger.Drag(right.Node, goal.Node);
            Assert.Equal((false, null), (right.placed, game.Next()));
            Assert.True(finger.Until(() => !wrong.busyBack, 2));
            finger.Press(finger.PointOf(wrong.Node));
            Assert.NotEqual(DragGame_Child_State.drag, wrong.currentState);
            finger.Release();
            Assert.True(finger.Until(() => game.Next() != null, 10));
        }
        var animator = right.Node.Need<Animator>();
        int hops = 0;
        float before = float.MaxValue;
        finger.OnFrame = () =>
        {
            if (animator.Current == "hint" && animator.Progress < before) hops++;
            before = animator.Progress;
        };
        finger.Wait(8.5);
        Assert.InRange(hops, 2, 4);
        world.Close();
    }

    [Theory, InlineData(1), InlineData(2)]
    public void The_next_one_comes_up_while_the_one_before_leaves(int seed)
    {
        var (world, finger) = Open(Scenes.Scene10, seed);
        var game = The<Scene10>();
        int wishes = 0;
        bool wished = false, asked = false;
        finger.OnFrame = () =>
        {
            if (IsHeard("gf-4") && !wished) wishes++;
            if (IsHeard("gf-2") && !asked) Assert.NotNull(game.Next());         // whoever is asked can answer at once
            (wished, asked) = (IsHeard("gf-4"), IsHeard("gf-2"));
        };
        for (int turn = 0; turn < 4; turn++)
        {
            Assert.True(finger.Until(() => game.Next() != null, turn == 0 ? 12 : 7.5), $"turn {turn} does not begin");
            Assert.Equal(0, wishes);
            var (thing, goal) = game.Next()!.Value;
            finger.Drag(thing.Node, goal.Node);
        }
        Assert.True(finger.Until(() => Here(Scenes.MapNew), 25));
        Assert.Equal(1, wishes);        // "Have a good trip!" is for all of them
        world.Close();
    }

    static bool IsInSight(DragGame_Child bag) => Math.Abs(bag.Node.Place.X) < 6 && bag is { busyBack: false, isInMoveNow: false };

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Four_suitcases_find_their_owners(int seed)
    {
        var (world, finger) = Open(Scenes.Scene8, seed);
        var game = The<Scene8>();
        for (int given = 0; given < 4; given++)
        {
            Assert.True(finger.Until(() => game.Next() != null, 60), $"no more suitcases after {given}");
            var (bag, owner) = game.Next()!.Value;
            finger.Drag(bag.Node, game.owners.First(o => o != owner).Node);     // not that one's
            Assert.Equal(given, game.count);
            Assert.True(finger.Until(() => IsInSight(bag), 60), "it does not come back");
            finger.Drag(bag.Node, owner.Node);
            Assert.Equal(given + 1, game.count);
        }
        Assert.True(finger.Until(() => Here(Scenes.MapNew), 15));
        Assert.Equal((9, 1), (world.Saved.GetInt("scenes_games_complete"), world.Saved.GetInt("scenes_after_complete")));
        world.Close();
    }

    [Fact]
    public void Ours_come_first_and_often_and_the_hand_brings_them_to_somebody_in_sight()
    {
        var (world, finger) = Open(Scenes.Scene8);
        var game = The<Scene8>();
        var riding = new HashSet<DragGame_Child>();
        string came = "";
        float lowest = 0;
        finger.OnFrame = () =>
        {
            foreach (var bag in game.bagsList)
                if (!bag.Node.Need<Bag>().moveIt) riding.Remove(bag);
                else if (riding.Add(bag)) came += bag.type == PlayerType.other ? '-' : '+';
            if (world.Scenes.Active.All<PointingHand>().FirstOrDefault(h => h.IsActive) is { } hand) lowest = Math.Min(lowest, hand.Node.Place.Y);
        };
        finger.Wait(60);
        Assert.StartsWith("+", came);
        Assert.DoesNotContain("---", came);
        Assert.InRange(lowest, -4, -2);
        world.Close();
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(1, true)]
    public void Whoever_leaves_our_suitcases_alone_is_asked_three_times_and_the_hand_goes_on(int seed, bool tapsTheirs = false)
    {
        var (world, finger) = Open(Scenes.Scene8, seed);
        var theirs = The<Scene8>().bagsList.Where(b => b.type == PlayerType.other).ToArray();
        int asked = 0;
        bool isAsking = false;
        finger.OnFrame = () =>
        {
            bool now = IsHeard("Take off our bags from the conveyor belt") || IsHeard("Place bag on the conveyor belt back");
            if (now && !isAsking) asked++;
            isAsking = now;
        };
        for (int i = 0; i < 45; i++)
        {
            if (tapsTheirs && Array.Find(theirs, IsInSight) is { } bag) finger.Tap(bag.Node);
            finger.Wait(2);
        }
        Assert.Equal(3, asked);
        Assert.True(finger.Until(() => world.Scenes.Active.All<PointingHand>().Any(h => h.IsActive), 25));
        Assert.Equal(3, asked);
        world.Close();
    }

    [Theory, InlineData(2), InlineData(4), InlineData(12)]
    public void Whoever_waits_for_the_hand_sees_it_soon_also_when_the_last_suitcase_was_out_of_sight(int seed)
    {
        var (world, finger) = Open(Scenes.Scene8, seed);
        var game = The<Scene8>();
        while (game.count < 4)
        {
            Assert.True(finger.Until(() => world.Scenes.Active.All<PointingHand>().Any(h => h.IsActive), 19), $"no hand after {game.count}");
            var (bag, owner) = game.Next()!.Value;
            finger.Drag(bag.Node, owner.Node);
        }
        world.Close();
    }

    [Fact]
    public void Whoever_gives_a_suitcase_to_the_wrong_one_twice_sees_whose_it_is()
    {
        var (world, finger) = Open(Scenes.Scene8);
        var game = The<Scene8>();
        for (int i = 0; i < 2; i++)
        {
            Assert.True(finger.Until(() => game.Next() is var (next, _) && IsInSight(next) && !AudioControllerHelper.IsVoiceSpeaking(), 60));
            var (bag, owner) = game.Next()!.Value;
            finger.Drag(bag.Node, game.owners.First(o => o != owner).Node);
            Assert.Equal(i == 0, IsHeard("Not right"));
        }
        Assert.True(finger.Until(() => world.Scenes.Active.All<PointingHand>().Any(h => h.IsActive), 2));
        world.Close();
    }

    [Fact]
    public void A_plate_takes_one_suitcase()
    {
        var (world, finger) = Open(Scenes.Scene8);
        var game = The<Scene8>();
        foreach (var panda in world.Scenes.Active.All<TriggerControl>()) panda.type = PlayerType.kavuk;     // takes none
        DragGame_Child[] riding = [];
        Assert.True(finger.Until(() => (riding = [.. game.bagsList.Where(b => IsInSight(b) && b.Node.Parent!.Get<Conveyor>() != null)]).Length == 3, 60));
        var (bag, other) = (riding[0], riding[1]);
        var (plate, full) = (bag.Node.Parent!, other.Node.Parent!);
        finger.Drag(bag.Node, full);
        finger.Wait(1.5);
        Assert.Equal((plate, full, bag.Node, other.Node), (bag.Node.Parent, other.Node.Parent, plate.Need<Conveyor>().addedObject, full.Need<Conveyor>().addedObject));
        finger.Drag(bag.Node, plate);
        finger.Wait(1.5);
        Assert.Equal((plate, true, 0), (bag.Node.Parent, bag.Node.Need<Bag>().moveIt, game.count));
        world.Close();
    }

    [Fact]
    public void A_suitcase_that_nobody_gets_rides_on_and_without_a_limit_so_does_the_game()
    {
        var (world, finger) = Open(Scenes.Scene8);
        var game = The<Scene8>();
        game.timer = 0;
        Assert.True(finger.Until(() => game.Next() != null, 60));
        var (ours, _) = game.Next()!.Value;
        finger.Drag(ours.Node, Camera.Main!.ToScreen(new(0, 4.6f)));
        Assert.True(finger.Until(() => game.bagsList.Exists(b => b.type == PlayerType.other && IsInSight(b)), 60));
        var theirs = game.bagsList.Find(b => b.type == PlayerType.other && IsInSight(b))!;
        finger.Drag(theirs.Node, game.owners[0].Node);
        foreach (var bag in new[] { ours, theirs }) Assert.True(finger.Until(() => IsInSight(bag), 60), $"{bag} does not come back");
        finger.Wait(130);
        Assert.Equal((true, 0, 0), (Here(Scenes.Scene8), game.count, world.Saved.GetInt("scenes_after_complete")));
        world.Close();
    }

    [Fact]
    public void Where_the_time_ends_with_the_last_suitcase_the_game_counts_once()
    {
        var (world, finger) = Open(Scenes.Scene8);
        var game = The<Scene8>();
        for (int given = 0; given < 4; given++)
        {
            Assert.True(finger.Until(() => game.Next() != null, 60));
            var (bag, owner) = game.Next()!.Value;
            if (given == 3) game.timer = 0.35f;
            finger.Drag(bag.Node, owner.Node);
        }
        finger.Wait(0.2);
        Assert.False(SoundEffectsController.IsThisClipEnded(SoundEffectsController.SelectSingle("New adventures are waiting for us")));
        Assert.True(finger.Until(() => Here(Scenes.MapNew), 15));
        finger.Wait(3);
        Assert.Equal(1, world.Saved.GetInt("scenes_after_complete"));
        world.Close();
    }
}
