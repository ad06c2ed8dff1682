using Randomizer;

namespace Airport;

public enum PlaneGameState { Empty, Initialized, Running }

/// <summary>
/// Owns the planes of the field: brings back those that were busy, sends the others across the sky one after another,
/// and remembers who is busy.
/// </summary>
public sealed class PlaneManager : Component
{
    /// <summary>So many planes are in the air or on the ground at once.</summary>
    const int mostPlanes = 4;
    /// <summary>The routes after these pass near the viewer.</summary>
    const int farRoutes = 2;
    /// <summary>The first track that lies near the viewer.</summary>
    internal const int firstNearTrack = 3;

    static readonly Living<PlaneManager> living = new();
    public static PlaneManager? instance => living.Value;

    public Action<PlaneMap>? OnPlaneInstantiated;
    public required StoreController _storeController;
    public required IReadOnlyList<PlaneEntity> planesEntities;
    public required Template<PlaneMap> planeTemplate;
    /// <summary>Where flights begin and end; entry i of both is route i.</summary>
    public required Node[] startFlightPoint_list, finalFlightPoint_list;
    /// <summary>Every take-off heads for it.</summary>
    public required Node finalFlightPoint;
    public float timeToCheckNextFlight = 6, _nearPlaneScaleFactor = 1.3f, _soundLandingDistance = 5;

    public readonly List<PlaneMap> instantiatedPlanes = [];
    /// <summary>Planes away from their rest. Those that were brought back only count when they leave, so it can fall below 0.</summary>
    public int countPlaneMap;
    double latestFlightStartTime;
    bool _haveSave, areBack, someChanged;
    DistinctRandom? distinctRandom;
    int _positionCountPrev;

    public PlaneGameState State { get; set; }
    /// <summary>It sends planes off by itself; not while somebody else decides which one flies.</summary>
    public bool SendsPlanes { get; set; } = true;
    public bool HaveSave => _haveSave;
    public float SoundLandingDistance => _soundLandingDistance;
    public static bool IsOnline() => World.Current.Options.Platform.Network != Network.None;

    protected override void OnWake()
    {
        living.Value = this;
        foreach (var plane in _storeController.storePlanes) plane.IsPurchased = true;
        _haveSave = JSONSerializator.GetSavedPlanes().Count > 0;
        ApplicationEventAgent.OnPause += SaveInPause;
        ApplicationEventAgent.OnQuit += SavePlanes;
    }

    protected override void OnDestroy()
    {
        ApplicationEventAgent.OnPause -= SaveInPause;
        ApplicationEventAgent.OnQuit -= SavePlanes;
    }

    protected override void OnStart()
    {
        var saved = FittingRecords();
        foreach (var model in _storeController.GetAvailablePlanes())
            if (!saved.Exists(r => r.Plane == model)) InitAnotherPlane(model);
        State = PlaneGameState.Initialized;
        RunMiniGame();
        foreach (var (record, plane, track) in saved) BringBack(record, plane, track);
        areBack = true;
        RefuelingController.Instance?.FindPlane();
        _storeController.PlanePurchased.Add(this, InitAnotherPlane);
        LaunchPlane();
    }

    protected override void OnUpdate()
    {
        if (State == PlaneGameState.Running && Time.Now - latestFlightStartTime > timeToCheckNextFlight && countPlaneMap < mostPlanes) LaunchPlane();
    }

    protected override void OnLateUpdate()
    {
        if (someChanged) SavePlanes();
    }

    public void RunMiniGame() => State = PlaneGameState.Running;

    // ---- planes come onto the field

    public void InitAnotherPlane(PlaneEntity planeEntity) => Add(planeEntity, new(GetScreen.left - 5, GetScreen.top));

    PlaneMap Add(PlaneEntity model, System.Numerics.Vector2 place)
    {
        var plane = planeTemplate.Copy(Node);
        plane.Node.Place = place;
        plane.Init(model);
        instantiatedPlanes.Add(plane);
        OnPlaneInstantiated?.Invoke(plane);
        return plane;
    }

