namespace Airport.DemandingPassenger;

/// <summary>The lamp of a classic passenger. It rings until it is tapped, and glows until somebody comes.</summary>
public sealed class Alarm : Component, IPress
{
    const string chime = "serena";

    /// <summary>The first one smiles, the last one is quite cross.</summary>
    public required Node[] _listLamps;

    public bool IsAnswered { get; private set; }
    public bool IsRinging => Node.On && !IsAnswered;

    public void Ring(bool isVeryHarmful)
    {
        foreach (var lamp in _listLamps) lamp.On = lamp == (isVeryHarmful ? _listLamps[^1] : _listLamps[0]);
        Node.On = true;
        AudioController.PlaySound(chime, loop: true);
    }

    public void OnPress(Touch touch)
    {
        if (IsAnswered) return;
        IsAnswered = true;
        AudioController.StopSound(chime);
        AudioController.PlaySound("knopka 1");
        Node.PunchSize(-0.1f, 0.3f);
    }
}
