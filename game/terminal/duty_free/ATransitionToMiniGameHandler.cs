using AirportNew.CommonInterfaces;

namespace AirportNew.TransitionToMiniGameHandler;

/// <summary>Leads the view from a scene into a mini-game, and tells whoever waits how long that takes to begin.</summary>
public abstract class ATransitionToMiniGameHandler(float timeToDelay = 0) : ITransitional
{
    /// <summary>How much one sees of a picture that fades.</summary>
    protected const float visible = 1, invisible = 0;

    protected readonly float _timeToDelay = timeToDelay;
    protected float _timeToFade;

    public float GetTimeToDelay() => _timeToDelay;
    public abstract void MakeTransition();
}
