/// <summary>Puts a panel at the middle of the right edge of the view, however wide the window is.</summary>
public sealed class PanelAllign : Component
{
    protected override void OnWake()
    {
        if (Camera.Main is { } camera) Node.Place = new(camera.View.Right, camera.View.Centre.Y);
    }
}
