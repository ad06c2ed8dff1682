/*
 * Fades coins in one after another while each moves to a random spot, then sends them all over a
 * middle point to the end. OnWake measures the points and makes the coins transparent, so it must
 * run before StartCoins.
 */
namespace Airport;

/// <summary>The oldest burst: coins fade in and follow one curve to their goal. It starts by itself.</summary>
public sealed class Coins : Component
{
    public required Node coinsHolder, endPoint;
    public float time = 0.7658422f;
    Vector3 startPoint, middlePoint;
    float positionZ;
    Sprite[] coins = [];

    protected override void OnWake()
    {
        startPoint = coinsHolder.Position;
        positionZ = endPoint.Position.Z + 0.1f;
        // Halfway between start and end: x from -4 to 2 gives -1.
        middlePoint = new((startPoint.X + endPoint.Position.X) / 2, (startPoint.Y + endPoint.Position.Y) / 2, positionZ);
        coins = [.. coinsHolder.GetAll<Sprite>(true)];
        foreach (var coin in coins) coin.Alpha = 0;
        coinsHolder.On = true;
    }

    protected override void OnStart() => StartCoins();

    public void StartCoins()
    {
        coinsHolder.On = true;
        Run(Fly());
    }

    IEnumerator Fly()
    {
        yield return null;
        foreach (var coin in coins)
        {
            coin.FadeTo(1, 0.353657f).With(Eases.InOutCubic);
            coin.Node.LocalMoveTo(new Vector3(Chance.Range(-0.5f, 0.5f), Chance.Range(1f, 2f), positionZ), 0.3f).With(Eases.Linear);
            coin.Node.SizeTo(1, 0.3f).With(Eases.Linear);
            yield return 0.083422f;
        }
        // Longer than the fade and the 0.3 second move, so even the last coin has settled before
        // the curve begins.
        yield return 0.51f;
        foreach (var coin in coins) coin.Node.Follow([middlePoint.AsVector2(), endPoint.Place], time).With(Eases.Linear);
    }
}
