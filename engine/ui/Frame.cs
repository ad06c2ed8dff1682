namespace Engine;

/// <summary>
/// The rectangle of a control, anchored to the one above. Anchors are shares of the parent (0/0 its lower left
/// corner, 1/1 its upper right one). Where both anchors are the same, <see cref="Size"/> is the size; where they lie
/// apart, the control stretches with its parent and Size is what it has more.
/// </summary>
public sealed class Frame
{
    readonly Node node;
    Vector2 anchorMin = new(.5f), anchorMax = new(.5f), pivot = new(.5f), position, size = new(100);

    internal Frame(Node node) => this.node = node;

    public Node Node => node;

    public Vector2 AnchorMin { get => anchorMin; set { anchorMin = value; node.Moved(); } }
    public Vector2 AnchorMax { get => anchorMax; set { anchorMax = value; node.Moved(); } }
    /// <summary>Both anchors at one point.</summary>
    public Vector2 Anchor { get => anchorMin; set { anchorMin = anchorMax = value; node.Moved(); } }
    /// <summary>The point of the control that its place means, as a share of its size.</summary>
    public Vector2 Pivot { get => pivot; set { pivot = value; node.Moved(); } }
    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 Position { get => position; set { position = value; node.Moved(); } }
    public Vector2 Size { get => size; set { size = value; node.Moved(); } }

    Frame? Above => node.Parent?.Frame;

    /// <summary>The size on its parent, stretch included.</summary>
    public Vector2 FullSize => size + (Above == null ? default : Above.FullSize * (anchorMax - anchorMin));

    /// <summary>The rectangle in the node's own units, around the pivot.</summary>
    public Area Area
    {
        get
        {
            var s = FullSize;
            return new(-pivot.X * s.X, -pivot.Y * s.Y, s.X, s.Y);
        }
    }

    /// <summary>Where the node lies, seen from its parent.</summary>
    internal Vector2 Place
    {
        get => Reference + position;
        set => position = value - Reference;
    }

    Vector2 Reference
    {
        get
        {
            if (Above == null) return default;
            var parent = Above.Area;
            return new Vector2(parent.X, parent.Y) + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }

    /// <summary>Fills the parent, with this much room at every edge.</summary>
    public void Fill(float margin = 0)
    {
        (anchorMin, anchorMax, pivot, position, size) = (Vector2.Zero, Vector2.One, new(.5f), default, new(-2 * margin));
        node.Moved();
    }
}

public static class Frames
{
    /// <summary>A new control below another, with its size and its place from the middle of the parent (or another anchor).</summary>
    public static Node AddFrame(this Node parent, string name, float width = 100, float height = 100, float x = 0, float y = 0, Vector2? anchor = null, bool on = true)
    {
        var node = new Node(name, parent, false);
        node.NeedFrame();
        node.Frame!.Anchor = anchor ?? new(.5f);
        node.Frame.Size = new(width, height);
        node.Frame.Position = new(x, y);
        node.On = on;
        return node;
    }

    /// <summary>The frame of a node; it gets one if it has none.</summary>
    public static Frame NeedFrame(this Node node)
    {
        if (node.Frame != null) return node.Frame;
        node.Frame = new(node) { Position = new(node.LocalPosition.X, node.LocalPosition.Y) };
        node.Moved();
        return node.Frame;
    }
}
