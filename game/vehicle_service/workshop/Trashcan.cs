namespace Airport.VehicleService.Workshop;

/// <summary>The bin. It slides in when something is to be thrown away.</summary>
public sealed class Trashcan : Component
{
    public required Node VisiblePosition, InvisiblePosition;
    /// <summary>Seconds of a slide.</summary>
    public float speed = 0.6f;

    /// <summary>Something can be thrown into it.</summary>
    public bool IsHere => Vector2.Distance(Node.Place, VisiblePosition.Place) < 1;

    public void ShowTrashcan() => Node.MoveTo(VisiblePosition.Place, speed);
    public void HideTrashcan() => Node.MoveTo(InvisiblePosition.Place, speed);
}
