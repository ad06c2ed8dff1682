/*
 * Tests the helpers for numbers, axes and falling bodies, and then those that find, copy, build
 * and fade nodes. The node tests work in one world made afresh for each test, and small private
 * components show what a helper did to them. Copies are checked against the thing they came from:
 * values must be equal, but references and states must belong to the copy.
 */
using System.Text.RegularExpressions;
using Brask.Extenders;

namespace Tests;

/// <summary>Small helpers for numbers, directions and the tree of things.</summary>
public class ExtenderTests
{
    sealed class Lamp : Component
    {
        public int Light;
        public int Woke;
        /// <summary>
        /// Woke keeps the Light of the moment of waking, so it tells whether a helper filled the
        /// component before or after that.
        /// </summary>
        protected override void OnWake() => Woke = Light;
    }

    sealed class Stone : IBody2D
    {
        public Vector2 Velocity { get; set; }
    }

    readonly World world = new(new() { Draws = false });

    /// <summary>
    /// The tolerance grows with the numbers: 100 and 101 differ by 1, just under a hundredth of
    /// 101. Near zero it is a plain 0.01, so 0.005 passes and 0.02 does not.
    /// </summary>
    [Theory]
    [InlineData(100, 101, true), InlineData(0, 0.005f, true), InlineData(0.001f, 0.02f, false), InlineData(0, 0.02f, false), InlineData(-3, -3, true)]
    public void Numbers_are_nearly_equal(float a, float b, bool equal) => Assert.Equal(equal, a.NearlyEqual(b, 0.01f));

    [Fact]
    public void Numbers_are_rounded_to_even_neighbours_and_multiples()
    {
        // Halves go to the even neighbour: 0.5 to 0, 1.5 to 2, -2.5 to -2. For multiples of 5 the
        // quotient is rounded, so 7 gives 1.4 and then 5, and 7.5 gives 1.5 and then 10.
        Assert.Equal([0, 2, -2, 5, 10], new[] { 0.5f.Round(), 1.5f.Round(), (-2.5f).Round(), 7f.Round(5), 7.5f.Round(5) });
        // The lower bound itself is not between, and floor goes down for negatives too: -2.1
        // becomes -3.
        Assert.Equal((false, true, 3, -3), (5.IsBetween(5, 10), 6.IsBetween(5, 10), 3.9f.FloorToInt(), (-2.1f).FloorToInt()));
    }

    [Fact]
    public void One_axis_changes_and_tells_its_direction()
    {
        var point = new Vector2(1, 2);
        // An axis outside the enum leaves the point as it was.
        Assert.Equal((new(1, 5, 0), new(1, 2, 0)), (point.AddToAxis(3, Axis2D.Y), point.AddToAxis(3, (Axis2D)7)));
        // Each axis is limited by itself: 5 comes down to 3 and -5 comes up to 0.
        Assert.Equal(new(3, 0), new Vector2(5, -5).ClampV2(default, new(3, 3, 9)));
        // Zero counts as the positive direction.
        Assert.Equal((DirectionNew.Right, DirectionNew.Down), (Vector3.Zero.GetAxisDirection(Axis3DNew.X), new Vector3(0, -0.1f, 0).GetAxisDirection(Axis3DNew.Y)));
        foreach (var direction in Enum.GetValues<DirectionNew>()) Assert.Equal(direction, direction.ToVector3().GetAxisDirection(direction.ToAxis3D()));
    }

    [Fact]
    public void A_fall_ends_when_it_began_and_nothing_sinks_any_more()
    {
        var stone = new Stone { Velocity = new(1, 0) };
        var lands = new Node("host").Add<Lamp>().Run(stone.WaitUntilFreeFallEnd());
        // The first 0 comes before any fall and must not count as landing; the last comes after
        // sinking and does. The sideways speed of 1 plays no part.
        foreach (var (speed, landed) in new[] { (0f, false), (-2f, false), (-3f, false), (0f, true) })
        {
            stone.Velocity = new(1, speed);
            world.Frame();
            world.Frame();
            Assert.Equal(landed, lands.IsOver);
        }
    }

    [Fact]
    public void Things_are_found_made_once_and_copied()
    {
        Node bag = new("bag") { Place = new(3, 1), Size = 2 }, toy = new("toy 1", bag, on: false);
        toy.Add(new Sprite("things/ball") { Order = 7 });
        // The toy is switched off, and the search must find it all the same. A parent that does
        // not exist gives null.
        Assert.Equal((toy, bag, null), (bag.FindChild("toy 1"), toy.FindParrent("bag"), toy.FindParrent("shelf")));
        Assert.Equal([toy], bag.FindChildsNameMatch(new Regex(@"(toy) (\d+)")));
        Assert.Same(bag.CreateIfNotExist("label"), bag.CreateIfNotExist("label"));
        // The label sits at the bag's place but at world scale 1, so it does not take on the bag's
        // size of 2.
        Assert.Equal((new(3, 1), Vector2.One), (bag.Find("label")!.Place, bag.Find("label")!.WorldScale));

        bag.Add(new Lamp { Light = 4 });
        var copy = bag.Duplicate();
        // Woke is 4 as well, so the copied values were in place before the copy woke.
        Assert.Equal((bag.Place, bag.Size, 4, 4), (copy.Place, copy.Size, copy.Need<Lamp>().Light, copy.Need<Lamp>().Woke));
        Assert.Equal((new Picture("things/ball"), 7, false), (copy.Find("toy 1")!.Need<Sprite>().Picture, copy.Find("toy 1")!.Need<Sprite>().Order, copy.Find("toy 1")!.On));
        Assert.Equal(2, SceneObjectExtender.FindAll("bag").Length);
        var hung = new Node("shelf") { Place = new(-4, 0) }.CreateChild(bag);
        // The copy takes the shelf's place but keeps the bag's own size and values.
        Assert.Equal((new(-4, 0), 2, 4), (hung.Place, hung.Size, hung.Need<Lamp>().Light));
    }

