using Brask.Extenders;

namespace Brask;

/// <summary>Ready-made pulses: "look here!"</summary>
public class TransformInstruments
{
    /// <summary>Larger, back, smaller and back, in 0.8 s.</summary>
    public static IEnumerator PulseOnce(Node obj)
    {
        yield return obj.PulseSize(Pulse(obj.Scale, 0.2f, 0.2f));
    }

    /// <summary>Until it is stopped, at any size: whoever stops it gives the thing its own size back.</summary>
    public static IEnumerator PulseEternally(Node obj)
    {
        yield return obj.PulseSizeCycle(Pulse(obj.Scale, 0.1f, 0.5f));
    }

    /// <summary>In the end it has its own size again, also in the middle of a pulse.</summary>
    public static IEnumerator PulseForTime(Node obj, float seconds)
    {
        var own = obj.Scale;
        yield return OverTime.Show(obj, seconds, t => obj.Scale = own * (1 + 0.1f * Triangle(t * seconds / 2)), arrives: false);
        if (obj.Alive()) obj.Scale = own;
    }

    static (Vector2, float)[] Pulse(Vector2 own, float by, float seconds) => [(own * (1 + by), seconds), (own, seconds), (own * (1 - by), seconds), (own, seconds)];

    /// <summary>Up to 1, down to −1 and back to 0, in straight lines.</summary>
    static float Triangle(float round) => 1 - 4 * MathF.Abs((round + 0.25f) % 1 - 0.5f);
}
