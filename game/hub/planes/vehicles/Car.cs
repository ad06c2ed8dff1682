namespace Map;

/// <summary>How a vehicle looks when it has reached a point of its way, going there and coming back.</summary>
public sealed class PointRotate : Component
{
    public float zAngle_forward, zAngle_back;
    public required Picture sprite_forward, sprite_back;

    public float GetAngle(bool forward) => forward ? zAngle_forward : zAngle_back;
    public Picture GetSprite(bool forward) => forward ? sprite_forward : sprite_back;
    public void LookLike(PointRotate other) => (zAngle_forward, zAngle_back, sprite_forward, sprite_back) = (other.zAngle_forward, other.zAngle_back, other.sprite_forward, other.sprite_back);
}

/// <summary>A vehicle of the airfield. It drives along points, each leg in the same time, and bounces a little.</summary>
public class Car : Component
{
    const string moving = "Moving";

    public int CurrentNode;
    public Node[] path = [];
    public bool _movingForward = true;
    public readonly Signal OnPathDone = new(), OnPathMoveBackDone = new();
    protected Sprite? sr;
    Routine? drive;
    Tween? leg;

    public int GetCurrentPoint => CurrentNode;
    Sprite Look => sr ??= Node.Need<Sprite>();

    /// <param name="speed">Not used: every drive is told its time.</param>
    public void CarOption(Node[] path, float speed, int startPoint)
    {
        Halt();
        this.path = path;
        CurrentNode = Math.Clamp(startPoint, 0, path.Length - 1);
        Node.Place = path[CurrentNode].Place;
        Turn(path[CurrentNode]);
    }

    public void StartMove(float duraction) => Drive(path, duraction, true);
    public void StartMoveBack(float duraction) => Drive([.. path.Reverse()], duraction, false);

    void Drive(Node[] way, float seconds, bool forward)
    {
        Halt();
        if (forward) Visible(true, 1);
        CurrentNode = forward ? way.Length - 1 : 0;
        _movingForward = forward;
        drive = Run(Driving(way, seconds / way.Length));
    }

    IEnumerator Driving(Node[] way, float legSeconds)
    {
        float size = Node.Size;
        Node.SizeTo(1.05f * size, 0.2f).Loop(-1, LoopKind.BackAndForth).Named(moving).OnKilled(() => Node.Size = size);
        foreach (var point in way)
        {
            leg = Node.MoveTo(point.Place, legSeconds).With(Eases.Linear);
            yield return legSeconds;
            Turn(point);
        }
        // stops the bounce of every vehicle, not only of this one
        Tween.Kill(moving);
        if (_movingForward) OnPathDone.Raise();
        else
        {
            Visible(false, 1);
            OnPathMoveBackDone.Raise();
        }
    }

    /// <summary>A new drive ends the old one.</summary>
    void Halt()
    {
        if (drive is { IsRunning: true }) Tween.Kill(Node);
        drive?.Stop();
        leg?.Kill();
    }

    void Turn(Node point)
    {
        if (point.Get<PointRotate>() is not { } look) return;
        Node.LocalAngle = look.GetAngle(_movingForward);
        Look.Picture = look.GetSprite(_movingForward);
    }

    public void Visible(bool visible, float duraction)
    {
        if (duraction > 0) Look.FadeTo(visible ? 1 : 0, duraction);
        else Look.Alpha = visible ? 1 : 0;
    }
}
