using Airport.Cabin;

namespace Airport.Feeding;

/// <summary>The cloud of a wish at the older lunch. It shivers now and then: a tap on it counts like one on the seat.</summary>
public sealed class FP_CloudPromptObject : FloatingSign, IPress
{
    public required Sprite _wishItem;
    public readonly Signal OnTap = new();

    protected override void Beckon() =>
        Tween.Share(Node, t => Node.LocalAngle = 7 * MathF.Sin(6 * t * MathF.Tau) * Math.Max(0, 1 - 3 * t), 1.6f).With(Eases.Linear).Loop();

    public void OnPress(Touch touch) => OnTap.Raise();
}
