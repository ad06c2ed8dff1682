using timBOtak.Extensions;

namespace Game.UI;

/// <summary>An item of a tray on the screen. It jumps to the finger, a little beside it so that one sees it, follows, and flies back.</summary>
public sealed class UIMovableItem : Component, IPress, IRelease, IDrag
{
    const float LiftTime = 0.15f, WayBack = 0.3f, WayThere = 0.5f;

    /// <summary>From the finger to the item, in units of the world.</summary>
    public Vector2 _dragOffset = new(0, 0.8f);
    /// <summary>Where it belongs. It gets there by itself for a child that only taps.</summary>
    public Node? _goal;

    Image? _image;
    Collider? _collider;
    Vector3 _startPosition;
    Tween? _tween;
    bool isAway;

    public readonly Signal OnTapDown = new(), OnTapUp = new();

    Vector2 Offset => _dragOffset * World.PixelsPerUnit;

    protected override void OnWake()
    {
        _image = Get<Image>();
        _collider = Get<Collider>();
    }

    protected override void OnDisable()
    {
        if (!isAway) return;
        _tween.KillAndClear();
        BackToStartPosition();
        Rest();
    }

    public void OnPress(Touch touch)
    {
        if (isAway) return;
        UpdateStartPosition();
        isAway = true;
        Node.SiblingIndex = int.MaxValue;
        _tween = Node.LocalMoveTo(_startPosition + new Vector3(Offset, 0), LiftTime);
        _image?.LiftTo(1, LiftTime);
        OnTapDown.Raise();
    }

    public void OnDrag(Touch touch)
    {
        if (!isAway) return;
        _tween.KillAndClear();
        Node.LocalPosition = new(Control.PointOn(Node.Parent!, touch.Screen) + Offset, _startPosition.Z);
    }

    public void OnRelease(Touch touch)
    {
        if (!isAway) return;
        _tween.KillAndClear();
        if (OnlyTaps.CountDrag(touch) && _goal != null)
        {
            var there = Control.PointOn(Node.Parent!, Camera.Main!.ToScreen(_goal.Place));
            _tween = Node.LocalMoveTo(new Vector3(there, _startPosition.Z), WayThere).OnDone(FlyBack);
        }
        else FlyBack();
        OnTapUp.Raise();
    }

    void FlyBack()
    {
        Catches(false);
        _tween = Node.LocalMoveTo(_startPosition, WayBack).OnDone(() =>
        {
            Rest();
            Node.SiblingIndex = 0;
        });
        _image?.LiftTo(0, WayBack);
    }

    public void UpdateStartPosition() => _startPosition = Node.LocalPosition;
    public void BackToStartPosition() => Node.LocalPosition = _startPosition;

    void Rest()
    {
        isAway = false;
        Catches(true);
        if (_image != null) _image.Lift = 0;
    }

    void Catches(bool touches)
    {
        if (_image != null) _image.TakesTouch = touches;
        if (_collider != null) _collider.Enabled = touches;
    }
}
