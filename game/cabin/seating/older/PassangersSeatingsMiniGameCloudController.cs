using AirportNew.CommonAbstractClasses;

namespace Airport.Seating;

/// <summary>Clouds drift by behind the windows, each a little slower than the one before.</summary>
public sealed class PassangersSeatingsMiniGameCloudController : ABaseCloudController
{
    protected override void OnWake() => _targetPositionOfCloud = new(11.68f, 1.59f, 0);

    public override void StartMoveClouds()
    {
        for (int i = 0; i < _listOfClouds.Length; i++)
            _listOfClouds[i].MoveXTo(_targetPositionOfCloud.X, 60.5f + 2 * i).With(Eases.Linear).Loop();
    }
}
