/*
 * Edits one line of text with a caret. A single slot shared by the fields holds the focused one,
 * and only that one reads keys in OnUpdate. Typing and deleting go through Replace to the Text
 * setter, which filters, stores and raises Changed; MoveCaret and Show then place the stroke.
 * Enter gives up the focus and raises Entered, while a tap elsewhere or being disabled only gives
 * up the focus.
 */
namespace Engine;

public enum InputKind { Text, Number, Pin }

/// <summary>A line that the player writes. A tap begins, Enter or a tap elsewhere ends.</summary>
public sealed class InputField : Control, IClick
{
    static readonly PerRun<InputField?> focused = new();

    string text = "";
    int caret;
    Image? line;
    double blinkFrom;

    /// <summary>Shows the text; it hangs on the field.</summary>
    public required Label Label;
    public InputKind Kind;
    public int MostLetters = 200;
    public readonly Signal<string> Changed = new(), Entered = new();

    /// <summary>The field that is written in, if any: a touch device shows its keyboard then.</summary>
    public static InputField? Focused => focused.Value.Alive() ? focused.Value : null;

    public bool IsFocused => Focused == this;

    public string Text
    {
        get => text;
        set
        {
            string allowed = new([.. value.Where(Allows).Take(MostLetters)]);
            // Comes before the early return and before Show, which cuts the text at the caret.
            caret = Math.Min(caret, allowed.Length);
            if (allowed == text) return;
            text = allowed;
            Show();
            Changed.Raise(text);
        }
    }

    public void OnClick(Touch touch)
    {
        if (IsUsable) Focus();
    }

    public void Focus()
    {
        focused.Value = this;
        caret = text.Length;
        blinkFrom = Time.RealNow;
        Show();
    }

    public void Leave()
    {
        if (!IsFocused) return;
        focused.Value = null;
        Show();
    }

    protected internal override void OnWake()
    {
        // What is typed is shown as it is, also a "<b>".
        Label.Style = Label.Style with { Tags = false, Wrap = false };
        line = Label.Node.AddFrame("caret", 3, 10, anchor: new(0, 0.5f)).Add(new Image { Colour = Label.Style.Colour, TakesTouch = false });
        Show();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Leave();
    }

    protected internal override void OnUpdate()
    {
        if (!IsFocused) return;
        Input input = World.Current.Input;
        if (input is { WasPressed: true, Touch: { } touch } && touch.Pressed != Node) { Leave(); return; }
        while (input.Typed(out char letter)) Replace(caret, caret, letter.ToString());
        if (input.Pressed(Key.Backspace)) Replace(caret - 1, caret, "");
        if (input.Pressed(Key.Delete)) Replace(caret, caret + 1, "");
        if (input.Pressed(Key.Left)) MoveCaret(caret - 1);
        if (input.Pressed(Key.Right)) MoveCaret(caret + 1);
        if (input.Pressed(Key.Home)) MoveCaret(0);
        if (input.Pressed(Key.End)) MoveCaret(text.Length);
        // Lit for 0.6 of each second, counted from the last caret move, so the stroke shows at
        // once after a key.
        line!.Node.On = (Time.RealNow - blinkFrom) % 1 < 0.6;
        if (!input.Pressed(Key.Enter)) return;
        // Leaves first, so a handler of Entered can focus a field again without losing it here.
        Leave();
        Entered.Raise(text);
    }

    void Replace(int from, int to, string letters)
    {
        // Backspace at the start and Delete at the end ask for a letter outside the text and do
        // nothing.
        if (from < 0 || to > text.Length) return;
        string before = text;
        Text = text[..from] + letters + text[to..];
        // A refused letter leaves the caret alone. With MostLetters 3, an X typed after the a of
        // "abc" gives "aXb" and the caret goes to 2.
        if (text != before) MoveCaret(from + letters.Length);
    }

    void MoveCaret(int to)
    {
        caret = Math.Clamp(to, 0, text.Length);
        blinkFrom = Time.RealNow;
        Show();
    }

    bool Allows(char c) => Kind == InputKind.Text ? !char.IsControl(c) : char.IsAsciiDigit(c);

    void Show()
    {
        string shown = Kind == InputKind.Pin ? new('•', text.Length) : text;
        // Set before FontSize is read below, since the fitted size depends on the text.
        Label.Text = shown;
        // Text can be set before OnWake has made the stroke.
        if (line == null) return;
        line.Node.On = IsFocused;
        // A text alone ends before its last spaces: the stroke behind them counts them in.
        TextStyle style = Label.Style with { Size = Label.FontSize, BestFit = false };
        float Width(string part) => TextBlock.Layout(part + "|", style, 0, 0).Size.Width - TextBlock.Layout("|", style, 0, 0).Size.Width;
        float room = Label.Node.NeedFrame().FullSize.X - Width(shown);
        // Align as 0, 1 or 2 puts none, half or all of the free room before the text. With 200
        // free, Align 1 and 40 of text before the caret, x is 141.
        line.Node.NeedFrame().Position = new(room * (int)style.Align / 2 + Width(shown[..caret]) + 1, 0);
        line.Node.NeedFrame().Size = new(Math.Max(2, style.Size / 12), style.Size);
    }
}
