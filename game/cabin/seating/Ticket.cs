namespace Airport.Seating;

/// <summary>The card over a seat. It rings, and soon a finger shows that it wants to be tapped.</summary>
public sealed class Ticket : SeatSign
{
    const float _showFingerDelay = 2;

    public required Node finger;

    protected override float Growing => 0.5f;

    protected override void OnEnable()
    {
        base.OnEnable();
        Run(Ring());
    }

    IEnumerator Ring()
    {
        while (true)
        {
            yield return AudioController.PlaySound("kartochka nad sideniem", volume_override: 0.5f);
            yield return 0.1f;
        }
    }

    protected override void Beckon() => After(_showFingerDelay - Growing, ShowFinger);

    void ShowFinger() => finger.On = true;

    public override void Use()
    {
        base.Use();
        Cancel(ShowFinger);
        StopRoutines();
        finger.On = false;
    }
}
