using Airport.Cabin;
using Airport.DemandingPassenger;
using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

/// <summary>The older sets from the first passenger on board to the last call. Where a set has no game of its own, the newest fills the gap.</summary>
public class FlightTests
{
    /// <param name="play">Called now and then: the child does something.</param>
    static void Fly(ContentSet set, Action<World, Finger> play)
    {
        var (world, finger) = GamePlay.Open(Scenes.MapNew, seed: 1, set: set);
        int played = 0;
        foreach (var (first, level) in new[] { (Scenes.PassengerSeatingMiniGame, 4), (Scenes.SecurityMeasures, 5), (Scenes.PreflightInspection, 6), (Scenes.FeedPassengers, 7) })
        {
            GamePlay.GoTo(finger, first);
            int frame = 0;
            Assert.True(finger.Until(() =>
            {
                if (!GamePlay.IsOnTheMap && frame++ % 40 == 0) play(world, finger);
                return GamePlay.IsOnTheMap;
            }, 900), $"{first} never ends");
            Assert.Equal((level, ++played), (world.Saved.GetInt(Fleximo4Parameters.SCENES_GAMES_COMPLETE), world.Saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE)));
        }
    }

    [Fact]
    public void With_the_classic_set_the_whole_flight_can_be_played() => Fly(ContentSet.Classic, (world, finger) =>
    {
        var scene = world.Scenes.Active;
        if (GamePlay.FollowTheHand(world, finger)) return;
        var wanted = scene.All<MyPassanger>().Where(p => !p.IsFastened && p.beltButton.Interactable).Select(p => p.beltButton.Node)
            .Concat(scene.All<Alarm>().Where(l => !l.IsAnswered).Select(l => l.Node))
            .Concat(scene.All<ClassicServiceGame>().Select(g => g.Current?.Wish?.Node).OfType<Node>().Where(n => n.Need<Collider>().Enabled));
        if (wanted.FirstOrDefault(n => n.IsActive) is { } thing) finger.Tap(thing);
    });

    [Theory, InlineData(ContentSet.Cabin), InlineData(ContentSet.Classic)]
    public void A_child_that_taps_whatever_there_is_gets_through_the_whole_flight(ContentSet set)
    {
        var chance = new Random(1);
        Fly(set, (world, finger) =>
        {
            if (Touchable(world, finger) is { Length: > 0 } places) finger.TapAt(places[chance.Next(places.Length)]);
        });
    }

    /// <summary>Places where something of the game can be tapped right now. The ways out may lie over it.</summary>
    static Vector2[] Touchable(World world, Finger finger)
    {
        var scene = world.Scenes.Active;
        return [.. scene.All<Collider>().Select(c => c.Node).Where(n => n.Get<IPress>() != null || n.Get<IClick>() != null)
            .Concat(scene.All<Button>().Where(b => b.Interactable).Select(b => b.Node))
            .Select(finger.PointOf).Where(p => world.Input.Under(p, out _)?.Name is not (null or "map" or "pause"))];
    }
}
