using Brask.Extenders;
using ZUB.Audio;

namespace Brask;

/// <summary>A character's voice.</summary>
public sealed class SoundBehavior : Component
{
    /// <summary>Hears true when a phrase begins, and false when it ends.</summary>
    public Action<bool>? PlayTalkingAnimation;
    /// <summary>What it said last.</summary>
    public PlayingSound? Source { get; private set; }

    public bool IsTalking => Source != null && Source.IsPlaying();

    /// <summary>Says lines one after another. A routine can wait for the end; null when voices are switched off.</summary>
    public PlayingSound? Talk(params string[] clipsNames)
    {
        StopPlaying();
        return Source = AudioController.Play(clipsNames).Group(StreamGroup.VOICE).StartPhrase(PlayTalkingAnimation.InvokeSafe);
    }

    public PlayingSound TalkWithNoAnimation(params string[] clipsNames)
    {
        StopPlaying();
        return Source = AudioController.Play(clipsNames).Group(StreamGroup.VOICE).Start();
    }

    public void StopPlaying() => Source?.Stop();

    public void StopTalking()
    {
        StopPlaying();
        PlayTalkingAnimation.InvokeSafe(false);
    }
}
