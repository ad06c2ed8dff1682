using System.Diagnostics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Airport.App;

/// <summary>The game's window: shows what the game drew, tells it what the player does, and keeps the time.</summary>
sealed unsafe partial class Window : IDisposable
{
    static string Title => AirportGame.Title;
    // So many frames may be played without a picture to catch up, then one is drawn in any case.
    const int MostSkipped = 4;
    /// <summary>Frames without any change.</summary>
    const int LongStill = 60;

    SDL_Window* window;
    readonly WindowCanvas canvas;
    readonly long began = Stopwatch.GetTimestamp();
    double due;                 // when the next frame of the game is to be played, in seconds since the window opened
    int skipped, still;
    bool isStale = true, writes;

    public bool IsClosed { get; private set; }

    /// <param name="size">null: as large as the screen has room for.</param>
    /// <param name="card">Rather draws with the graphics card than in memory.</param>
    /// <exception cref="WrongStart">There is no display.</exception>
    public Window((int Width, int Height)? size, bool fullScreen, bool card)
    {
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);        // a touch must not come a second time as a mouse
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1"u8);         // when the game is started once more
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);  // the click that wakes the game is a tap, too
        SDL_SetAppMetadata(Title, null, "loffas-airport");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new WrongStart($"There is no display to open a window on ({SDL_GetError()}).");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);

        if (!card) SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        var (width, height) = size ?? Room();
        var full = fullScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0;
        canvas = Open(width, height, card, full) ?? Open(width, height, !card, full)
            ?? throw new WrongStart($"{Complaint.Words("no_window", "No window can be opened.")} ({SDL_GetError()})");
        SDL_SetWindowMinimumSize(window, 160, 120);
    }

    /// <summary>Nearly all that taskbars leave of the screen, in the shape of the pictures; the frame of the window needs some, too.</summary>
    static (int, int) Room()
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free)) return (1280, 720);
        float part = 0.9f * Math.Min(free.w / 16f, free.h / 9f);
        return ((int)(16 * part), (int)(9 * part));
    }

    WindowCanvas? Open(int width, int height, bool card, SDL_WindowFlags flags)
    {
        flags |= SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        window = SDL_CreateWindow(Title, width, height, card ? flags | SDL_WindowFlags.SDL_WINDOW_OPENGL : flags);
        if (window == null) return null;
        WindowCanvas? opened = card ? GlCanvas.Open(window) : MemoryCanvas.Open(window);
        if (opened == null) SDL_DestroyWindow(window);
        return opened;
    }

    /// <summary>The size of the picture. On a very large screen that is less than the window has.</summary>
    public (int Width, int Height) Pixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            double part = Math.Min(1, Math.Sqrt((double)canvas.MostPixels / Math.Max(1, width * height)));
            return ((int)(width * part), (int)(height * part));
        }
    }

    /// <summary>Pixels of the picture for each step of the mouse.</summary>
    float Density
    {
        get
        {
            int width, height;
            return SDL_GetWindowSize(window, &width, &height) && width > 0 ? (float)Pixels.Width / width : 1;
        }
    }

    public Margins SafeMargins
    {
        get
        {
            SDL_Rect safe;
            int width, height;
            if (!SDL_GetWindowSafeArea(window, &safe) || !SDL_GetWindowSize(window, &width, &height)) return default;
            float density = Density;
            return new(safe.x * density, safe.y * density, (width - safe.x - safe.w) * density, (height - safe.y - safe.h) * density);
        }
    }

    /// <summary>Shows a picture in the middle while the game itself is still being read: nobody should look at an empty window.</summary>
    public void Greet(Picture picture)
    {
        var (width, height) = Pixels;
        if (width < 1 || height < 1) return;
        float scale = height / 1080f;       // as large as the first scene shows it
        var drawn = Pictures.Drawn(picture, scale);
        var paper = canvas.Begin(width, height);
        paper.Save();
        paper.Translate(width / 2f, height / 2f);
        paper.Scale(scale);
        paper.DrawImage(drawn.For(paper), drawn.Place, new SKSamplingOptions(SKFilterMode.Linear));
        paper.Restore();
        canvas.Show();
    }

    bool Is(SDL_WindowFlags state) => (SDL_GetWindowFlags(window) & state) != 0;

    double Now => Stopwatch.GetElapsedTime(began).TotalSeconds;

    /// <summary>Draws what the last frame of the game left behind; false if it looks as before or there is no time.</summary>
    public bool Show(World world)
    {
        bool late = Now > due + Clock.FrameLength;
        if (late && skipped < MostSkipped)
        {
            skipped++;
            world.Missed++;
            return false;
        }
        skipped = 0;
        bool hidden = Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        var (width, height) = Pixels;
        if (hidden || width < 1 || height < 1) return false;
        // a picture that has long stood still is looked at less often, until somebody touches something
        bool looks = ++still < LongStill || still % 4 == 0;
        if (!isStale && !(looks && world.PictureChanged)) return false;
        still = 0;
        world.Draw(canvas.Begin(width, height), width, height);
        canvas.Show();
        isStale = false;
        return true;
    }

    /// <summary>Waits until it is time for the next frame, then tells the game what the player did meanwhile.</summary>
    public void Wait(World world)
    {
        due += Clock.FrameLength;
        double early = due - Now;
        if (early > 0) SDL_DelayNS((ulong)(early * 1e9));
        // After a long stop (a moved window, a laptop's lid) the game goes on where it was.
        else if (early < -(MostSkipped + 1) * Clock.FrameLength) due = Now;

        if (InputField.Focused != null != writes)
        {
            writes = !writes;
            if (writes) SDL_StartTextInput(window); else SDL_StopTextInput(window);
        }
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            still = 0;
            Hear(e, world);
        }
    }

    public string Name { set => SDL_SetWindowTitle(window, value); }

    public void ComeToFront()
    {
        if (Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) SDL_RestoreWindow(window);
        bool fillsScreen = Is(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
        SDL_RaiseWindow(window);
        if (fillsScreen) SDL_MaximizeWindow(window);        // raised by force, it gets smaller on Windows
    }

    /// <summary>The window is gone at once, however long the game takes to end.</summary>
    public void Hide() => SDL_HideWindow(window);

    /// <summary>The game was drawn elsewhere meanwhile, so what the window shows may be old.</summary>
    public void Refresh() => isStale = true;

    public void Dispose()
    {
        canvas.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
