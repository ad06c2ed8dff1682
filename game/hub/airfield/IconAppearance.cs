namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>Lets a sign grow in, also when it was away for a while.</summary>
public sealed class IconAppearance : Component
{
    float full;

    protected override void OnEnable()
    {
        if (full > 0) GetReady(full);
    }

    public void GetReady(float scale)
    {
        full = scale;
        Node.Size = 0;
        Node.SizeTo(scale, 1.4f).With(Eases.OutBack);
    }

    /// <summary>Draws the eye. A sign that still grows, or was just tapped, does so already.</summary>
    public void Hop()
    {
        if (!Tween.IsRunning(Node)) Node.PunchSize(0.22f, 0.7f, 2);
    }
}
