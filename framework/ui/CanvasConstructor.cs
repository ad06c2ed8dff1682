using SkiaSharp;

namespace ZUB;

public enum RenderMode { ScreenSpaceOverlay, WorldSpace }

/// <summary>
/// Builds plain screens for developers in code: always the same sizes and colours, without any drawn picture.
/// Anchors are given as (left, bottom, right, top) shares of the parent, places as a rectangle of position and size.
/// </summary>
public partial class CanvasConstructor
{
    /// <summary>Never changes, so all texts share it. It writes with the game's own letters.</summary>
    public static readonly TextStyle defaultFont = new() { Size = 40, SmallestSize = 10, BestFit = true, Colour = SKColors.Black };

    static readonly Vector4 whole = new(0, 0, 1, 1), topEdge = new(0, 1, 1, 1);

    /// <summary>The root of what is built here; it fills its canvas.</summary>
    public readonly Node baseObject;
    public readonly Frame baseTran;

    public CanvasConstructor(string nameObj) : this(nameObj, ServiceContainer.canvas) { }

    public CanvasConstructor(string nameObj, Node canvasRect)
    {
        baseObject = AddObject(nameObj, canvasRect, whole, default);
        baseTran = baseObject.NeedFrame();
    }

    // ---- canvases

    public static void CreateEventSystemIfNotExist()
    {
        if (EventSystem.current == null) new Node("EventSystem").Add(new EventSystem());
    }

    public static Canvas CreateCanvas(string nameObj, RenderMode renderMode, out Node rectTransform)
    {
        rectTransform = new Node(nameObj);
        rectTransform.NeedFrame();
        Canvas canvas = rectTransform.Add(new Canvas { Width = 800, Height = 600, InWorld = renderMode == RenderMode.WorldSpace });
        CreateEventSystemIfNotExist();
        return canvas;
    }

    public static Node CreateCanvas(string nameObj, RenderMode renderMode, int sortingOrder)
    {
        CreateCanvas(nameObj, renderMode, out Node node).Order = sortingOrder;
        return node;
    }

    /// <summary>A canvas that lies below those of the scene.</summary>
    public static Node CreateSimpleCanvas()
    {
        Node node = CreateCanvas("SimpleCanvas", RenderMode.ScreenSpaceOverlay, -500);
        Canvas canvas = node.Need<Canvas>();
        canvas.Width = canvas.Height = 700;
        return node;
    }

    // ---- objects and lines

    public static Node AddObject(string name, Node parent)
    {
        var node = new Node(name, parent);
        node.NeedFrame();
        return node;
    }

    public static Node AddObject(string name, Node parent, Vector4 anchor, Area rect, float pivotX = 0.5f, float pivotY = 0.5f)
    {
        Node node = AddObject(name, parent);
        Frame frame = node.NeedFrame();
        frame.Pivot = new(pivotX, pivotY);
        frame.AnchorMin = new(anchor.X, anchor.Y);
        frame.AnchorMax = new(anchor.Z, anchor.W);
        frame.Position = new(rect.X, rect.Y);
        frame.Size = rect.Size;
        return node;
    }

    public static Node AddHorizontal(Node parent) => WithRow(AddObject("Horizontal", parent));

    /// <summary>A line along the upper edge of its parent, so far below it.</summary>
    public static Node AddHorizontal(Node parent, float height, float positionY) =>
        WithRow(AddObject("Horizontal", parent, topEdge, new(0, -positionY, 0, height), 0.5f, 1));

    static Node WithRow(Node node)
    {
        node.Add(new Row { Spacing = 10, Padding = 5 });
        return node;
    }

    public static Node AddVertical(Node parent)
    {
        Node node = AddObject("Vertical", parent);
        node.Add(new Column());
        return node;
    }

    // ---- controls

    public static Label AddText(Node parent, Vector4 anchor, Area rect, float pivotX = 0.5f, float pivotY = 0.5f) =>
        AddObject("Text", parent, anchor, rect, pivotX, pivotY).Add(new Label("", defaultFont));

    public static Label AddText(Node parent, Vector2 anchorMin, Vector2 anchorMax, float height = 0) =>
        AddText(parent, new Vector4(anchorMin, anchorMax.X, anchorMax.Y), new(0, 0, 0, height));

    /// <summary>A line of text along the upper edge of its parent, so far below it.</summary>
    public static Label AddText(string label, Node parent, float height, float positionY)
    {
        Label text = AddText(parent, topEdge, new(0, -positionY, 0, height), 0.5f, 1);
        text.Text = label;
        return text;
    }

    /// <summary>Its size comes from the line it stands in.</summary>
    public static Button AddButton(Node parent, string label, Action onClick) => DeveloperPage.AddButton(parent, "Button", label, onClick);

    /// <summary>Green on the left is on, red on the right is off. <paramref name="onChange"/> does not hear the first value.</summary>
    public static Toggle AddToggle(Node parent, string label, bool isOn, Action<ChangeToggle, bool>? onChange)
    {
        Node node = DeveloperPage.AddBox(parent, "Toggle");
        Image flag = AddObject("Flag", node, whole, default).Add(new Image { Round = 4 });
        Label text = DeveloperPage.AddWord(node, label);
        Toggle toggle = node.Add(new Toggle { Image = flag });
        toggle.Set(isOn);

        var change = new ChangeToggle { background = flag, label = text, toggle = toggle };
        toggle.Changed.Add(toggle, change.OnChange);
        change.OnChange(isOn);
        change.OnChangeEvent += onChange;
        return toggle;
    }

    /// <summary>A list that scrolls up and down. Returns what to fill; the view itself waits for a size.</summary>
    public static Node AddRectView(Node parent, float contentHeight, out Node viewTran)
    {
        ScrollView view = DeveloperPage.AddScroll(parent, "RectView", new(204, 204, 204, 77));
        viewTran = view.Node;
        viewTran.NeedFrame().Pivot = new(0.5f, 1);
        view.Content.NeedFrame().Size = new(0, contentHeight);
        return view.Content;
    }

    public static InputField AddInputField(Node parent)
    {
        Node node = AddObject("InputField", parent);
        node.Add(new Image());
        return node.Add(new InputField { Label = AddText(node, Vector2.Zero, Vector2.One) });
    }
}
