namespace Game.Scripts;

/// <summary>A thought on the screen: a cloud grows out of somebody's head and shows one of its pictures.</summary>
public sealed class CloudHint : Component
{
    public readonly Signal OnStartShow = new(), OnStartHide = new(), OnShow = new(), OnHide = new();

    /// <summary>Where it comes from and goes to.</summary>
    public required Node _hidePosition;
    public required Node[] _hints;
    public float _showTime = 1.5f, _hideTime = 0.5f;

    Vector2 _scale, _position;
    Tween? _tweenScale, _tweenMove;

    protected override void OnWake()
    {
        (_scale, _position) = (Node.Scale, Node.NeedFrame().Position);
        Node.Scale = default;
        foreach (var hint in _hints) hint.On = false;
    }

    protected override void OnDestroy() => KillTweens();

    public void Show(int id) => Show(Picture(id));

    public void Show(Node hint)
    {
        ArgumentNullException.ThrowIfNull(hint);
        KillTweens();       // a hide that still runs would take the new picture away
        OnStartShow.Raise();
        foreach (var other in _hints) other.On = other == hint;
        hint.On = true;
        _tweenScale = Node.ScaleTo(_scale, _showTime).With(Eases.OutBack);
        _tweenMove = Node.FrameTo(_position, _showTime).OnDone(OnShow.Raise);
    }

    public void Hide(int id) => Hide(Picture(id));

    public void Hide(Node hint)
    {
        ArgumentNullException.ThrowIfNull(hint);
        KillTweens();
        OnStartHide.Raise();
        _tweenMove = Node.FrameTo(_hidePosition.NeedFrame().Position, _hideTime);
        _tweenScale = Node.ScaleTo(default, _hideTime).OnDone(() =>
        {
            hint.On = false;
            OnHide.Raise();
        });
    }

    Node Picture(int id) => id >= 0 && id < _hints.Length ? _hints[id] : throw new ArgumentOutOfRangeException(nameof(id));

    public void KillTweens()
    {
        _tweenScale?.Kill();
        _tweenMove?.Kill();
    }

    /// <summary>
    /// The whole cloud with its pictures, about 420 × 320 units large. Its bubbles lead down to the left, or with
    /// <paramref name="fromRight"/> to the right.
    /// </summary>
    /// <param name="head">Where it grows out of, from the middle of the screen.</param>
    public static CloudHint Add(Node screen, Vector2 place, Vector2 head, bool fromRight = false, params Picture[] pictures)
    {
        var point = screen.AddFrame("head", x: head.X, y: head.Y);
        var cloud = screen.AddFrame("thought", 480, 380, place.X, place.Y);
        var shape = cloud.AddFrame("cloud", 480, 380);
        shape.Add(new Image("controls/speech_cloud") { TakesTouch = false });
        if (fromRight) shape.Turn = 180;
        var hints = pictures.Select(p =>
        {
            var hint = cloud.AddFrame("picture", 280, 180, y: 20);
            hint.Add(new Image(p) { TakesTouch = false, Trimmed = true });
            return hint;
        });
        return cloud.Add(new CloudHint { _hidePosition = point, _hints = [.. hints] });
    }
}
