namespace FlightControl;

/// <summary>A button that leads back to the map, like the one in the corner.</summary>
public sealed class FlightControlUI : Component
{
    public required Button exit;
    public required GoToMenuController wayOut;

    protected override void OnEnable() => exit.Clicked.Add(this, wayOut.GoToMap);
    protected override void OnDisable() => exit.Clicked.Remove(wayOut.GoToMap);
}
