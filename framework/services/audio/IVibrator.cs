namespace ZUB;

/// <summary>The part of a phone that shakes.</summary>
public interface IVibrator
{
    void Vibrate(long milliseconds);
    /// <summary>Pauses and shakes in turn, in milliseconds.</summary>
    void VibratePattern(long[] pattern);
    void Stop();
}
