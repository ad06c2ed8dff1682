/*
 * Draws attention to the map's places between OnButtonsShown and OnHide. Each round waits two
 * seconds, lets PlayTip make all the places hop together, and waits for that hop to end. The hand
 * added in OnWake reads _shown, which stays null until PlayTip picks a place.
 */
namespace Wumpo.Aerodrama.MenuScene;

/// <summary>All places hop now and then; from the third hop on the hand taps one of them.</summary>
public sealed class MapTip : Component
{
    public required Node[] _buttons;
    public string _tipSound = "Syvenir";
    public float _punchTime = 0.25f;
    /// <summary>Added to the size of a button.</summary>
    public Vector2 _punch = new(1.2f);
    public Ease _ease = Eases.OutBounce;

    MapController _controller = null!;
    int _tipsCount;
    Node? _shown;
    Tween? _tween;
    Routine? _idling;

    protected override void OnWake()
    {
        _controller = Node.Need<MapController>();
        Node.Add(new ShowsNextStep { next = hand => hand.Tap(_shown), patience = 0, pause = 0.5f });
    }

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
        // A hop grows from the present scale, so an unfinished one is completed first; otherwise
        // its half-grown size would become the new resting size.
        _tween?.Kill(complete: true);
        AudioController.PlaySound(_tipSound);
        var hop = new Sequence(Node);
        foreach (var button in _buttons)
            hop.Insert(0, button.ScaleTo(button.Scale + _punch, _punchTime).With(_ease).Loop(2, LoopKind.BackAndForth).After(0.15f));
        // The count rises below, so 2 means the third hop; later hops leave the picked place as it
        // is.
        if (_tipsCount == 2) _shown = Chance.Of(_buttons);
        _tween = hop;
        _tipsCount++;
    }

    public void Stop()
    {
        _idling?.Stop();
        _shown = null;
        _tween?.Kill(complete: true);
    }
}
