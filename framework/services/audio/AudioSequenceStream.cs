namespace ZUB.Audio;

/// <summary>Plays clips one after the other with pauses between them, once or several times.</summary>
public sealed class AudioSequenceStream : IEnumerator
{
    readonly AudioStream stream;
    readonly float[]? intervals;
    internal readonly Clip?[] clips;
    internal readonly float length;
    internal int repeats;
    int index;
    bool delayNow = true;

    internal AudioSequenceStream(AudioStream stream, AudioHandler request)
    {
        this.stream = stream;
        clips = request.audio_clips!;
        intervals = request.intervals;
        repeats = request.repeats;
        length = request.FullLength();
    }

    public object? Current { get; private set; }

    public bool MoveNext()
    {
        if (delayNow && index < intervals?.Length)
        {
            delayNow = false;
            Current = stream.Source.IgnoresPause ? Wait.RealSeconds(intervals[index]) : Wait.Seconds(intervals[index]);
            return true;
        }
        Current = null;
        if (index < clips.Length) PlayNext();
        else if (repeats is 0 or 1)
        {
            stream.CompleteStream();
            return false;
        }
        else
        {
            repeats = Math.Max(repeats - 1, -1);
            Reset();
        }
        return true;
    }

    void PlayNext()
    {
        delayNow = true;
        if (clips[index++] is not { } clip) return;
        stream.Source.Clip = clip;
        stream.Source.Time = 0;
        stream.Source.Play();
        Current = new WaitForEndAudio(stream);
    }

    public void Reset()
    {
        index = 0;
        delayNow = true;
    }
}
