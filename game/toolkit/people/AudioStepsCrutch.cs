namespace Airport;

/// <summary>Footsteps from a source on the same node, perhaps after another sound.</summary>
public sealed class AudioStepsCrutch : Component
{
    AudioSource? _steps;
    string _clipName = "";
    float _beforeDelay, _afterDelay;

    protected override void OnStart() => _steps = Get<AudioSource>();

    public void Play(string clip, float before, float after)
    {
        (_clipName, _beforeDelay, _afterDelay) = (clip, before, after);
        Run(PlaySteps());
    }

    public void Play(float after)
    {
        _afterDelay = after;
        Run(PlayStepsShop());
    }

    IEnumerator PlaySteps()
    {
        yield return _beforeDelay;
        AudioController.PlaySound(_clipName);
        yield return PlayStepsShop();
    }

    IEnumerator PlayStepsShop()
    {
        if (_steps != null) _steps.Mute = StreamGroup.FX.Container().IsMuted();      // the switch for effects is meant for steps, too
        _steps?.Play();
        yield return _afterDelay;
        _steps?.Stop();
    }
}
