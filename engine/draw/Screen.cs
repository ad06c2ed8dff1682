namespace Engine;

/// <summary>
/// The window and the part of it that shows the game. Scenes are drawn between 4:3 and 2.14:1; a window beyond that
/// gets calm bars. Points are pixels from the lower left corner of the view, y upwards.
/// </summary>
public sealed class Screen
{
    public const float Narrowest = 4 / 3f, Widest = 2.14f;

    public int WindowWidth { get; private set; }
    public int WindowHeight { get; private set; }
    /// <summary>The view inside the window, in window pixels from the lower left corner.</summary>
    public Area View { get; private set; }
    public float Aspect => View.Width / View.Height;

    /// <summary>The view has another size or shape: what is fitted to it is fitted again.</summary>
    public event Action? Changed;

    internal Screen(int width, int height) => Resize(width, height);

    /// <summary>Each drawing tells the size of its canvas. Who never draws may turn the tablet here.</summary>
    public void Resize(int width, int height)
    {
        // a window dragged to nothing keeps the last shape
        if (width < 16 || height < 16 || (width == WindowWidth && height == WindowHeight)) return;
        (WindowWidth, WindowHeight) = (width, height);
        float aspect = Math.Clamp(width / (float)height, Narrowest, Widest);
        float w = Math.Min(width, height * aspect), h = Math.Min(height, width / aspect);
        View = new((width - w) / 2, (height - h) / 2, w, h);
        Events.Tell(Changed, heard => heard(), "the size of the screen");
    }

    /// <summary>A point of the window (y down, from the upper left) as a point of the view.</summary>
    internal Vector2 FromWindow(float x, float y) => new(x - View.X, WindowHeight - y - View.Y);
}
