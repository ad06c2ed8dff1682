namespace Engine;

/// <summary>A text that fills a control. It is laid out again only when something about it changed.</summary>
public sealed class Label : Graphic
{
    TextBlock? block;
    (string, TextStyle, float, float) laidOut;

    public string Text = "";
    public TextStyle Style = new();

    public Label() => TakesTouch = false;
    public Label(string text, TextStyle? style = null) : this() => (Text, Style) = (text, style ?? Style);

    /// <summary>The height of a line, after fitting into this frame.</summary>
    public float FontSize => Block().FontSize;

    protected internal override int Look => HashCode.Combine(Text, Style, Rect);

    TextBlock Block()
    {
        var wanted = (Text, Style, Rect.Width, Rect.Height);
        if (block != null && laidOut == wanted) return block;
        laidOut = wanted;
        return block = TextBlock.Layout(Text, Style, Rect.Width, Rect.Height);
    }

    protected internal override void Draw(Painter painter)
    {
        if (Text.Length > 0) Block().Draw(painter.Canvas, Rect.Left, Rect.Top, painter.Alpha);
    }

    // the letters are read while the scene is still being loaded
    protected internal override void Prepare(float scale, List<(Picture, float)> pictures)
    {
        if (Text.Length > 0) Block();
    }
}
