/*
 * Checks how touches find their things in the world and on a canvas, and in which order presses,
 * drags, drops and releases are told. Stage builds a world without drawing, a camera and a row of
 * colliders, each with a Thing that writes what it hears into one shared list. A test then plays
 * with a Finger, or sends raw pointers through world.Input for second fingers, and compares that
 * list. The view is 10 units high on 720 pixels, so a unit is 72 pixels and the middle lies at
 * 640, 360.
 */
namespace Tests;

public class TouchTests
{
    /// <summary>
    /// Listens to every kind of touch and writes a line for each except OnDrag, which would add a
    /// line for each move.
    /// </summary>
    sealed class Thing(List<string> lines) : Component, IPress, IRelease, IClick, IDrag, IDrop, ITrigger
    {
        /// <summary>
        /// Set for the bag alone, so the other things stay in place when they are dragged.
        /// </summary>
        public bool Follows;
        string Name => Node.Name;
        public void OnPress(Touch t) => lines.Add(Name + " pressed");
        public void OnRelease(Touch t) => lines.Add(Name + " released");
        public void OnClick(Touch t) => lines.Add(Name + " clicked");
        public void OnDrag(Touch t) { if (Follows) Node.Place = t.World; }
        public void OnDragEnd(Touch t) => lines.Add(Name + " drag ends");
        public void OnDrop(Touch t) => lines.Add($"{Name} gets {t.Pressed}");
        public void OnEnter(Collider other) => lines.Add($"{Name} meets {other.Node}");
        public void OnExit(Collider other) => lines.Add($"{Name} leaves {other.Node}");
    }

    static (World, Finger, List<string>) Stage(params (string Name, float X, float Size)[] things)
    {
        var world = new World(new() { Draws = false });
        new Node("Main Camera").Add(new Camera { Size = 5 });
        var lines = new List<string>();
        foreach (var (name, x, size) in things)
        {
            var node = new Node(name) { Position = new(x, 0, 0) };
            node.Add(new Collider { Size = new(size) });
            node.Add(new Thing(lines) { Follows = name == "bag" });
        }
        // One frame passes before the finger exists, so the things are set up when the test
        // begins.
        world.Frame();
        return (world, new Finger(world), lines);
    }

    [Fact]
    public void A_dragged_thing_meets_everything_on_its_way_and_its_goal_before_the_release()
    {
        var (_, finger, lines) = Stage(("bag", -4, 1), ("gate", 0, .4f), ("belt", 4, 1));
        finger.Press(finger.PointOf(finger.Find("bag")));
        // Neither the start at -4 nor the end at 4 overlaps the gate at 0, so meeting it proves
        // that the way between is checked too. The release comes after, and the drop is told
        // before the end of the drag.
        finger.MoveTo(Camera.Main!.ToScreen(new(4, 0)), 0);     // in one jump
        finger.Release();
        Assert.Equal(["bag pressed", "bag meets gate", "gate meets bag", "bag leaves gate", "gate leaves bag", "bag meets belt", "belt meets bag",
            "bag released", "belt gets bag", "bag drag ends"], lines);
    }

    [Fact]
    public void A_finger_beside_a_thing_means_it_unless_it_is_on_another()
    {
        var (world, finger, lines) = Stage(("coin", 0, .2f), ("plate", 1, 1));
        // The coin ends at 0.1 and the plate covers 0.5 to 1.5. At 0.52 the plate wins although
        // the coin is 0.42 away; -0.5 is 0.4 beside the coin and 2 is 0.5 beside the plate, both
        // in reach; 2.2 is 0.7 away and hits nothing.
        foreach (float x in new[] { .52f, -.5f, 2, 2.2f })      // on the plate but near the coin, beside the coin, beside the plate, too far
            finger.TapAt(Camera.Main!.ToScreen(new(x, 0)));
        Assert.Equal(["plate clicked", "coin clicked", "plate clicked"], lines.Where(l => l.EndsWith("clicked")));
    }