    /// <summary>
    /// Reading works and writing throws, so copying this component has to fail in the middle.
    /// </summary>
    sealed class Broken : Component { public int Weight { get => 1; set => throw new InvalidOperationException("it is glued on"); } }

    [Fact]
    public void People_buttons_and_what_they_hold_are_copied_whole_or_not_at_all()
    {
        int taps = 0;
        var desk = new Node("desk");
        var loffa = desk.AddChild("loffa").Add(new FigureRenderer("loffa", "Walk4"));
        // The passport hangs on a bone, a node that belongs to the figure, so the copy must find
        // the matching bone of its own figure.
        var passport = new Node("passport", loffa.Bone("hand_near"));
        passport.Add(new Sprite("things/ball"));
        desk.AddChild("bird").Add(new Puppet("parrot"));
        Scaner.Hero.Add(desk.AddChild("officer"), "matilda", Scaner.HeroType.Other, 0, "Walk3");
        var panel = desk.AddChild("panel");
        panel.Add(new Canvas());
        var list = panel.AddFrame("list", 300, 200);
        list.Add(new Image());
        var button = list.AddButton("controls/button_play", () => taps++, name: "play");
        list.Add(new ScrollView { Content = button.Node });
        var door = panel.AddFrame("door").Add(new Animator { First = "shut", States = new() { ["shut"] = new(), ["open"] = new() } }.On("Press", "open"));

        var copy = desk.Duplicate();
        var twin = copy.Find("loffa")!.Need<FigureRenderer>();
        Assert.Equal(("loffa", "Walk4"), (twin.Figure.Costume, twin.Figure.Track.Current!.Name));
        // The copied passport is on the twin's hand, and the first one has not moved.
        Assert.Equal((twin.Bone("hand_near"), passport.Parent), (copy.Find("passport")!.Parent, loffa.Bone("hand_near")));
        copy.Find("officer")!.Need<Scaner.Hero>().CharacterAnimations.Walking = true;
        // Walking is set on the copied officer alone; the animator of the first one must not
        // follow.
        Assert.Equal((true, false), (copy.Find("movements")!.Need<Animator>().GetBool("Walking"), desk.Find("movements")!.Need<Animator>().GetBool("Walking")));
        copy.Find("play")!.Need<Button>().Click();
        // The click handler is carried over and counts in the same variable, while the scroll
        // view's content now points to the copied button.
        Assert.Equal((1, copy.Find("play")), (taps, copy.Find("list")!.Need<ScrollView>().Content));
        copy.Find("door")!.Need<Animator>().Trigger("Press");
        Assert.Equal(("open", "shut"), (copy.Find("door")!.Need<Animator>().Current, door.Current));

        passport.Add(new Broken());
        Assert.ThrowsAny<Exception>(() => desk.Duplicate());
        world.Frame();
        // Two desks are the first one and the good copy: the failed attempt must leave no
        // half-made third.
        Assert.Equal(2, SceneObjectExtender.FindAll("desk").Length);
    }

    [Fact]
    public void A_component_is_filled_before_it_wakes_and_a_failure_leaves_the_thing_in_sight()
    {
        var node = new Node("lamp");
        Assert.Equal(3, node.AddComponentWithInit<Lamp>(lamp => lamp.Light = 3).Woke);
        Assert.Throws<InvalidOperationException>(() => node.AddComponentWithInit<Lamp>(_ => throw new InvalidOperationException()));
        // The exception reaches the caller, but the node must be active afterwards.
        Assert.True(node.IsActive);
    }

    [Fact]
    public void Pictures_are_measured_and_fade_together()
    {
        Node group = new("group"), ball = new("ball", group) { Place = new(5, 5) };
        var picture = ball.Add(new Sprite("things/ball") { Alpha = 0.8f });
        // Stands at the group's origin and is switched off. If it were measured, the corners would
        // reach beyond the ball's own.
        new Node("off", group, on: false).Add(new Sprite("things/ball"));
        var (corners, bounds) = (group.GetCornersPositions2D(), group.GetBounds());
        // Corner 0 holds left and top, corner 3 right and bottom.
        Assert.Equal((picture.WorldBounds.Left, picture.WorldBounds.Top, picture.WorldBounds.Right, picture.WorldBounds.Bottom), (corners[0].X, corners[0].Y, corners[3].X, corners[3].Y));
        Assert.Equal(picture.WorldBounds.Centre.X, bounds.Centre.X, 0.001f);

        var finger = new Finger(world);
        var host = new Node("host").Add<Lamp>();
        host.Run(group.TransparentOverSeconds(0.4f, 0.5f));
        finger.Wait(0.6);
        Assert.Equal(0.4f, picture.Alpha, 0.01f);
        host.Run(group.DissapearObjectOverSeconds(0.5f, setOnInActiveInEnd: true, resetAlphaToStartValueInEnd: true));
        finger.Wait(0.6);
        // The alpha returns to 0.4, its value when this fade began, not to the 0.8 it was made
        // with. The group is off by then, so the reset is not seen.
        Assert.Equal((0.4f, false), (MathF.Round(picture.Alpha, 2), group.On));
    }
}
