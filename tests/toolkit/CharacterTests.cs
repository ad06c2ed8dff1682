/*
 * Drives a walker and animators with simulated time and checks where they are and what they
 * report. The walker's events and its animation callback write to one list, so tests can compare
 * both the order and the number of reports. Walks and animation waits are routines that a separate
 * host component runs, while the finger lets time pass. The animator tests build their states in
 * place, with lengths short enough to work out when each should end.
 */
using Brask;
using Brask.Extenders;

namespace Tests;

/// <summary>Characters that walk by name, and play states of an animator.</summary>
public class CharacterTests
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the world must stay above the walker, whose
    /// node is made in it.
    /// </summary>
    readonly World world = new(new() { Draws = false });
    readonly Finger finger;
    readonly WalkingBehavior walker = new Node("walker").Add<WalkingBehavior>();
    readonly List<string> heard = [];

    public CharacterTests()
    {
        finger = new(world);
        new Node("Main Camera").Add(new Camera());
        walker.StartedWalk.Add(walker, to => heard.Add($"to {to.X}"));
        walker.FinishedWalk.Add(walker, () => heard.Add("there"));
        walker.PlayWalkingAnimation = walks => heard.Add(walks ? "walks" : "stands");
        // Walks take their goals by node name; point 1, 2 and 3 stand at x = 1, 2 and 3, and the
        // walker starts at 0.
        for (int i = 1; i <= 3; i++) new Node($"point {i}") { Place = new(i, 0) };
    }

    [Fact]
    public void It_walks_faces_its_way_and_then_the_middle_of_the_screen()
    {
        walker.Run(walker.WalkToDestination(default));
        Assert.Empty(heard);            // it is there already
        new Node("host").Add<LayerHost>().Run(walker.Walk("point 3"));
        Assert.Equal((true, 0f), (walker.IsWalking, walker.Node.Turn));
        finger.Wait(0.3);
        // The pace is 5 units a second: 0.3 s gives 1.5. The whole 3 units take 0.6 s, so the next
        // wait lasts past the arrival.
        Assert.Equal(1.5f, walker.Node.Place.X, 0.15f);
        finger.Wait(0.5);
        // Standing at x = 3 it has turned to 180, back towards the middle; on the way there it was
        // 0.
        Assert.Equal((false, 180f, "Stay"), (walker.IsWalking, walker.Node.Turn, walker.Status));
        Assert.Equal(["walks", "to 3", "stands", "there"], heard);
    }

    [Fact]
    public void It_stops_at_each_point_or_only_at_the_last_and_ends_a_walk_to_nowhere()
    {
        var host = new Node("host").Add<LayerHost>();
        walker.WalkSpeed = 20;
        host.Run(walker.WalkAll("point 1", "point 2", "point 3"));
        finger.Wait(1);
        Assert.Equal((3, 3), (heard.Count(h => h.StartsWith("to")), heard.Count(h => h == "there")));
        heard.Clear();
        // It starts from point 3 and goes 2 + 1 + 1 = 4 units, 0.2 s at speed 20. Each point still
        // reports a start, but there is one arrival.
        host.Run(walker.WalkAllNonStop("point 1", "point 2", "point 3"));
        finger.Wait(1);
        Assert.Equal((3, 1), (heard.Count(h => h.StartsWith("to")), heard.Count(h => h == "there")));
        // A name without a node ends the routine early instead of leaving it waiting.
        var nowhere = host.Run(walker.Walk("the moon"));
        finger.Wait(0.1);
        Assert.True(nowhere.IsOver);
    }

    [Fact]
    public void It_walks_on_while_it_may_and_ends_when_it_is_gone()
    {
        var host = new Node("host").Add<LayerHost>();
        host.Run(walker.WalkOnDirectionWhile(new(2, 0, 0), () => walker.Node.Place.X < 2));
        finger.Wait(0.2);
        // 0.2 s at 5 a second is 1 unit. The direction's length of 2 does not double the pace.
        Assert.Equal(1, walker.Node.Place.X, 0.15f);
        finger.Wait(0.5);
        Assert.Equal((false, 2f), (walker.IsWalking, MathF.Round(walker.Node.Place.X, 1)));
        // The condition stays true, so the walker's destruction is what has to end this routine.
        var endless = host.Run(walker.WalkOnDirectionWhile(new(2, 0, 0), () => true));
        walker.Node.Destroy();
        finger.Wait(0.1);
        Assert.True(endless.IsOver);
    }

    [Fact]
    public void It_faces_a_place_near_the_middle_of_the_world()
    {
        // Point 1 has a positive x but lies left of 3, so the turn must come from the difference
        // between the places, not from the goal's sign.
        walker.Node.Place = new(3, 0);
        new Node("host").Add<LayerHost>().Run(walker.Walk("point 1"));
        Assert.Equal(180, walker.Node.Turn);
    }

    sealed class LayerHost : Component;

    [Theory, InlineData(false, 1.5), InlineData(true, 1)]
    public void A_state_plays_on_until_it_has_left_or_only_until_it_is_to_leave(bool aborts, double seconds)
    {
        var puppet = new Node("puppet");
        Animator Add() => puppet.Add(new Animator { First = "Idle", States = new() { ["Idle"] = new() { Loop = true }, ["Wave"] = new() { Loop = true, Leaving = 0.5f } } }.On("rest", "Idle"));
        // The order of adding makes the layers: body is layer 0 and arms layer 1. The calls go
        // through body, yet layer: 1 must move arms.
        Animator body = Add(), arms = Add();
        var host = new Node("host").Add<LayerHost>();
        Routine wave = host.Run(body.PlayFullAnimation("Wave", aborts, layer: 1)), change = host.Run(body.WaitWhileInTransition(layer: 1));
        Assert.Equal((false, true), (body.IsPlayingAnimation("Wave"), arms.IsPlayingAnimation("Wave")));
        finger.Wait(1);
        Assert.False(wave.IsOver);
        arms.Trigger("rest");
        // While it is leaving, Wave remains the current state; Idle takes over after the 0.5 s of
        // Leaving.
        Assert.Equal((true, "Wave"), (arms.IsInTransition, arms.Current));
        double began = Time.Now;
        Assert.True(finger.Until(() => wave.IsOver, 2));
        // One second has passed before the trigger. With aborts the routine ends as leaving
        // begins, 1 + 0; without it, when leaving is over, 1 + 0.5.
        Assert.Equal(seconds, 1 + Time.Now - began, 0.05);
        finger.Wait(0.6);
        Assert.Equal((false, "Idle", true), (arms.IsInTransition, arms.Current, change.IsOver));
    }

    [Fact]
    public void A_state_that_leads_back_to_itself_has_followed_itself()
    {
        var animator = new Node("puppet").Add(new Animator { First = "Hop", States = new() { ["Hop"] = new() { Next = "Hop" } } });
        var change = new Node("host").Add<LayerHost>().Run(animator.WaitWhileInTransition());
        // Hop's name does not change when it follows itself, so the wait cannot go by the name. It
        // is unfinished at 0.5 s and over by 1.1 s.
        finger.Wait(0.5);
        Assert.False(change.IsOver);
        finger.Wait(0.6);
        Assert.True(change.IsOver);
    }

    [Fact]
    public void A_state_plays_for_a_while_and_the_one_before_goes_on_where_it_was()
    {
        var animator = new Node("puppet").Add(new Animator { First = "Idle", States = new() { ["Idle"] = new() { Seconds = 10, Loop = true }, ["Wave"] = new() { Seconds = 0.5f, Next = "Idle" } } });
        var host = new Node("host").Add<LayerHost>();
        // Half of Idle's 10 seconds, so its progress is 0.5 when Wave cuts in.
        finger.Wait(5);
        var wave = host.Run(animator.PlayAnimationForTime("Wave", 2));
        finger.Wait(1);
        Assert.True(animator.IsPlayingAnimation("Wave"));       // it waves again and again
        finger.Wait(1.1);
        Assert.Equal((true, "Idle"), (wave.IsOver, animator.Current));
        // Idle goes on from 0.5 and gains about 0.01 in the last 0.1 s. Had it started again it
        // would be near 0.01, and had it run on underneath, near 0.71.
        Assert.InRange(animator.Progress, 0.49f, 0.53f);
        wave = host.Run(animator.PlayFullAnimation("Wave", speed: 2));
        // At double speed the 0.5 s of Wave take 0.25 s; afterwards the speed must be 1 again.
        finger.Wait(0.4);
        Assert.Equal((true, 1f, "Idle"), (wave.IsOver, animator.Speed, animator.Current));
        var parameters = animator.Node.Add<CharacterAnimationParameters>();
        parameters.Hidetype = HideTypes.Hide2;
        animator.Set("IdleType", 1);
        // The parameters and the animator share their values both ways: Hide2 is written as 2, and
        // the 1 set on the animator is read as Breath.
        Assert.Equal((2, IdleTypes.Breath), (animator.GetNumber("HideType"), parameters.IdleType));
    }
}
