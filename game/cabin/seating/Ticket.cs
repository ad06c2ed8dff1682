namespace Airport.Seating;

/// <summary>The card over a seat. It rings as it comes, and whenever the stewardess asks again.</summary>
public sealed class Ticket : SeatSign
{
    const int firstRings = 3;

    protected override float Growing => 0.5f;

    protected override void OnEnable()
    {
        base.OnEnable();
        Ring(firstRings);
    }

    public void Ring(int times = 1) => Run(RingRoutine(times));

    static IEnumerator RingRoutine(int times)
    {
        for (int i = 0; i < times; i++)
        {
            yield return AudioController.PlaySound("kartochka nad sideniem", volume_override: 0.5f);
            yield return 0.1f;
        }
    }

    public override void Use()
    {
        base.Use();
        StopRoutines();
    }
}
