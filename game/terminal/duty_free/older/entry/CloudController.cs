using AirportNew.CommonAbstractClasses;

namespace AirportNew.DutyFreeGoToShop;

/// <summary>Clouds drift past the windows of the hall, each at its own speed, again and again.</summary>
public sealed class CloudController : ABaseCloudController
{
    const float seconds = 17;
    /// <summary>So much longer each of them needs.</summary>
    static readonly float[] offsets = [10.4f, 7, 0];

    protected override void OnWake() => _targetPositionOfCloud = new(11.68f, 1.59f, 0);

    public override void StartMoveClouds()
    {
        foreach (var (cloud, offset) in _listOfClouds.Zip(offsets)) cloud.MoveXTo(_targetPositionOfCloud.X, seconds + offset).With(Eases.Linear).Loop();
    }
}
