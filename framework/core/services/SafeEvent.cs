using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace ZUB;

/// <summary>
/// The event list of the services. A handler is listed once; one that throws is logged and dropped, and the others
/// still hear. No event at all behaves like an empty one: <c>changed = changed + handler;</c>
/// </summary>
public sealed class SafeEvent<T> where T : class
{
    List<T> invocationList = [];

    public SafeEvent()
    {
        if (!typeof(Delegate).IsAssignableFrom(typeof(T))) throw new ArgumentException("Supported Delegate types only.");
    }

    public SafeEvent(T call) : this() => invocationList.Add(call);

    public int Count => invocationList.Count;

    [return: NotNullIfNotNull(nameof(e)), NotNullIfNotNull(nameof(call))]
    public static SafeEvent<T>? operator +(SafeEvent<T>? e, T? call)
    {
        if (call == null) return e;
        e ??= new();
        if (!e.invocationList.Contains(call)) e.invocationList.Add(call);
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
        var heard = new List<T>(Count);
        T? Next() => invocationList.Find(c => !heard.Contains(c));
        for (var call = Next(); call != null;)
        {
            heard.Add(call);
            var next = Next();      // before the call: what the last one adds waits for the next time
            if (!Try(call, args, "SafeEvent remove with TargetInvocationException: ")) invocationList.Remove(call);
            // a call may take others off as well
            call = next == null || invocationList.Contains(next) ? next : Next();
        }
    }

    /// <summary>Calls everybody once. Who is added meanwhile waits for the next time.</summary>
    public void InvokeAndClear(params object?[] args)
    {
        if (Count == 0) return;
        var old = invocationList;
        invocationList = [];
        foreach (var call in old) Try(call, args, "SafeEvent TargetInvocationException: ");
    }

    static bool Try(T call, object?[] args, string complaint)
    {
        try
        {
            ((Delegate)(object)call).DynamicInvoke(args);
            return true;
        }
        catch (TargetInvocationException e)
        {
            if (e.InnerException != null) Utils.LogException(e.InnerException, "SafeEvent");
            else Engine.Log.Error(complaint + e.Message);
            return false;
        }
    }

    public void Clear() => invocationList.Clear();
    public List<T> CopyToList() => [.. invocationList];
    public T[] GetInvocationList() => [.. invocationList];
}
