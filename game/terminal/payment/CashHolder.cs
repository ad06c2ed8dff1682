using System.Diagnostics.CodeAnalysis;

namespace Game.Scripts.Money;

/// <summary>The outline that waits for one piece of money.</summary>
public sealed class CashHolder : Component
{
    public CashType _type;
    public int _value;
    public required Image _face;
    public required Collider _collider;

    public int Value => _value;
    public bool IsFree { get; private set; }
    public float Rotation { get => Whole(Node.Angle); set => Node.Angle = value; }

    internal static float Whole(float degrees) => (degrees % 360 + 360) % 360;
    internal static bool IsSameTurn(float a, float b) => Math.Abs(MathF.IEEERemainder(a - b, 360)) < 0.1f;

    public void Init() => IsFree = true;

    public void Setup(CashMoney money)
    {
        Init();
        _face.Picture = new Picture(money.Face.File).With(money.Type == CashType.Coin ? "coin:outline" : "note:outline");
        Node.NeedFrame().Size = new(money.Width, money.Height);
        (_type, _value, Rotation) = (money.Type, money.Value, money.Rotation);
    }

    public void Occupy()
    {
        _collider.Enabled = false;
        IsFree = false;
    }

    public bool IsFit(CashMoney? money) => money != null && money.Value == _value && money.Type == _type && IsSameTurn(money.Rotation, Rotation);

    public static bool TryGetFree(CashHolder[] holders, CashMoney money, [NotNullWhen(true)] out CashHolder? freeHolder)
    {
        freeHolder = Array.Find(holders, h => h.IsFree && h.IsFit(money));
        return freeHolder != null;
    }
}
