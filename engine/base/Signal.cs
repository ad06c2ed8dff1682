namespace Engine;

/// <summary>
/// An event between things in a scene. Whoever listens names the owner, since a lambda does not know it:
/// <c>bag.onTaken.Add(this, Release)</c>. Listeners hear in the order in which they came; one whose owner is gone
/// is dropped; one that throws is logged and does not silence the rest. Without an owner one listens until it is taken off.
/// </summary>
public class Signal
{
    readonly Signal<bool> inner = new();

    public void Add(Component? owner, Action listener) => inner.Add(owner, listener, _ => listener());
    public void Remove(Action listener) => inner.RemoveKey(listener);
    public void RemoveAll(Component owner) => inner.RemoveAll(owner);
    public void Clear() => inner.Clear();
    public void Raise() => inner.Raise(true);
    public bool HasListeners => inner.HasListeners;
}

/// <inheritdoc cref="Signal"/>
public class Signal<T>
{
    readonly record struct Listener(Component? Owner, Delegate Key, Action<T> Call)
    {
        public bool IsThere => Owner == null || Owner.Alive();
    }

    // replaced as a whole at every change: raising walks over the listeners of that moment
    Listener[] listeners = [];

    public void Add(Component? owner, Action<T> listener) => Add(owner, listener, listener);
    public void Remove(Action<T> listener) => RemoveKey(listener);
    public void RemoveAll(Component owner) => listeners = Array.FindAll(listeners, l => l.Owner != owner);
    public void Clear() => listeners = [];
    public bool HasListeners => Array.Exists(listeners, l => l.IsThere);

    public void Raise(T value)
    {
        var heard = listeners;
        bool someGone = false;
        foreach (var l in heard)
        {
            if (!l.IsThere) { someGone = true; continue; }
            // taken off by a listener before it: no longer wants to hear
            if (heard != listeners && Array.IndexOf(listeners, l) < 0) continue;
            try { l.Call(value); }
            catch (Exception e) { Log.Error($"a listener of {l.Owner} threw", e); }
        }
        if (someGone) listeners = Array.FindAll(listeners, l => l.IsThere);
    }

    // some signals outlive many scenes and are raised in few of them: whoever comes clears out the dead
    internal void Add(Component? owner, Delegate key, Action<T> call) => listeners = [.. listeners.Where(static l => l.IsThere), new(owner, key, call)];
    internal void RemoveKey(Delegate key) => listeners = Array.FindAll(listeners, l => !l.Key.Equals(key));
}
