namespace Brask.Extenders;

/// <summary>Calls to subscribers that may not be there.</summary>
public static class ActionFunkExtender
{
    public static bool HasSubscriptions(this Delegate? action) => action?.GetInvocationList().Length > 0;

    public static void InvokeSafe(this Action? action) => action?.Invoke();
    public static void InvokeSafe<T>(this Action<T>? action, T param) => action?.Invoke(param);
    public static void InvokeSafe<T1, T2>(this Action<T1, T2>? action, T1 param1, T2 param2) => action?.Invoke(param1, param2);

    /// <summary>The answer of the last subscriber; without one the default value.</summary>
    public static TResult? InvokeSafe<TResult>(this Func<TResult>? funk) => funk == null ? default : funk();
    /// <inheritdoc cref="InvokeSafe{TResult}(Func{TResult})"/>
    public static TResult? InvokeSafe<T, TResult>(this Func<T, TResult>? funk, T param) => funk == null ? default : funk(param);
    /// <inheritdoc cref="InvokeSafe{TResult}(Func{TResult})"/>
    public static TResult? InvokeSafe<T1, T2, TResult>(this Func<T1, T2, TResult>? funk, T1 param1, T2 param2) => funk == null ? default : funk(param1, param2);

    /// <summary>Calls only the subscribers that are methods of a component, switched on or not.</summary>
    public static void InvokeOnlyActiveBehaviours(this Action? action)
    {
        foreach (var call in Delegate.EnumerateInvocationList(action))
            if (call.Target is Component) call();
    }

    /// <inheritdoc cref="InvokeOnlyActiveBehaviours(Action)"/>
    public static void InvokeOnlyActiveBehaviours<T>(this Action<T>? action, T param)
    {
        foreach (var call in Delegate.EnumerateInvocationList(action))
            if (call.Target is Component) call(param);
    }

    /// <summary>Takes every copy of a subscriber off. Without the last one the variable is empty again.</summary>
    public static void UnsubscribeSafe<T>(ref T? action, T? desubscriber) where T : Delegate => action = (T?)Delegate.RemoveAll(action, desubscriber);
}
