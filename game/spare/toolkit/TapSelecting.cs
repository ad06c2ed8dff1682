using Brask.Extenders;

namespace Brask.InputManagement.Local;

/// <summary>Tells a short tap on a thing from a stroke over it.</summary>
public sealed class Tap_Selecting : LocalInputChecker<Tap_Selecting, LocalInputParam>
{
    /// <summary>A finger that moved this share of the view did not tap.</summary>
    const float Stroke = 0.05f;

    /// <summary>In shares of the view; null while no press counts.</summary>
    Vector2? _mouseDownPos;
    Touch? touch;

    static Vector2 Finger
    {
        get
        {
            var view = World.Current.Screen.View;
            return World.Current.Input.Position / new Vector2(view.Width, view.Height);
        }
    }

    public bool IsScreenPositionOverUI(Vector2 position)
    {
        World.Current.Input.Under(position, out bool control);
        return control;
    }

    public override void ReadControll()
    {
        var input = World.Current.Input;
        touch = input.Touch ?? touch;
        if (input.WasPressed && !IsScreenPositionOverUI(input.Position)) _mouseDownPos ??= Finger;
        if (!input.WasReleased || _mouseDownPos is not { } pressed) return;
        _mouseDownPos = null;
        if (touch is { Lost: true }) return;        // the window took the finger away
        if (Vector2.Distance(pressed, Finger) >= Stroke || IsScreenPositionOverUI(input.Position) || !TryGetResponderByCollider(out var responder)) return;
        Responder = responder;
        responder.OnStart(new(responder.Node, new(Camera.Main?.ToWorld(input.Position) ?? default, 0)));
    }
}

/// <summary>A thing that can be chosen by a tap.</summary>
public sealed class SelectableBehaviour : LocalInputResponder<Tap_Selecting, LocalInputParam>
{
    public Action<LocalInputParam> Selected = _ => { };

    public override void OnStart(LocalInputParam param) => Selected.InvokeSafe(param);
    public override void OnContinue(LocalInputParam param) { }
    public override void OnFinish(LocalInputParam param) { }

    /// <summary>As if a finger had tapped it.</summary>
    public void SimulateSelecting() => OnStart(new(Node, Node.Position));
}
