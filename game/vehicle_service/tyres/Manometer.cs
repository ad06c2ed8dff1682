namespace Game.TireService;

/// <summary>A higher number is a flatter tyre.</summary>
public enum StateWheel { Overinflated, Normal, Flat_2, Flat_1, Flat_0, FullyDeflated }

/// <summary>The pressure gauge. Its needle points up when the air is right; angles grow to the left. It stops by itself in the green.</summary>
public sealed class Manometer : Component
{
    public required Node arrow;
    /// <summary>Degrees in a fiftieth of a second.</summary>
    public float step = 0.5f;
    public required Panel panel;
    /// <summary>Lets the needle tremble while it rests.</summary>
    public required Animator arrowTremble;

    bool on, turnLeft;
    int percent;

    public StateWheel CurentWheelState { get; private set; }
    public readonly Signal<(int Percent, StateWheel State)> OnPressureChanged = new();
    /// <summary>It stands still, and shows so many percent.</summary>
    public readonly Signal<int> StopEvent = new();

    public void SetWheelState(bool isUnderinflated)
    {
        (CurentWheelState, percent, arrow.LocalAngle) = isUnderinflated ? (StateWheel.Flat_0, 16, 230) : (StateWheel.Overinflated, 60, 120);
        OnPressureChanged.Raise((percent, CurentWheelState));
    }

    public void Pumping() => Start(left: true);
    public void BlowAway() => Start(left: false);

    void Start(bool left)
    {
        turnLeft = left;
        arrowTremble.Enabled = false;
        on = true;
    }

    public void Stop()
    {
        if (!on) return;
        on = false;
        arrowTremble.Enabled = true;
        StopEvent.Raise(percent);
    }

    public void ShowManometer() => panel.ShowPanel("");
    public void HideManometer() => panel.HidePanel("");

    /// <summary>0° reads 50, and every 2.7° are one percent more or less.</summary>
    public static int CalculationPercent(float angle, bool turnLeft)
    {
        bool isBelow = turnLeft ? angle > 180 : angle >= 180;
        return (int)Math.Clamp((isBelow ? (360 - angle) / -2.7f : angle / 2.7f) + 50, 0, 100);
    }

    protected override void OnFixedUpdate()
    {
        if (!on) return;
        percent = CalculationPercent((arrow.LocalAngle % 360 + 360) % 360, turnLeft);
        var band = percent switch { >= 41 => StateWheel.Normal, >= 28 => StateWheel.Flat_2, >= 15 => StateWheel.Flat_1, _ => StateWheel.Flat_0 };
        if (CurentWheelState != band && (band != StateWheel.Normal || turnLeft))
        {
            CurentWheelState = band;
            OnPressureChanged.Raise((percent, band));
        }

        if (percent == 0) StopAt(229);
        else if (!turnLeft && percent == 100) StopAt(134);
        else if (turnLeft ? percent >= 50 : percent <= 55 && CurentWheelState != StateWheel.Normal)
        {
            CurentWheelState = StateWheel.Normal;
            Stop();
        }
        else arrow.LocalAngle += (turnLeft ? step : -step) * (CurentWheelState == StateWheel.Normal ? 2 : 1);
    }

    void StopAt(float angle)
    {
        Stop();
        arrow.LocalAngle = angle;
    }
}
