using ZUB.Audio;

namespace Airport.Classic.Customs;

/// <summary>The belt: it brings a bag into the machine, and later out of the picture.</summary>
public sealed class TrackController1 : Component, IPauseScene
{
    /// <summary>Where it stops with the bag in the machine, and with the bag out of every window.</summary>
    const float machine = 11, outside = 22;
    const float ride = 2;

    public required Node track;
    float start;
    Tween? tweener;
    PlayingSound? rumble;

    public bool Pause { get; private set; }

    protected override void OnWake() => start = track.Place.X;

    // time goes on until the pause board hangs; the belt stands at once
    public void OnPauseEnter()
    {
        Pause = !Pause;
        tweener?.Pause(Pause);
        rumble?.Pause(Pause);
    }

    public IEnumerator MoveToXRay()
    {
        track.Place = track.Place with { X = start };
        return MoveTo(machine);
    }

    public IEnumerator MoveToEnd() => MoveTo(outside);

    IEnumerator MoveTo(float x)
    {
        rumble = AudioController.PlaySound("classic/belt_loop", loop: true);
        yield return tweener = track.MoveXTo(x, ride).Pause(Pause);
        rumble.Stop();
    }
}