    /// <summary>
    /// What is saved may be old, or written by anybody: a plane or a track that is not there, a plane that stood on no
    /// track, two planes on one place. Such planes simply fly in anew.
    /// </summary>
    List<(PlaneData Record, PlaneEntity Plane, RunwayTrack Track)> FittingRecords()
    {
        var fitting = new List<(PlaneData, PlaneEntity Plane, RunwayTrack Track)>();
        foreach (var r in JSONSerializator.GetSavedPlanes())
        {
            var plane = planesEntities.FirstOrDefault(p => p.Id == r.planeId);
            var track = PlaneRunway.Instance!.RunwayTracks.FirstOrDefault(t => t.ID == r.runwayId);
            bool stood = r.planeState is >= (int)PlaneState.Refuling and <= (int)PlaneState.LoadingPass;
            if (plane == null || track == null || !stood || track.Size != plane.RunawaySize || fitting.Exists(f => f.Plane == plane || f.Track.Shares(track))) continue;
            fitting.Add((r, plane, track));
        }
        return fitting;
    }

    void BringBack(PlaneData record, PlaneEntity model, RunwayTrack track)
    {
        var plane = Add(model, track.MiddleTrackPoint.Place);
        if (track.ID >= firstNearTrack) plane.Scale(_nearPlaneScaleFactor);
        plane.CurrentTrack = track;
        // nothing shows how far a take-off had come: it stands there again and waits for its button
        plane.State = (PlaneState)record.planeState is PlaneState.TakeOff ? PlaneState.StandsStrip : (PlaneState)record.planeState;
        // a timer never runs longer than the whole task, whatever the record says
        float left = Math.Clamp(record.leftRefulingTime, 0, plane.TaskSeconds), rest = left - Math.Abs(PlaneData.Now - record.globalCurentTime);
        switch (plane.State)
        {
            case PlaneState.Refuling when rest >= 0: plane.RefulingAfterLoading(rest); break;
            case PlaneState.LoadingPass when rest >= 0: plane.LoadingPassAfterLoadingGame(rest); break;
            case PlaneState.Committed: plane.RefulingAfterLoading(left); break;
            case PlaneState.Repair: plane.RepairLoading(); break;
            default: plane.EndTimer(0); break;      // also those that stood there with nothing to do: the child can let them go
        }
        plane.PlaneTransform.ReductionPlaneSave(plane);
        PlaneRunway.Instance!.SetSpesificTrack(plane, track);
    }

    // ---- flights

    /// <summary>Sends one of the rested planes off, if there is one.</summary>
    public void LaunchPlane()
    {
        if (!SendsPlanes) return;
        var ready = instantiatedPlanes.FindAll(p => p.State == PlaneState.ReadyToFly);
        if (ready.Count > 0) LaunchPlane(Chance.Of(ready), false);
        latestFlightStartTime = Time.Now;
    }

    public void LaunchPlane(PlaneMap plane, bool isSpawnedFarPoints)
    {
        if (plane.State != PlaneState.ReadyToFly) return;
        int routes = isSpawnedFarPoints ? startFlightPoint_list.Length / 2 : startFlightPoint_list.Length;
        if (routes != _positionCountPrev) distinctRandom = new([.. Enumerable.Range(0, routes)]);
        _positionCountPrev = routes;
        int route = distinctRandom!.Next();
        // near and large for this flight only: else all planes would be near in the end, and none could be called down
        plane.IsSpawnedNearPoints = route >= farRoutes;
        plane.Scale(plane.IsSpawnedNearPoints ? _nearPlaneScaleFactor : 1);
        plane.PlaneMotor.StartFlight(startFlightPoint_list[route], finalFlightPoint_list[route], route);
    }

    // ---- saving

    /// <summary>A plane does something else: remembered in this very frame, so that not even a power cut loses it.</summary>
    internal void PlaneChanged() => someChanged = true;

    void SaveInPause(bool paused) { if (paused) SavePlanes(); }

    public void SavePlanes()
    {
        if (!areBack) return;       // an empty field would wipe out those that are still to come
        someChanged = false;
        long now = PlaneData.Now;
        JSONSerializator.SavePlanes([.. instantiatedPlanes
            .Where(p => p is { State: PlaneState.Refuling or PlaneState.LoadingPass or PlaneState.StandsStrip or PlaneState.Repair or PlaneState.Committed, CurrentTrack: not null })
            .Select(p => new PlaneData(p.idPlane, p.CurrentTrack!.ID, p.PlaneCanvas.TimerController.CurrentTime, (int)p.State, now))]);
    }
}
