using System.Diagnostics.CodeAnalysis;

namespace Brask.InputManagement.Local;

/// <summary>Where something was touched, and what.</summary>
public sealed class LocalInputParam(Node obj, Vector3 position)
{
    public Vector3 Position = position;
    public Node Object = obj;
}

/// <summary>Looks for input on things of the world.</summary>
public abstract class LocalInputChecker<TLocalInputChecker, PControllParams> : InputChecker<TLocalInputChecker, PControllParams>
    where TLocalInputChecker : LocalInputChecker<TLocalInputChecker, PControllParams>, new()
{
    /// <summary>What was touched last.</summary>
    protected LocalInputResponder<TLocalInputChecker, PControllParams>? Responder;

    /// <summary>What lies under the finger and responds.</summary>
    public bool TryGetResponderByCollider([NotNullWhen(true)] out LocalInputResponder<TLocalInputChecker, PControllParams>? responder)
    {
        var input = World.Current.Input;
        responder = input.Under(input.Position, out _)?.Get<LocalInputResponder<TLocalInputChecker, PControllParams>>();
        if (responder is { Enabled: false }) responder = null;
        return responder != null;
    }
}

/// <summary>A thing of the world that responds. It listens to presses only to be found under a finger.</summary>
public abstract class LocalInputResponder<TLocalInputChecker, PCheckerParams> : InputResponder<TLocalInputChecker, PCheckerParams>, IPress
    where TLocalInputChecker : LocalInputChecker<TLocalInputChecker, PCheckerParams>, new()
{
    public bool IsAllowed { get; set; }

    protected override void OnWake()
    {
        base.OnWake();
        if (Get<Collider>() == null) Node.Add(new Collider());
        IsAllowed = true;
    }

    void IPress.OnPress(Touch touch) { }
}
