/*
 * Checks the routines and tweens that move, scale, turn, shake and pulse a node. The tests share
 * one thing and one goal, start a movement on the host and let the Finger advance time. Two tables
 * carry most of the cases: Ways asks where a movement ends, and Times where it is on the way and
 * what happens if it is stopped, paused or loses its goal. The remaining tests cover moving goals,
 * turning, pulsing, speed and what a frame costs.
 */
using System.Diagnostics;
using Brask;
using Brask.Extenders;

namespace Tests;

/// <summary>Things that go, grow and turn as steps of a routine.</summary>
public class TimedTransformTests
{
    sealed class Host : Component;

    /// <summary>
    /// The world has to come before the nodes, and fields are set in this order. The Finger needs
    /// the world, so the constructor makes it.
    /// </summary>
    readonly World world = new(new() { Draws = false });
    readonly Finger finger;
    readonly Host host = new Node("host").Add<Host>();
    /// <summary>
    /// The goal is 3 to the right and 4 up, a distance of 5 in the plane, and lies 4 deeper.
    /// Differing depth, size and angle show which of them a movement takes over.
    /// </summary>
    readonly Node thing = new("thing") { Position = new(1, 1, 5) }, goal = new("goal") { Position = new(4, 5, 9), Scale = new(3), Angle = 90 };

    public TimedTransformTests() => finger = new(world);

    /// <summary>What is set so late in a movement of a second: place with depth, size, angle.</summary>
    public static TheoryData<string, Func<Node, Node, IEnumerator>, Vector3, float, float> Ways => new()
    {
        { "like another", (t, g) => t.SetToTransformOverSeconds(g, 1), new(4, 5, 9), 3, 90 },
        { "without turning", (t, g) => t.SetToTransformOverSecondsWithNoRotation(g, 1), new(4, 5, 9), 3, 0 },
        { "without growing", (t, g) => t.SetOnPositionAndRotationOverSecondsNoMoreThen360(g, 1), new(4, 5, 9), 1, 90 },
        { "like another, the short way round", (t, g) => t.SetToTransformOverSecondsNoMoreThen360Rotation(g, 1), new(4, 5, 9), 3, 90 },
        { "onto the middle of a thing", (t, g) => t.CenterToObjectOverSeconds(g, 1), new(4, 5, 5), 1, 0 },
        { "onto a thing", (t, g) => t.MoveOverSeconds(g, 1), new(4, 5, 5), 1, 0 },
        { "to a place", (t, _) => t.MoveOverSeconds(new Vector3(2, 3, 7), 1), new(2, 3, 5), 1, 0 },
        { "to a place and its depth", (t, _) => t.MoveAndScaleOverSeconds(new Vector3(2, 3, 7), new(2), 1), new(2, 3, 7), 2, 0 },
        { "beside a thing", (t, g) => t.MoveAndScaleOverSeconds(g, new Vector3(1, 0, 8), new(2), 1), new(5, 5, 5), 2, 0 },
        { "beside a thing, then nearer", (t, g) => t.CenterToObjectAndScaleOverSeconds(g, new(1, 0, 1), new(2), 1), new(5, 5, 6), 2, 0 },
        { "with all", (t, _) => t.MoveScaleRotateOverSeconds(new(2, 3, 7), new(2), 45, 1), new(2, 3, 7), 2, 45 },
        { "pulses", (t, _) => t.PulseSize((new(2), 0.5f), (new(1.5f), 0.5f)), new(1, 1, 5), 1.5f, 0 },
        { "at once", (t, _) => t.MoveAndScaleOverSeconds(new Vector3(2, 3, 7), new(2), 0), new(2, 3, 7), 2, 0 },
    };

    [Fact]
    public void A_shift_adds_to_other_movements_and_stays_short()
    {
        // The shift is added to wherever the thing is, instead of setting a place, so the step up
        // made meanwhile is kept: y ends at 2. After 0.5 s x is near 1 + 3 = 4, and the second
        // shift takes it back. The depth of 8 is left out.
        Routine shakes = host.Run(thing.ShakePos((new(3, 0, 8), 0.5f), (new(-3, 0, 8), 0.5f)));
        finger.Wait(0.25);
        thing.Place += Vector2.UnitY;
        finger.Wait(0.25);
        Assert.InRange(thing.Place.X, 3.5f, 4);
        finger.Wait(0.6);
        Assert.Equal((1, 2, 5, true), (MathF.Round(thing.Place.X, 1), thing.Place.Y, thing.Position.Z, shakes.IsOver));
    }

