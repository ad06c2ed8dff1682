namespace Airport.VehicleService;

/// <summary>Somebody who drives a customer's car, at the wheel or on foot.</summary>
public sealed class Driver : Component
{
    public delegate void Complete();

    /// <summary>All drivers there are.</summary>
    public static readonly IReadOnlyList<string> Skins =
    [
        "driver_cat_girl", "driver_dog_boy", "driver_wumpo_boy", "driver_panda_girl", "driver_wumpo_girl", "driver_giraffe_girl",
        "driver_giraffe_boy", "driver_panda_boy", "driver_raccoon_boy", "driver_rhino_boy", "driver_rhino_girl",
    ];

    public required FigureRenderer skeletonAnimationDriver;
    /// <summary>At the wheel: where the top of the head is, so that a giraffe, too, looks out of the window. null: on foot.</summary>
    public Vector2? headPlace;

    readonly Queue<(string Name, bool Loop)> next = [];

    public readonly Signal DriverFinishedMoving = new();

    protected override void OnWake()
    {
        Sit();
        skeletonAnimationDriver.Figure.Track.Ended += _ =>
        {
            if (next.TryDequeue(out var movement)) skeletonAnimationDriver.Play(movement.Name, movement.Loop);
        };
    }

    void Sit()
    {
        if (headPlace is { } head) Node.LocalPosition = new(head.X, head.Y - Node.Size * skeletonAnimationDriver.Figure.Bounds.Top, 0);
    }

    // nobody sees these three through the window
    public void SadDriverInCar() { }
    public void HandWaving() { }
    public void TurnDriver(bool state) { }

    public void HappyDriverInCar() => skeletonAnimationDriver.Figure.Mouth = "closed";

    public void AssignRandomDriver()
    {
        skeletonAnimationDriver.Figure.Costume = Chance.Of(Skins);
        Sit();
    }

    public void SetAnim(string name, bool loop)
    {
        next.Clear();
        skeletonAnimationDriver.Play(name, loop);
    }

    /// <summary>The same when the driver has finished what he does now.</summary>
    public void AddAnim(string name, bool loop)
    {
        if (skeletonAnimationDriver.Figure.Track.Current is null or { Loop: false, HasEnded: true }) SetAnim(name, loop);
        else next.Enqueue((name, loop));
    }

    public float GetAnimLenght(string name) => Movements.People.SecondsOf(name);

    /// <summary>Walks to the x of a place and looks where he goes.</summary>
    public void MoveDriver(bool moveRight, float speed, Vector3 position, Complete? complete, string driverAnimation)
    {
        SetAnim(driverAnimation, true);
        float way = position.X - Node.Place.X;
        Node.Turn = way < 0 ? 180 : 0;
        Node.MoveXTo(position.X, MathF.Abs(way) / Math.Max(speed, 0.01f)).With(Eases.Linear).OnDone(() =>
        {
            DriverFinishedMoving.Raise();
            complete?.Invoke();
        });
    }
}
