namespace Engine;

/// <summary>
/// A static value that belongs to one running game. Tests play many games in one process, several at a time:
/// a plain static would leak from one into the next, this one starts afresh in each.
/// <code>static readonly PerRun&lt;int&gt; landed = new();   landed.Value++;</code>
/// </summary>
public sealed class PerRun<T>(Func<T>? first = null)
{
    readonly int slot = World.NextSlot();

    public T Value
    {
        get => Find().Value;
        set => Find().Value = value;
    }

    Box Find()
    {
        ref object? place = ref World.Current.Slot(slot);
        if (place is Box box) return box;
        box = new Box { Value = first == null ? default! : first() };
        // "first" may have made room for other values meanwhile, so look the place up again
        World.Current.Slot(slot) = box;
        return box;
    }

    sealed class Box { public required T Value; }
}
