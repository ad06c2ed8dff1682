namespace Airport.VehicleService.Painting;

/// <summary>Lets the driver get out and walk away while the car is painted, and come back. There are two of him: one at the wheel, one on foot.</summary>
public sealed class AnimationManager : AnimationManagerBase<AnimationManager>
{
    const float way = 12, speed = 3, waveTime = 1.2f, change = 0.2f;

    public required Driver onFoot;
    Vector2 savePosition;

    public readonly Signal DriverWalksAway = new(), DriverBackEvent = new();

    protected override void OnWake() => instance.Value = this;

    public void DriverMoveAway(Driver atTheWheel)
    {
        onFoot.skeletonAnimationDriver.Figure.Costume = atTheWheel.skeletonAnimationDriver.Figure.Costume;
        atTheWheel.Node.On = false;
        onFoot.Node.On = true;
        onFoot.skeletonAnimationDriver.Alpha = 0;
        onFoot.skeletonAnimationDriver.FadeTo(1, change);
        savePosition = onFoot.Node.Place;
        onFoot.MoveDriver(true, speed, new(savePosition.X + way, 0, 0), DriverWalksAway.Raise, "Walk");
    }

    public void DriverBack(Driver atTheWheel) => onFoot.MoveDriver(false, speed, new(savePosition, 0), () =>
    {
        onFoot.SetAnim("HandWaveShort", false);
        DriverBackEvent.Raise();
        After(waveTime, () =>
        {
            onFoot.skeletonAnimationDriver.FadeTo(0, change).OnDone(() => onFoot.Node.On = false);
            atTheWheel.Node.On = true;
        });
    }, "Walk");
}
