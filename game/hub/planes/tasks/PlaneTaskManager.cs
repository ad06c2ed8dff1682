namespace Airport;

/// <summary>After a landing a plane asks for one thing, and not for what the last planes have asked for.</summary>
public sealed class PlaneTaskManager : Component
{
    const int TASK_INTERVAL = 4;

    static readonly PerRun<Queue<PlaneButtonType>> previousTasks = new(() => new(TASK_INTERVAL));
    static Queue<PlaneButtonType> _previousTasks => previousTasks.Value;

    /// <summary>All tasks that a plane can ask for.</summary>
    public required IReadOnlyList<UIPlaneButton> _buttons;
    PlaneMap _plane = null!;
    UIPlaneButton? shown;

    protected override void OnWake()
    {
        _plane = Node.Need<PlaneMap>();
        Node.Need<PlaneMotor>().EndedLanding.Add(this, ShowRandomTask);
    }

    // the one car went to another plane: this one thinks of something else
    protected override void OnUpdate()
    {
        if (shown is not { Node.On: true } || _plane.State != PlaneState.Repair || CanBeDone(shown.ButtonType)) return;
        shown.SetActive(false);
        ShowRandomTask();
    }

    public void ShowRandomTask()
    {
        shown = null;
        if (!this.Alive() || _plane.State != PlaneState.Repair) return;      // gone, or no longer waiting
        UIPlaneButton[] offered = [.. _buttons.Where(b => b.Node.Get<ServiceController>() is not { IsOffered: false })];
        var button = offered.GetRandomElement(b => !_previousTasks.Contains(b.ButtonType));
        if (_previousTasks.Count >= TASK_INTERVAL) _previousTasks.Dequeue();
        _previousTasks.Enqueue(button.ButtonType);
        if (!CanBeDone(button.ButtonType))
        {
            NextFrameCall.Add(ShowRandomTask);
            return;
        }
        shown = button;
        button.SetActive(true);
    }

    /// <summary>The fuel car and the bus serve one plane at a time.</summary>
    bool CanBeDone(PlaneButtonType task) => task switch
    {
        PlaneButtonType.LoadPass => Map.LoadingPassengersController.Instance is { GetBusInStation: true } && _plane.CurrentTrack is { HasLoadingPassengers: true },
        PlaneButtonType.Refuling => RefuelingController.Instance is { CarInGarage: true } && _plane.CurrentTrack is { HasRefuel: true },
        _ => true,
    };
}
