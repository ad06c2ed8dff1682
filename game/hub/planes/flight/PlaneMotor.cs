namespace Airport;

/// <summary>Moves a plane: across the sky, down to its track, and away again.</summary>
public sealed class PlaneMotor : Component
{
    /// <summary>This near counts as there.</summary>
    const float arrival = 0.5f;
    /// <summary>Left of it, or below, nobody can call a plane down any more.</summary>
    const float noReturnX = 4, noReturnY = 1;
    /// <summary>Seconds until a starting plane has its full speed.</summary>
    const float startSeconds = 1.5f;

    public readonly Signal StartedFlight = new(), EndedFlight = new(), EndedLanding = new(), PointOfNoReturnReached = new(),
        PointOfYesReturnReached = new(), Reduction = new(), Climb = new();

    PlaneMap plane = null!;
    Node? destinationPoint, finalPoint;
    int landingPhase, takeOffPhase;
    float rolling;

    /// <summary>A held plane stays where it is.</summary>
    public bool IsHold { get; set; }
    public bool IsPastReturn => Node.Place.X < noReturnX || Node.Place.Y < noReturnY;
    /// <summary>So long somebody can still call it down.</summary>
    public float SecondsToReturn => (Node.Place.X - noReturnX) / plane.PlaneEntity.FlightSpeed;
    /// <summary>Its wheels are on the track.</summary>
    public bool IsOnGround => plane.State switch
    {
        PlaneState.Landing => landingPhase == 1,
        PlaneState.Flying or PlaneState.TakeOff or PlaneState.Waiting or PlaneState.ReadyToFly => false,
        _ => true,
    };

    protected override void OnWake() => plane = Node.Need<PlaneMap>();

    public void StartFlight(Node startPoint, Node finalPoint, int valueLayer)
    {
        Node.Place = startPoint.Place;
        plane.PlaneTransform.FlyingLook();
        plane.SetLayerSkinPlane(valueLayer);
        destinationPoint = this.finalPoint = finalPoint;
        StartedFlight.Raise();
    }

    public void StartLanding() => destinationPoint = plane.CurrentTrack!.StartTrackPoint;

    public void StartTakeOff()
    {
        destinationPoint = plane.CurrentTrack?.EndTrackPoint;
        rolling = 0;
    }

    /// <summary>One frame.</summary>
    public void Process()
    {
        if (IsHold) return;
        switch (plane.State)
        {
            case PlaneState.Flying: Fly(); break;
            case PlaneState.Landing: Land(); break;
            case PlaneState.TakeOff: TakeOff(); break;
        }
    }

    void Fly()
    {
        if (StepTo(destinationPoint!)) EndFlight();
        (IsPastReturn ? PointOfNoReturnReached : PointOfYesReturnReached).Raise();
    }

    void Land()
    {
        var track = plane.CurrentTrack!;
        if (StepTo(destinationPoint!))
        {
            if (landingPhase == 0)
            {
                landingPhase = 1;
                destinationPoint = track.MiddleTrackPoint;
            }
            else
            {
                EndedLanding.Raise();
                // the last bit it rolls out, slower and slower
                Vector2 rest = track.MiddleTrackPoint.Place;
                Node.MoveTo(rest, 2 * Vector2.Distance(Node.Place, rest) / plane.PlaneEntity.FlightSpeed);
            }
        }
        Reduction.Raise();
    }

    void TakeOff()
    {
        rolling = Math.Min(1, rolling + Time.Delta / startSeconds);
        if (StepTo(PlaneManager.instance!.finalFlightPoint, 0.15f + 0.85f * rolling))
        {
            if (takeOffPhase == 0) takeOffPhase = 1;
            else
            {
                EndFlight();
                PlaneManager.instance.SavePlanes();
            }
        }
        Climb.Raise();
    }

    void EndFlight()
    {
        landingPhase = takeOffPhase = 0;
        EndedFlight.Raise();
    }

    /// <returns>It has arrived.</returns>
    bool StepTo(Node point, float share = 1)
    {
        Vector2 way = point.Place - Node.Place;
        float far = way.Length(), step = plane.PlaneEntity.FlightSpeed * share * Time.Delta;
        Node.Place = step >= far ? point.Place : Node.Place + way / far * step;
        return Vector2.Distance(Node.Place, point.Place) < arrival;
    }
}
