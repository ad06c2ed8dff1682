/*
 * Tests the draggable kinds of the scene and the screen: sprites with a home or goals, trays that
 * carry them, and cards and sliding panels on a canvas. Open starts a game in a room and returns
 * its world and finger; Thing and Card then build what is touched. Most tests run a frame before
 * the first touch, and then press, move and release with waits between. Interruptions are put into
 * the middle of a movement, and the final place and state must still be right.
 */
using Game.GUI;
using Game.UI;

namespace Tests;

/// <summary>Things in the scene and on the screen that a finger drags. None of them ever hangs in the air.</summary>
public class DraggingTests
{
    sealed class Bolt : SpriteTouchHandler
    {
        /// <summary>
        /// The constructor runs before a test's object initialiser, so a test can still override
        /// these two. IsHeld below makes the inherited follow flag visible to the tests.
        /// </summary>
        public Bolt() => dragOnTouch = turnBack = true;
        public Vector3 Start => startPosition;
        public bool IsHeld => follow;
    }

    static (World, Finger) Open()
    {
        var world = GameRun.Start(new() { Draws = false, Scene = "RoomA" });
        var finger = new Finger(world);
        finger.Find("Main Camera");
        return (world, finger);
    }

    /// <summary>
    /// x is local to the parent, and the sprite is added before the touched component. Its order of
    /// 3 is the value to which a released thing must return.
    /// </summary>
    static T Thing<T>(string name, float x, T touched, Node? parent = null) where T : Component
    {
        var node = new Node(name, parent) { LocalPosition = new(x, 0, 0) };
        node.Add(new Sprite("things/ball") { Order = 3 });
        return node.Add(touched);
    }

    /// <summary>
    /// The finger works in screen pixels, so tests convert world places through the main camera.
    /// </summary>
    static Vector2 At(float x, float y) => Camera.Main!.ToScreen(new(x, y));

    [Fact]
    public void A_held_thing_is_at_the_finger_in_the_same_frame_and_flies_home_at_its_speed()
    {
        var (world, finger) = Open();
        var heard = new List<string>();
        // The tray is moved, doubled and turned, so the bolt's local -2 lies 4 units from it in
        // the world. A flight home computed in local units would miss.
        var tray = new Node("tray") { LocalPosition = new(1, 1, 0), Size = 2, LocalAngle = 90 };
        var bolt = Thing("bolt", -2, new Bolt { speed = 10, ObjTouchStart = _ => heard.Add("start"), ObjTouchUp = _ => heard.Add("up"), Returned = _ => heard.Add("home") }, tray);
        world.Frame();
        Vector2 home = bolt.Node.Place;
        finger.Press(At(home.X, home.Y));
        // A move in zero time leaves no later frame to catch up in.
        finger.MoveTo(At(4, -2), 0);
        Assert.Equal(0, Vector2.Distance(new(4, -2), bolt.Node.Place), 0.01f);
        Assert.Equal(10000, bolt.GetOrderInLayer());
        finger.Release();
        // The flight lasts its distance divided by the speed of 10. The check comes 0.05 s before
        // its end: still in front at 10000, with start and up heard but not home.
        finger.Wait(Vector2.Distance(new(4, -2), home) / 10 - 0.05f);
        Assert.Equal((10000, 2), (bolt.GetOrderInLayer(), heard.Count));
        finger.Wait(0.1f);
        Assert.Equal(0, Vector2.Distance(home, bolt.Node.Place), 0.01f);
        Assert.Equal(3, bolt.GetOrderInLayer());
        Assert.Equal(["start", "up", "home"], heard);
    }

    [Fact]
    public void What_the_game_sends_somewhere_arrives_though_a_finger_touches_it()
    {
        var (world, finger) = Open();
        int arrived = 0;
        var bolt = Thing("bolt", -2, new Bolt { speed = 2, OnPosition = () => arrived++ });
        world.Frame();
        bolt.MoveTo(new(2, 0, 0));
        // The way from -2 to 2 takes 2 s at speed 2, so the tap lands during the flight. The 2 s
        // after it are enough only if the flight goes on.
        finger.Wait(0.5);
        finger.Tap("bolt");
        finger.Wait(2);
        Assert.Equal((new(2, 0), 1), (bolt.Node.Place, arrived));
    }

