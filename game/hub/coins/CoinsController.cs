using ZUB.Utility;

namespace Airport;

/// <summary>What the hub counts, logged by these names.</summary>
public enum GameEvents { PurchasedAircraftshop, TutorialPassed, TotalCoins, GiftedPlane }

/// <summary>The child's coins. They lie only in the saved values; every gain rains into the counter.</summary>
public sealed class CoinsController : Component
{
    const string account = "CAccount", total = "TotalCoin";

    static readonly Living<CoinsController> instance = new();
    static readonly PerRun<Signal> gained = new(() => new());

    public static CoinsController? Instance => instance.Value;
    public static Signal onAddCoins => gained.Value;

    public required Label coinsInAccount;
    int twoTotalCoinCount, totalCoinCount;

    public int Coins
    {
        get => World.Current.Saved.GetInt(account);
        set => World.Current.Saved.Set(account, value);
    }

    protected override void OnWake() => instance.Value = this;
    protected override void OnStart() => Show();
    void Show() => coinsInAccount.Text = Coins.ToString();

    public void AddCoins(int addCoins)
    {
        Keep(addCoins);
        ShowGain();
    }

    /// <summary>Lets coins that were kept already rain into the counter.</summary>
    public void ShowGain()
    {
        onAddCoins.Raise();
        CoinBurst.Instance!.AddCoins();
        Show();
        After(2.5f, CoinBurst.Instance.CheckCoins);
    }

    /// <summary>They are the child's from now on; nothing is seen yet.</summary>
    public void Keep(int addCoins)
    {
        Coins += addCoins;
        twoTotalCoinCount = World.Current.Saved.GetInt(total);
        totalCoinCount = twoTotalCoinCount + addCoins;
        World.Current.Saved.Set(total, totalCoinCount);
        if (totalCoinCount / 100 > twoTotalCoinCount / 100) AnalyticsManager.Log(nameof(GameEvents.TotalCoins), "TotalCoinsCount", totalCoinCount / 100 * 100);
    }

    /// <summary>Callers ask before whether there are enough.</summary>
    public void TakeAwayCoins(int coins)
    {
        Coins -= coins;
        Show();
    }

    [HiddenMenuExtension(HiddenMenuExtension.GUILine, priority = 60)]
    static void AddToMenu(Node values) =>
        DeveloperPage.AddNumber(values, "coins", World.Current.Saved.GetInt(account), 100, 999_999, coins => World.Current.Saved.Set(account, coins));
}
