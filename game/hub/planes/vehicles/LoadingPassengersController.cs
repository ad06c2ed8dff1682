namespace Map;

/// <summary>Brings passengers to a plane: the bus, the stairs, and the people who climb them.</summary>
public sealed class LoadingPassengersController : Component
{
    const float driveSeconds = 15, leaving = 15;

    static readonly Living<LoadingPassengersController> living = new();
    public static LoadingPassengersController? Instance => living.Value;

    /// <summary>One for each track, by its number.</summary>
    public required LoadingPassengersPath[] ways;
    public required Bus bus;
    public required Trap trap;
    public required CharactersLoadingAir characters;
    /// <summary>The door of the bus, and the top of the stairs.</summary>
    public required Node pointStart, pointFinish;
    public Node[] path = [];
    public RunwayTrack? track;
    public int planeId;
    public float timePlaneLoading;
    bool busInStation = true;

    public bool GetBusInStation => busInStation;
    public Bus GetBusCar => bus;
    public void SetTimer(float time) => timePlaneLoading = time;
    public void ForTrap(Node point) => trap.SetPosition(point);

    protected override void OnWake() => living.Value = this;

    protected override void OnStart()
    {
        bus.OnPathDone.Add(this, () => Run(Board()));
        bus.OnPathMoveBackDone.Add(this, () => busInStation = true);
        BusInStation();
    }

    /// <summary>Nothing to be seen of bus and stairs.</summary>
    public void BusInStation()
    {
        trap.Visible(false, 0);
        bus.Visible(false, 0);
    }

    /// <param name="a">Not used, like <paramref name="point2"/>.</param>
    public void StartLoading(int a, Node point, RunwayTrack track, Node point2, int planeid)
    {
        planeId = planeid;
        this.track = track;
        busInStation = false;
        path = ways[track.ID].GetBusPath(point);
        StopRoutines();
        Run(Drive());
    }

    IEnumerator Drive()
    {
        // still on its way home from the plane before: it does not jump to its station before everybody's eyes
        if (bus.Node.Need<Sprite>().Alpha > 0)
        {
            bus.Visible(false, 0.4f);
            yield return 0.45f;
            busInStation = false;       // it may have come home meanwhile
        }
        bus.CarOption(path, 1, 0);
        bus.StartMove(driveSeconds);
    }

    IEnumerator Board()
    {
        trap.Visible(true, 1);
        characters.SetPositionCharacters(pointStart);       // first: whoever sets off turns to where he goes from here
        characters.StarLoading(pointFinish);
        while (timePlaneLoading > leaving) yield return 1f;
        trap.Visible(false, 1);
        yield return 1f;
        bus.StartMoveBack(driveSeconds);
        busInStation = true;
    }
}
