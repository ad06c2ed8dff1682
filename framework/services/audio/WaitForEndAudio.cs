namespace ZUB.Audio;

/// <summary>Lets a routine wait until a source has come to its end. A pause does not end it.</summary>
public sealed class WaitForEndAudio(AudioStream stream) : IEnumerator
{
    public object? Current => null;

    public bool MoveNext()
    {
        if (!stream) return false;
        if (stream.FollowsTime) stream.SetPitch(stream.pitch_self);     // the game's time may have changed its speed
        return stream.paused || stream.Source.IsPlaying || stream.Source.TimeSamples != 0;
    }

    public void Reset() { }
}
