using System.Diagnostics;

namespace Airport.App;

/// <summary>How fast the game starts and runs and what it needs: one line for the start and one for each scene.</summary>
sealed class Figures(World world)
{
    readonly Process process = Process.GetCurrentProcess();
    readonly CurtainFigures curtain = new();
    Scene? scene;
    int frames, drawn;
    long mark = Stopwatch.GetTimestamp();
    double thinking, longestThought, drawing, longestDrawing, began, processor;

    /// <summary>Tells how long ago the system started this program.</summary>
    public static void Reached(string what) =>
        Log.Info(FormattableString.Invariant($"{what} after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s"));

    /// <summary>A frame of the game was played since the last call of <see cref="Waited"/>.</summary>
    public void Played()
    {
        if (world.Scenes.Active != scene) Begin();
        frames++;
        double took = Lap();
        curtain.Worked(took);
        thinking += took;
        longestThought = Math.Max(longestThought, took);
    }

    public void Drawn()
    {
        drawn++;
        double took = Lap();
        curtain.Worked(took);
        curtain.Drawn();
        drawing += took;
        longestDrawing = Math.Max(longestDrawing, took);
    }

    public void Waited()
    {
        Lap();
        curtain.FrameEnds();
    }

    double Lap()
    {
        long now = Stopwatch.GetTimestamp();
        double took = Stopwatch.GetElapsedTime(mark, now).TotalMilliseconds;
        mark = now;
        return took;
    }

    void Begin()
    {
        Tell();
        scene = world.Scenes.Active;
        frames = drawn = 0;
        thinking = longestThought = drawing = longestDrawing = 0;
        began = Environment.TickCount64 / 1000.0;
        process.Refresh();
        processor = process.TotalProcessorTime.TotalSeconds;
    }

    /// <summary>Tells about the scene that played until now.</summary>
    public void Tell()
    {
        double seconds = Environment.TickCount64 / 1000.0 - began;
        if (scene == null || frames < 2 || seconds <= 0) return;
        process.Refresh();
        Log.Info(FormattableString.Invariant($"""
            {scene.Name}: {frames / seconds:0} frames a second, {drawn / seconds:0} of them drawn; thinking {thinking / frames:0.0} ms (longest {longestThought:0}), drawing {drawing / Math.Max(drawn, 1):0.0} ms (longest {longestDrawing:0}); {(process.TotalProcessorTime.TotalSeconds - processor) / seconds:0 %} of one core, {process.WorkingSet64 >> 20} MB, {Pictures.Bytes >> 20} MB of them pictures
            """));
    }
}
