namespace timBOtak.Tools;

/// <summary>Three quick swells and a rest, again and again.</summary>
public sealed class Pulsation : Component
{
    public bool _runOnEnable = true;
    public float _targetScale = 1.2f, _durationPulsation = 0.25f, _durationDelay = 2;

    SizePlay? _animSequence;

    protected override void OnEnable()
    {
        if (_runOnEnable) Run();
    }

    protected override void OnDisable() => Stop();

    public void Run() => (_animSequence ??= new(Node)).Start(Swells);
    public void Stop() => _animSequence?.Stop();

    Tween Swells() => new Sequence(Node)
        .Append(Node.SizeTo(_targetScale, _durationPulsation).Loop(6, LoopKind.BackAndForth))
        .Wait(_durationDelay).Loop();
}
