/*
 * Drives the pointing hand, the swelling hint, the star burst and the cloud through simulated time
 * and checks what is visible at chosen moments. Open builds the world, a camera and a hand; a test
 * then adds the component under test, starts it with one of the DelayedShow calls and lets the
 * Finger advance the clock. Visibility is read from Node.On and progress from IsAnimating, while
 * OnComplete reports finished showings. Many tests interrupt a showing by a touch, by switching a
 * node off or by destroying the target, and then check that nothing lingers and that a new start
 * still works.
 */
using Game.FingerTutorials;
using Game.Hints;
using Game.Scripts;
using Hand = Game.FingerTutorials.FingerTutorial;
using Kind = Game.FingerTutorials.GestureType;

namespace Tests;

/// <summary>What shows a waiting child what to do, and that it always goes away again.</summary>
public class HintTests
{
    /// <summary>
    /// The world is built first and the nodes after it. Tests that need no hand simply drop that
    /// part of the tuple.
    /// </summary>
    static (World, Finger, FingerSkeleton) Open()
    {
        var world = new World(new() { Draws = false });
        new Node("Main Camera").Add(new Camera { Size = 5 });
        return (world, new Finger(world), new Node("hand").Add(new FingerSkeleton()));
    }

    [Theory]
    [InlineData(Kind.Touch, false, 1.6, 2, 0, 2, 0)]
    [InlineData(Kind.DragAndDrop, false, 4, 0, 0, 2, 0)]
    [InlineData(Kind.DragAndDrop, true, 4, 2, 0, 0, 0)]
    [InlineData(Kind.Rotation, false, 4, 2, 0, -2, 0)]
    public void The_hand_shows_each_gesture_from_its_start_to_its_end(Kind kind, bool back, double seconds, float x0, float y0, float x1, float y1)
    {
        var (world, finger, hand) = Open();
        var target = new Node("target") { LocalPosition = new(2, 0, 0) };
        // The start node stays at the origin and the target lies at (2, 0). Rotation gets 180
        // where the others get 1, and its path ends at (-2, 0), on the opposite side of the start.
        var tutorial = new Node("start").Add(new Hand { _finger = hand, _target = target, _gestureType = kind, _speed = kind == Kind.Rotation ? 180 : 1 });
        if (back) tutorial.SetDirection(Directions.DirectionType.Backward);
        int shown = 0;
        tutorial.OnComplete.Add(null, () => shown++);
        tutorial.DelayedShowOnce(0.5f);
        Assert.True(finger.Until(() => hand.Node.On, 1));
        // The clock is read once the hand is visible, so the half second of delay is not part of
        // the measured duration.
        double start = Time.Now;
        var places = new List<Vector2>();
        // Places are gathered while the hand is on, so the last entry is where it was seen last
        // and not where it was put after hiding.
        finger.OnFrame = () => { if (hand.Node.On) places.Add(hand.Node.Place); };
        Assert.True(finger.Until(() => !tutorial.IsAnimating, 10));
        Assert.Equal(seconds, Time.Now - start, 0.2);
        Assert.Equal((1, false), (shown, hand.Node.On));
        Assert.Equal(0, Vector2.Distance(new(x0, y0), places[0]), 0.1f);
        Assert.Equal(0, Vector2.Distance(new(x1, y1), places[^1]), 0.1f);
    }

    [Fact]
    public void Stars_burst_as_large_on_a_card_in_the_world_as_beside_it()
    {
        Open();
        Node card = new("card"), screen = new("screen");
        // The card holds controls in the world without a Canvas, so its stars must match those of
        // a bare node. Under a Canvas the same burst is 100 times as large.
        card.HoldControls(order: 5);
        screen.Add(new Canvas());
        var beside = new Node("beside").GoldStars();
        var onCard = card.AddFrame("cell").GoldStars();
        Assert.Equal((beside.Size, beside.Speed, beside.Gravity), (onCard.Size, onCard.Speed, onCard.Gravity));
        Assert.Equal(100 * beside.Size.Most, screen.GoldStars().Size.Most, 0.01f);
    }

    [Fact]
    public void A_touch_ends_the_showing_and_a_repeated_one_comes_back_after_its_time()
    {
        var (_, finger, hand) = Open();
        var tutorial = new Node("start").Add(new Hand { _finger = hand, _period = 6 });
        tutorial.DelayedShowAndRepeat(0);
        finger.Wait(0.3);
        Assert.True(hand.Node.On);
        finger.TapAt(new(5, 5));
        Assert.False(hand.Node.On);
        // With a period of 6 the hand is still away 5.5 seconds after the tap and back by 6.2.
        finger.Wait(5.5);
        Assert.False(hand.Node.On);
        finger.Wait(0.7);
        Assert.True(hand.Node.On);
        tutorial.Node.On = false;       // hidden in the middle: nothing stays behind
        finger.Wait(7);
        Assert.Equal((false, false), (hand.Node.On, tutorial.IsAnimating));
        tutorial.Node.On = true;
        // Being switched off in mid-show must not spoil the component: a fresh start shows the
        // hand again.
        tutorial.DelayedShowOnce(0.1f);
        finger.Wait(0.3);
        Assert.True(hand.Node.On);
    }

    [Fact]
    public void The_hand_comes_though_a_thumb_rests_on_the_edge()
    {
        var (_, finger, hand) = Open();
        // This press is not released for the rest of the test, so a hand that waited for a free
        // screen would not come within the 2 seconds.
        finger.Press(new Vector2(3, 3));
        new Node("start").Add(new Hand { _finger = hand }).DelayedShowOnce(0);
        Assert.True(finger.Until(() => hand.Node.On, 2));
    }

