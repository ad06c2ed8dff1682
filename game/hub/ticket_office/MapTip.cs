namespace Wumpo.Aerodrama.MenuScene;

/// <summary>All places hop now and then; with the third hop a hand points at one of them.</summary>
public sealed class MapTip : Component
{
    public required Node[] _buttons;
    public required Node _finger;
    public string _tipSound = "Syvenir";
    public float _punchTime = 0.25f;
    /// <summary>Added to the size of a button.</summary>
    public Vector2 _punch = new(1.2f);
    public Ease _ease = Eases.OutBounce;

    MapController _controller = null!;
    int _tipsCount;
    Tween? _tween;
    Routine? _idling;

    protected override void OnWake() => _controller = Node.Need<MapController>();

    protected override void OnEnable()
    {
        _controller.OnButtonsShown.Add(this, Run);
        _controller.OnHide.Add(this, Stop);
    }

    protected override void OnDisable()
    {
        _controller.OnButtonsShown.Remove(Run);
        _controller.OnHide.Remove(Stop);
    }

    public void Run() => _idling = Run(HopAgainAndAgain());

    IEnumerator HopAgainAndAgain()
    {
        while (true)
        {
            yield return 2f;
            PlayTip();
            yield return _tween;
        }
    }

    public void PlayTip()
    {
        _tween?.Kill(complete: true);
        AudioController.PlaySound(_tipSound);
        var hop = new Sequence(Node);
        foreach (var button in _buttons)
            hop.Insert(0, button.ScaleTo(button.Scale + _punch, _punchTime).With(_ease).Loop(2, LoopKind.BackAndForth).After(0.15f));
        if (_tipsCount == 2)
        {
            _finger.Place = Chance.Of(_buttons).Place;
            _finger.On = true;
        }
        _tween = hop;
        _tipsCount++;
    }

    public void Stop()
    {
        _idling?.Stop();
        _finger.On = false;
        _tween?.Kill(complete: true);
    }
}
