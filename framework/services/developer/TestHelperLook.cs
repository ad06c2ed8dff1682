/*
 * Builds the look of the developer's overlay and answers taps on it. OnWake puts everything
 * together once: a line of text on the helper's own node, the open panel with its speed slider,
 * two buttons and the hidden log. It keeps labels and nodes in fields, so nothing may use those
 * before it has run. OpenLog fills the log anew each time it is opened.
 */
using SkiaSharp;

namespace ZUB;

// measures are those of the service canvas, 800 × 600
partial class TestHelper
{
    const float wholeLog = 15;

    internal static readonly SKColor Red = new(0xFFE8443A);
    static readonly SKColor glass = new(0xD9002B2B), grey = new(190, 200, 200);
    /// <summary>
    /// small turns BestFit off, so the log text keeps its size and OpenLog can measure how tall it
    /// gets.
    /// </summary>
    static readonly TextStyle white = new() { Size = 17, Colour = SKColors.White, Align = TextAlign.Left, BestFit = true },
        dark = new() { Size = 17, Bold = true, Colour = SKColors.Black, BestFit = true },
        small = white with { Size = wholeLog, BestFit = false, VerticalAlign = VerticalAlign.Top };

    Label toggle = null!, info = null!, scale = null!, errors = null!, content = null!;
    Node open = null!, copy = null!, log = null!;
    ScrollView view = null!;
    Slider speed = null!;

    protected override void OnWake()
    {
        Node.Add(new Image { Colour = grey, Round = 8 });
        toggle = Node.AddText("", dark, 4);

        open = Node.AddFrame("open", 262, 122, 174, 44);
        open.Add(new Image { Colour = glass, Round = 8 });
        info = open.AddFrame("info", 246, 66, 0, 24).Add(new Label("", white));
        scale = open.AddFrame("scale", 74, 28, -86, -38).Add(new Label("", white));
        speed = AddSpeed();
        // Needs both the scale label and the slider, so it comes after the two are made.
        ShowSpeed();

        errors = Button("errors", -40, Red, dark with { Colour = SKColors.White }, OpenLog);
        // Errors is read at the click, so the copy holds what has gathered by then.
        var words = Button("copy", -78, grey, dark, () => World.Current.Options.Platform.Clipboard = Errors);
        words.Text = "Click to copy";
        copy = words.Node.Parent!;
        errors.Node.Parent!.On = copy.On = false;
        BuildLog();
    }

    /// <summary>
    /// Returns the label, not the button. Its node's parent is the button's frame, and switching
    /// that off hides colour and text together.
    /// </summary>
    Label Button(string name, float y, SKColor colour, TextStyle style, Action click)
    {
        var button = Node.AddFrame(name, 130, 34, 31, y);
        button.Add(new Image { Colour = colour, Round = 8 });
        button.Add(new Button(click));
        return button.AddText("", style, 4);
    }

    Slider AddSpeed()
    {
        var speed = open.AddFrame("speed", 150, 30, 42, -38);
        // Track and knob take no touch, so this image, hardly visible with alpha 1 of 255, is
        // there to take it.
        speed.Add(new Image { Colour = SKColors.White.WithAlpha(1) });
        speed.AddFrame("track", 150, 6).Add(new Image { Colour = grey, Round = 3, TakesTouch = false });
        var knob = speed.AddFrame("knob", 18, 24);
        knob.Add(new Image { Round = 5, TakesTouch = false });
        var slider = speed.Add(new Slider { Knob = knob, Most = 6, WholeNumbers = true });
        slider.Changed.Add(this, ChangeSpeed);
        return slider;
    }

    void ShowSpeed()
    {
        shownSpeed = Time.Scale;
        // The slider has whole steps only, so each stands for half a unit: a scale of 1.5 is step
        // 3, and the last step, 6, is a scale of 3.
        speed.Set(shownSpeed * 2);
        scale.Text = FormattableString.Invariant($"<b>Scale x{shownSpeed}</b>");
    }

    /// <summary>It covers the whole screen, so the game hears no touch meanwhile. A tap closes it.</summary>
    void BuildLog()
    {
        log = Node.Parent!.AddFrame("log of errors", on: false);
        log.NeedFrame().Fill();
        log.Add(new Image { Colour = glass.WithAlpha(242) });
        log.Add(new Button(() => log.On = false));
        var text = log.AddFrame("content");
        // Anchored to both upper corners, so the width follows the parent: -32 leaves 16 free on
        // each side. The height stays 0 until OpenLog measures the text.
        var frame = text.NeedFrame();
        (frame.AnchorMin, frame.AnchorMax, frame.Pivot, frame.Size) = (new(0, 1), new(1, 1), new(0.5f, 1), new(-32, 0));
        content = text.Add(new Label("", small));
        view = log.Add(new ScrollView { Content = text });
    }

    void OpenLog()
    {
        log.On = true;
        content.Text = Errors;
        var frame = content.Node.NeedFrame();
        // Size.X is only the -32 against the parent, so the lines are broken at FullSize.X, the
        // real width.
        frame.Size = frame.Size with { Y = TextBlock.Layout(content.Text, small, frame.FullSize.X, 0).Size.Height };
        view.VerticalPosition = 0;
    }
}
