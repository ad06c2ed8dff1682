namespace Engine;

/// <summary>Shows the part of the world around its node. Cameras draw one over another, by <see cref="Depth"/>.</summary>
public sealed class Camera : Component
{
    float size = 5.4f;

    /// <summary>Half the height of what is seen, in units.</summary>
    public float Size { get => size; set => size = Math.Max(0.01f, value); }
    /// <summary>What fits the view to the window has made it so many times larger. A view that glides to another size is fitted on its way, too.</summary>
    public float Fitted = 1;
    public float Depth;
    /// <summary>null: what lies below stays visible.</summary>
    public SkiaSharp.SKColor? Background = SkiaSharp.SKColors.White;
    public float Aspect => World.Current.Screen.Aspect;
    public Vector2 Extent => new(Size * Aspect, Size);

    /// <summary>The camera of the scene: the one named "Main Camera", else the first.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? first = null;
            foreach (var c in World.Current.Cameras)
            {
                if (c.Node.Name == "Main Camera") return c;
                first ??= c;
            }
            return first;
        }
    }

    /// <summary>What is seen, in the world.</summary>
    public Area View => Area.Around(Node.Place, Extent * 2);

    /// <summary>From the world to pixels of the view, y upwards.</summary>
    public Matrix3x2 ToScreenMatrix
    {
        get
        {
            var view = World.Current.Screen.View;
            return Matrix3x2.CreateTranslation(-Node.Place) * Matrix3x2.CreateScale(view.Height / (2 * Size)) * Matrix3x2.CreateTranslation(view.Width / 2, view.Height / 2);
        }
    }

    public Vector2 ToScreen(Vector2 world) => Vector2.Transform(world, ToScreenMatrix);
    public Vector2 ToWorld(Vector2 screen) => Matrix3x2.Invert(ToScreenMatrix, out var back) ? Vector2.Transform(screen, back) : Node.Place;

    // first of all: others fit themselves to what it shows as they wake
    protected internal override int WakeOrder => -1000;
    protected internal override void OnWake() { if (Enabled) OnEnable(); }
    protected internal override void OnEnable() { if (!World.Current.Cameras.Contains(this)) World.Current.Cameras.Add(this); }
    protected internal override void OnDisable() => World.Current.Cameras.Remove(this);
}
