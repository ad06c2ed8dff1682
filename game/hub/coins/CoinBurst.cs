namespace Airport;

/// <summary>A coin of the burst.</summary>
public sealed class Coin : Component
{
    public void MoveTo(Node endPosition, float speed, Action onComplete) => Node.MoveTo(endPosition.Place, speed).OnDone(onComplete);
}

/// <summary>Coins burst out, spin, and fly one after another into the counter.</summary>
public sealed class CoinBurst : Component
{
    static readonly Living<CoinBurst> instance = new();
    public static CoinBurst? Instance => instance.Value;

    public required Node startPoint, endPoint;
    public required CandyPanel _panel;
    public required Coin[] _coins;

    int countCoin;
    bool allCoinsHide = true;
    Routine? running;

    public bool AllCoinsHide => allCoinsHide;

    protected override void OnWake() => instance.Value = this;

    public void AddCoins()
    {
        // a second gain uses the same coins: their old ways end first
        running?.Stop();
        foreach (var coin in _coins)
        {
            Tween.Kill(coin.Node);
            coin.Node.Size = 0.1f;
        }
        countCoin = _coins.Length;
        allCoinsHide = false;
        running = Run(Burst());
    }

    IEnumerator Burst()
    {
        foreach (var coin in _coins)
        {
            Vector2 place = startPoint.Place + new Vector2(Chance.Range(-2f, 2f), Chance.Range(-2f, 2f));
            yield return Chance.Range(0, 0.1f);
            PopOut(coin.Node, place, 1.2f);
            yield return 0.01f;
        }
        yield return _coins.Length * 0.01f;
        foreach (var coin in _coins)
        {
            coin.MoveTo(endPoint, Chance.Range(0.2f, 1.5f), () => _panel.AddCoin(coin));
            yield return 0.05f;
        }
    }

    /// <summary>Appears with a click, swells and spins.</summary>
    internal static void PopOut(Node piece, Vector2 place, float size)
    {
        piece.Place = place;
        piece.On = true;
        AudioController.PlaySound("Button - Click");
        piece.SizeTo(size, 0.25f).With(Eases.OutElastic);
        piece.AngleBy(Chance.Range(120, 720), 0.25f).With(Eases.Linear).Loop(-1, LoopKind.Adding);
    }

    public void MinusCoin()
    {
        countCoin--;
        CheckCoins();       // a slow coin may land after the counter has looked
    }

    public void CheckCoins() { if (countCoin <= 0) allCoinsHide = true; }
}
