using System.Collections;
using System.Numerics;
using Brask;
using Brask.Extenders;
using Engine;

namespace Tests;

/// <summary>Things that go, grow and turn as steps of a routine.</summary>
public class TimedTransformTests
{
    sealed class Host : Component;

    readonly World world = new(new() { Draws = false });
    readonly Finger finger;
    readonly Host host = new Node("host").Add<Host>();
    readonly Node thing = new("thing") { Position = new(1, 1, 5) }, goal = new("goal") { Position = new(4, 5, 9), Scale = new(3), Angle = 90 };

    public TimedTransformTests() => finger = new(world);

    /// <summary>What is set so late in a movement of a second: place with depth, size, angle.</summary>
    public static TheoryData<string, Func<Node, Node, IEnumerator>, Vector3, float, float> Ways => new()
    {
        { "like another", (t, g) => t.SetToTransformOverSeconds(g, 1), new(4, 5, 9), 3, 90 },
        { "without turning", (t, g) => t.SetToTransformOverSecondsWithNoRotation(g, 1), new(4, 5, 9), 3, 0 },
        { "without growing", (t, g) => t.SetOnPositionAndRotationOverSecondsNoMoreThen360(g, 1), new(4, 5, 9), 1, 90 },
        { "onto a thing", (t, g) => t.MoveOverSeconds(g, 1), new(4, 5, 5), 1, 0 },
        { "to a place", (t, _) => t.MoveOverSeconds(new Vector3(2, 3, 7), 1), new(2, 3, 5), 1, 0 },
        { "to a place and its depth", (t, _) => t.MoveAndScaleOverSeconds(new Vector3(2, 3, 7), new(2), 1), new(2, 3, 7), 2, 0 },
        { "beside a thing", (t, g) => t.MoveAndScaleOverSeconds(g, new Vector3(1, 0, 8), new(2), 1), new(5, 5, 5), 2, 0 },
        { "beside a thing, then nearer", (t, g) => t.CenterToObjectAndScaleOverSeconds(g, new(1, 0, 1), new(2), 1), new(5, 5, 6), 2, 0 },
        { "with all", (t, _) => t.MoveScaleRotateOverSeconds(new(2, 3, 7), new(2), 45, 1), new(2, 3, 7), 2, 45 },
        { "pulses", (t, _) => t.PulseSize((new(2), 0.5f), (new(1.5f), 0.5f)), new(1, 1, 5), 1.5f, 0 },
        { "at once", (t, _) => t.MoveAndScaleOverSeconds(new Vector3(2, 3, 7), new(2), 0), new(2, 3, 7), 2, 0 },
    };

    [Theory, MemberData(nameof(Ways))]
    public void It_arrives_exactly(string way, Func<Node, Node, IEnumerator> move, Vector3 place, float size, float angle)
    {
        var routine = host.Run(move(thing, goal));
        finger.Wait(1.1);
        Assert.True(routine.IsOver, way);
        Assert.Equal((place, size, angle), (thing.Position, thing.Size, MathF.Round(thing.Angle, 3)));
    }

    [Fact]
    public void It_waits_in_a_pause_follows_its_goal_stops_and_ends_with_its_thing()
    {
        var way = host.Run(thing.MoveOverSeconds(goal, 1));
        Time.Scale = 0;
        finger.Wait(2);
        Assert.Equal(new(1, 1), thing.Place);
        Time.Scale = 1;
        finger.Wait(0.5);
        Assert.Equal(2.5f, thing.Place.X, 0.1f);
        goal.Place = new(10, 0);
        finger.Wait(0.6);
        Assert.Equal(new(10, 0), thing.Place);

        way = host.Run(thing.MoveOverSeconds(new Vector3(0, 0, 0), 1));
        finger.Wait(0.5);
        way.Stop();
        finger.Wait(1);
        Assert.Equal(5, thing.Place.X, 0.2f);      // stays where it was stopped

        Routine pulse = host.Run(TransformInstruments.PulseEternally(thing)), grows = host.Run(thing.ScaleOverSeconds(new(2), 5));
        thing.Destroy();
        finger.Wait(0.1);
        Assert.True(pulse.IsOver && grows.IsOver);
    }

    [Fact]
    public void It_turns_the_shorter_or_the_longer_way()
    {
        thing.Angle = 170;
        host.Run(thing.RotateOverSecondsOver180(-170, 1));
        finger.Wait(0.5);
        Assert.Equal(180, Math.Abs(thing.Angle), 1f);
        finger.Wait(0.6);
        Assert.Equal(-170, thing.Angle, 0.01f);
        host.Run(thing.RotateOverSecondsOver360(170, 1));
        finger.Wait(0.5);
        Assert.Equal(0, thing.Angle, 6f);
    }

    [Fact]
    public void Pulses_give_the_own_size_back()
    {
        thing.Scale = new(2, 1);
        var (least, most) = (thing.Scale, thing.Scale);
        finger.OnFrame = () => (least, most) = (Vector2.Min(least, thing.Scale), Vector2.Max(most, thing.Scale));
        host.Run(TransformInstruments.PulseOnce(thing));
        finger.Wait(1);
        Assert.Equal((new Vector2(1.6f, 0.8f), new Vector2(2.4f, 1.2f), new Vector2(2, 1)), (least, most, thing.Scale));
        var pulse = host.Run(TransformInstruments.PulseForTime(thing, 0.7f));
        finger.Wait(0.5);
        Assert.Equal(2.2f, thing.Size, 0.02f);
        finger.Wait(0.3);
        Assert.Equal((new Vector2(2, 1), true), (thing.Scale, pulse.IsOver));
    }

    [Fact]
    public void At_a_speed_it_reaches_what_runs_away_and_lines_up()
    {
        var hunt = host.Run(thing.MoveWithSpeed(goal, 10));
        finger.OnFrame = () => goal.Place += new Vector2(goal.Place.X < 5 ? 0.01f : 0, 0);
        Assert.True(finger.Until(() => hunt.IsOver, 3));
        Assert.Equal((true, 5f), (Vector2.Distance(thing.Place, goal.Place) < 0.02f, thing.Position.Z));

        (thing.Position, goal.Place) = (new(0, 0, 5), new(4, 7));
        Assert.True(finger.Until(() => host.Run(thing.MoveToObjByAxisWithSpeed(goal, Axis3DNew.X, 2, 0)).IsOver, 5));
        Assert.Equal(0, thing.Place.Y);
        Assert.InRange(thing.Place.X, 3.8f, 4);

        thing.Position = default;
        thing.Turn = 180;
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
        Assert.InRange(camera.Place.X, 1, 3.5f);
        finger.Wait(2);
        Assert.Equal(goal.Place + Vector2.UnitY, new(MathF.Round(camera.Place.X, 3), MathF.Round(camera.Place.Y, 3)));
    }

    [Fact]
    public void Three_hundred_movements_allocate_nothing_while_they_run()
    {
        for (int i = 0; i < 100; i++)
        {
            var one = new Node("one");
            host.Run(one.MoveOverSeconds(goal, 100));
            host.Run(one.ScaleOverSeconds(new(3), 100));
            host.Run(new Node("two").MoveWithSpeed(goal, 0.001f));
        }
        finger.Wait(0.5);
        long before = GC.GetAllocatedBytesForCurrentThread();
        world.Frame();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }
}
