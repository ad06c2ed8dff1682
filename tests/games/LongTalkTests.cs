namespace Tests;

/// <summary>While people talk, a restless child sees and finds something.</summary>
public class LongTalkTests
{
    [Theory]
    [InlineData(ContentSet.Story, Scenes.Scene10, 8)]
    [InlineData(ContentSet.Classic, Scenes.XRay, 1)]
    [InlineData(ContentSet.Classic, Scenes.ClassicPassportDesk, 1)]
    public void Whoever_has_nothing_else_to_look_at_looks_at_the_speaker(ContentSet set, Scenes scene, double when)
    {
        var (world, finger) = GamePlay.Open(scene, seed: 1, set: set);
        finger.Wait(when);
        var people = world.Scenes.Active.All<FigureRenderer>().ToArray();
        Assert.True(finger.Until(() => people.Any(p => p.Figure.Speaks), 5));
        finger.Wait(0.5);
        var speaker = Assert.Single(people, p => p.Figure.Speaks);
        var listeners = people.Where(p => p.Watched?.Parent == speaker.Node).ToArray();
        Assert.NotEmpty(listeners);
        Assert.DoesNotContain(speaker, listeners);
        Assert.True(finger.Until(() => !speaker.Figure.Speaks, 20));
        finger.Wait(0.3);
        Assert.All(listeners, l => Assert.NotEqual(speaker.Node, l.Watched?.Parent));
    }

    [Theory]
    [InlineData(ContentSet.Story, Scenes.Scene10, 8, "snail", "story beetle")]
    [InlineData(ContentSet.Story, Scenes.Scene10, 8, "desk-things", "tap_bag")]
    [InlineData(ContentSet.Story, Scenes.Scene10, 8, "Loffa", "tap_bag")]
    [InlineData(ContentSet.Classic, Scenes.XRay, 1, "cat", "meow")]
    [InlineData(ContentSet.Classic, Scenes.XRay, 1, "officer", "Syvenir")]
    [InlineData(ContentSet.Newest, Scenes.PreflightInspection, 3.2, "duck", "quack")]
    [InlineData(ContentSet.Cabin, Scenes.PreflightInspection, 3.2, "co-pilot", "Syvenir")]
    public void Things_and_people_answer_and_the_line_goes_on(ContentSet set, Scenes scene, double when, string thing, string sound)
    {
        var (world, finger) = GamePlay.Open(scene, seed: 1, set: set);
        finger.Wait(when);
        var speaker = world.Scenes.Active.All<FigureRenderer>().Single(p => p.Figure.Speaks);
        var touched = world.Scenes.Active.Find(thing)!;
        var size = touched.Scale;
        finger.Tap(thing);
        finger.Wait(0.1);
        Assert.True(AudioController.IsSoundPlaying(sound));
        Assert.NotEqual(size, touched.Scale);
        Assert.True(speaker.Figure.Speaks);
        finger.Wait(0.7);
        Assert.Equal(size, touched.Scale);
    }

    [Fact]
    public void A_small_plane_passes_the_window_and_turns_a_somersault()
    {
        var (world, finger) = GamePlay.Open(Scenes.XRay, seed: 1);
        var plane = world.Scenes.Active.Find("small plane")!;
        float start = plane.Place.X;
        finger.Wait(4.5);
        Assert.InRange(plane.Place.X, start + 4, 0);
        finger.Tap("small plane");
        finger.Wait(0.3);
        Assert.InRange(MathF.Abs(plane.LocalAngle), 20, 340);
        finger.Wait(1);
        Assert.Equal(1, MathF.Cos(plane.LocalAngle * MathF.PI / 180), 3);
        finger.Wait(6);
        Assert.InRange(plane.Place.X, start, start + 4);
    }

    [Fact]
    public void The_bin_rattles_under_a_finger_and_nobody_giggles()
    {
        var (_, finger) = GamePlay.Open(Scenes.XRay, seed: 1);
        finger.Tap("bin");
        finger.Wait(0.1);
        Assert.True(AudioController.IsSoundPlaying("Bytulka v mesornik"));
        finger.Wait(1);
        Assert.False(AudioController.IsSoundPlaying("Emocii Vumpo2"));
    }
}
