using Brask.Extenders;

namespace Brask;

/// <summary>Tells of every value that it is given, also when it is the old one again.</summary>
public sealed class TransferableProp<T> : ValueHolder<T>
{
    T _value;

    public event Action<T>? OnValueChanged;

    public TransferableProp(T startValue = default!) => _value = startValue;

    public override T Value
    {
        get => _value;
        set
        {
            _value = value;
            OnValueChanged.InvokeSafe(value);
        }
    }
}
