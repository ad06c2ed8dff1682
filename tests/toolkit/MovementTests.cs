/*
 * Checks components and helpers that animate size, place or view, mostly by breaking into a motion
 * halfway. Open gives a world without drawing and a Finger that advances its clock; the view test
 * instead starts a whole scene, because it needs that scene's camera. The usual pattern is to
 * start a motion, wait part of its time, then stop it, pause it or start a rival, and compare the
 * node with its resting or newest goal. Exact comparisons are used where a stop must restore a
 * value at once, and tolerances where a motion has run its course.
 */
using Game.GUI;
using ProjectScripts.Utils;
using timBOtak.Components;
using timBOtak.Components.Cameras;
using timBOtak.Tools;

namespace Tests;

/// <summary>Small things that move by themselves, and what is left of it when they stop.</summary>
public class MovementTests
{
    static (World, Finger) Open()
    {
        var world = new World(new() { Draws = false });
        return (world, new Finger(world));
    }

    [Fact]
    public void Whoever_is_stopped_in_a_swell_has_its_own_size_again()
    {
        var (_, finger) = Open();
        // The starting size is 0.5 and not 1, so a component that resets to a fixed size of 1 is
        // caught. Three rounds catch one that takes a swollen size as its new base.
        foreach (Component component in (Component[])[new Pulsation(), new ButtonPulsationAnimation(), new ThrobbingButton(), new ElementIndex { index = 6 }])
        {
            var node = new Node(component.GetType().Name) { Size = 0.5f };
            node.Add(component);
            for (int round = 0; round < 3; round++)
            {
                // ElementIndex is pressed in each round to set it moving; the others start without
                // a call from here.
                if (component is ElementIndex element) element.OnPress(null!);
                Assert.True(finger.Until(() => Math.Abs(node.Size - 0.5f) > 0.01f, 5), $"{node} never moves");
                node.On = false;
                node.On = true;
                Assert.Equal(0.5f, node.Size);
            }
        }
    }

    [Theory]
    [InlineData(-3)]
    [InlineData(0)]
    [InlineData(5)]
    public void Whoever_is_tapped_while_it_swells_in_is_as_large_as_ever(int framesLater)
    {
        var (_, finger) = Open();
        var bag = new Node("bag");
        for (int frame = 0; frame < 60; frame++)
        {
            // The tap comes three frames before the swell, in the same frame or five frames after
            // it. In the same frame the tap goes first, because this line stands above the swell.
            if (frame == 10 + framesLater) bag.PunchSize(0.08f, 0.6f, swings: 3);
            if (frame == 10) PopsUp.Swell(bag);
            finger.Wait(Clock.FrameLength);
        }
        Assert.Equal(1, bag.Size, 0.001f);
    }

    [Fact]
    public void Whatever_pulses_or_swells_in_stands_still_in_a_pause_and_goes_on_after_it()
    {
        var (_, finger) = Open();
        Node node = new("button"), bag = new("bag");
        node.Add(new Pulsation());
        PopsUp.Swell(bag);
        Time.Scale = 0;
        finger.Wait(0.25);
        // Swell puts the bag at 0.5 straight away, and with the time scale at 0 it stays there.
        // The button has not left 1.
        Assert.Equal((1, 0.5f), (node.Size, bag.Size));
        Time.Scale = 1;
        finger.Wait(0.25);
        Assert.Equal(1.2f, node.Size, 0.02f);
        finger.Wait(1.5);       // three swells, then a rest
        Assert.Equal((1, 1), (node.Size, bag.Size));
    }

    [Fact]
    public void A_focus_is_not_pulled_back_by_an_older_way_home()
    {
        var (_, finger) = Open();
        var node = new Node("Main Camera");
        var camera = node.Add(new Camera { Size = 5 });
        var leader = node.Add(new CameraController { _movable = node.Add(new Movable()) });
        var point = new Node("wheel") { LocalPosition = new(4, 1, 0) }.Add(new FocusPoint { _orthoSize = 2 });
        node.Position = new(-8, 0, 0);
        // This way home would take three seconds. The focus begins after half a second and needs
        // one, so the older motion would finish last and drag the camera back if it were not
        // dropped.
        leader.ResetChanges(3);
        finger.Wait(0.5);
        bool arrived = false;
        leader.FocusOn(point, 1, () => arrived = true);
        finger.Wait(4);
        Assert.Equal(0, Vector2.Distance(new(4, 1), node.Place), 0.001f);
        Assert.Equal((2f, true), (camera.Size, arrived));
        // A duration of 0 takes effect without a frame passing. Home is the origin and size 5, as
        // they were when the controller was added, not the -8 set later.
        leader.ResetChanges(0);
        Assert.Equal((Vector2.Zero, 5f), (node.Place, camera.Size));
    }

