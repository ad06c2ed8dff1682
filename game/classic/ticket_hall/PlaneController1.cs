namespace Airport.Classic;

/// <summary>Lets a small plane pass the hall's window now and then: to the right, and next time back.</summary>
public sealed class PlaneController1
{
    readonly SmallPlane1 plane;
    readonly Node filters;
    readonly Collider right, left;
    float timer, timeQuantity;
    bool isDisposed;

    /// <summary>Passes are allowed.</summary>
    public bool IsFly { get; private set; }
    public bool IsFirstFly { get; private set; } = true;

    /// <param name="filters">The shine on the glass before the plane.</param>
    /// <param name="left">Where it turns, behind the wall.</param>
    public PlaneController1(SmallPlane1 plane, Node filters, Collider left, Collider right)
    {
        (this.plane, this.filters, this.left, this.right) = (plane, filters, left, right);
        plane.Node.On = filters.On = left.Enabled = false;
        plane.OnTrigger.Add(plane, Turn);
    }

    /// <summary>From now on; the first pass comes after so many seconds.</summary>
    public void LetFly(float seconds)
    {
        if (isDisposed) return;
        (timer, timeQuantity, IsFly) = (0, seconds, true);
        filters.On = true;
    }

    /// <summary>Call it every frame.</summary>
    public void FlyExecute()
    {
        if (isDisposed || !IsFly || plane.Node.On) return;
        if (timeQuantity == 0 && timer == 0) timeQuantity = Chance.Range(12f, 20f);
        timer += Time.Delta;
        if (timer < timeQuantity) return;
        plane.Node.On = true;
        if (!IsFirstFly) plane.ChangeDirection();
        IsFirstFly = false;
        timer = timeQuantity = 0;
    }

    void Turn(Collider edge)
    {
        if (edge != left && edge != right) return;
        plane.TurnBack();
        edge.Enabled = false;
        (edge == left ? right : left).Enabled = true;
    }

    public void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        foreach (var thing in new[] { plane.Node, filters, left.Node, right.Node }) thing.Destroy();
    }
}

/// <summary>The plane itself flies on until it touches something.</summary>
public sealed class SmallPlane1 : Component, ITrigger
{
    public readonly Signal<Collider> OnTrigger = new();

    public bool FacingRight { get; private set; } = true;
    public float Speed { get; set; } = 1.5f;

    protected override void OnUpdate() => Node.Place += new System.Numerics.Vector2(FacingRight ? Speed : -Speed, 0) * Time.Delta;

    public void OnEnter(Collider other) => OnTrigger.Raise(other);

    /// <summary>It has left the window, and comes back the other way.</summary>
    public void TurnBack()
    {
        FacingRight = !FacingRight;
        Node.On = false;
    }

    public void ChangeDirection() => Node.Scale = new(-Node.Scale.X, Node.Scale.Y);
}
