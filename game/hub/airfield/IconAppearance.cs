using Engine;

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
}
