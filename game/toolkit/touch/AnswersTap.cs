namespace Airport;

/// <summary>Hops a little under a finger: while others talk a child finds out who and what notices it. People laugh.</summary>
public sealed class AnswersTap : Component, IPress
{
    /// <summary>What a thing lets hear.</summary>
    public string sound = "tap_bag";

    protected override void OnWake() { if (Get<Collider>() == null) Node.Add(new Collider()); }

    public void OnPress(Touch touch)
    {
        if (Time.Scale == 0) return;
        Node.PunchSize(0.08f, 0.6f, swings: 3);
        if (Get<FigureRenderer>()?.Figure is { } person) AudioController.PlaySound(Laughs.Of(person.Costume), volume_override: Laughs.Loudness);
        else AudioController.PlaySound(sound);
    }
}