    [Theory, MemberData(nameof(Ways))]
    public void It_arrives_exactly(string way, Func<Node, Node, IEnumerator> move, Vector3 place, float size, float angle)
    {
        var routine = host.Run(move(thing, goal));
        finger.Wait(1.1);
        Assert.True(routine.IsOver, way);
        // Place and size must match exactly, not nearly, which holds only if the end is set and
        // not just approached. Depth tells the kinds apart: copying a transform takes the goal's
        // 9, going to a thing keeps the own 5, and "then nearer" adds its 1 to that, giving 6.
        Assert.Equal((place, size, angle), (thing.Position, thing.Size, MathF.Round(thing.Angle, 3)));
    }

    /// <summary>
    /// Where a thing on a shelf is seen after 0.5, 1, 1.5 and 2 s on its way from 1 to 4. The shelf lies at 1, too.
    /// What happens meanwhile comes after 0.5 s.
    /// </summary>
    public static TheoryData<string, Func<Node, Node, object>, Action<Node, Node, Action>?, float[]> Times => new()
    {
        { "in its time", (t, g) => t.MoveOverSeconds(g, 1), null, [2.5f, 4, 4, 4] },
        { "without any time", (t, g) => t.MoveOverSeconds(g, 0), null, [4, 4, 4, 4] },
        { "after a while", (t, g) => IEnumeratorExtender.RunWithDelay(1, t.MoveOverSeconds(g, 1)), null, [1, 1, 2.5f, 4] },
        { "slowly at first", (t, g) => t.MoveTo(g.Place, 1).With(Eases.InQuad), null, [1.75f, 4, 4, 4] },
        { "later, slowly at first", (t, g) => t.MoveTo(g.Place, 1).With(Eases.InQuad).After(0.5f), null, [1, 1.75f, 4, 4] },
        { "as the shelf sees it", (t, g) => t.LocalMoveTo(g.Place, 1).With(Eases.Linear), null, [3, 5, 5, 5] },
        { "at a speed", (t, g) => t.MoveWithSpeed(g, 5), null, [3.5f, 4, 4, 4] },
        { "stopped", (t, g) => t.MoveOverSeconds(g, 1), (_, _, stop) => stop(), [2.5f, 2.5f, 2.5f, 2.5f] },
        { "stopped, with an ease", (t, g) => t.MoveTo(g.Place, 1).With(Eases.InQuad), (_, _, stop) => stop(), [1.75f, 1.75f, 1.75f, 1.75f] },
        { "in a pause", (t, g) => t.MoveOverSeconds(g, 1), (_, _, _) => Time.Scale = 0, [2.5f, 2.5f, 2.5f, 2.5f] },
        { "its goal has moved", (t, g) => t.MoveOverSeconds(g, 1), (_, g, _) => g.Place = new(7, 5), [2.5f, 7, 7, 7] },
        { "its goal is gone: on to where it was", (t, g) => t.MoveOverSeconds(g, 1), (_, g, _) => g.Destroy(), [2.5f, 4, 4, 4] },
        { "what it runs after is gone", (t, g) => t.MoveWithSpeed(g, 2.5f), (_, g, _) => g.Destroy(), [2.25f, 2.25f, 2.25f, 2.25f] },
        { "it is gone itself", (t, g) => t.MoveOverSeconds(g, 1), (t, _, _) => t.Destroy(), [2.5f, 2.5f, 2.5f, 2.5f] },
    };

    /// <summary>
    /// The thing starts at 1 and its goal is at 4. Evenly it is at 1 + 3 * 0.5 = 2.5 after half a
    /// second, with InQuad at 1 + 3 * 0.25 = 1.75. Locally 4 is 5 in the world, since the shelf
    /// lies at 1. If the goal vanishes, a movement with a fixed time goes on to its last place, but
    /// one at a speed stops where it is.
    /// </summary>
    [Theory, MemberData(nameof(Times))]
    public void It_is_on_its_way(string how, Func<Node, Node, object> move, Action<Node, Node, Action>? meanwhile, float[] seen)
    {
        var shelf = new Node("shelf") { Place = new(1, 0) };
        // The parent is set before the place, so the thing starts at 1 in the world. At the goal's
        // height of 5 only x is left to change.
        thing.SetParent(shelf);
        thing.Place = new(1, 5);
        // Extension routines have to be run by the host, while tweens go by themselves. Both can
        // be asked through IWait whether they are over.
        IWait way = move(thing, goal) switch { IEnumerator routine => host.Run(routine), var tween => (Tween)tween };
        for (int i = 0; i < seen.Length; i++)
        {
            finger.Wait(0.5);
            Assert.Equal(seen[i], thing.Place.X, 0.12f);
            // The disturbance comes after the first check, so the first number of a row is
            // undisturbed.
            if (i == 0) meanwhile?.Invoke(thing, goal, () => { if (way is Routine routine) routine.Stop(); else ((Tween)way).Kill(); });
        }
        finger.Wait(0.1);
        // Being stopped, or losing the thing or the goal, must end the movement, or whoever waits
        // for it would hang. Only a pause leaves it open.
        Assert.Equal(how != "in a pause", way.IsOver);
    }

