using SkiaSharp;

namespace ZUB;

/// <summary>
/// The look of the developers' menu, for a mouse and a keyboard: on the left facts, values and tools, on the right the
/// scenes. Whatever owns a value adds a line for it:
/// <code>
/// [HiddenMenuExtension(HiddenMenuExtension.GUILine)]
/// static void AddToMenu(Node values) =&gt; DeveloperPage.AddNumber(values, "coins", 40, step: 100, most: 99999, Keep);
/// </code>
/// </summary>
public static class DeveloperPage
{
    /// <summary>The canvas that its measures are made for.</summary>
    internal const float Width = 1280, Height = 720;
    internal const float Side = 372;
    const float margin = 12, top = 56, line = 34;

    static readonly SKColor page = new(0, 53, 53), field = new(226, 236, 234);
    internal static readonly SKColor Soft = new(0xFFA9CCC8), Grey = new(190, 200, 200);
    static readonly TextStyle words = new() { Size = 21, Colour = SKColors.White, Align = TextAlign.Left, Wrap = false, BestFit = true };
    static readonly TextStyle dark = words with { Colour = SKColors.Black };

    /// <param name="Info">Build and device, one fact a line.</param>
    /// <param name="Blocks">For whatever needs more room; it lies below all others.</param>
    /// <param name="View">A window onto the scenes.</param>
    internal sealed record Parts(InputField Search, Label Hint, Label Info, Node Values, Node Tools, Node Blocks, ScrollView View);

    internal static Parts Build(Node screen, string back, Action close)
    {
        screen.NeedFrame().Fill();
        screen.Add(new Image { Colour = page });
        var bar = screen.AddFrame("bar");
        Stretch(bar, new(0, 1), Vector2.One, new(0, top), new(0.5f, 1));
        var search = bar.AddFrame("search", 520, 38, margin + 260, anchor: new(0, 0.5f));
        search.Add(new Image { Colour = field, Round = 6 });
        var hint = search.AddText("type a scene, a folder or a set, then Enter", dark with { Colour = new(0xFF6F8583) }, 8);
        var input = search.Add(new InputField { Label = search.AddText("", dark, 8) });
        AddButton(bar, "close menu", $"back to {back}   Esc", close, 300, -margin - 150, new(1, 0.5f));

        var left = AddScroll(screen, "left", page);
        Stretch(left.Node, default, new(0, 1), new(Side, -top - margin), default, new(margin, margin));
        left.Content.Add(new Column { Spacing = 8, FitsChildren = true });
        var info = Section(left.Content, "about").Add(new Label("", words with { Size = 15, Colour = Soft, VerticalAlign = VerticalAlign.Top, Wrap = true, BestFit = false }));
        var values = Section(left.Content, "values");
        values.Add(new Column { Spacing = 4, FitsChildren = true });
        var tools = Section(left.Content, "tools");
        tools.Add(new Grid { Cell = new((Side - 6) / 2, 36), Spacing = 6, FitsChildren = true });

        var right = AddScroll(screen, "scenes", page);
        Stretch(right.Node, default, Vector2.One, new(-Side - 3 * margin, -top - margin), default, new(Side + 2 * margin, margin));
        return new(input, hint, info, values, tools, left.Content.AddFrame("blocks"), right);
    }

    // ---- lines for values

    /// <summary>A number with less and more beside it; it can be typed, too.</summary>
    public static void AddNumber(Node values, string name, int value, int step, int most, Action<int> changed)
    {
        InputField number = null!;
        var box = AddValue(values, name, 92, way => number.Text = Math.Clamp(Read(number.Text) + way * step, 0, most).ToString());
        number = box.Node.Parent!.Add(new InputField { Kind = InputKind.Number, MostLetters = 7, Label = box });
        number.Text = value.ToString();
        number.Changed.Add(number, text => changed(Math.Clamp(Read(text), 0, most)));
    }

    static int Read(string text) => int.TryParse(text, out int number) ? number : 0;

    /// <summary>One of several words.</summary>
    public static void AddChoice(Node values, string name, IReadOnlyList<string> options, int value, Action<int> changed)
    {
        value = Math.Clamp(value, 0, options.Count - 1);
        Label word = null!;
        word = AddValue(values, name, 150, way =>
        {
            value = (value + way + options.Count) % options.Count;
            word.Text = options[value];
            changed(value);
        });
        word.Text = options[value];
    }

    static Label AddValue(Node values, string name, float width, Action<int> step)
    {
        var row = values.AddFrame(name, 0, line);
        Stretch(row.AddText(name, words).Node, Vector2.Zero, Vector2.One, new(-width - 88, 0), new(0, 0.5f));
        var box = row.AddFrame("value", width, line, -36 - width / 2, anchor: new(1, 0.5f));
        box.Add(new Image { Colour = field, Round = 4 });
        AddButton(row, "less " + name, "−", () => step(-1), 32, -56 - width, new(1, 0.5f));
        AddButton(row, "more " + name, "+", () => step(1), 32, -16, new(1, 0.5f));
        return AddWord(box, "");
    }

    // ---- pieces

    internal static Button AddButton(Node parent, string name, string text, Action click, float width = 100, float x = 0, Vector2? anchor = null)
    {
        var button = AddBox(parent, name, width, x, anchor);
        AddWord(button, text);
        return button.Add(new Button(click));
    }

    /// <summary>What can be tapped stands in a grey box. Its size may come from the line it stands in.</summary>
    internal static Node AddBox(Node parent, string name, float width = 100, float x = 0, Vector2? anchor = null)
    {
        var box = parent.AddFrame(name, width, line, x, anchor: anchor);
        box.Add(new Image { Colour = Grey, Round = 4 });
        return box;
    }

    internal static Label AddWord(Node box, string text) => box.AddText(text, dark with { Align = TextAlign.Centre }, 4);

    static Node Section(Node content, string name)
    {
        content.AddFrame(name + " title", 0, 24).AddText(name, words with { Size = 19, Bold = true, Colour = Soft });
        return content.AddFrame(name, 0, 0);
    }

    internal static ScrollView AddScroll(Node parent, string name, SKColor colour)
    {
        var view = parent.AddFrame(name);
        view.Add(new Image { Colour = colour });
        var content = view.AddFrame("Content");
        Stretch(content, new(0, 1), Vector2.One, default, new(0.5f, 1));
        return view.Add(new ScrollView { Content = content });
    }

    static void Stretch(Node node, Vector2 from, Vector2 to, Vector2 size, Vector2 pivot, Vector2 place = default)
    {
        var frame = node.NeedFrame();
        (frame.AnchorMin, frame.AnchorMax, frame.Size, frame.Pivot, frame.Position) = (from, to, size, pivot, place);
    }
}