    [Fact]
    public void A_thing_that_has_shrunk_to_nothing_hears_no_finger()
    {
        var (_, finger, lines) = Stage(("coin", 0, 1));
        finger.Find("coin").Size = 0;
        finger.TapAt(Camera.Main!.ToScreen(default));
        Assert.Empty(lines);
    }

    [Fact]
    public void A_finger_at_the_edge_does_not_mean_what_waits_beyond_it()
    {
        var (_, finger, lines) = Stage(("coin", 9.5f, 1), ("brush", -9.5f, 1), ("bag", -8.5f, 1));
        finger.Find("brush").Need<Collider>().Reach = Collider.Anywhere;
        // The view ends at about 8.89, so the finger is at 8.79 and the coin begins at 9, near
        // enough to be meant if it were in view. The brush takes this tap, as it can be reached
        // from anywhere.
        float edge = Camera.Main!.View.Right - 0.1f;
        finger.TapAt(Camera.Main.ToScreen(new(edge, 0)));
        // The bag ends at 0.5, so 0.7 is just above it: a thing close by goes before one that is
        // reached from anywhere.
        finger.TapAt(Camera.Main.ToScreen(new(-edge, 0.7f)));
        Assert.Equal(["brush clicked", "bag clicked"], lines.Where(l => l.EndsWith("clicked")));
    }

    [Fact]
    public void A_finger_on_a_bar_beside_the_view_takes_nothing_there_and_nothing_from_another()
    {
        var (world, finger, lines) = Stage(("coin", 11.5f, 1), ("bag", -4, 1), ("belt", 4, 1));
        // A window this wide would show 12.5 units to each side, but the view stops between 10 and
        // 11. The coin at 11.5 therefore lies on the bar.
        world.Screen.Resize(1800, 720);
        Assert.InRange(Camera.Main!.View.Right, 10, 11);
        finger.TapAt(Camera.Main.ToScreen(new(11.5f, 0)));
        Assert.Empty(lines);
        finger.Press(finger.PointOf(finger.Find("bag")));
        // Longer than a second, after which a finger that has not moved can lose its place to a
        // new one. The pointer on the bar must not take it, so the drag still reaches the belt.
        finger.Wait(1.1);
        world.Input.PointerDown(7, 5, 360);
        finger.MoveTo(finger.PointOf(finger.Find("belt")), 0.3);
        finger.Release();
        Assert.Contains("belt gets bag", lines);
    }

    [Fact]
    public void What_is_drawn_in_front_is_touched_also_in_groups()
    {
        var (world, finger, lines) = Stage(("poster", 0, 1), ("ticket", 0, 1), ("desk", 0, 1));
        var (poster, ticket) = (finger.Find("poster"), finger.Find("ticket"));
        new Node("wall").Add(new SortingGroup { Order = 5, Enabled = false });      // switched off, it lifts nothing
        poster.SetParent(finger.Find("wall"));
        new Node("officer").Add(new SortingGroup { Order = 2 });
        // The -1 counts only inside the officer, whose 2 puts the ticket before the desk and the
        // poster.
        finger.Find("officer").AddChild("hand").Add(new SortingGroup { Order = -1 });       // behind the officer's head, not behind the desk
        ticket.SetParent(finger.Find("hand"));
        finger.TapAt(Camera.Main!.ToScreen(default));
        Assert.Equal(["ticket clicked"], lines.Where(l => l.EndsWith("clicked")));
    }

    [Theory]
    [InlineData("bga", "bag")]
    [InlineData("wall", "has no Collider")]
    public void A_finger_says_why_it_cannot_touch(string name, string reason)
    {
        var (_, finger, _) = Stage(("bag", 0, 1));
        new Node("wall");
        Assert.Contains(reason, Assert.Throws<InvalidOperationException>(() => finger.Tap(name)).Message);
    }

