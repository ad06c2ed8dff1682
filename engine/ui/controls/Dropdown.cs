/*
 * Keeps an index into a list of texts and shows the chosen one in a caption. A tap builds the list
 * anew on the canvas, with a button for each option. Tapping one goes through the Value setter,
 * which updates the caption and raises Changed if the index differs, and then destroys the list.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Shows one of several texts; a tap opens the list of them.</summary>
public sealed class Dropdown : Control, IClick
{
    const float LineHeight = 56;
    const int MostLines = 8;

    int value;
    Node? list;

    /// <summary>Shows the chosen text; it hangs on the control.</summary>
    public required Label Caption;
    public List<string> Options = [];
    public readonly Signal<int> Changed = new();
    public bool IsOpen => list.Alive();

    public int Value
    {
        get => value;
        set
        {
            // Without options the index becomes 0 and the caption empty; with three of them, 7
            // becomes 2.
            int chosen = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
            bool changed = chosen != this.value;
            this.value = chosen;
            Caption.Text = Options.ElementAtOrDefault(chosen) ?? "";
            if (changed) Changed.Raise(chosen);
        }
    }

    public void OnClick(Touch touch)
    {
        if (!IsUsable) return;
        if (IsOpen) Close();
        else Open();
    }

    protected internal override void OnWake() => Value = value;

    protected internal override void OnDisable()
    {
        base.OnDisable();
        // The list hangs on the canvas, not on this node, so it has to be closed here.
        Close();
    }

    void Close()
    {
        if (list.Alive()) list.Destroy();
        list = null;
    }

    void Open()
    {
        // The list lies over all other controls; a tap beside it closes it.
        Node canvas = Node.GetAbove<Canvas>()!.Node;
        list = canvas.AddFrame(Node.Name + " list");
        list.NeedFrame().Fill();
        // Alpha 1 and not 0, because Canvas.Collect passes over a renderer with alpha 0.
        list.Add(new Image { Colour = SKColors.Transparent.WithAlpha(1) });
        list.Add(new Button(Close));

        Area area = Node.NeedFrame().Area;
        float height = LineHeight * Math.Min(MostLines, Options.Count);
        Node view = list.AddFrame("view", area.Width, height);
        // Puts the list's upper edge at the control's lower one: 3 options are 168 high, so the
        // middle lies 84 below.
        view.Place = Node.ToWorld(new Vector2(area.Centre.X, area.Bottom - height / 2));
        view.Add(new Image { Colour = SKColors.White, Round = 12 });
        Node content = view.AddFrame("content");
        Frame frame = content.NeedFrame();
        (frame.AnchorMin, frame.AnchorMax, frame.Pivot, frame.Position, frame.Size) = (new(0, 1), Vector2.One, new(0.5f, 1), default, new(0, LineHeight * Options.Count));
        content.Add(new Column());
        for (int i = 0; i < Options.Count; i++)
        {
            // A copy for each button: they run after the loop, when i is already Options.Count.
            int index = i;
            Node line = content.AddFrame(Options[i]);
            line.Add(new Image { Colour = i == value ? new SKColor(0xFFDCEBFA) : SKColors.White });
            line.Add(new Button(() => { Value = index; Close(); }));
            line.AddText(Options[i], Caption.Style with { BestFit = true }, margin: 8);
        }
        view.Add(new ScrollView { Content = content });
    }
}
