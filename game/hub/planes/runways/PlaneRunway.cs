namespace Airport;

/// <summary>Hands out the landing tracks and takes them back. The lamps of a track go dark while a plane stands there.</summary>
public sealed class PlaneRunway : Component
{
    static readonly Living<PlaneRunway> living = new();
    public static PlaneRunway? Instance => living.Value;

    public float _minimumDistanceToLanding = 10;
    RunwayTrack[] runwayTracks = [];
    readonly List<RunwayTrack> littleTracks = [], largeTracks = [];
    bool _isInit;

    public IReadOnlyList<RunwayTrack> RunwayTracks => runwayTracks;
    /// <summary>A far plane that is nearer than this to a track cannot come down on it any more.</summary>
    public float MinimumDistanceToLanding => _minimumDistanceToLanding;

    protected override void OnWake()
    {
        living.Value = this;
        runwayTracks = [.. Node.GetAll<RunwayTrack>(alsoInactive: true)];
        foreach (var track in runwayTracks) track.Node.On = true;
    }

    protected override void OnStart()
    {
        if (_isInit) return;
        _isInit = true;
        foreach (var track in runwayTracks) (track.Size == RunawaySize.OneTrack ? littleTracks : largeTracks).Add(track);
        foreach (var track in runwayTracks.Where(t => t.Premium)) Open(track);
        foreach (var track in runwayTracks.Where(t => t is { Premium: false, Purchase: false })) Open(track);
    }

    static void Open(RunwayTrack track)
    {
        track.IsFree = true;
        if (track.Size != RunawaySize.OneTrack) return;     // a double track is used only where the scene says so
        track.OnPremium();
        track.Purchase = true;
        if (track.runwayFlashlights != null) track.runwayFlashlights.Node.On = true;
    }

    // ---- which track is free

    public bool HasAvailableTrack(PlaneMap plane) => plane.PlaneEntity != null && Fitting(plane).Any();
    public List<RunwayTrack> GetFreeTracks(PlaneMap plane) => [.. Fitting(plane)];
    public RunwayTrack? GetFreeTrack(PlaneMap plane) => Fitting(plane).FirstOrDefault();

    IEnumerable<RunwayTrack> Fitting(PlaneMap plane) =>
        (plane.PlaneEntity.IsLarge ? largeTracks : littleTracks).Where(t => t.Purchase && t.IsFree && t.ID >= PlaneManager.firstNearTrack == plane.IsSpawnedNearPoints);

    // ---- taking and leaving

    public void OccupyTrack(RunwayTrack freeTrack)
    {
        freeTrack.IsFree = false;
        if (freeTrack.Size == RunawaySize.OneTrack) UpdateLargeTracks();
        else freeTrack.LargeTrackOccuped();
        LightsLater(freeTrack, freeTrack.Size == RunawaySize.OneTrack ? 3 : 2);
    }

    public void FreeTrack(PlaneMap plane)
    {
        if (plane.CurrentTrack is not { } track) return;
        track.IsFree = true;
        if (track.Size == RunawaySize.TwoTracks)
        {
            track.track_1!.IsFree = true;
            track.track_2!.IsFree = true;
        }
        UpdateLargeTracks();
        LightsLater(track, 2);
    }

    /// <summary>For a plane that stands there already.</summary>
    public RunwayTrack SetSpesificTrack(PlaneMap plane, RunwayTrack track)
    {
        OccupyTrack(track);
        if (track.Size == RunawaySize.OneTrack) track.runwayFlashlights?.SwitcherLight(false);
        return track;
    }

    void UpdateLargeTracks()
    {
        foreach (var large in largeTracks) large.IsFree = large.GetLargeFree();
    }

    /// <summary>The lamps then show what holds at that time, whoever came or went meanwhile.</summary>
    void LightsLater(RunwayTrack track, float seconds) => After(seconds, () =>
    {
        foreach (var strip in track.Size == RunawaySize.OneTrack ? [track] : new[] { track.track_1!, track.track_2! })
            if (strip.runwayFlashlights is { } lights && lights.IsActive != strip.IsFree) lights.SwitcherLight(strip.IsFree);
    });
}