    [Fact]
    public void Its_goal_goes_along_with_something_that_moves()
    {
        host.Run(thing.MoveWithAccelerationAndScaleOverTime(goal, new(2, 3, 7), new(2), 1));
        finger.Wait(0.5);
        goal.Position += new Vector3(1, 0, 2);
        finger.Wait(0.6);
        // The given place moves along with the goal: (2, 3, 7) + (1, 0, 2) = (3, 3, 9). Here depth
        // counts.
        Assert.Equal((new Vector3(3, 3, 9), 2f), (thing.Position, thing.Size));
    }

    [Fact]
    public void It_looks_to_the_same_side_as_what_it_copies()
    {
        goal.Turn = 180;
        host.Run(thing.SetToTransformOverSeconds(goal, 1));
        finger.Wait(1.1);
        // Turn 180 shows as mirrored, and the angle of 90 has to arrive beside it without being
        // reversed.
        Assert.Equal((true, 90f, goal.Position), (thing.IsMirrored, MathF.Round(thing.Angle, 2), thing.Position));
    }

    [Fact]
    public void It_waits_in_a_pause_follows_its_goal_stops_and_ends_with_its_thing()
    {
        host.Run(thing.MoveOverSeconds(goal, 1));
        Time.Scale = 0;
        finger.Wait(2);
        // Two seconds of pause do not count towards the movement's one second.
        Assert.Equal(new(1, 1), thing.Place);
        Time.Scale = 1;
        finger.Wait(0.5);
        Assert.Equal(2.5f, thing.Place.X, 0.1f);
        // Moving the goal halfway does not prolong the movement: it still ends after 1 s, at the
        // new place.
        goal.Place = new(10, 0);
        finger.Wait(0.6);
        Assert.Equal(new(10, 0), thing.Place);

        var way = host.Run(thing.MoveOverSeconds(new Vector3(0, 0, 0), 1));
        finger.Wait(0.5);
        way.Stop();
        finger.Wait(1);
        Assert.Equal(5, thing.Place.X, 0.2f);      // stays where it was stopped

        // One of these would never end by itself and the other needs 5 s, so both being over after
        // 0.1 s comes from the destroyed thing.
        Routine pulse = host.Run(TransformInstruments.PulseEternally(thing)), grows = host.Run(thing.ScaleOverSeconds(new(2), 5));
        thing.Destroy();
        finger.Wait(0.1);
        Assert.True(pulse.IsOver && grows.IsOver);
    }

    [Fact]
    public void It_turns_the_shorter_or_the_longer_way()
    {
        thing.Angle = 350;
        host.Run(thing.RotateOverSecondsOver180(10, 1));
        finger.Wait(0.5);
        // From 350 to 10 the short way is 20 degrees up across 360, with 0 in the middle.
        Assert.Equal(0, thing.Angle, 1f);
        finger.Wait(0.6);
        Assert.Equal(10, thing.Angle, 0.01f);
        thing.Angle = 350;
        host.Run(thing.RotateOverSecondsOver360(10, 1));
        finger.Wait(0.5);
        // The long way is 340 degrees down, with 180 in the middle. Either sign may be reported,
        // so the absolute value is compared.
        Assert.Equal(180, Math.Abs(thing.Angle), 6f);
        finger.Wait(0.6);
        // Unlike the short way this one does not set its exact end. The limit of 16 allows 6 of
        // the 340 degrees to be missing.
        Assert.InRange(thing.Angle, 10.1f, 16);         // a frame short
    }

