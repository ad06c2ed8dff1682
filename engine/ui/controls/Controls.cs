namespace Engine;

/// <summary>The controls that nearly every screen needs, in one line each.</summary>
public static class Controls
{
    /// <summary>A drawn button, in the size the artists gave it: <c>card.AddButton("controls/button_yes", Leave, x: 120, scale: 0.72f)</c>.</summary>
    public static Button AddButton(this Node parent, Picture picture, Action? onClick = null, float x = 0, float y = 0, float scale = 1, string? name = null, Vector2? anchor = null)
    {
        Node node = parent.AddFrame(name ?? Path.GetFileName(picture.File), x: x, y: y, anchor: anchor);
        node.Add(new Image(picture)).UseOwnSize();
        node.NeedFrame().Size *= scale;
        return node.Add(onClick == null ? new Button() : new Button(onClick));
    }

    /// <summary>A text that fills its parent, with some room at the edges.</summary>
    public static Label AddText(this Node parent, string text, TextStyle? style = null, float margin = 0)
    {
        Node node = parent.AddFrame("text");
        node.NeedFrame().Fill(margin);
        return node.Add(new Label(text, style));
    }
}
