using Engine;
using Button = Assets._Scripts.All.Button;

namespace Assets._Scripts.Game.G2InBag;

/// <summary>While a small child waits before a page without a wanted thing, the pages turn by themselves towards the nearest one.</summary>
public sealed class TwoPlusArrowController1 : Component
{
    const float timeToKinderCanBeNotActive = 15, nextTurn = 1;

    public required XRay1 XRay;
    public required Choser1 Choser;
    public required Button left, right;
    float timer;

    protected override void OnUpdate()
    {
        var input = World.Current.Input;
        int[] pages = [.. XRay.Wanted.Select(Choser1.PageOf).Order()];
        bool isLost = pages.Length > 0 && !pages.Contains(Choser.Page) && !input.IsDown && !input.WasReleased;
        timer = isLost ? timer + Time.Delta : 0;
        if (timer < timeToKinderCanBeNotActive) return;
        timer -= nextTurn;
        // of two that are equally far the left one
        (pages.MinBy(p => Math.Abs(p - Choser.Page)) < Choser.Page ? left : right).Click();
    }
}

/// <summary>Wanted things shake on the shelf every few seconds.</summary>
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
