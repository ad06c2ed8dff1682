namespace Assets._Scripts.Game.G2InBag;

/// <summary>"Take me!" For the youngest, wanted things shake on the shelf every few seconds.</summary>
public sealed class TwoPlusScaleCurrentItemController1 : Component
{
    const float first = 1, next = 5;

    public required XRay1 XRay;
    public required Item1[] listOfItems;
    float timer;

    protected override void OnUpdate()
    {
        timer = XRay.Wanted.Any() ? timer + Time.Delta : next - first;
        if (timer < next) return;
        timer = 0;
        foreach (int id in XRay.Wanted) listOfItems[id].Node.PunchSize(0.2f, 2.5f, swings: 8);
    }
}
