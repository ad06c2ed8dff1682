/// <summary>A big swell, a small one, and a rest, again and again.</summary>
public sealed class ButtonPulsationAnimation : Component
{
    const float SwellTime = 0.2f, Rest = 2;
    SizePlay? _animSequence;

    protected override void OnEnable() => (_animSequence ??= new(Node)).Start(() =>
    {
        var scale = Node.Scale;
        return new Sequence(Node)
            .Append(Node.ScaleTo(scale * 1.2f, SwellTime)).Append(Node.ScaleTo(scale, SwellTime))
            .Append(Node.ScaleTo(scale * 1.1f, SwellTime)).Append(Node.ScaleTo(scale, SwellTime))
            .Wait(Rest).Loop();
    });

    protected override void OnDisable() => _animSequence?.Stop();
}

/// <summary>One wobble of a button, some time after it has appeared.</summary>
public sealed class ButtonPop : Component
{
    public required Node button;
    public float timeGo;
    SizePlay? pop;

    protected override void OnEnable() => After(timeGo, StartPop);

    protected override void OnDisable()
    {
        Cancel(StartPop);
        pop?.Stop();
    }

    public void StartPop() => (pop ??= new(button)).Start(() => button.PunchSize(0.2f, 2, swings: 4, elastic: 0));
}

/// <summary>A thing of a row that dips when it is pressed. The first six have other ways to answer.</summary>
public sealed class ElementIndex : Component, IPress
{
    const int Quiet = 5;
    public int index;
    SizePlay? dip;

    protected override void OnDisable() => dip?.Stop();

    public void OnPress(Touch touch)
    {
        if (index > Quiet) (dip ??= new(Node)).Start(() => Node.PunchSize(-0.1f, 0.25f));
    }
}
