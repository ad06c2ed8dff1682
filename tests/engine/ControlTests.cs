/*
 * Works the engine's controls with a simulated finger, mouse wheel and keyboard on a screen that
 * isn't drawn. xUnit makes a new instance for each test, so each has its own world, finger and
 * empty screen, and Box and List put the needed controls on it. Expected numbers follow from the
 * screen of 1920 × 1080: a box at 0, 0 has its middle at the point (960, 540), and y grows
 * upwards.
 */
namespace Tests;

public class ControlTests
{
    readonly World world = new(new() { Draws = false, Width = 1920, Height = 1080 });
    readonly Finger finger;
    readonly Node screen;

    public ControlTests()
    {
        finger = new(world);
        screen = new Node("screen");
        screen.Add(new Canvas());
    }

    /// <summary>
    /// Without a parent the box goes straight onto the screen; x and y shift it from the middle.
    /// </summary>
    Node Box(string name, float width, float height, float x = 0, float y = 0, Node? on = null)
    {
        Node node = (on ?? screen).AddFrame(name, width, height, x, y);
        node.Add(new Image());
        return node;
    }

    [Fact]
    public void A_button_is_clicked_only_by_a_finger_that_stays_and_only_while_it_is_usable()
    {
        // The second count belongs to the card beneath the button. It must stay 0, which shows
        // that no tap falls through, not even when the button can't be used.
        int clicks = 0, below = 0;
        Node card = Box("card", 800, 800);
        card.Add(new Button(() => below++));
        AlphaGroup group = card.Add(new AlphaGroup());
        Node node = Box("button", 200, 100, on: card);
        Button button = node.Add(new Button(() => clicks++));

        finger.Tap("button");
        Assert.Equal((1, 0), (clicks, below));

        finger.Press(finger.PointOf(node));
        Assert.True(button.IsHeld && node.Get<Image>()!.IsPressed);
        // The button covers 860 to 1060 across and 490 to 590 upwards. This point is outside it
        // but still on the card, which reaches 1360 and 940, so the release must click neither.
        finger.MoveTo(new(1250, 840), 0.1);
        finger.Release();
        Assert.Equal((1, 0, false), (clicks, below, button.IsHeld));

        button.Interactable = false;
        finger.Tap("button");
        button.Interactable = true;
        // Now the button itself is usable again and only the group above it forbids the click.
        group.Interactable = false;
        finger.Tap("button");
        Assert.Equal((1, 0), (clicks, below));
    }

