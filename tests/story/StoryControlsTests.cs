using System.Numerics;
using Airport;
using Airport.Story;
using Engine;
using ZUB;

namespace Tests;

/// <summary>What the family goes through at the airports: bags are looked into, passports stamped, suitcases found.</summary>
public class StoryControlsTests
{
    static (World, Finger) Open(Scenes scene, int seed = 1)
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = scene.ToString(), Set = ContentSet.Story });
        var finger = new Finger(world);
        Assert.True(finger.Until(() => Here(scene), 2));
        return (world, finger);
    }

    static bool Here(Scenes scene) => SceneLoader.GetCurrentScene() == scene && !SceneLoader.IsLoadingLevel();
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
}
