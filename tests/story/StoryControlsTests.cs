using System.Numerics;
using Airport;
using Airport.Story;
using Engine;
using ZUB;
using static Tests.StoryRun;

namespace Tests;

/// <summary>What the family goes through at the airports: bags are looked into, passports stamped, suitcases found.</summary>
public class StoryControlsTests
{
    static T The<T>() where T : Component => World.Current.Scenes.Active.All<T>().First();

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void The_officer_gets_what_he_asks_for_and_a_stowaway_runs_away(int seed)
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
        Assert.True(finger.Until(() => Here(Scenes.MapNew), 15));
        finger.Wait(3);
        Assert.Equal(1, world.Saved.GetInt("scenes_after_complete"));
        world.Close();
    }
}
