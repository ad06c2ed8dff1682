using SkiaSharp;

namespace Airport.App;

/// <summary>
/// Pictures of a game without a window: a single one, or many small ones on a sheet, with the second of the game
/// written on each. One look at a sheet tells how a scene goes.
/// </summary>
sealed class Film(World world, string folder, double every)
{
    const int Columns = 5, Rows = 6, Width = 384, Gap = 4;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly int height = Width * world.Screen.WindowHeight / world.Screen.WindowWidth;
    SKSurface? sheet;
    int taken, sheets, frames;

    public static SKImage Take(World world)
    {
        var (width, height) = (world.Screen.WindowWidth, world.Screen.WindowHeight);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        world.Draw(surface.Canvas, width, height);
        return surface.Snapshot();
    }

    public static void Save(SKImage image, string file)
    {
        try
        {
            if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
            using var data = image.Encode(SKEncodedImageFormat.Png, 100);
            using var to = File.Create(file);
            data.SaveTo(to);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw new WrongStart($"The picture {file} cannot be written."); }
    }

    /// <summary>To be called after every frame of the game.</summary>
    public void Roll()
    {
        double now = frames++ * Clock.FrameLength;
        if (now < (taken + Rows * Columns * sheets) * every - 1e-6) return;
        sheet ??= SKSurface.Create(new SKImageInfo(Columns * (Width + Gap) + Gap, Rows * (height + Gap) + Gap));
        if (taken == 0) sheet.Canvas.Clear(SKColors.White);
        var place = SKRect.Create(Gap + taken % Columns * (Width + Gap), Gap + taken / Columns * (height + Gap), Width, height);
        using var image = Take(world);
        sheet.Canvas.DrawImage(image, place, smooth);
        var second = new TextStyle { Size = 26, Bold = true, OutlineWidth = 3, Align = TextAlign.Left };
        TextBlock.Layout(FormattableString.Invariant($"{now:0.##}"), second, 0, 0).Draw(sheet.Canvas, place.Left + 6, place.Top + 4);
        if (++taken == Columns * Rows) Finish();
    }

    /// <summary>Writes the sheet that was begun.</summary>
    public void Finish()
    {
        if (sheet == null || taken == 0) return;
        int rows = (taken + Columns - 1) / Columns;
        using var image = sheet.Snapshot(new SKRectI(0, 0, Columns * (Width + Gap) + Gap, rows * (height + Gap) + Gap));
        Save(image, Path.Combine(folder, $"{++sheets:00}.png"));
        taken = 0;
    }
}
