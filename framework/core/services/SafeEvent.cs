using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace ZUB;

/// <summary>
/// The event list of the services. A handler is listed once; one that throws is logged and dropped, and the others
/// still hear. No event at all behaves like an empty one: <c>changed = changed + handler;</c>
/// </summary>
public sealed class SafeEvent<T> where T : class
{
    LinkedList<T> invocationList = new();

    public SafeEvent()
    {
        if (!typeof(Delegate).IsAssignableFrom(typeof(T))) throw new ArgumentException("Supported Delegate types only.");
    }

    public SafeEvent(T call) : this() => invocationList.AddLast(call);

    public int Count => invocationList.Count;

    [return: NotNullIfNotNull(nameof(e)), NotNullIfNotNull(nameof(call))]
    public static SafeEvent<T>? operator +(SafeEvent<T>? e, T? call)
    {
        if (call == null) return e;
        e ??= new();
        if (!e.invocationList.Contains(call)) e.invocationList.AddLast(call);
        return e;
    }

    [return: NotNullIfNotNull(nameof(e))]
    public static SafeEvent<T>? operator -(SafeEvent<T>? e, T? call)
    {
        if (e != null && call != null) e.invocationList.Remove(call);
        return e;
    }

    public static implicit operator SafeEvent<T>(T call) => new(call);
    public static implicit operator bool(SafeEvent<T>? e) => e is { Count: > 0 };

    public void Invoke(params object?[] args)
    {
        for (var node = invocationList.First; node != null;)
        {
            // taken before the call, so that a call may take itself off
            var next = node.Next;
            try { ((Delegate)(object)node.Value).DynamicInvoke(args); }
            catch (TargetInvocationException e)
            {
                if (e.InnerException != null) Utils.LogException(e.InnerException, "SafeEvent");
                else Engine.Log.Error("SafeEvent remove with TargetInvocationException: " + e.Message);
                if (node.List != null) invocationList.Remove(node);
            }
            node = next;
        }
    }

    /// <summary>Calls everybody once. Who is added meanwhile waits for the next time.</summary>
    public void InvokeAndClear(params object?[] args)
    {
        if (Count == 0) return;
        var old = invocationList;
        invocationList = new();
        foreach (var call in old)
            try { ((Delegate)(object)call).DynamicInvoke(args); }
            catch (TargetInvocationException e)
            {
                if (e.InnerException != null) Utils.LogException(e.InnerException, "SafeEvent");
                else Engine.Log.Error("SafeEvent TargetInvocationException: " + e.Message);
            }
        old.Clear();
    }

    public void Clear() => invocationList.Clear();
    public List<T> CopyToList() => [.. invocationList];
    public T[] GetInvocationList() => [.. invocationList];
}
