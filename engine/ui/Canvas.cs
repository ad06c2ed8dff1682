namespace Engine;

/// <summary>
/// Carries controls. On the screen it is measured in its own units (<see cref="Width"/> × <see cref="Height"/>, scaled
/// so that both always fit) and lies above the world. In the world (<see cref="InWorld"/>) its controls lie among the
/// sprites, 100 units of a control to one of the world.
/// </summary>
public sealed class Canvas : Component
{
    float width = 1920, height = 1080;

    public float Width { get => width; set { width = value; Fit(); } }
    public float Height { get => height; set { height = value; Fit(); } }
    /// <summary>Higher ones lie in front.</summary>
    public int Order;
    public bool InWorld { get; init; }

    /// <summary>Pixels of the screen for one unit.</summary>
    public float Scale
    {
        get
        {
            var view = World.Current.Screen.View;
            return Math.Min(view.Width / Width, view.Height / Height);
        }
    }

    /// <summary>From the canvas's own units to pixels of the view.</summary>
    Matrix3x2 ToScreenMatrix
    {
        get
        {
            var view = World.Current.Screen.View;
            return Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateTranslation(view.Width / 2, view.Height / 2);
        }
    }

    protected internal override void OnWake()
    {
        if (InWorld) Node.Scale /= World.PixelsPerUnit;
        Fit();
    }

    protected internal override void OnEnable()
    {
        World.Current.Canvases.Add(this);
        World.Current.Screen.Changed += Fit;
        Fit();
    }

    protected internal override void OnDisable()
    {
        World.Current.Canvases.Remove(this);
        World.Current.Screen.Changed -= Fit;
    }

    void Fit()
    {
        if (Node == null || InWorld) return;
        var frame = Node.NeedFrame();
        var view = World.Current.Screen.View;
        frame.Anchor = frame.Pivot = new(.5f);
        frame.Position = default;
        frame.Size = view.Size / Scale;
    }

    /// <summary>Matrix from a node below this canvas to pixels of the view.</summary>
    public Matrix3x2 ToScreen(Node node)
    {
        if (InWorld) return Camera.Main is { } camera ? node.Matrix * camera.ToScreenMatrix : node.Matrix;
        // the canvas itself fills the screen wherever its node stands
        return Matrix3x2.Invert(Node.Matrix, out var back) ? node.Matrix * back * ToScreenMatrix : ToScreenMatrix;
    }

    /// <summary>All that is seen on it, back to front.</summary>
    internal void Collect(Action<Renderer, Matrix3x2, float> found)
    {
        if (!InWorld) Collect(Node, 1, found);
    }

    void Collect(Node node, float alpha, Action<Renderer, Matrix3x2, float> found)
    {
        if (!node.IsActive) return;
        foreach (var c in node.Components)
            if (c is AlphaGroup { Enabled: true } group) alpha *= group.Alpha;
        if (alpha <= 0) return;
        foreach (var c in node.Components)
            if (c is Renderer { IsEnabledNow: true } r && r.Colour.Alpha > 0) found(r, ToScreen(node), alpha);
        for (int i = 0; i < node.Children.Count; i++) Collect(node.Children[i], alpha, found);
    }
}
