using timBOtak.Extensions;

/// <summary>A row of pictures that knows which of them is in the middle.</summary>
public sealed class SliderContent : Component
{
    public List<Node> elementSlider = [];
    public Frame contentRect = null!;
    public int selectedPanID;
    public bool isScrolling;

    protected override void OnStart() => contentRect = Node.NeedFrame();

    protected override void OnFixedUpdate()
    {
        if (elementSlider.Count == 0) return;
        float DistanceOf(int i) => Math.Abs(elementSlider[i].Place.X - contentRect.Position.X);
        selectedPanID = Enumerable.Range(0, elementSlider.Count).MinBy(DistanceOf);
    }

    public void Scrolling(bool scroll) => isScrolling = scroll;
}

/// <summary>Glides until the chosen button is in the middle.</summary>
public sealed class SliderCenterAlingment : Component
{
    public required Node _center;
    public float _centeringSpeed = 8;
    Tween? _centringTween;

    public void CenterSliderToSelectedButton(Node selesectedButton)
    {
        KillCentring();     // an older, longer way must not end after this one
        float way = _center.Place.X - selesectedButton.Place.X;
        _centringTween = Node.MoveXTo(Node.Place.X + way, Math.Abs(way) / _centeringSpeed).With(Eases.Linear);
    }

    public void KillCentring() => _centringTween.KillAndClear();
}
