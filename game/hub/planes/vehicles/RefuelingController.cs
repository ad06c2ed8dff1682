using Map;

namespace Airport;

/// <summary>The way of the fuel car to a track; a track that has one can be refuelled on.</summary>
public sealed class RefulingPath : Component
{
    public required Node[] path, pathRefueller;
    /// <summary>Where the driver gets out.</summary>
    public required Node refuellerPoint;

    public Node[] GetRefulingPath => path;
    public Node GetRefuellerPosition => refuellerPoint;
    public Node[] GetRefullerPath => pathRefueller;
}

/// <summary>What the fuel car was doing when the field was left; kept until the program ends.</summary>
public sealed class GasCarEntity
{
    /// <summary>The track it served; the field itself is built anew each time.</summary>
    public int track;
    public int pointInPath;
    public bool activity;
    public float speed = 1, timerPlane;
}

/// <summary>Sends the one fuel car to planes, and its driver around it.</summary>
public sealed class RefuelingController : Component
{
    const float driveSeconds = 10, packingUp = 15;

    static readonly Living<RefuelingController> living = new();
    static readonly PerRun<GasCarEntity> kept = new(() => new());
    public static RefuelingController? Instance => living.Value;

    /// <summary>One for each track, by its number.</summary>
    public required RefulingPath[] ways;
    public required GasCar car;
    public required RefuellerCharacter refuellerCharacter;
    public float speedCar = 1, timePlaneRefuel;
    public bool activity;
    public RunwayTrack? Track;
    bool carInGarage = true;

    public GasCarEntity GasCarEntity => kept.Value;
    public GasCar GetGasCar => car;
    /// <summary>It is home and free.</summary>
    public bool CarInGarage => carInGarage;
    public void SetTimer(float time) => timePlaneRefuel = time;

    protected override void OnWake() => living.Value = this;

    protected override void OnStart()
    {
        refuellerCharacter.Node.On = false;
        car.OnPathDone.Add(this, GetOut);
        car.OnPathMoveBackDone.Add(this, () => carInGarage = true);
        car.CarOption(ways[0].GetRefulingPath, speedCar, 0);
        car.Visible(false, 0);
    }

    protected override void OnDestroy()
    {
        var asset = GasCarEntity;
        (asset.speed, asset.pointInPath, asset.activity, asset.track, asset.timerPlane) = (speedCar, car.GetCurrentPoint, activity, Track?.ID ?? 0, timePlaneRefuel);
    }

    /// <summary>The planes are back. A car that was out goes on where it stood, if its plane is still there; else it is at home.</summary>
    public void FindPlane()
    {
        var asset = GasCarEntity;
        var plane = asset.activity ? PlaneManager.instance?.instantiatedPlanes.Find(p => p.State == PlaneState.Refuling && p.CurrentTrack?.ID == asset.track && p.PlaneCanvas.TimerController.IsRunning) : null;
        if (plane == null) return;
        carInGarage = false;
        activity = true;
        Track = plane.CurrentTrack;
        timePlaneRefuel = plane.PlaneCanvas.TimerController.CurrentTime;
        car.CarOption(ways[asset.track].GetRefulingPath, speedCar, asset.pointInPath);
        car.Visible(true, 0);
        GetOut();
    }

    public void StartRefuling(RunwayTrack track)
    {
        carInGarage = false;
        Track = track;
        var way = ways[track.ID].GetRefulingPath;
        car.CarOption(way, speedCar, 0);
        car.StartMove(driveSeconds);
        activity = true;
    }

    void GetOut()
    {
        var way = ways[Track!.ID];
        refuellerCharacter.Node.On = true;
        refuellerCharacter.SetPositionCharacter(way.GetRefuellerPosition);
        Run(Refuel(way));
    }

    IEnumerator Refuel(RefulingPath way)
    {
        refuellerCharacter.GoExitCar(way.GetRefuellerPosition, way.GetRefullerPath);
        car.Visible(true, 0);
        while (timePlaneRefuel > packingUp) yield return null;
        refuellerCharacter.GoBackCar();
        while (!refuellerCharacter.GetInCar()) yield return null;
        activity = false;
        yield return 1f;
        refuellerCharacter.Node.On = false;
        car.StartMoveBack(driveSeconds);
    }
}
