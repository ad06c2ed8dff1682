using Assets.Game._Airport_New.Scripts._Munto;
using Map;
using Map.Helicopter;

namespace Tests;

public class AirfieldLifeTests
{
    [Fact]
    public void The_upper_road_is_alive_and_calm()
    {
        var visit = new AirfieldVisit(5);
        var road = MapAntsController.Instance!;
        var seen = new HashSet<object>();
        visit.Finger.OnFrame = () =>
        {
            var out_ = road.persons.Where(p => p.Node.On).ToArray();
            bool drives = Math.Abs(road.bus[0].Node.Place.X) < 20 && road.bus[0].Node.Place.X != 9.15f;
            Assert.InRange(out_.Length + (drives ? 1 : 0), 0, 2);
            Assert.Equal(out_.Length, out_.Select(p => p.wayId).Distinct().Count());
            Assert.Equal(out_.Length, road.ways.Count(w => !w.isFree));
            seen.UnionWith(out_);
            if (drives) seen.Add(road.bus[0]);
        };
        visit.Finger.Wait(10 * 60);
        Assert.Equal(road.persons.Length + 1, seen.Count);
    }

    [Theory]
    [InlineData(3, 3, 10, 24), InlineData(0, 3, 0, 0), InlineData(-1, 3, 0, 0), InlineData(0.01f, 500, 2, 100)]
    public void A_helicopters_course_always_ends(float step, float jitter, int least, int most)
    {
        var visit = new AirfieldVisit(1);
        var course = visit.World.Scenes.Active.All<HelicopterController>().Single();
        (course._amplitude_H, course._randomPercentH) = (step, jitter);
        Assert.InRange(course.GeneratePath(new Node("start") { Place = new(-25, 6) }, new Node("end") { Place = new(25, 6) }).Count, least, most);
    }

    /// <summary>What is kept, and what the clock shows, decide whether the chest rocks or how long it sleeps.</summary>
    [Theory]
    [InlineData(null, "rocks"), InlineData("-5", "rocks"), InlineData("3", "00:00:0"), InlineData("7530", "02:05:3")]
    [InlineData("99999999", "23:59:5")]     // the clock was set ahead and back
    [InlineData("12/31/2099 8:00 PM", "rocks"), InlineData("", "rocks")]
    public void The_chest_sleeps_until_its_time(string? left, string expected)
    {
        var (world, finger) = GamePlay.Open(Scenes.Menu, 1);
        world.Saved.Set(Fleximo4Parameters.SCENES_AFTER_COMPLETE, 2);
        world.Saved.Set("TrigerBonus", 1);
        world.Saved.Set("Bonus", 1);
        if (left != null) world.Saved.Set("Timer_Timer2", double.TryParse(left, out double seconds) ? GamePlay.Noon.AddSeconds(seconds).ToString("O") : left);
        GamePlay.GoTo(finger, Scenes.MapNew);
        finger.Wait(0.1);
        var chest = AwardController.instance!;
        Assert.Equal(chest.countdown.Node.On, chest.trigerClisk);
        Assert.Equal(chest.trigerClisk ? "Idle" : "WaitForOpenChestn", chest.box.Current);
        Assert.StartsWith(expected, chest.trigerClisk ? chest.countdown.timerText.Text : "rocks");
        finger.Wait(1);
        finger.Tap("album button");
        Assert.Equal(chest.box.Current, chest.boxTwo.Current);
        Assert.Equal((chest.trigerClisk, chest.countdown.timerText.Text), (chest.countdown.timerTextTwo.IsActive, chest.countdown.timerTextTwo.Text));
    }

    [Fact]
    public void Clouds_and_the_shut_chest_answer_a_finger()
    {
        var (world, finger) = GamePlay.Open(Scenes.MapNew, 1);
        finger.Wait(2);
        foreach (var cloud in world.Scenes.Active.Find("clouds over the field")!.Children)
        {
            finger.Tap(cloud);
            Assert.True(AudioController.IsSoundPlaying("cloud_yawns") && Tween.IsRunning(cloud));
            finger.Wait(2);
        }
        world.Saved.Set(Fleximo4Parameters.SCENES_AFTER_COMPLETE, 2);
        world.Saved.Set("Timer_Timer2", GamePlay.Noon.AddHours(5).ToString("O"));
        GamePlay.GoTo(finger, Scenes.Menu);
        GamePlay.GoTo(finger, Scenes.MapNew);
        finger.Wait(1);
        finger.Tap("chest");
        Assert.True(Tween.IsRunning(AwardController.instance!.Node));
    }

    [Theory, InlineData(true, false), InlineData(false, false), InlineData(false, true)]
    public void The_chest_pays_once_also_when_the_child_leaves_at_once(bool leaves, bool inTheAlbum)
    {
        var (_, finger) = GamePlay.Open(Scenes.MapNew, 1, remembers: saved => saved.Set(Fleximo4Parameters.SCENES_AFTER_COMPLETE, 2));
        GamePlay.Listen(finger);        // Loffa calls just now
        finger.Wait(1);
        var middle = AwardController.instance!.Node.Place + new System.Numerics.Vector2(0, 0.9f);
        if (inTheAlbum)
        {
            finger.Tap("album button");
            finger.Wait(1);
            finger.Tap("chest on the album");
        }
        else finger.TapAt(Camera.Main!.ToScreen(middle));
        if (leaves)
        {
            GamePlay.GoTo(finger, Scenes.Menu);
            GamePlay.GoTo(finger, Scenes.MapNew);
            finger.Wait(1);
        }
        else finger.Wait(7);
        finger.TapAt(Camera.Main!.ToScreen(middle));
        finger.Wait(1);
        Assert.Equal((40, "40"), (CoinsController.Instance!.Coins, CoinsController.Instance.coinsInAccount.Text));
        Assert.StartsWith("23:59:5", AwardController.instance!.countdown.timerText.Text);
        Assert.False(StoreController.Instance!.panelBonus.On);
    }
}
