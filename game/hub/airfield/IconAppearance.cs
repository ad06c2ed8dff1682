using Engine;

namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>Lets a sign grow in.</summary>
public sealed class IconAppearance : Component
{
    public void GetReady(float scale) => Node.SizeTo(scale, 1.4f).With(Eases.OutBack);
}