    [Theory]
    [InlineData("switched off"), InlineData("component off"), InlineData("turned off"), InlineData("focus lost"), InlineData("moved to another parent"), InlineData("tray hides")]
    public void Whatever_happens_to_a_held_thing_it_comes_home(string what)
    {
        var (world, finger) = Open();
        Node Place(float y) => new("point") { LocalPosition = new(-4, y, 0) };
        var bolt = Thing("bolt", -2, new Bolt());
        // The bolt is no child of the tray; it is listed in panelItems, and that is how the panel
        // moves it.
        var tray = new Node("tray").Add(new Panel { hidePosition = Place(-9), showPosition = Place(0), panelItems = [bolt] });
        world.Frame();
        finger.Press(At(-2, 0));
        finger.MoveTo(At(3, 3), 0.1);
        switch (what)
        {
            case "switched off": bolt.Node.On = false; break;
            case "component off": bolt.Enabled = false; break;
            case "turned off": bolt.TurnOff(true); break;
            case "focus lost": world.Input.FocusChanged(false); break;
            // The new parent stands at x = 20, but home remains the same place in the world.
            case "moved to another parent": bolt.Node.SetParent(new Node("far away") { LocalPosition = new(20, 0, 0) }); break;
            case "tray hides": tray.HidePanel(); break;
        }
        finger.Wait(0.1);
        finger.Release();
        // Undoes the cases that switched something off and changes nothing in the others.
        bolt.Node.On = bolt.Enabled = true;
        finger.Wait(2);
        if (what == "tray hides")
        {
            // The hidden tray has taken the bolt to its own y of -9, while the bolt kept its x.
            // Only showing the tray brings it back to the common end place.
            Assert.Equal(new Vector2(-2, -9), bolt.Node.Place);
            tray.ShowPanel();
            finger.Wait(2);
        }
        Assert.False(bolt.IsHeld);
        Assert.Equal(0, Vector2.Distance(new(-2, 0), bolt.Node.Place), 0.01f);
        // The drawing order and the lift must also be as before, or the thing would still look
        // held.
        Assert.Equal((3, 0f), (bolt.GetOrderInLayer(), bolt.Get<Sprite>()!.Lift));
    }

    [Fact]
    public void A_thing_snaps_into_its_goal_and_floats_home_from_anywhere_else()
    {
        var (world, finger) = Open();
        var goal = new Node("basket") { LocalPosition = new(3, 0, 0) };
        goal.Add(new Sprite("things/bucket"));
        goal.Add(new Collider());
        Node? arrived = null;
        var ball = Thing("ball", -3, new Draggable { Goals = [goal], Arrived = g => arrived = g });
        world.Frame();
        finger.Drag(ball.Node, At(0, 3));
        finger.Wait(1);
        // Let go at (0, 3), away from the goal, the ball is back at its start and no arrival was
        // reported.
        Assert.Equal((-3f, null), (ball.Node.Place.X, arrived));
        finger.Drag("ball", "basket");
        finger.Wait(1);
        Assert.Equal((goal.Place, goal), (ball.Node.Place, arrived));
        finger.Drag(ball.Node, At(0, 3));
        finger.Wait(1);
        // After its arrival the goal is its home: the same drag now ends in the basket, not at -3.
        Assert.Equal(goal.Place, ball.Node.Place);

        // arrived still holds the goal from the ball, and this callback clears it. The null below
        // therefore proves that the doll's arrival was reported.
        var doll = Thing("doll", -3, new Draggable { Goals = [goal], Arrived = g => arrived = null });
        world.Frame();
        // About 0.67 from the basket's centre: near enough to count, far enough to leave a last
        // bit of flight.
        finger.Drag(doll.Node, At(2.4f, 0.3f));
        doll.Node.On = false;       // on the last bit of its way
        finger.Wait(0.1);
        Assert.Equal((goal.Place, null), (doll.Node.Place, arrived));
    }

    [Fact]
    public void Things_get_to_their_goals_by_themselves_for_a_child_that_only_taps()
    {
        var (world, finger) = Open();
        var goal = new Node("basket") { LocalPosition = new(3, 3, 0) };
        // ToArray builds the balls now, so they exist before the frame that follows.
        var balls = new[] { -6, -3, 0 }.Select(x => Thing("ball " + x, x, new Draggable { Goals = [goal] })).ToArray();
        world.Frame();
        bool Taps(int ball)
        {
            finger.Tap(balls[ball].Node);
            finger.Wait(1);
            return balls[ball].IsThere;
        }
        // The third tap in a row sends ball 0 to its goal. Ball 1 then needs a single tap, so the
        // count belongs to the child and not to the ball.
        Assert.Equal([false, false, true, true], new[] { 0, 0, 0, 1 }.Select(Taps));      // two slips, and it is the same child at the next one
        finger.Tap(balls[2].Node);
        finger.Drag(balls[2].Node, At(0, -3));      // out of the air
        finger.Wait(1);
        // The drag has cleared the count, so one tap no longer sends the ball off.
        Assert.False(Taps(2), "it has dragged meanwhile");
    }

