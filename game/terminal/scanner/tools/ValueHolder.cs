namespace Brask;

/// <summary>A value that somebody hears of when it is set. It can be used like the value itself; two holders of one kind are equal when their values are.</summary>
public abstract class ValueHolder<T>
{
    public abstract T Value { get; set; }

    public static implicit operator T(ValueHolder<T> holder) => holder.Value;
    public static bool operator ==(ValueHolder<T>? propA, ValueHolder<T>? propB) => propA is null ? propB is null : propA.Equals(propB);
    public static bool operator !=(ValueHolder<T>? propA, ValueHolder<T>? propB) => !(propA == propB);

    public override bool Equals(object? obj) =>
        obj is ValueHolder<T> other && other.GetType() == GetType() && EqualityComparer<T>.Default.Equals(Value, other.Value);

    public override int GetHashCode() => Value?.GetHashCode() ?? 0;
}
