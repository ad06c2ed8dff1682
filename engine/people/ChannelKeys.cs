namespace Engine;

/// <summary>How a value flows from one key to the next.</summary>
enum Flow
{
    /// <summary>A smooth curve through the keys that never overshoots them.</summary>
    Soft,
    /// <summary>Evenly.</summary>
    Line,
    /// <summary>Quick start, soft landing.</summary>
    Fast,
    /// <summary>Falls.</summary>
    Heavy,
    /// <summary>Jumps at the next key.</summary>
    Hold,
}

sealed record ChannelKey(float Time, ChannelValue Value, Flow Flow = Flow.Soft);

/// <summary>The keys of one channel, ready to be asked for any moment.</summary>
sealed class ChannelKeys
{
    readonly ChannelKey[] keys;
    readonly ChannelValue[] slopes;

    /// <param name="round">The last key flows into the first one.</param>
    public ChannelKeys(IReadOnlyList<ChannelKey> track, float seconds, bool round)
    {
        int n = track.Count;
        ChannelKey At(int i)
        {
            if (!round) return track[Math.Clamp(i, 0, n - 1)];
            int rounds = (int)Math.Floor(i / (double)n);
            return track[i - rounds * n] with { Time = track[i - rounds * n].Time + rounds * seconds };
        }
        // one key more at each end, so that every moment of a round lies between two keys
        int first = round ? -1 : 0, last = round ? n : n - 1;
        keys = new ChannelKey[last - first + 1];
        slopes = new ChannelValue[keys.Length];
        for (int i = first; i <= last; i++)
        {
            keys[i - first] = At(i);
            slopes[i - first] = Slope(At(i - 1), At(i), At(i + 1));
        }
    }

    public ChannelValue At(float time)
    {
        int i = keys.Length - 1;
        while (i > 0 && keys[i].Time > time) i--;
        ChannelKey a = keys[i];
        if (i == keys.Length - 1 || a.Flow == Flow.Hold || time <= a.Time) return a.Value;
        ChannelKey b = keys[i + 1];
        float span = b.Time - a.Time, s = (time - a.Time) / span;
        switch (a.Flow)
        {
            case Flow.Fast: s = 1 - (1 - s) * (1 - s) * (1 - s); break;
            case Flow.Heavy: s *= s; break;
            case Flow.Soft:
                float s2 = s * s, s3 = s2 * s;
                return a.Value + (b.Value - a.Value) * (3 * s2 - 2 * s3) + slopes[i] * ((s3 - 2 * s2 + s) * span) + slopes[i + 1] * ((s3 - s2) * span);
        }
        return ChannelValue.Between(a.Value, b.Value, s);
    }

    static ChannelValue Slope(ChannelKey before, ChannelKey key, ChannelKey after)
    {
        float t0 = key.Time - before.Time, t1 = after.Time - key.Time;
        if (t0 <= 0 || t1 <= 0) return default;
        ChannelValue a = (key.Value - before.Value) * (1 / t0), b = (after.Value - key.Value) * (1 / t1);
        return new(Mean(a.Turn, b.Turn), Mean(a.X, b.X), Mean(a.Y, b.Y));

        // flat wherever the way turns back, else the gentler of the two counts more: so nothing overshoots
        static float Mean(float a, float b) => a * b <= 0 ? 0 : 2 * a * b / (a + b);
    }
}