    [Fact]
    public void An_older_way_does_not_end_after_a_newer_one()
    {
        var (_, finger) = Open();
        var row = new Node("row");
        Node far = new("far", row) { LocalPosition = new(16, 0, 0) }, near = new("near", row) { LocalPosition = new(1, 0, 0) };
        var slider = row.Add(new SliderCenterAlingment { _center = new Node("middle") });
        slider.CenterSliderToSelectedButton(far);
        // Only 0.1 seconds of the way to the far button are done when the near one is chosen. The
        // row must end with the near button at the middle, x = 0.
        finger.Wait(0.1);
        slider.CenterSliderToSelectedButton(near);
        finger.Wait(3);
        Assert.Equal(0, near.Place.X, 0.001f);

        // a box that turns back half way, and is switched off before it is there
        var box = new Node("box").Add(new MovableTransform { _targetPosition = new(4, 0, 0) });
        box.MoveToTarget();
        finger.Wait(0.3);
        box.MoveToDefault();
        finger.Wait(0.1);
        // Switched off on its way back, the box must already stand at its default place, since it
        // gets no further frames to reach it.
        box.Node.On = false;
        finger.Wait(1);
        Assert.Equal(Vector2.Zero, box.Node.Place);
    }

    [Fact]
    public void Eyes_follow_blink_and_rest_in_a_face_that_moves()
    {
        var (_, finger) = Open();
        var face = new Node("face");
        // Parts are children of the face, so their x is local to it and their world place moves
        // along with it.
        Node Part(string name, float x) => new(name, face) { LocalPosition = new(x, 0, 0) };
        Sprite Lid(string name) => Part(name, 0).Add(new Sprite());
        Node rightPupil = Part("pupil", 0.5f), target = new("toy") { LocalPosition = new(9, 0, 0) };
        var eyes = face.Add(new EyesAdjustedExtended
        {
            rightEye = Part("eye", 0.5f), leftEye = Part("eye", -0.5f), rightPupil = rightPupil, leftPupil = Part("pupil", -0.5f),
            adjustmentPoint = Part("middle", 0), eyesHalfClosed = Lid("half"), eyesClosed = Lid("closed"), target = target,
        });
        eyes.LookAtStart();
        finger.Wait(0.1);
        // The pupil leaves its rest at 0.5 by 0.08 towards the toy at x = 9.
        Assert.Equal(0.58f, rightPupil.Place.X, 0.001f);
        face.Position = new(3, 0, 0);
        Assert.True(finger.Until(() => eyes.eyesClosed.Enabled, 6));
        // Starting again in the middle of a blink opens the eyes at once, and blinking must still
        // go on afterwards.
        eyes.LookAtStart();
        Assert.False(eyes.eyesClosed.Enabled);
        Assert.True(finger.Until(() => eyes.eyesClosed.Enabled, 6));
        eyes.LookAtStop();
        // The face now stands at 3, so a pupil at rest is at 3 + 0.5 in the world. Stopping during
        // a blink also clears both lids.
        Assert.Equal((3.5f, false, false), (rightPupil.Place.X, eyes.eyesClosed.Enabled, eyes.eyesHalfClosed.Enabled));
    }

    [Fact]
    public void A_view_is_pulled_with_soft_ends_but_not_by_who_drags_a_thing()
    {
        var world = GameRun.Start(new() { Draws = false, Scene = "RoomA" });
        var finger = new Finger(world);
        var camera = finger.Find("Main Camera").Get<Camera>()!;
        camera.Node.Add(new PulledView { Limits = new(-10, -5, 30, 10) });
        var ball = new Node("ball") { LocalPosition = new(-3, 0, 0) };
        ball.Add(new Sprite("things/ball"));
        ball.Add(new SpriteTouchHandler { dragOnTouch = true });
        finger.Wait(0.1);
        finger.Drag(ball, new Vector2(900, 400));
        // The ball takes this drag for itself, so the view must not move at all.
        Assert.Equal(0, camera.Node.Place.X);
        finger.Press(new Vector2(200, 600));
        finger.MoveTo(new(1200, 600), 0.3);
        Assert.InRange(camera.Node.Place.X, -2.2f, -1.2f);      // past its end at −1.1
        finger.Release();
        finger.Wait(2);
        // The view's left edge stops at -10, so the camera's centre rests half a view width
        // further right, 5 * Aspect. At 16:9 that is about -1.1.
        Assert.Equal(-10 + 5 * camera.Aspect, camera.Node.Place.X, 0.01f);
        finger.Press(new Vector2(1200, 600));
        finger.MoveTo(new(700, 600), 0.5);
        // Dragging left moves the view right, well inside the limits, so here the pull is not
        // softened.
        Assert.InRange(camera.Node.Place.X, 4, 6.5f);
    }

    [Theory]
    [InlineData(1920, 1080, 16, 9), InlineData(1024, 768, 4, 3), InlineData(1920, 0, 0, 0)]
    public void The_shape_of_a_screen_in_small_numbers(int width, int height, int x, int y)
    {
        Open();
        Assert.Equal(new Vector2(x, y), new JiraffAlignment().GetAspectRatio(width, height));
    }
}
