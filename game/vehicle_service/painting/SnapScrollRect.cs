namespace Airport.VehicleService.Painting;

/// <summary>A tray that comes to rest at whole pages. One that shows all it holds has a single page, and stays.</summary>
public sealed class SnapScrollRect : Component
{
    const float flick = 200;

    public required ScrollView scroll;
    /// <summary>A dot for each page; the lit one tells where we are.</summary>
    public Node[] indicators = [];
    public int speed = 10;
    /// <summary>Buttons may turn the page: not while a finger carries something.</summary>
    public bool isCanScroll = true;

    float[] points = [0];
    bool lerp;

    public int Index { get; private set; }
    public readonly Signal<int> onPageChanged = new();

    float Position
    {
        get => scroll.Horizontal ? scroll.HorizontalPosition : scroll.VerticalPosition;
        set
        {
            if (scroll.Horizontal) scroll.HorizontalPosition = value;
            else scroll.VerticalPosition = value;
        }
    }

    protected override void OnWake()
    {
        scroll.DragStarted.Add(this, () => lerp = false);
        scroll.DragEnded.Add(this, LetGo);
    }

    public void InitPoints(int screens)
    {
        screens = Math.Max(1, screens);
        points = [.. Enumerable.Range(0, screens).Select(i => screens == 1 ? 0 : i / (screens - 1f))];
        SetPage(0);
    }

    void LetGo()
    {
        float roll = scroll.Velocity.X;
        scroll.Velocity = default;
        MoveToPage(MathF.Abs(roll) > flick ? Index - MathF.Sign(roll) : FindNearest(Position, points));
    }

    public static int FindNearest(float value, float[] points) => Array.IndexOf(points, points.MinBy(p => MathF.Abs(p - value)));

    protected override void OnUpdate()
    {
        if (!lerp) return;
        float missing = points[Index] - Position;
        Position += missing * Math.Min(1, speed * Time.Delta);
        lerp = MathF.Abs(missing) > 0.001f;
    }

    public void NextPage() => Turn(1);
    public void PreviousPage() => Turn(-1);

    void Turn(int pages)
    {
        if (isCanScroll) MoveToPage(Index + pages);
    }

    public void MoveToPage(int page)
    {
        Choose(page);
        lerp = true;
    }

    public void SetPage(int page)
    {
        Choose(page);
        Position = points[Index];
    }

    void Choose(int page)
    {
        Index = Math.Clamp(page, 0, points.Length - 1);
        for (int i = 0; i < indicators.Length; i++) indicators[i].On = i == Index;
        onPageChanged.Raise(Index);
    }
}