    [Fact]
    public void The_hand_points_at_nothing_that_is_hidden_or_gone()
    {
        var (_, finger, hand) = Open();
        var thing = new Node("thing");
        var tutorial = new Node("start").Add(new Hand { _finger = hand, _target = thing, _period = 2 });
        tutorial.DelayedShowAndRepeat(0);
        // Each wait of 2.5 seconds is longer than the period of 2, so a new round begins after the
        // target's state has changed and before the check.
        foreach (bool isThere in new[] { true, false, true })
        {
            thing.On = isThere;
            finger.Wait(2.5);
            Assert.Equal(isThere, hand.Node.On);
        }
        thing.On = false;
        tutorial.Hide();
        int told = 0;
        // With a hidden target the showing still completes once, without the hand appearing. A
        // caller waiting on OnComplete would otherwise be stuck.
        tutorial.OnComplete.Add(tutorial, () => told++);
        tutorial.DelayedShowOnce(0.5f);
        finger.Wait(1);
        Assert.Equal((1, false), (told, hand.Node.On));      // the next hint may come
        thing.On = true;
        tutorial.DelayedShowAndRepeat(0);
        finger.Wait(0.5);
        // The target goes while the hand is on it. The hand must leave within 0.1 seconds, and two
        // more periods must not bring it back.
        thing.Destroy();
        finger.Wait(0.1);
        Assert.False(hand.Node.On);
        finger.Wait(4);
        Assert.Equal((false, false), (hand.Node.On, tutorial.IsAnimating));
    }

    [Fact]
    public void The_hand_stays_on_what_flies_by()
    {
        var (_, finger, hand) = Open();
        var plane = new Node("plane");
        plane.MoveTo(Vector2.UnitX * 4, 2);
        // The callback stores the hand it is given in the local variable, so the checks below
        // watch that one and no longer the one from Open. Once the plane is gone, Tap receives
        // null.
        new Node("game").Add(new ShowsNextStep { next = helping => (hand = helping).Tap(plane.Alive() ? plane : null), patience = 0.5f });
        Assert.True(finger.Until(() => hand.Node.On, 1));
        // Runs until the hand leaves by itself, comparing positions every 0.1 seconds while the
        // plane is still on its way for the first two.
        for (; hand.Node.On; finger.Wait(0.1)) Assert.Equal(plane.Place.X, hand.Node.Place.X, 0.1f);
        Assert.True(finger.Until(() => hand.Node.On, 5));
        plane.Destroy();
        finger.Wait(2);
        Assert.False(hand.Node.On);
    }

    [Fact]
    public void A_hint_leaves_the_thing_as_it_was()
    {
        var (world, finger, _) = Open();
        var thing = new Node("thing") { Size = 2 };
        var hint = thing.Add(new Hint());
        int plays = 0;
        hint.OnComplete.Add(null, () => plays++);
        hint.DelayedShowAndRepeat(1);
        finger.Wait(2);
        // One second of delay and one of play have passed; the swell is relative to the thing's
        // own size, 2 * 1.15 = 2.3.
        Assert.Equal(2.3f, thing.Size, 0.02f);
        finger.Wait(19.5);      // five plays, each right after the last
        Assert.Equal(5, plays);
        // This cuts the sixth play short. Its size must return to 2 at once, and it is not
        // counted: the count reaches 6 only through the single play below.
        thing.On = false;
        Assert.Equal((2f, false), (thing.Size, hint.IsAnimating));
        thing.On = true;
        hint.DelayedShowOnce();
        finger.Wait(5.2);
        Assert.Equal((6, 2f, false), (plays, thing.Size, hint.IsAnimating));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_hint_whose_target_is_gone_hints_at_the_next_one(bool repeats)
    {
        var (_, finger, _) = Open();
        Node first = new("apple"), second = new("pear");
        var hint = new Node("host").Add(new Hint { _target = first });
        if (repeats) hint.DelayedShowAndRepeat(1); else hint.DelayedShowOnce();
        finger.Wait(2);
        // The target vanishes during a play. Whatever state that leaves, repeating or not,
        // SetTarget and a new start must make the second node swell.
        first.Destroy();
        finger.Wait(5);
        hint.SetTarget(second);
        hint.DelayedShowOnce();
        Assert.True(finger.Until(() => second.Size > 1.1f, 6));
    }

    [Fact]
    public void A_cloud_shown_while_it_still_hides_keeps_its_new_picture()
    {
        var (_, finger, _) = Open();
        var screen = new Node("screen");
        screen.Add(new Canvas());
        var cloud = CloudHint.Add(screen, new(300, 200), new(0, 0), pictures: ["things/ball", "things/doll"]);
        // Two pictures allow the indexes 0 and 1. The refused call must leave the cloud at size 0.
        Assert.Throws<ArgumentOutOfRangeException>(() => cloud.Show(2));
        Assert.Equal(0, cloud.Node.Size);
        cloud.Show(0);
        finger.Wait(2);
        cloud.Hide(0);
        finger.Wait(0.2);
        // The hiding begun 0.2 seconds earlier is still under way. If its end were still carried
        // out, it would shrink the cloud or switch off the new picture during the wait that
        // follows.
        cloud.Show(1);
        finger.Wait(2);
        Assert.Equal((1f, new Vector2(300, 200)), (cloud.Node.Size, cloud.Node.Frame!.Position));
        Assert.Equal([false, true], cloud._hints.Select(h => h.On));
        cloud.Hide(1);
        finger.Wait(1);
        Assert.Equal((0f, false), (cloud.Node.Size, cloud._hints[1].On));
    }
}
