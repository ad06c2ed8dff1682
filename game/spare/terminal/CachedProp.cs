namespace Brask;

/// <summary>Hands every new value on, for example to a text, and remembers it, so that nobody has to ask there.</summary>
public sealed class CachedProp<T> : ValueHolder<T>
{
    readonly Action<T> _setMethod;
    T _cachedValue = default!;

    public CachedProp(T startValue, Action<T> setMethod)
    {
        _setMethod = setMethod;
        Value = startValue;
    }

    public override T Value
    {
        get => _cachedValue;
        set
        {
            _setMethod(value);
            _cachedValue = value;
        }
    }

    public override int GetHashCode() => unchecked(base.GetHashCode() + _setMethod.GetHashCode());
}
