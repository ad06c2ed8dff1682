/*
 * Tries single widgets of the older screens in an otherwise plain room: buttons, a row that
 * spreads out, things tied to an edge of the view, and the remembered language. ClassicRoom.Open
 * supplies the world and must come first, since nodes, camera and saved values belong to it. The
 * alias picks the older Button where the engine has one of the same name.
 */
using Assets._Scripts.All;
using Button = Assets._Scripts.All.Button;

namespace Tests;

/// <summary>The pieces of the older classic screens.</summary>
public class WidgetsTests
{
    [Fact]
    public void A_button_shrinks_under_the_finger_and_counts_also_when_it_slips_off()
    {
        var (_, finger) = ClassicRoom.Open();
        var node = new Node("old button") { Place = new(2, 1), Scale = new(2, 1) };
        node.Add(new Collider { Size = new(1, 1) });
        var button = node.Add(new Button());
        finger.Wait(0.1);
        finger.Tap("old button");       // nobody listens: nothing breaks
        int clicks = 0;
        button.OnClick += () => clicks++;

        var at = finger.PointOf(node);
        finger.Press(at);
        finger.Wait(4);
        // Nine tenths of its own scale of (2, 1), not of 1. The long wait before lets the change
        // of size settle.
        AssertNear(new(1.8f, 0.9f), node.Scale);
        finger.MoveTo(at + new Vector2(0, 200), 0.1);
        finger.Wait(4);
        // Off the button it grows to 1.1 times its scale, (2.2, 1.1), but the click comes only
        // when the finger is lifted, and it comes even out here.
        AssertNear(new(2.2f, 1.1f), node.Scale);
        Assert.Equal(0, clicks);
        finger.Release();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_button_shrinks_under_a_resting_mouse()
    {
        var (world, finger) = ClassicRoom.Open();
        var node = new Node("old button");
        node.Add(new Collider { Size = new(1, 1) });
        node.Add(new SimpleButton1());
        finger.Wait(0.1);
        // Moves the pointer to the middle of the window without pressing, so resting there alone
        // must shrink the button.
        world.Input.PointerMove(0, world.Screen.WindowWidth / 2f, world.Screen.WindowHeight / 2f);
        finger.Wait(4);
        AssertNear(new(0.9f, 0.9f), node.Scale);
    }

    static void AssertNear(Vector2 expected, Vector2 scale) => Assert.InRange(Vector2.Distance(expected, scale), 0, 0.0101f);

    [Theory]
    [InlineData(2, 2), InlineData(0.9f, 1)]         // a row that is wider than its room stays as it is
    public void A_row_fills_its_room(float room, float factor)
    {
        var (_, finger) = ClassicRoom.Open();
        var row = new Node("row");
        for (int i = -1; i <= 1; i++) new Node("ball", row) { LocalPosition = new(i, 1, 0) }.Add(new Sprite("things/ball"));
        float width = 3 * row.Children[0].Need<Sprite>().Bounds!.Value.Width;
        // The offset is half of what the view has left beside the wanted room, measured in widths
        // of the whole row. A room of 2 moves the outer balls from 1 to 2; a room of 0.9 would
        // push them together, so they stay at 1.
        row.Add(new Placement1 { Offset = (Camera.Main!.View.Width - room * width) / 2 });
        finger.Wait(0.1);
        Assert.Equal([-factor, 0, factor], row.Children.Select(c => c.LocalPosition.X), (a, b) => Math.Abs(a - b) < 0.001f);
    }

    /// <summary>A thing at (1, 2); left, bottom: the corner of the view. Beyond the edges it keeps its distance of 3.</summary>
    [Theory]
    [InlineData(Border1.BorderSide.Left, 1, 0, 0, 2)]
    [InlineData(Border1.BorderSide.Right, -1, 0, 0, 2)]
    [InlineData(Border1.BorderSide.Center, 1, 0, 1, 0)]
    [InlineData(Border1.BorderSide.Top, 0, 1, -1, 0)]
    [InlineData(Border1.BorderSide.LeftOffScene, 1, -3, 0, 2)]
    [InlineData(Border1.BorderSide.RightOffScene, -1, 3, 0, 2)]
    public void A_thing_goes_to_its_edge(Border1.BorderSide side, float lefts, float x, float bottoms, float y)
    {
        ClassicRoom.Open();
        var thing = new Node("thing") { Place = new(1, 2) };
        // Redy is asked straight after adding, with no frame between, so the thing must find its
        // place at once.
        Assert.True(thing.Add(new Border1 { Side = side, Delta = new("mark") { Place = new(4, 0) } }).Redy);
        var view = Camera.Main!.View;
        // The view lies evenly around the origin, so its right edge is -1 times the left and its
        // top -1 times the bottom. The mark at 4 and the thing at 1 give the 3 that is kept beyond
        // an edge.
        Assert.Equal(new(lefts * view.Left + x, bottoms * view.Bottom + y), thing.Place);
    }

    [Theory]
    [InlineData("none", Local.RUS, true), InlineData("Klingon", Local.RUS, true), InlineData("GER", Local.GER, false)]
    public void The_old_language_is_the_remembered_one_or_that_of_the_machine(string saved, Local expected, bool isNews)
    {
        var (world, _) = ClassicRoom.Open("uk");
        world.Saved.Set(Localization1.Path, saved);
        var heard = new List<Local>();
        // Listens before the first reading, so news from reading and from setting are both
        // counted.
        Localization1.OnLocalizationChange += heard.Add;
        Assert.Equal(expected, Localization1.Local);
        Localization1.Local = expected;
        // Setting none must change nothing: it is neither reported nor saved. A remembered GER set
        // to GER is no news either, while RUS, found because nothing usable was saved, is reported
        // once.
        Localization1.Local = Local.none;
        Assert.Equal(isNews ? [expected] : [], heard);
        Assert.Equal(expected.ToString(), world.Saved.GetString(Localization1.Path));
    }
}
