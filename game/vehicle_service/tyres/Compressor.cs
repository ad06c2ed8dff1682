using Game.GUI;
using timBOtak.Extensions;

namespace Game.TireService;

/// <summary>The compressor: it pumps air into the tyre or lets some out, until the gauge stops it.</summary>
public sealed class Compressor : Component
{
    public required Animator _skeletonAnimation;
    public required Manometer _manometer;
    public float _hideShowTime = 1;

    Vector3 _startPosition;
    Tween? _tween;
    bool _direction, _isRuning;

    public readonly Signal OnShow = new(), OnHide = new(), WheelNormal = new();
    /// <summary>True: it pumps.</summary>
    public readonly Signal<bool> OnStarWork = new();

    public bool IsVisible { get; private set; }
    /// <summary>True: it has to pump; false: to let air out.</summary>
    public bool Direction => _direction;
    public Manometer Manometer => _manometer;

    protected override void OnStart() => _startPosition = Node.Position;
    protected override void OnEnable() => _manometer.StopEvent.Add(this, Stop);

    protected override void OnDisable()
    {
        _manometer.StopEvent.Remove(Stop);
        _tween.KillAndClear();
    }

    public void SetDirection(bool direction)
    {
        _manometer.SetWheelState(direction);
        _direction = direction;
    }

    public void Show(Vector3 position, Action? action)
    {
        if (IsVisible) return;
        _tween.KillAndClear();
        _tween = Node.MoveTo(position, _hideShowTime).OnDone(() =>
        {
            _manometer.ShowManometer();
            IsVisible = true;
            action?.Invoke();
            OnShow.Raise();
        });
    }

    public void Hide(Action? onComplete)
    {
        if (!IsVisible) return;
        _manometer.HideManometer();
        _tween.KillAndClear();
        _tween = Node.MoveTo(_startPosition, _hideShowTime).With(Eases.InBack).OnDone(() =>
        {
            IsVisible = false;
            onComplete?.Invoke();
            OnHide.Raise();
        });
    }

    public void Work()
    {
        if (_isRuning) return;
        _isRuning = true;
        if (_direction) Inflat();
        else Deflat();
        OnStarWork.Raise(_direction);
    }

    public void Inflat()
    {
        _skeletonAnimation.Play("TurnOn");
        _manometer.Pumping();
    }

    public void Deflat() => _manometer.BlowAway();

    public void TurnOff()
    {
        if (!_isRuning) return;
        _isRuning = false;
        _manometer.Stop();
    }

    void Stop(int percent)
    {
        _skeletonAnimation.Play("Idle");
        if (percent is > 40 and < 60) WheelNormal.Raise();
    }
}

/// <summary>Lets the hand control drive the compressor, in the one direction that the tyre needs.</summary>
public sealed class CompressorController : Component
{
    public required Compressor _compressor;
    public required Node _compressorPosition;
    public float _compressorShowDelay = 1;
    public required RemoteControl _remoteControl;
    public required UIMovablePanel _controlPanel;

    public Compressor Compressor => _compressor;
    public RemoteControl Remote => _remoteControl;
    public UIMovablePanel ControlPanel => _controlPanel;

    protected override void OnEnable()
    {
        _remoteControl.OnTouch.Add(this, StartWork);
        _remoteControl.OnTouchRelease.Add(this, StopWork);
    }

    protected override void OnDisable()
    {
        _remoteControl.OnTouch.Remove(StartWork);
        _remoteControl.OnTouchRelease.Remove(StopWork);
    }

    void StartWork(bool isUp)
    {
        var state = _compressor.Manometer.CurentWheelState;
        if (isUp != _compressor.Direction || state == StateWheel.Normal || state == (isUp ? StateWheel.Overinflated : StateWheel.Flat_0)) return;
        _compressor.Work();
        _remoteControl.OnLamp();
    }

    void StopWork()
    {
        _compressor.TurnOff();
        _remoteControl.OffLamp();
    }

    public void DelayedShowCompressor() => After(_compressorShowDelay, () => _compressor.Show(_compressorPosition.Position, _controlPanel.Show));

    public void HideCompressor(Action? onComplete)
    {
        _controlPanel.Hide();
        _compressor.Hide(onComplete);
    }
}