    [Fact]
    public void A_tray_that_is_called_back_half_way_stays()
    {
        var (world, finger) = Open();
        Node Place(float x) => new("point") { LocalPosition = new(x, 0, 0) };
        var bolt = Thing("bolt", -8, new Bolt());
        var tray = new Node("tray").Add(new Panel { direction = Panel.Direction.horizontal, hidePosition = Place(-9), showPosition = Place(0), panelItems = [bolt], speed = 9 });
        world.Frame();
        tray.ShowPanel();
        finger.Wait(1.2);
        // The hiding is broken off after 0.2 s. Its end must not take effect later, when the tray
        // is shown again.
        tray.HidePanel();
        finger.Wait(0.2);
        tray.ShowPanel();
        finger.Wait(3);
        // The bolt ends exactly on the show point's x, without the one unit by which it began
        // beside the hide point.
        Assert.Equal((0f, 0f), (tray.Node.Place.X, bolt.Node.Place.X));
    }

    // ---- on the screen

    static Node Card(float x, Component touched)
    {
        var screen = new Node("screen");
        screen.Add(new Canvas());
        var card = screen.AddFrame("card", 200, 200, x);
        card.Add(new Image());
        card.Add(touched);
        return card;
    }

    [Fact]
    public void A_card_follows_the_finger_and_returns_in_a_second()
    {
        var (world, finger) = Open();
        int dropped = 0;
        var dragger = new UIElementDragger();
        dragger.dropEvent.Add(null, () => dropped++);
        var card = Card(0, dragger);
        world.Frame();
        var start = finger.PointOf(card);
        finger.Press(start);
        finger.MoveTo(start + new Vector2(100, 0), 0);
        // The screen is 1280 pixels wide and the canvas 1920 units, so 100 pixels of finger are
        // 150 units of card.
        float scale = 1280 / 1920f;
        Assert.Equal(100 / scale, card.Frame!.Position.X, 0.01f);
        finger.Release();
        // The drop is reported at once, but the card cannot be taken again until it is back.
        Assert.Equal((1, false), (dropped, dragger.canDrag));
        finger.Wait(0.5);
        card.On = false;            // hidden on its way back
        card.On = true;
        // Switching the card off cuts its return short: it is at its start and free to be dragged,
        // though half a second was left.
        Assert.Equal((0f, true), (card.Frame.Position.X, dragger.canDrag));
        // A last touch is final: even after the time of a return, a press no longer starts a drag.
        dragger.DropElement(lastTouch: true);
        finger.Wait(1.1);
        finger.Press(start);
        Assert.False(dragger.dragging);
    }

    [Fact]
    public void An_item_of_a_tray_jumps_to_the_finger_and_flies_back()
    {
        var (world, finger) = Open();
        var item = new UIMovableItem();
        var card = Card(0, item);
        world.Frame();
        var start = finger.PointOf(card);
        finger.Press(start);
        finger.MoveTo(start + new Vector2(60, 0), 0);       // while it still jumps
        finger.Wait(0.3);
        // 60 pixels are 90 units at 1.5 units a pixel. The item hangs 80 units above the finger,
        // and its jump must end at the finger's new place, not where it was pressed.
        Assert.Equal(0, Vector2.Distance(new(90, 80), card.Frame!.Position), 0.01f);
        finger.Release();
        // The picture takes no touches on the way back, so it cannot be caught in flight.
        Assert.False(card.Get<Image>()!.TakesTouch);
        finger.Wait(0.35);
        Assert.Equal((Vector2.Zero, true), (card.Frame.Position, card.Get<Image>()!.TakesTouch));
    }

    [Fact]
    public void Sliding_panels_know_where_they_are()
    {
        var (_, finger) = Open();
        var heard = new List<string>();
        var panel = new UIMovablePanel { _showPosition = default, _hidePosition = new(0, 900) };
        panel.OnShow.Add(null, () => heard.Add("event"));
        panel.OnHide.Add(null, () => heard.Add("event"));
        var card = Card(0, panel);
        panel.Show(() => heard.Add("shown"));
        // The panel is already on its way, so this second call is dropped along with its callback:
        // "again" is not in the list.
        panel.Show(() => heard.Add("again"));
        finger.Wait(0.6);
        panel.Hide(() => heard.Add("hidden"));
        finger.Wait(0.6);
        // The order differs by direction: Show runs its callback before the event, Hide after it.
        Assert.Equal(["shown", "event", "event", "hidden"], heard);
        panel.Show();
        finger.Wait(0.2);
        card.On = false;
        card.On = true;
        // Switched off 0.2 s into showing, the panel stands at its goal and reports itself shown,
        // not stuck half way.
        Assert.Equal((Vector2.Zero, true), (card.Frame!.Position, panel.IsShow));
    }
}
