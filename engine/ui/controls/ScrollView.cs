namespace Engine;

/// <summary>
/// A window onto something larger, moved by a finger anywhere on it. Its own node needs something to touch, such as an
/// <see cref="Image"/>; what lies outside its frame is cut off.
/// </summary>
public sealed class ScrollView : Component, IScroll
{
    /// <summary>A finger that moves less than this still taps what lies in the view.</summary>
    const float TapWay = 16;

    Vector2 grabbed, start, before;

    /// <summary>What is moved: a child with a frame.</summary>
    public required Node Content;
    public bool Horizontal;
    public bool Vertical = true;
    public ScrollBar? Bar
    {
        get;
        set
        {
            field = value;
            if (value != null) value.View = this;
        }
    }

    /// <summary>Off: no finger moves it.</summary>
    public bool Interactable = true;

    /// <summary>Goes on rolling when the finger lets go.</summary>
    public bool Inertia = true;

    /// <summary>Can be pulled past its ends and springs back.</summary>
    public bool Elastic = true;

    /// <summary>Units of the canvas in a second.</summary>
    public Vector2 Velocity;
    public bool IsDragged { get; private set; }
    public readonly Signal DragStarted = new(), DragEnded = new(), Moved = new();

    /// <summary>0 shows the left end, 1 the right one.</summary>
    public float HorizontalPosition
    {
        get => Share(View.X - Whole.X, Whole.Width - View.Width, 0);
        set => Move(new(View.X - Whole.X - Math.Clamp(value, 0, 1) * (Whole.Width - View.Width), 0));
    }

    /// <summary>0 shows the lower end, 1 the upper one.</summary>
    public float VerticalPosition
    {
        get => Share(View.Y - Whole.Y, Whole.Height - View.Height, 1);
        set => Move(new(0, View.Y - Whole.Y - Math.Clamp(value, 0, 1) * (Whole.Height - View.Height)));
    }

    internal Area View => Node.NeedFrame().Area;

    /// <summary>Where the content lies. One that is smaller than the view counts as large as that, spread from its pivot.</summary>
    internal Area Whole
    {
        get
        {
            Frame frame = Content.NeedFrame();
            Area area = frame.Area, view = View;
            Vector2 size = area.Size * Content.Scale, corner = new Vector2(area.X, area.Y) * Content.Scale + Place;
            Vector2 missing = Vector2.Max(Vector2.Zero, view.Size - size);
            corner -= missing * frame.Pivot;
            return new(corner.X, corner.Y, size.X + missing.X, size.Y + missing.Y);
        }
    }

    Vector2 Place => new(Content.LocalPosition.X, Content.LocalPosition.Y);

    // ---- the finger

    public void OnGrab(Touch touch)
    {
        Velocity = default;
        grabbed = Control.PointOn(Node, touch.Screen);
    }

    public void OnMove(Touch touch)
    {
        if (!Interactable || !IsActive) return;
        Vector2 finger = Control.PointOn(Node, touch.Screen), way = Along(finger - grabbed);
        if (!IsDragged)
        {
            if (way.Length() < TapWay) return;
            IsDragged = true;
            touch.IsTap = false;
            touch.Pressed?.Get<Control>()?.LetGo();
            (grabbed, start) = (finger, Place);
            DragStarted.Raise();
            return;
        }
        Move(start + way - Place);
        Vector2 gap = Gap;
        Move(Elastic ? gap - new Vector2(Stretched(gap.X, View.Width), Stretched(gap.Y, View.Height)) : gap);
    }

    public void OnLetGo(Touch touch)
    {
        if (!IsDragged) return;
        IsDragged = false;
        DragEnded.Raise();
    }

    public void OnWheel(float steps)
    {
        if (!Interactable || !IsActive) return;
        Velocity = default;
        Move(Along(new Vector2(steps, -steps)) * 80);
        Move(Gap);
    }

    // ---- rolling on

    protected internal override void OnWake()
    {
        if (Get<ClipArea>() == null) Node.Add(new ClipArea { Round = Get<Image>()?.Round ?? 0 });
        before = Place;
    }

    protected internal override void OnDisable()
    {
        IsDragged = false;
        Velocity = default;
    }

    protected internal override void OnLateUpdate()
    {
        float seconds = Time.RealDelta;
        if (IsDragged) Velocity = Vector2.Lerp(Velocity, (Place - before) / seconds, Math.Min(1, 10 * seconds));
        else Roll(seconds);
        if (Place != before) Moved.Raise();
        before = Place;
        if (Bar.Alive()) Bar.Show();
    }

    void Roll(float seconds)
    {
        Vector2 gap = Gap;
        if (!Inertia || gap != default) Velocity = default;
        if (gap != default)
        {
            bool near = !Elastic || gap.Length() < 0.5f;
            Move(near ? gap : gap * (1 - MathF.Exp(-12 * seconds)));
        }
        else if (Velocity != default)
        {
            // After a second an eighth of the speed is left.
            Velocity *= MathF.Pow(0.135f, seconds);
            if (Velocity.Length() < 1) Velocity = default;
            Move(Velocity * seconds);
        }
    }

    /// <summary>The way back to where the content fills the view.</summary>
    Vector2 Gap
    {
        get
        {
            Area whole = Whole, view = View;
            return Along(new(Back(whole.Left, whole.Right, view.Left, view.Right), Back(whole.Bottom, whole.Top, view.Bottom, view.Top)));
        }
    }

    static float Back(float low, float high, float viewLow, float viewHigh)
    {
        float gap = low > viewLow ? viewLow - low : high < viewHigh ? viewHigh - high : 0;
        return Math.Abs(gap) < 0.01f ? 0 : gap;
    }

    /// <summary>The farther it is pulled past its end, the less it follows.</summary>
    static float Stretched(float gap, float size) =>
        size <= 0 ? 0 : (1 - 1 / (Math.Abs(gap) * 0.55f / size + 1)) * size * Math.Sign(gap);

    static float Share(float way, float room, float whenAllFits) => room > 0.01f ? Math.Clamp(way / room, 0, 1) : whenAllFits;

    Vector2 Along(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    void Move(Vector2 way)
    {
        if (way != default) Content.LocalPosition += new Vector3(way, 0);
    }
}
