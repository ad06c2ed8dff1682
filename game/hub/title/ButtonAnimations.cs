/// <summary>A soft wobble every 3 seconds.</summary>
public sealed class ThrobbingButton : Component
{
    SizePlay? wobble;

    protected override void OnEnable()
    {
        wobble ??= new(Node);
        Every(3, 3, Wobble);
    }

    protected override void OnDisable()
    {
        // The timer and a wobble under way are separate: cancelling the one would leave the other
        // running, so both are ended.
        Cancel(Wobble);
        wobble?.Stop();
    }

    void Wobble() => wobble!.Start(() => Node.PunchSize(0.05f, 1.5f, swings: 5));
}
