namespace Airport.VehicleService;

/// <summary>
/// The end of a job: the plane counts as looked after, a golden star and a fanfare, then back to the map.
/// <code>NewSaveStatus.Instance?.PlaneNewStatus();</code>
/// </summary>
public sealed class NewSaveStatus : Component
{
    static readonly Living<NewSaveStatus> instance = new();
    public static NewSaveStatus? Instance => instance.Value;

    /// <summary>What celebrates the end; switched off until then.</summary>
    public required Node winer;
    /// <summary>The job is still open. It ends once.</summary>
    public bool nextlevel = true;

    protected override void OnWake() => instance.Value = this;

    /// <summary>The next job takes its turn, and this one counts until the program is closed.</summary>
    public static void CountJob()
    {
        GameSettings.TaskIsComplete();
        BufferManager.SetVar(BufferVars.SuccessfulLevels, BufferManager.GetVar(BufferVars.SuccessfulLevels, 0) + 1);
    }

    /// <summary>The plane that was sent here is looked after.</summary>

    public void PlaneNewStatus()
    {
        if (!nextlevel) return;
        nextlevel = false;
        var planes = JSONSerializator.GetSavedPlanes();
        foreach (var plane in planes.Where(p => p.planeId == SentPlane.Id)) plane.planeState = (int)PlaneState.Committed;
        JSONSerializator.SavePlanes(planes);
        Winer();
    }

    /// <summary>Only the celebration and the way back.</summary>
    public void Winer()
    {
        nextlevel = false;
        AdsManager.HideSmallBanner();
        winer.On = true;
        AudioController.PlaySound("tadam5");
        After(1, NextScenes);
    }

    public void NextScenes() => SceneLoader.SwitchToScene(Scenes.MapNew);
}
