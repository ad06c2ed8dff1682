using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Airport.App;

/// <summary>The window's picture: something to draw on, and a way to bring it to the screen.</summary>
abstract class WindowCanvas : IDisposable
{
    protected SKSurface? Surface;
    int width, height;

    public SKCanvas Begin(int newWidth, int newHeight)
    {
        if (Surface == null || width != newWidth || height != newHeight)
        {
            Surface?.Dispose();
            Surface = Create(width = newWidth, height = newHeight);
        }
        return Surface.Canvas;
    }

    /// <summary>More would be slow.</summary>
    public virtual int MostPixels => int.MaxValue;
    protected abstract SKSurface Create(int width, int height);
    public abstract void Show();
    public virtual void Dispose() => Surface?.Dispose();
}

/// <summary>Draws with the graphics card.</summary>
sealed unsafe class GlCanvas : WindowCanvas
{
    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GRContext skia;

    GlCanvas(SDL_Window* window, SDL_GLContextState* context, GRContext skia)
    {
        this.window = window;
        this.context = context;
        this.skia = skia;
    }

    /// <summary>
    /// Without one, a program would play the card: no faster than <see cref="MemoryCanvas"/>, but with more than twice
    /// the work and 100 MB more.
    /// </summary>
    public static bool HasCard => !OperatingSystem.IsLinux() || File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg")
        || (Directory.Exists("/dev/dri") && Directory.EnumerateFiles("/dev/dri", "render*").Any());

    public static GlCanvas? Open(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context == null) return null;
        SDL_GL_SetSwapInterval(1);
        var gl = GRGlInterface.Create();
        if (gl != null && GRContext.CreateGl(gl) is { } skia) return new(window, context, skia);
        SDL_GL_DestroyContext(context);
        return null;
    }

    protected override SKSurface Create(int width, int height)
    {
        // what a flight through pictures leaves behind goes soon
        skia.SetResourceCacheLimit(16L * 4 * width * height);
        const uint rgba8 = 0x8058;
        using var target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, rgba8));
        return SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    public override void Show()
    {
        skia.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        base.Dispose();
        skia.Dispose();
        SDL_GL_DestroyContext(context);
    }
}

/// <summary>Draws in memory and hands the finished picture to the window, which stretches it on a very large screen.</summary>
sealed unsafe class MemoryCanvas : WindowCanvas
{
    readonly SDL_Window* window;
    SDL_Surface* pixels;

    MemoryCanvas(SDL_Window* window) => this.window = window;

    /// <summary>None, if this system shows only what a card has drawn.</summary>
    public static MemoryCanvas? Open(SDL_Window* window) => SDL_GetWindowSurface(window) == null ? null : new(window);

    public override int MostPixels => 1920 * 1080;

    protected override SKSurface Create(int width, int height)
    {
        SDL_DestroySurface(pixels);
        pixels = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        return SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
    }

    public override void Show()
    {
        var shown = SDL_GetWindowSurface(window);
        if (shown->w == pixels->w && shown->h == pixels->h) SDL_BlitSurface(pixels, null, shown, null);
        else SDL_BlitSurfaceScaled(pixels, null, shown, null, SDL_ScaleMode.SDL_SCALEMODE_LINEAR);
        SDL_UpdateWindowSurface(window);
    }

    public override void Dispose()
    {
        base.Dispose();
        SDL_DestroySurface(pixels);
    }
}
