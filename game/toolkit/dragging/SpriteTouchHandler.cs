using Scaner;
using timBOtak.Extensions;

/// <summary>
/// A picture that a finger can press and drag. What is grabbed lifts above everything and follows the finger; let go,
/// it goes home if <see cref="turnBack"/> says so. It needs a picture; a collider is made if there is none.
/// </summary>
public class SpriteTouchHandler : Component, IPress, IRelease, IDrag
{
    const float LiftTime = 0.1f, LandTime = 0.15f, ShrinkTime = 0.2f;

    /// <summary>null: the main camera.</summary>
    public Camera? cameraMain;
    /// <summary>Where it goes home to; null: where it woke.</summary>
    public Node? ReturnPosition;
    public bool dragOnTouch, turnBack;
    /// <summary>It stays in the hand as it was taken; else its middle jumps under the finger.</summary>
    public bool keepsGrip;
    /// <summary>It hears no touch.</summary>
    public bool turn_off;
    /// <summary>Units a second on its way back, and of <see cref="MoveTo"/>.</summary>
    public float speed = 12;
    public int _dragSortingOrder = 10000;
    /// <summary>Heard when a finger takes it up; null where the game has a sound of its own for that.</summary>
    public string? takenSound = "tap_bag";
    /// <summary>Where it belongs now; null: nowhere. For a child that only taps it goes there by itself, and is let go there.</summary>
    public Func<Vector2?> Belongs = () => null;
    /// <summary>The picture, if it is neither on this node nor below it.</summary>
    public Renderer? _rendererLink;

    public Action<SpriteTouchHandler>? ObjTouchStart, ObjTouchUp, Returned;
    /// <summary>A way that <see cref="MoveTo"/> began has ended.</summary>
    public Action? OnPosition;

    protected Routine? _followFingerRoutine;
    protected Vector3 startPosition;
    protected Tween? _localMoveTween, _moveTween, _blink;
    protected bool follow;
    protected Renderer? _renderer;
    protected int _sortingOrder;
    protected Vector2 startScale;
    protected float positionZ;
    /// <summary>From the finger to the thing while it follows.</summary>
    protected Vector2 grip;
    SortingGroup? group;
    LayerSorter? sorter;
    Tween? lift;

    /// <summary>A finger took it, and it has not come home yet nor was it put down somewhere on purpose.</summary>
    bool isAway;

    Vector3 Home => ReturnPosition.Alive() ? new(ReturnPosition.Place, positionZ) : startPosition;

    // ---- its life

    protected override void OnWake()
    {
        _renderer = Get<Renderer>() ?? Node.GetBelow<Renderer>(alsoInactive: true) ?? _rendererLink;
        group = Get<SortingGroup>();        // a thing of many pictures comes to the front as one
        sorter = Get<LayerSorter>();
        _sortingOrder = GetOrderInLayer();
        startPosition = Node.Position;
        if (Node.GetBelow<Collider>(alsoInactive: true) == null) Node.Add(new Collider());
    }

    protected override void OnStart() { }

    protected override void OnEnable() => startScale = Node.Scale;

    protected override void OnDisable()
    {
        StopFollowFinger();
        if (isAway) Node.Position = Home;       // nothing hangs in the air when it comes back
        if (isAway || IsSent) SetOrderInLayer(_sortingOrder);
        if (_blink is { IsActive: true }) Node.Scale = startScale;
        follow = isAway = false;
        _blink.KillAndClear();
        StopMoving();
        LiftTo(0, 0);
    }

    protected override void OnUpdate()
    {
        if (follow && !IsSent) GoToFinger();
    }

    // ---- the finger

    public virtual void TouchStart(Touch gesture)
    {
        if (turn_off) return;
        if (keepsGrip) grip = Node.Place - gesture.World;
        SetOrderInLayer(_dragSortingOrder);
        ObjTouchStart?.Invoke(this);
        if (turnBack) _localMoveTween.KillAndClear();
        if (!dragOnTouch || IsSent) return;       // where the game sends it, it arrives
        if (takenSound != null) AudioController.PlaySound(takenSound);
        StopMoving();
        follow = isAway = true;
        LiftTo(1, LiftTime);
    }

    public virtual void TouchUp(Touch gesture)
    {
        bool wasHeld = follow;
        if (!turn_off) ObjTouchUp?.Invoke(this);
        follow = false;
        if (turnBack && (wasHeld || !turn_off)) TurnBack();
        else if (wasHeld && !IsSent)
        {
            isAway = false;
            LiftTo(0, LandTime);
        }
    }

    /// <summary>Lets it go where the finger is, or for a child that only taps where it belongs.</summary>
    internal void PutDown(Touch gesture, Action letGo)
    {
        if (!OnlyTaps.CountDrag(gesture) || Belongs() is not { } place)
        {
            letGo();
            return;
        }
        StopFollowFinger();
        follow = true;
        var goal = new Vector3(place, positionZ);
        // somebody may take it on its way, as out of a hand
        _moveTween = Tween.Of(Node, () => Node.Position, now => { if (follow) Node.Position = now; }, goal, SecondsTo(goal), Vector3.Lerp).OnDone(letGo);
    }

