/*
 * Sends the children of this node to an end point, either directly or after scattering them around
 * a start point. StartCoin chooses by isShop, and both ways go through FlyIn, which tells the
 * candy panel and switches each candy off when it lands.
 */
namespace Airport;

/// <summary>Sweets burst out of something, fly to a point, and the counter runs up to the new number.</summary>
public sealed class CandyBurst : Component
{
    static readonly Living<CandyBurst> living = new();
    public static CandyBurst? instance => living.Value;

    public required Node endWaypoint, startPosition;
    /// <summary>They fly at once, without bursting out first.</summary>
    public bool isShop;
    Node[] candies = [];

    public bool IsShop { get => isShop; set => isShop = value; }

    protected override void OnWake()
    {
        living.Value = this;
        // Taken once: children added later don't fly.
        candies = [.. Node.Children];
    }

    public void StartCoin()
    {
        if (isShop) MoveAllCandies();
        else Run(BurstOut());
    }

    public void MoveAllCandies() => Run(FlyIn());

    IEnumerator BurstOut()
    {
        // Has to come before the loop, because the scattered places are reckoned from this node.
        Node.Position = new(startPosition.Place, 0);
        yield return 0.2f;
        foreach (var candy in candies)
        {
            var place = Node.ToWorld(new(Chance.Range(-80f, 80f), Chance.Range(-55f, 55f)));
            yield return Chance.Range(0, 0.1f);
            CoinBurst.PopOut(candy, place, 1);
        }
        yield return FlyIn();
    }

    IEnumerator FlyIn()
    {
        CandyPanel.Instance?.ChangeCandiesValue(false);
        foreach (var candy in candies)
        {
            AudioController.PlaySound("coin_sound");
            candy.MoveTo(endWaypoint.Place, 0.5f).OnDone(() => candy.On = false);
            yield return 0.05f;
        }
        yield return 0.25f;
    }
}