    [Fact]
    public void A_button_on_a_card_in_the_world_works_and_lies_behind_what_is_drawn_before_it()
    {
        int clicks = 0;
        new Node("Main Camera").Add(new Camera { Size = 5 });
        var card = new Node("card") { LocalPosition = new(3, 1, 0) };
        card.Add(new Canvas { InWorld = true });
        card.Add(new SortingGroup { Order = 5 });
        Box("yes", 200, 100, on: card).Add(new Button(() => clicks++));
        finger.Tap("yes");
        Assert.Equal(1, clicks);
        // The ball lies at the same place as the card, and its order of 6 beats the card's 5. The
        // tap must go to the ball, and the count of clicks stays at 1.
        var ball = new Node("ball") { LocalPosition = card.LocalPosition };
        ball.Add(new Sprite("things/ball") { Order = 6 });
        ball.Add(new SpriteTouchHandler());
        finger.TapAt(finger.PointOf(ball));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Of_a_group_of_toggles_one_is_on()
    {
        ToggleGroup group = screen.Add(new ToggleGroup());
        var heard = new List<string>();
        var toggles = new[] { "a", "b" }.Select((name, i) =>
        {
            // The marks lie at 800, away from the toggles at 0 and 200, so they can't get in the
            // way of a tap.
            Toggle toggle = Box(name, 100, 100, i * 200).Add(new Toggle { Group = group, Mark = Box(name + " mark", 10, 10, 800) });
            toggle.Changed.Add(toggle, on => heard.Add(name + on));
            return toggle;
        }).ToArray();
        finger.Tap("a");
        finger.Tap("b");
        finger.Tap("b");
        // Tapping b switches a off before b comes on. The second tap on b is silent, as the group
        // doesn't allow that none is chosen.
        Assert.Equal(["aTrue", "aFalse", "bTrue"], heard);
        Assert.Equal((false, true), (toggles[0].Mark!.On, toggles[1].Mark!.On));
        group.AllowNone = true;
        finger.Tap("b");
        Assert.Null(group.Chosen);
    }

    [Fact]
    public void A_slider_follows_the_finger_in_its_steps()
    {
        Node node = Box("slider", 600, 60);
        Node knob = node.AddFrame("knob");
        Slider slider = node.Add(new Slider { Most = 6, WholeNumbers = true, Knob = knob });
        slider.Value = 2;
        finger.Press(finger.PointOf(node));
        // The slider is 600 wide for 6 steps, 100 for each, so its middle means 3. The press alone
        // already moves it from 2.
        Assert.Equal(3, slider.Value);
        // 230 right of the middle is 530 from the left end, or 5.3 steps, rounded to 5. The knob
        // goes to the step and not to the finger: 500 - 300 = 200. The height of 0 is far below
        // the slider, which follows all the same while it is held.
        finger.MoveTo(new(960 + 230, 0), 0.2);
        Assert.Equal(5, slider.Value);
        Assert.Equal(200, knob.LocalPosition.X, 0.1f);
        // Far beyond the right end at 1260, so the value stops at the most it may be.
        finger.MoveTo(new(1900, 0), 0.2);
        finger.Release();
        Assert.Equal(6, slider.Value);
    }

    /// <summary>Ten buttons of 100 in a window of 300, with the first on top.</summary>
    (ScrollView, List<int> Taps) List()
    {
        var taps = new List<int>();
        Node view = Box("view", 400, 300);
        Node content = view.AddFrame("content");
        // The content is as wide as the window and hangs from its top edge, with its pivot there
        // too, so it grows downwards as the column fits it to its lines.
        Frame frame = content.NeedFrame();
        (frame.AnchorMin, frame.AnchorMax, frame.Pivot, frame.Position, frame.Size) = (new(0, 1), Vector2.One, new(0.5f, 1), default, default);
        content.Add(new Column { FitsChildren = true });
        for (int i = 0; i < 10; i++)
        {
            // Each button needs its own copy: the loop's variable is shared by the closures, and
            // all of them would note 10.
            int line = i;
            Box("line " + i, 100, 100, on: content).Add(new Button(() => taps.Add(line)));
        }
        ScrollView scroll = view.Add(new ScrollView { Content = content });
        // The column has to be laid out before positions mean anything: ten lines of 100 make
        // 1000, of which the window shows 300.
        finger.Wait(0.1);
        return (scroll, taps);
    }

    [Fact]
    public void A_scroll_view_tells_taps_from_pulling_and_rolls_on()
    {
        var (scroll, taps) = List();
        Assert.Equal(1, scroll.VerticalPosition);
        finger.Tap("line 1");
        finger.Press(new Vector2(960, 450));
        finger.MoveTo(new(960, 600), 0.2);
        finger.Release();
        Assert.Equal([1], taps);
        float pulled = scroll.Content.LocalPosition.Y;
        finger.Wait(2);
        // After the release the content rolls on by more than 50 in the same direction; a position
        // of 1 is the top and 0 the bottom.
        Assert.True(scroll.Content.LocalPosition.Y > pulled + 50);
        Assert.InRange(scroll.VerticalPosition, 0, 0.9f);

        // What has left the window can't be touched.
        finger.TapAt(new(960, 540 + 200));
        Assert.Equal([1], taps);
    }

    [Theory]
    [InlineData(true, 40, 299)]
    [InlineData(false, -0.01f, 0.01f)]
    public void A_scroll_view_comes_back_from_beyond_its_end(bool elastic, float least, float most)
    {
        var (scroll, _) = List();
        scroll.Elastic = elastic;
        float home = scroll.Content.LocalPosition.Y;
        finger.Press(new Vector2(960, 600));
        // Pulls down by 400 although the list is at its top. An elastic view gives way, but by
        // less than the finger moves; the other one stays where it is.
        finger.MoveTo(new(960, 200), 0.2);
        Assert.InRange(home - scroll.Content.LocalPosition.Y, least, most);
        finger.Release();
        finger.Wait(2);
        Assert.Equal(home, scroll.Content.LocalPosition.Y, 0.1f);
    }

    [Fact]
    public void A_scroll_bar_and_the_wheel_move_the_view()
    {
        var (scroll, _) = List();
        Node bar = Box("bar", 20, 300, 300);
        scroll.Bar = bar.Add(new ScrollBar { Handle = Box("handle", 0, 0, on: bar) });
        finger.Wait(0.1);
        // The window shows 300 of 1000, so the handle takes the same share of the bar: 300 × 0.3 =
        // 90.
        Assert.Equal(90, finger.Find("handle").Frame!.FullSize.Y, 0.1f);
        finger.Press(finger.PointOf(finger.Find("handle")));
        // Pulled below the lower end of the bar, the handle stops there and the view is at its
        // bottom.
        finger.MoveTo(new(1260, 0), 0.2);
        finger.Release();
        Assert.Equal(0, scroll.VerticalPosition, 0.01f);

        // Brings the pointer back over the view before the wheel turns; a positive turn moves it
        // up from the bottom.
        finger.TapAt(new(960, 540));
        world.Input.Wheel(1);
        finger.Wait(0.1);
        Assert.InRange(scroll.VerticalPosition, 0.05f, 0.5f);
    }

    [Theory]
    [InlineData(InputKind.Text, "Лоффа <b> 8\n", "Лоффа <b> 8")]
    [InlineData(InputKind.Pin, "05a27-", "0527")]
    public void An_input_field_takes_what_it_allows(InputKind kind, string typed, string text)
    {
        Node node = Box("field", 400, 60);
        InputField field = node.Add(new InputField { Kind = kind, Label = node.AddFrame("text", 380, 50).Add(new Label()) });
        string? entered = null;
        field.Entered.Add(field, t => entered = t);
        // Typed before the field has been tapped, so none of it may show up in the text.
        world.Input.Type("lost");
        finger.Wait(0.1);
        finger.Tap("field");
        world.Input.Type(typed);
        finger.Wait(0.1);
        Assert.Equal(text, field.Text);

        finger.Press(Key.Left);
        finger.Press(Key.Backspace);
        // Left puts the cursor before the last character and Backspace takes the one before the
        // cursor: "0527" becomes "057".
        Assert.Equal(text.Remove(text.Length - 2, 1), field.Text);
        finger.Press(Key.Enter);
        Assert.Equal((field.Text, false), (entered, field.IsFocused));
    }

    [Fact]
    public void A_dropdown_offers_its_options_and_closes_again()
    {
        Node node = Box("drop", 300, 60);
        Dropdown drop = node.Add(new Dropdown { Caption = node.AddFrame("caption").Add(new Label()), Options = ["one", "two", "three"] });
        finger.Tap("drop");
        finger.Tap("three");
        Assert.Equal((2, "three", false), (drop.Value, drop.Caption.Text, drop.IsOpen));
        finger.Tap("drop");
        // A tap far outside the list closes it and leaves the choice at index 2.
        finger.TapAt(new(50, 50));
        Assert.Equal((2, false), (drop.Value, drop.IsOpen));
    }

    /// <summary>Three children of 50 × 20 in a frame of 320 × 200: where do their middles lie, from the upper left?</summary>
    [Theory]
    [InlineData("row", "57,100 160,100 263,100")]
    [InlineData("row, own sizes", "35,20 95,20 155,20")]
    [InlineData("column", "160,40 160,100 160,160")]
    [InlineData("column, own sizes", "35,20 35,50 35,80")]
    [InlineData("grid", "60,30 170,30 60,80")]
    public void Layouts_place_their_children(string kind, string middles)
    {
        Node node = Box("box", 320, 200);
        for (int i = 0; i < 3; i++) node.AddFrame("child" + i, 50, 20);
        // A hidden child must take no room; if it did, the three others would be placed as if
        // there were four.
        node.AddFrame("hidden", on: false);
        node.Add<Layout>(kind switch
        {
            "row" => new Row { Padding = 10, Spacing = 10 },
            "row, own sizes" => new Row { Padding = 10, Spacing = 10, Stretch = false },
            "column" => new Column { Padding = 10 },
            "column, own sizes" => new Column { Padding = 10, Spacing = 10, Stretch = false },
            _ => new Grid { Padding = 10, Spacing = 10, Cell = new(100, 40) },
        });
        world.Frame();
        Assert.Equal(middles, string.Join(' ', node.Children.Take(3).Select(c => $"{c.LocalPosition.X + 160:0},{100 - c.LocalPosition.Y:0}")));
    }
}