    [Fact]
    public void Nothing_hangs_when_fingers_get_lost()
    {
        var (world, finger, lines) = Stage(("bag", -4, 1), ("belt", 4, 1));
        // The bag at -4 in pixels: 72 for each unit, left of the middle.
        var (x, y) = (world.Screen.WindowWidth / 2f - 4 * 72, world.Screen.WindowHeight / 2f);
        world.Input.PointerDown(1, x, y);
        world.Input.PointerDown(2, x + 10, y);      // a palm
        world.Frame();
        world.Input.PointerUp(2, x, y);
        world.Frame();
        Assert.True(world.Input.IsDown);
        // No PointerUp comes for the first finger; losing the focus has to release the bag and end
        // its drag, without a click.
        world.Input.FocusChanged(false);
        world.Frame();
        Assert.Equal(["bag pressed", "bag released", "bag drag ends"], lines);
        Assert.Equal((false, 0), (world.Input.IsDown, world.Input.Fingers));
        finger.Find("bag").Destroy();
        finger.Tap("belt");
        Assert.Contains("belt clicked", lines);
    }

    /// <summary>
    /// These three differ in what they want from a finger: the press alone, a drag, or a hold that
    /// lasts until the release.
    /// </summary>
    sealed class Laughs : Component, IPress { public void OnPress(Touch touch) { } }
    sealed class WaitsForDrag : Component, IDrag { public void OnDrag(Touch touch) { } }
    sealed class Lifts : Component, IHold { public void OnRelease(Touch touch) { } }

    /// <summary>
    /// Whatever lies below the thumb gives way to the finger that plays, except a thing that is
    /// held.
    /// </summary>
    [Theory]
    [InlineData(null), InlineData(typeof(Laughs)), InlineData(typeof(WaitsForDrag)), InlineData(typeof(Button)), InlineData(typeof(Lifts), false)]
    public void A_finger_plays_though_a_thumb_rests_on_the_edge(Type? lies, bool plays = true)
    {
        var (world, finger, lines) = Stage(("bag", -4, 1), ("belt", 4, 1));
        // Pixel 2, 2 is about -8.86, 4.97 in the world, inside this collider of 1 unit.
        if (lies != null) new Node("below") { Place = new(-8.8f, 4.9f) }.Add(new Collider { Size = new(1) }).Node.Add((Component)Activator.CreateInstance(lies)!);
        world.Input.PointerDown(7, 2, 2);       // the thumb
        // With something below it the thumb must first have rested for over a second; on nothing
        // it is no hindrance after 0.1.
        finger.Wait(lies != null ? 1.1 : 0.1);
        finger.Drag("bag", "belt");
        Assert.Equal(plays, lines.Contains("belt gets bag"));
        world.Input.PointerUp(7, 2, 2);
        finger.Tap("belt");
        Assert.Contains("belt clicked", lines);
    }

    /// <summary>It gets the brush, but is no hand that rubs.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_tool_that_any_finger_gets_leaves_a_resting_thumb_for_a_finger_that_plays(bool comesLater)
    {
        var (world, finger, lines) = Stage(("brush", 4, 1));
        // Sends one event of pointer 7 at the left edge and lets a frame pass, so that it has been
        // dealt with before the next.
        void Thumb(Action<long, float, float> does, float y) { does(7, 2, y); world.Frame(); }
        var grip = finger.Find("brush").Need<Collider>();
        if (!comesLater) grip.Reach = Collider.Anywhere;
        Thumb(world.Input.PointerDown, 2);
        Thumb(world.Input.PointerMove, 80);     // it looks for a better hold
        grip.Reach = Collider.Anywhere;
        // The thumb went down before the brush could be reached from there, so the brush is
        // pressed by this call instead of the touch.
        if (comesLater) world.Input.HandOver(grip.Node);
        Assert.Equal(["brush pressed"], lines);
        finger.Press(new Vector2(640, 360));
        finger.Release();
        Assert.Equal(["brush pressed"], lines);     // the thumb has just moved: it may be what rubs
        finger.Wait(1.1);
        finger.Press(new Vector2(640, 360));
        finger.Release();
        // After resting the thumb is let go in full, release and end of drag, before the new
        // finger presses the brush. Take leaves out what follows that release.
        Assert.Equal(["brush released", "brush drag ends", "brush pressed", "brush released"], lines.Skip(1).Take(4));
    }

