namespace Engine;

/// <summary>The one clock. Scaled time stands still while <see cref="Scale"/> is 0 (a pause), real time never does.</summary>
public static class Time
{
    static Clock Clock => World.Current.Clock;

    /// <summary>Seconds of this frame in scaled time.</summary>
    public static float Delta => Clock.Delta;
    /// <summary>Seconds of this frame in real time.</summary>
    public static float RealDelta => Clock.RealDelta;
    /// <summary>Scaled seconds since the start of the game.</summary>
    public static double Now => Clock.Now;
    /// <summary>Real seconds since the start of the game.</summary>
    public static double RealNow => Clock.RealNow;
    /// <summary>Date and hour, which go on while the game is closed.</summary>
    public static DateTime OnTheWall => World.Current.Options.Platform.Clock();
    /// <summary>How many frames have begun.</summary>
    public static int Frame => Clock.Frame;
    public static float Scale { get => Clock.Scale; set => Clock.Scale = Math.Clamp(value, 0, 100); }
    /// <summary>Length of a fixed step.</summary>
    public const float FixedDelta = 0.02f;
}

public sealed class Clock
{
    /// <summary>The game thinks 60 times a second, whatever the display does.</summary>
    public const double FrameLength = 1 / 60.0;

    public float Scale = 1;
    public float Delta { get; private set; }
    public float RealDelta { get; private set; }
    public double Now { get; private set; }
    public double RealNow { get; private set; }
    public int Frame { get; private set; }

    double fixedRest;

    internal void NextFrame()
    {
        Frame++;
        RealDelta = (float)FrameLength;
        Delta = RealDelta * Scale;
        RealNow += FrameLength;
        Now += FrameLength * Scale;
        fixedRest += FrameLength * Scale;
    }

    internal bool TakeFixedStep()
    {
        if (fixedRest < Time.FixedDelta) return false;
        fixedRest -= Time.FixedDelta;
        return true;
    }
}
