namespace Airport.VehicleService.Workshop;

/// <summary>A tap turns the wire by a quarter. One that is right stays as it is, and only shakes its head.</summary>
public sealed class PipingController : Component, IClick
{
    const float TurnTime = 0.1f;

    public required PipingInfo pipingInfo;
    public readonly Signal PressPiping = new();

    Tween? turn;

    public void OnClick(Touch touch)
    {
        if (turn is { IsActive: true }) return;
        if (pipingInfo.RightPosition)
        {
            AudioController.PlaySound("detali no");
            turn = Node.PunchAngle(12, 4 * TurnTime, swings: 4);
            return;
        }
        pipingInfo.Turn();
        if (pipingInfo.RightPosition) AudioController.PlaySound("piping");
        turn = Node.AngleTo(pipingInfo.Angle, TurnTime);
        PressPiping.Raise();
    }
}
