namespace Wumpo.Aerodrama.MenuScene;

/// <summary>The map of the world: nine places pop up, one by one.</summary>
public sealed class MapController : Component
{
    public readonly Signal OnButtonsShown = new(), OnHide = new();
    public required Animator _animator;
    public required Node[] _buttons;
    public string _showButtonSound = "Button - Click";
    public float _showButtonTime = 0.25f, _targetButtonScale = 1;
    public Ease _showButtonEase = Eases.OutBounce;
    Tween? _tween;

    public void Show()
    {
        foreach (var button in _buttons) button.Size = 0;
        Node.On = true;
        _tween = Tween.Share(Node, _ => { }, 1).OnDone(ShowButtons);
    }

    void ShowButtons()
    {
        var all = new Sequence(Node);
        foreach (var button in _buttons)
            all.Append(button.SizeTo(_targetButtonScale, _showButtonTime).With(_showButtonEase).OnStart(() => AudioController.PlaySound(_showButtonSound)));
        _tween = all.OnDone(OnButtonsShown.Raise);
    }

    /// <summary>The chosen place clicks and hops: the child sees that it was heard.</summary>
    public IEnumerator Answer(Node button)
    {
        _tween?.Kill();
        OnHide.Raise();         // hints hold still from now on
        AudioController.PlaySound(_showButtonSound);
        button.Size = _targetButtonScale;
        yield return button.PunchSize(0.4f, 0.5f, 2);
    }

    public void Hide()
    {
        _tween?.Kill();
        _animator.Trigger("HideMap");
        OnHide.Raise();
    }
}