    /// <summary>As if a finger held it.</summary>
    bool GoesAlone => follow && IsSent;

    void IPress.OnPress(Touch touch) { if (!GoesAlone) TouchStart(touch); }

    void IRelease.OnRelease(Touch touch)
    {
        if (!IsActive || GoesAlone) return;     // one that was switched off meanwhile is home already
        if (follow) PutDown(touch, () => TouchUp(touch));
        else TouchUp(touch);
    }

    // at every step of the finger, so that it meets all that lies on its way
    void IDrag.OnDrag(Touch touch)
    {
        if (GoesAlone && !OnlyTaps.IsTap(touch))
        {
            StopMoving();
            TouchStart(touch);      // whoever drags takes it over
        }
        if (follow && !IsSent) GoToFinger();
    }

    void GoToFinger()
    {
        if ((cameraMain ??= Camera.Main) is { } camera) Node.Position = new(camera.ToWorld(World.Current.Input.Position) + grip, positionZ);
    }

    /// <summary>Follows the finger from now on, also without being pressed.</summary>
    public void StartFollowFinger()
    {
        StopFollowFinger();
        _followFingerRoutine = Run(FollowFinger());
    }

    public void StopFollowFinger()
    {
        _followFingerRoutine?.Stop();
        _followFingerRoutine = null;
    }

    IEnumerator FollowFinger()
    {
        while (true)
        {
            GoToFinger();
            yield return null;
        }
    }

    // ---- switches

    public int GetOrderInLayer() => group?.Order ?? _renderer?.Order ?? 0;

    public void SetOrderInLayer(int order)
    {
        if (sorter != null) sorter.AdditionalOrder = order - _sortingOrder;
        else if (group != null) group.Order = order;
        else if (_renderer != null) _renderer.Order = order;
    }

    public void TurnOff(bool state) => turn_off = state;
    public void SwitchTurnBack(bool state) => turnBack = state;

    public void SwitchDrag(bool state)
    {
        dragOnTouch = state;
        if (state) return;
        if (follow) LiftTo(0, LandTime);
        follow = turnBack = false;
    }

    // ---- ways by itself

    public virtual void TurnBack() => GoHome(SecondsTo(Home));
    public virtual void TurnBackByTime(float t) => GoHome(t);

    void GoHome(float seconds)
    {
        // seen from the parent: a tray that moves meanwhile takes it along
        Vector3 home = Home;
        var local = Node.Parent!.ToLocal(new(home.X, home.Y));
        StopMoving();
        isAway = true;
        _localMoveTween = Node.LocalMoveTo(new Vector3(local, home.Z - Node.Parent.Position.Z), seconds).OnDone(() =>
        {
            Land();
            Returned?.Invoke(this);
        });
    }

    /// <summary>It is on a way to a place, and not because a finger leads it there.</summary>
    public bool IsSent => _moveTween is { IsActive: true };

    public void MoveTo(Vector3 position)
    {
        follow = turnBack = isAway = false;
        StopMoving();
        _moveTween = Node.MoveTo(position, SecondsTo(position)).OnDone(() =>
        {
            Land();
            OnPosition?.Invoke();
        });
    }

    float SecondsTo(Vector3 place) => SecondsTo(place, speed);
    float SecondsTo(Vector3 place, float speed) => speed > 0 ? Vector3.Distance(Node.Position, place) / speed : 0;

    void StopMoving()
    {
        _localMoveTween.KillAndClear();
        _moveTween.KillAndClear();
    }

    void Land()
    {
        isAway = false;
        SetOrderInLayer(_sortingOrder);
        LiftTo(0, LandTime);
    }

    void LiftTo(float height, float seconds)
    {
        lift.KillAndClear();
        if (_renderer == null) return;
        if (seconds > 0) lift = _renderer.LiftTo(height, seconds);
        else _renderer.Lift = height;
    }

    // ---- on a tray

    /// <summary>Its tray slides to here, and its home with it. What a finger holds comes later, by itself.</summary>
    internal Tween? SlideTo(float? x, float? y, float speed)
    {
        Vector3 now = isAway ? Home : Node.Position, goal = new(x ?? now.X, y ?? now.Y, now.Z);
        startPosition = goal;
        if (follow) return null;
        if (isAway) Land();
        StopMoving();
        return Node.MoveTo(goal, SecondsTo(goal, speed));
    }

    // ---- "take me!"

    /// <summary>Swells and shrinks until <see cref="StopBlink"/>; <paramref name="time"/> is one half of it.</summary>
    public void Blink(float time)
    {
        StopBlink();
        _blink = Node.SizeTo(Node.Size + 0.1f, time > 0 ? time : ShrinkTime).Loop(-1, LoopKind.BackAndForth);
    }

    public void StopBlink()
    {
        if (_blink is not { IsActive: true }) return;
        _blink.Kill();
        _blink = null;
        Node.ScaleTo(startScale, ShrinkTime);
    }
}