    [Fact]
    public void Pulses_give_the_own_size_back()
    {
        thing.Scale = new(2, 1);
        var (least, most) = (thing.Scale, thing.Scale);
        // The extremes are gathered in every frame, since the ends of a pulse may lie between two
        // checks.
        finger.OnFrame = () => (least, most) = (Vector2.Min(least, thing.Scale), Vector2.Max(most, thing.Scale));
        host.Run(TransformInstruments.PulseOnce(thing));
        finger.Wait(1);
        // A pulse goes to 0.8 and 1.2 times the own size on both axes, so 2 by 1 keeps its
        // proportions and is restored exactly.
        Assert.Equal((new Vector2(1.6f, 0.8f), new Vector2(2.4f, 1.2f), new Vector2(2, 1)), (least, most, thing.Scale));
        var pulse = host.Run(TransformInstruments.PulseForTime(thing, 0.7f));
        finger.Wait(0.5);
        // Size 2 is at 1.1 times its own here. When the 0.7 s are over, the own size must be back
        // whatever the pulse had reached.
        Assert.Equal(2.2f, thing.Size, 0.02f);
        finger.Wait(0.3);
        Assert.Equal((new Vector2(2, 1), true), (thing.Scale, pulse.IsOver));
    }

    [Fact]
    public void At_a_speed_it_reaches_what_runs_away_and_lines_up()
    {
        var hunt = host.Run(thing.MoveWithSpeed(goal, 10));
        // The goal flees by 0.01 a frame until x is 5, so the hunter has to read its place anew; a
        // place kept from the start would be missed.
        finger.OnFrame = () => goal.Place += new Vector2(goal.Place.X < 5 ? 0.01f : 0, 0);
        Assert.True(finger.Until(() => hunt.IsOver, 3));
        Assert.Equal((true, 5f), (Vector2.Distance(thing.Place, goal.Place) < 0.02f, thing.Position.Z));

        (thing.Position, goal.Place) = (new(0, 0, 5), new(4, 7));
        // Each look starts the movement again, and it counts as done when it is over as soon as it
        // is run, which means the thing is already lined up. Only x matters: the goal is at height
        // 7 and the thing stays at 0.
        Assert.True(finger.Until(() => host.Run(thing.MoveToObjByAxisWithSpeed(goal, Axis3DNew.X, 2, 0)).IsOver, 5));
        Assert.Equal(0, thing.Place.Y);
        Assert.InRange(thing.Place.X, 3.8f, 4);

        thing.Position = default;
        thing.Turn = 180;
        // The direction is seen from the thing, so turned by 180 it goes left. Its length does not
        // count: the speed is 1, and the thing stops within 0.02 of the border at -1 instead of
        // shooting past.
        host.Run(thing.MoveInDirectionWhile(new(9, 0, 0), 1, () => thing.Place.X > -1));
        finger.Wait(3);
        Assert.Equal(-1, thing.Place.X, 0.02f);
    }

    [Fact]
    public void The_camera_follows_a_thing_to_the_middle_of_the_view()
    {
        var camera = new Node("Main Camera");
        camera.Add(new Camera());
        camera.FollowToObject(goal, new(0, 1, 0));
        finger.Wait(0.15);
        // After 0.15 s the camera is under way, neither still at 0 nor already at 4: it glides
        // after the thing instead of jumping.
        Assert.InRange(camera.Place.X, 1, 3.5f);
        finger.Wait(2);
        Assert.Equal(goal.Place + Vector2.UnitY, new(MathF.Round(camera.Place.X, 3), MathF.Round(camera.Place.Y, 3)));
    }

    [Fact]
    public void Three_hundred_that_walk_or_follow_take_no_memory_and_hardly_any_time()
    {
        new Node("Main Camera").Add(new Camera());
        for (int i = 0; i < 100; i++)
        {
            var walker = new Node("walker") { Place = new(i, i) }.Add<WalkingBehavior>();
            host.Run(walker.Walk(new Vector2(1000, i)));
            new Node("follower").FollowToObject(walker.Node);
            // Far goals and a long time keep everything moving while it is measured, so the
            // starting and ending of movements stay out of the numbers.
            host.Run(new Node("glider").MoveAndScaleOverSeconds(walker.Node, new(2), 1000));
        }
        // One second of warming up lets code be compiled and lists grow before memory is counted.
        finger.Wait(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) world.Frame();
        // The counter covers the current thread, so this holds for frames that do their work on
        // it. Even one small object per frame would show.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        // Only the quietest tenth of the frames tells what they cost: other programs disturb the rest.
        double[] times = [.. Enumerable.Range(0, 100).Select(_ =>
        {
            long start = Stopwatch.GetTimestamp();
            world.Frame();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        })];
        // Sorted by time, index 10 is the eleventh fastest of 100 frames, and it has to stay
        // within 1 ms.
        Assert.InRange(times.Order().ElementAt(10), 0, 1);
    }
}
