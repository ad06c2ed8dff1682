namespace Airport.VehicleService.Workshop;

/// <summary>The bin. It slides in when something is to be thrown away.</summary>
public sealed class Trashcan : Component
{
    public required Node VisiblePosition, InvisiblePosition;
    /// <summary>Seconds of a slide.</summary>
    public float speed = 0.6f;

    public void ShowTrashcan() => Node.MoveTo(VisiblePosition.Place, speed);
    public void HideTrashcan() => Node.MoveTo(InvisiblePosition.Place, speed);
}
