/*
 * Moves the camera's node over a picture by dragging, by a glide after a flick, or towards a node
 * set through SetTarget. Each late frame reads the finger and takes one branch: pull while it is
 * down, let go once when it lifts, or glide; the scripted move follows in the same frame. Every
 * move is held within limits that CalculateBorders derives from the picture and the camera's
 * extent. The branches share _beginPressViewportPos: a value means that a press is still open,
 * null that none is.
 */
namespace Airport;

/// <summary>Lets a finger pull the view in all directions inside a picture. A flick lets it glide, and a story can lead it to a thing.</summary>
public sealed class CameraObserve : FitsWindow
{
    /// <summary>A flick: so much of the screen within so many seconds.</summary>
    const float flickWay = 0.1f, flickSeconds = 0.25f;

    static readonly Living<CameraObserve> living = new();
    public static CameraObserve? instance => living.Value;

    public required Sprite Borders;
    public float LeftOffset = 2, RightOffset = 2, UpOffset = 2, DownOffset = 2, float_Z;
    public bool onlyXScroll, UseInertia = true;
    public float InertiaReduse = 0.8f;

    Camera _camera = null!;
    Vector2 _minBorders, _maxBorders, _beginPressWordPos, _swipeDirection, finger;
    Vector2? _beginPressViewportPos;
    double _timeStartSwipe = -1;
    float _acceleration, speedScriptMove = 1, scriptDeltaX, scriptDeltaY;
    bool isCameraInMoveByScript;
    Node? target;
    /// <summary>
    /// The picture's matrix at the last measuring; when it differs, the limits are out of date.
    /// </summary>
    Matrix3x2 knownBorders;

    public bool IsScrollingNow { get; private set; }

    protected override void OnWake() => living.Value = this;

    protected override void OnStart()
    {
        _camera = Node.Need<Camera>();
        CalculateBorders();
        Press();
    }

    /// <summary>
    /// Before OnStart has found the camera there is no extent to measure.
    /// </summary>
    protected override void Fit() { if (_camera != null) CalculateBorders(); }

    public CameraObserve SetTarget(Node target, float speed)
    {
        (this.target, speedScriptMove, isCameraInMoveByScript) = (target, speed, true);
        return this;
    }

    public CameraObserve SetScriptMoveDelta(float x, float y)
    {
        (scriptDeltaX, scriptDeltaY) = (x, y);
        return this;
    }

    public void EnableDisable(bool enable)
    {
        Enabled = enable;
        // Forgets an open press, so that the next frame doesn't pull or let go from a point
        // touched before the pause.
        if (enable) _beginPressViewportPos = null;
    }

    public void CalculateBorders()
    {
        knownBorders = Borders.Node.Matrix;
        var area = Borders.WorldBounds;
        var half = _camera.Extent;
        // With the picture's left edge at -10, half a view of 4 and an offset of 2, the camera's
        // centre stops at -4.
        _minBorders = new(area.Left + half.X + LeftOffset, area.Bottom + half.Y + DownOffset);
        _maxBorders = new(area.Right - half.X - RightOffset, area.Top - half.Y - UpOffset);
    }

    public static bool IsPointerOverUIObject()
    {
        World.Current.Input.Under(World.Current.Input.Position, out bool control);
        return control;
    }

    protected override void OnLateUpdate()
    {
        var input = World.Current.Input;
        // A second finger holds everything still, the glide and the scripted move too.
        if (input.Fingers > 1) return;
        finger = input.Position;
        if (knownBorders != Borders.Node.Matrix) CalculateBorders();
        if (input.IsDown) { if (!IsPointerOverUIObject()) Pull(); }
        else if (_beginPressViewportPos is { } began) LetGo(began);
        else if (UseInertia && _acceleration > 0.2f)
        {
            MoveBy(_acceleration * Time.Delta * _swipeDirection);
            _acceleration *= InertiaReduse;
        }
        if (isCameraInMoveByScript && target.Alive()) GoToTarget();
    }

    // what is seen at a point of the screen, as shares of the view
    Vector2 Viewport => finger / World.Current.Screen.View.Size;

    void Press()
    {
        finger = World.Current.Input.Position;
        _beginPressViewportPos = Viewport;
        _beginPressWordPos = _camera.ToWorld(finger);
        _timeStartSwipe = Time.RealNow;
    }

    void Pull()
    {
        if (_beginPressViewportPos == null)
        {
            // A new press takes the view away from the script until SetTarget is called again.
            isCameraInMoveByScript = false;
            Press();
            return;
        }
        // Measured from the world point first touched, so that point stays under the finger as the
        // camera moves.
        Vector2 way = _beginPressWordPos - _camera.ToWorld(finger);
        if (way.Length() <= 0.01f) return;
        IsScrollingNow = true;
        MoveBy(way);
    }

    void LetGo(Vector2 began)
    {
        MoveBy(_beginPressWordPos - _camera.ToWorld(finger));
        Vector2 way = began - Viewport;
        double seconds = Time.RealNow - _timeStartSwipe;
        // A way of 0.15 in 0.1 seconds gives a speed of 3; a shorter or slower one gives no glide.
        // The floor of 0.001 prevents a division by zero.
        _acceleration = way.Length() >= flickWay && seconds <= flickSeconds ? (float)(way.Length() / Math.Max(seconds, 0.001) * 2) : 0;
        // Normalizing a zero vector would give NaN and spoil the position.
        _swipeDirection = way == default ? default : Vector2.Normalize(way);
        _beginPressViewportPos = null;
        IsScrollingNow = false;
    }

    void MoveBy(Vector2 way) => Node.Position = new(Within(Node.Place + way), float_Z);

    void GoToTarget()
    {
        var goal = new Vector3(Within(target!.Place + new Vector2(scriptDeltaX, scriptDeltaY)), float_Z);
        // Covers a share of the remaining way, so it slows down near the goal; the clamp keeps a
        // long frame from overshooting.
        Node.Position = Vector3.Lerp(Node.Position, goal, Math.Clamp(Time.Delta * speedScriptMove, 0, 1));
    }

    // a view larger than the picture stays in its middle
    Vector2 Within(Vector2 place)
    {
        // Math.Clamp throws when the least exceeds the most, hence the check: 3 and -1 give 1.
        static float Limit(float v, float least, float most) => least <= most ? Math.Clamp(v, least, most) : (least + most) / 2;
        return new(Limit(place.X, _minBorders.X, _maxBorders.X), onlyXScroll ? Node.Place.Y : Limit(place.Y, _minBorders.Y, _maxBorders.Y));
    }
}
