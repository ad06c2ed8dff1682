namespace Airport;

/// <summary>Lets the child pull the view of the airfield to both sides. It sits on the camera.</summary>
public sealed class NewCameraObserve : FitsWindow
{
    static readonly Living<NewCameraObserve> living = new();
    public static NewCameraObserve? Instance => living.Value;

    /// <summary>Half the width of the picture, and how far the view goes at most.</summary>
    public float pictureEnd = 23, farthest = 6;
    public float speed = 6;

    bool _move = true, onOpenPlanePanel, isPulled;
    float _leftEndPos, _rightEndPos, _targetPos, startPoistionTouch;
    Camera _camera = null!;

    public bool OnOpenPlanePanel => onOpenPlanePanel;

    protected override void OnWake()
    {
        living.Value = this;
        _camera = Node.Need<Camera>();
        _targetPos = Node.Place.X;
    }

    protected override void OnEnable()
    {
        UIController.OnShowPanelShop.Add(this, Close);
        UIController.OnHidePanelShop.Add(this, Open);
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        UIController.OnShowPanelShop.Remove(Close);
        UIController.OnHidePanelShop.Remove(Open);
        base.OnDisable();
    }

    protected override void OnStart() => Fit();

    /// <summary>A wide window sees more of the picture and can go less far.</summary>
    protected override void Fit()
    {
        _rightEndPos = Math.Clamp(pictureEnd - _camera.Extent.X, 0, farthest);
        _leftEndPos = -_rightEndPos;
        _targetPos = Math.Clamp(_targetPos, _leftEndPos, _rightEndPos);
    }

    void Close() { PlanePanelOpen(); SetAnActiveMove(); }
    void Open() { PlanePanelClose(); SetActiveMove(); }
    public void PlanePanelOpen() => onOpenPlanePanel = true;
    public void PlanePanelClose() => onOpenPlanePanel = false;
    public void SetAnActiveMove() => _move = false;

    public void SetActiveMove()
    {
        if (onOpenPlanePanel) return;
        // wherever the camera was led meanwhile, it goes on from there
        if (!_move) _targetPos = Math.Clamp(Node.Place.X, _leftEndPos, _rightEndPos);
        _move = true;
    }

    protected override void OnUpdate()
    {
        if (!_move) return;
        var input = World.Current.Input;
        float finger = _camera.ToWorld(input.Position).X;
        if (input.WasPressed)
        {
            startPoistionTouch = finger;
            isPulled = !IsOnButton(input);
        }
        else if (input.IsDown && isPulled) _targetPos = Math.Clamp(Node.Place.X - (finger - startPoistionTouch), _leftEndPos, _rightEndPos);
        float x = Node.Place.X + (_targetPos - Node.Place.X) * Math.Min(1, speed * Time.Delta);
        if (Math.Abs(x - _targetPos) < 0.001f) x = _targetPos;
        if (x != Node.Place.X) Node.Place = Node.Place with { X = x };
    }

    /// <summary>A small finger that slips on a button means the button, not the view.</summary>
    static bool IsOnButton(Input input) => input.IsOverControl || input.Touch?.Pressed?.Get<Control>() != null;
}
