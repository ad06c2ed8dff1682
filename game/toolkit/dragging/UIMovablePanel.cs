namespace Game.GUI;

/// <summary>A panel on the screen that slides in and out, and tells when it is there.</summary>
public sealed class UIMovablePanel : Component
{
    /// <summary>null: the own one.</summary>
    public Node? _rectTransform;
    public required Vector2 _showPosition, _hidePosition;
    public float _duration = 0.5f;

    Tween? _tweenShow, _tweenHide;
    bool _isShow;

    public readonly Signal OnShow = new(), OnHide = new();
    public bool IsShow => _isShow;

    Node Rect => _rectTransform ??= Node;

    public void Show() => Show(null);

    public void Show(Action? OnComplete)
    {
        if (_isShow) return;
        _isShow = true;
        _tweenShow = Rect.FrameTo(_showPosition, _duration).OnDone(() =>
        {
            OnComplete?.Invoke();
            OnShow.Raise();
        });
    }

    public void Hide() => Hide(null);

    public void Hide(Action? OnComplete)
    {
        if (!_isShow) return;
        _isShow = false;
        _tweenHide = Rect.FrameTo(_hidePosition, _duration).OnDone(() =>
        {
            OnHide.Raise();
            OnComplete?.Invoke();
        });
    }

    protected override void OnDisable()
    {
        if (_tweenShow is not { IsActive: true } && _tweenHide is not { IsActive: true }) return;
        _tweenShow?.Kill();
        _tweenHide?.Kill();
        // half a way in it would stay, since it counts as shown
        Rect.NeedFrame().Position = _isShow ? _showPosition : _hidePosition;
    }
}
