namespace FlightControl;

/// <summary>Sends planes into the sky, one after another.</summary>
public sealed class PlaneManager : Component
{
    static readonly Living<PlaneManager> instance = new();

    public required CreationPoint[] createPoints;
    /// <summary>The first two are helicopters.</summary>
    public required Template<PlaneController>[] planeTemplates;
    public Template<PlaneController>[] WaterPlanes = [], BluePlanes = [];
    /// <summary>Planes wait here until they are needed.</summary>
    public required Node Poolholder;
    /// <summary>The fewest and the most copies of each plane.</summary>
    public Vector2 SpawnMinMaxCount = new(2, 3);
    /// <summary>Seconds from one plane to the next.</summary>
    public float myTime = 6;

    float timer;
    int rndPosition, rndOldPosition;
    float rndAngle;

    public static PlaneManager? Instance => instance.Value;
    public List<PlaneController> PlanesObjectInstances { get; } = [];
    public Vector2 Position => createPoints[rndPosition].Node.Place;
    public float Angle => rndAngle;

    protected override void OnWake() => instance.Value = this;

    protected override void OnStart()
    {
        var map = GameManager.Instance!.MapScript;
        var kinds = new List<Template<PlaneController>>(map.OnlyHellicopters ? planeTemplates[..2] : map.OnlyPlanes ? planeTemplates[2..] : planeTemplates);
        if (map.HasWaterPoint) kinds.AddRange(WaterPlanes);
        if (map.HasBluePoint) kinds.AddRange(BluePlanes);
        foreach (var kind in kinds)
            foreach (var copy in PoolManager.Instance!.CreatePool(kind, Poolholder, (int)Chance.Range(SpawnMinMaxCount.X, SpawnMinMaxCount.Y + 1)))
                PlanesObjectInstances.Add(copy.InstanceObject.Need<PlaneController>());
        AddPlane();
    }

    protected override void OnUpdate()
    {
        if (GameManager.IsOver || (timer += Time.Delta) < myTime) return;
        timer = 0;
        AddPlane();
    }

    void AddPlane()
    {
        var free = PlanesObjectInstances.FindAll(p => !p.UsingInPool);
        if (free.Count == 0) return;        // all are in the sky: the next turn will do
        SetRandomPosition();
        var plane = Chance.Of(free);
        plane.UsingInPool = true;
        PoolManager.Instance!.ReuseObject(plane, Position, Angle);
        plane.SetNight(GameManager.Instance!.MapScript.IsNight);
    }

    /// <summary>Chooses where the next plane comes in, never twice the same place in a row.</summary>
    public void SetRandomPosition()
    {
        rndOldPosition = rndPosition;
        while (rndPosition == rndOldPosition) rndPosition = Chance.Below(createPoints.Length);
        rndAngle = createPoints[rndPosition].GetStartDegree();
    }

    public void Recycle(PlaneController plane)
    {
        SetRandomPosition();
        plane.Node.SetParent(Poolholder);
        PoolManager.Instance!.HideToPull(plane, Position, Angle);
        CountTimeToSetPlaneVisible(plane);
    }

    /// <summary>A while later it may fly again.</summary>
    public void CountTimeToSetPlaneVisible(PlaneController plane)
    {
        Run(Release());
        IEnumerator Release()
        {
            yield return Chance.Range(8f, 15f);
            plane.UsingInPool = false;
        }
    }

    public void TurnOffPlaneSounds()
    {
        foreach (var plane in PlanesObjectInstances) plane.Get<AudioSource>()?.Stop();
    }
}
