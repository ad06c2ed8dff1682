using ZUB.Audio;

namespace Airport.Cabin;

/// <summary>Rings again and again while the animator of its node is in one state. All sounds are softer meanwhile.</summary>
public abstract class RingsInState(string sound, float volume, float seconds) : Component
{
    public required string state;
    Hush hush = null!;
    float _time;

    protected override void OnWake() => hush = Node.Add(new Hush { music = false, share = 0.4f, Enabled = false });
    protected override void OnDisable() => hush.Enabled = false;

    protected override void OnUpdate()
    {
        hush.Enabled = Get<Animator>()?.Current == state;
        if (hush.Enabled && _time <= 0) AudioController.PlaySound(sound, volume_override: volume);
        _time += Time.Delta;
        if (_time >= seconds || !hush.Enabled) _time = 0;
    }
}

/// <summary>For the card over a seat.</summary>
public sealed class TicketBehaviour() : RingsInState("kartochka nad sideniem", 0.5f, 0.5f);
/// <summary>For the lamp of somebody who calls.</summary>
public sealed class AlarmBehaviour() : RingsInState("serena", 1, 1.7f);
