using SkiaSharp;

namespace Engine;

/// <summary>
/// Something that is seen. In the world the sorting layer decides what lies in front, then <see cref="Order"/>, then
/// depth (a smaller z is nearer), then what was made later. Controls are drawn in the order of the tree instead.
/// </summary>
public abstract class Renderer : Component
{
    string layer = "Default";
    internal int LayerIndex { get; private set; }
    internal Stillness Stillness { get; } = new();

    /// <summary>Name of the sorting layer.</summary>
    public string Layer
    {
        get => layer;
        set { layer = value; LayerIndex = World.Current.LayerIndex(value); }
    }
    /// <summary>Place inside the layer; higher is in front.</summary>
    public int Order;
    /// <summary>Everything is multiplied with it; its alpha makes the thing transparent.</summary>
    public SKColor Colour = SKColors.White;
    public float Alpha { get => Colour.Alpha / 255f; set => Colour = Colour.WithAlpha((byte)Math.Round(Math.Clamp(value, 0, 1) * 255)); }

    /// <summary>
    /// 0: it lies where it is. 1: it is held up, a little larger, with a shadow below. What hangs on the node lies on it
    /// and has no shadow of its own.
    /// </summary>
    public float Lift;

    protected Renderer() => LayerIndex = World.Current.LayerIndex(layer);

    /// <summary>What it covers, in its node's own units; null: unknown, it is always drawn.</summary>
    public abstract Area? Bounds { get; }

    /// <summary>What may be painted at all, if that is more than the shape that counts.</summary>
    protected internal virtual Area? Seen => Bounds;

    /// <summary>What it covers in the world.</summary>
    public Area WorldBounds => Bounds?.Transformed(Node.Matrix) ?? new(Node.Place.X, Node.Place.Y, 0, 0);

    /// <summary>Draws in picture space: pixels of the pictures, y down, the node at 0/0.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>Changes whenever the look changes apart from place and colour; an unchanged screen is not drawn again.</summary>
    protected internal virtual int Look => 0;

    /// <summary>The pictures it will need, with their size on the screen, so that they can be drawn beforehand.</summary>
    protected internal virtual void Prepare(float scale, List<(Picture, float)> pictures) { }

    /// <summary>Whatever else can be made beforehand for that size, on another thread.</summary>
    internal virtual Action? Preparing(float scale) => null;

    protected internal override void OnEnable() => World.Current.Renderers.Add(this);
    protected internal override void OnDisable() => World.Current.Renderers.Remove(this);
}
