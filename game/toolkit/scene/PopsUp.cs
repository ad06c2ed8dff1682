namespace Airport;

/// <summary>Whenever its node is switched on, it swells in with a small overshoot.</summary>
public sealed class PopsUp : Component
{
    public float seconds = 0.35f;

    protected override void OnEnable()
    {
        Tween.Kill(Node);
        Node.Size = 0.5f;
        Node.SizeTo(1, seconds).With(Eases.OutBack).Real();
    }
}