    [Fact]
    public void Who_looks_once_a_frame_sees_a_resting_finger_go_before_the_next_one_comes()
    {
        var (world, finger, lines) = Stage(("bag", -4, 1), ("belt", 4, 1));
        finger.Press(finger.PointOf(finger.Find("bag")));
        finger.Wait(1.1);
        world.Input.PointerDown(7, 1, 1);
        world.Frame();
        // The new pointer is already down, but its press is kept for the next frame. Otherwise
        // code that asks once a frame would see one unbroken touch.
        Assert.Equal((true, false, false), (world.Input.WasReleased, world.Input.WasPressed, world.Input.IsDown));
        world.Frame();
        Assert.Equal((false, true, true), (world.Input.WasReleased, world.Input.WasPressed, world.Input.IsDown));
        Assert.Equal(["bag pressed", "bag released", "bag drag ends"], lines);
    }

    [Fact]
    public void A_tool_that_comes_later_takes_over_a_finger_that_lies_there()
    {
        var (world, finger, lines) = Stage(("bag", -4, 1), ("tool", 4, 1));
        finger.Press(finger.PointOf(finger.Find("bag")));
        // The finger does not move: the bag is let go as in a normal release, and the tool gets a
        // press of its own.
        world.Input.HandOver(finger.Find("tool"));
        finger.Release();
        Assert.Equal(["bag pressed", "bag released", "bag drag ends", "tool pressed", "tool released"], lines.Take(5));

        lines.Clear();
        new Node("screen").Add(new Canvas());
        var button = finger.Find("screen").AddFrame("button", 200, 200);
        button.Add(new Image());
        button.Add(new Thing(lines));
        finger.Press(finger.PointOf(button));
        // A finger on a control stays with the control, so this has no effect on the tool.
        world.Input.HandOver(finger.Find("tool"));
        finger.Release();
        Assert.DoesNotContain("tool pressed", lines);
    }

    [Fact]
    public void Controls_lie_above_the_world_and_swallow_the_touch()
    {
        var (_, finger, lines) = Stage(("bag", 0, 1));
        var canvas = new Node("screen");
        canvas.Add(new Canvas());
        var button = canvas.AddFrame("button", 200, 200);
        button.Add(new Image());
        button.Add(new Thing(lines));
        finger.TapAt(new(640, 360));
        Assert.Contains("button clicked", lines);
        // The button no longer listens, but its image still takes the touch, so the bag below
        // hears nothing.
        button.Get<Thing>()!.Enabled = false;
        lines.Clear();
        finger.TapAt(new(640, 360));
        Assert.Empty(lines);
    }

    [Fact]
    public void Small_controls_reach_over_their_picture_but_not_over_a_neighbour()
    {
        var (world, finger, lines) = Stage();
        var canvas = new Node("screen");
        canvas.Add(new Canvas());
        Node Control(string name, float x, float size, bool listens = true)
        {
            var node = canvas.AddFrame(name, size, size, x);
            node.Add(new Image());
            if (listens) node.Add(new Thing(lines));
            return node;
        }
        // Takes canvas units from the middle: 1920 of them span the 1280 pixels, hence two thirds.
        void Tap(float x) => finger.TapAt(new(640 + x * 2 / 3, 360));
        Control("panel", 0, 600, listens: false);
        Control("coin", 0, 40);
        Control("plate", 80, 80);
        // The coin ends at -20, so this is 40 beside it. The panel lies below the coin and does
        // not listen, so it does not stand in the way; the cloud, added later and thus on top,
        // does.
        Tap(-60);       // on the panel, in reach of the coin
        Tap(45);        // on the plate, in reach of the coin
        Tap(170);       // beside the plate
        // 70 units from the coin, while the 50 from the plate in the tap before is still in reach.
        Tap(-90);       // too far
        Control("cloud", -60, 60, listens: false);
        Tap(-60);       // something lies over it
        Assert.Equal(["coin clicked", "plate clicked", "plate clicked"], lines.Where(l => l.EndsWith("clicked")));
    }
}
