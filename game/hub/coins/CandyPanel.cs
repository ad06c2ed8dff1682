/*
 * Receives the coins that CoinBurst sends flying and shows a candy count whose digits tumble. A
 * coin that arrives goes through AddCoin, which takes it out of play, reports it to CoinBurst and
 * flashes the icon, but leaves the number alone. The number changes through ChangeCandiesValue,
 * which adds candiesToAdd in a routine, or through UpdateCandies, which reads the saved value;
 * both let RunUp write the text.
 */
namespace Airport;

/// <summary>The counter that receives what flies to it: it flashes and sparkles.</summary>
public sealed class CandyPanel : Component
{
    static readonly Living<CandyPanel> instance = new();
    public static CandyPanel? Instance => instance.Value;

    /// <summary>Sparks; a second shower hangs below.</summary>
    public required Particles candyBlow;
    public required Label text;
    public required Node icon;
    public readonly Signal candyAddingEvent = new(), onComplite = new();
    public bool panelIsShown;
    public int candiesNumber, candiesToAdd, timeMultiplier = 1;

    protected override void OnWake() => instance.Value = this;

    public void AddCoin(Coin coin)
    {
        // PopOut leaves the coin spinning in an endless loop, so the spin has to be killed here.
        Tween.Kill(coin.Node);
        coin.Node.Size = 0;
        coin.Node.LocalPosition = default;
        CoinBurst.Instance?.MinusCoin();
        coin.Node.On = false;
        AudioController.PlaySound("coin_sound");
        CandyAddEffect();
    }

    public void CandyAddEffect()
    {
        candyBlow.Emit(10);
        if (candyBlow.Node.Children is [var first, ..]) first.Get<Particles>()?.Emit(10);
        // Coins set off 0.05 seconds apart while a flash takes 0.3, so flashes can overlap;
        // without the kill and the reset a new one would start from a half-swollen icon.
        Tween.Kill(icon);
        icon.Size = 1;
        new Sequence(icon).Append(icon.SizeTo(2, 0.15f).With(Eases.Linear)).Append(icon.SizeTo(1, 0.15f).With(Eases.Linear));
    }

    public void ChangeCandiesValue(bool autoHide)
    {
        candyAddingEvent.Raise();
        Run(Count());
    }

    IEnumerator Count()
    {
        if (!panelIsShown)
        {
            ShowPanel();
            while (!panelIsShown) yield return null;
        }
        candiesNumber += candiesToAdd;
        CandyAddEffect();
        yield return RunUp();
        Tween.Kill(icon);
        icon.Size = 1;
        foreach (var sparks in candyBlow.Node.GetAll<Particles>()) sparks.Clear();
        CoinBurst.Instance?.CheckCoins();
        onComplite.Raise();
    }

    public void ShowPanel()
    {
        timeMultiplier = 1;
        icon.Size = 1;
    }

    public void UpdateCandies()
    {
        candiesNumber = World.Current.Saved.GetInt("candiesNumber");
        RunUp();
    }

    // the digits tumble until the number stands
    Tween RunUp()
    {
        // Digits settle from the left: for 250 at t = 0.5, (int)(3 * 0.5) is 1, so the 2 stands
        // and two random digits follow.
        string goal = candiesNumber.ToString();
        return Tween.Share(Node, t => text.Text = t >= 1 ? goal : goal[..(int)(goal.Length * t)] + string.Concat(goal.Skip((int)(goal.Length * t)).Select(_ => Chance.Below(10))), timeMultiplier)
            .With(Eases.Linear).Named("panel");
    }
}
