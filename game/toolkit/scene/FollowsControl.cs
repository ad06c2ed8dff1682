namespace Airport;

/// <summary>Keeps a point of the world where a control is seen on the screen, so that things can fly to it.</summary>
public sealed class FollowsControl : Component
{
    public required Node control;

    protected override void OnWake() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (control.GetAbove<Canvas>() is not { } canvas || Camera.Main is not { } camera) return;
        var m = canvas.ToScreen(control);
        Node.Place = camera.ToWorld(Vector2.Transform(control.Frame?.Area.Centre ?? default, m));
    }
}
