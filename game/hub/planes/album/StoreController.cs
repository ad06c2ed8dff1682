namespace Airport;

/// <summary>Knows which planes the child has: all of them, from the first start. So a present is never a plane, but coins.</summary>
public sealed class StoreController : Component
{
    static readonly Living<StoreController> living = new();
    public static StoreController? Instance => living.Value;

    /// <summary>In the order of the album.</summary>
    public required IReadOnlyList<StorePlane> storePlanes;
    /// <summary>A plane was added to the child's own.</summary>
    public readonly Signal<PlaneEntity> PlanePurchased = new();
    /// <summary>The present; its third child is the open chest. Then the coins; their first child is the number.</summary>
    public required Node panelBonus, coinIcon;
    public int coinBonus = 40;
    /// <summary>The child has seen the coins.</summary>
    public readonly Signal BonusShown = new();

    protected override void OnWake() => living.Value = this;

    public List<PlaneEntity> GetAvailablePlanes() => [.. storePlanes.Where(p => p.IsPurchased).Select(p => p.entity)];

    /// <summary>Gives a plane that is still missing; there is none.</summary>
    public void SearchNotPurchased() { if (storePlanes[^1].IsPurchased) BonusAddsStart(); }

    public void BonusAddsStart()
    {
        CoinsController.Instance!.Keep(coinBonus);
        panelBonus.Children[2].On = panelBonus.On = true;
        Run(BonusAdd());
    }

    IEnumerator BonusAdd()
    {
        yield return 2.5f;
        panelBonus.Children[2].On = false;
        coinIcon.Children[0].Need<Label>().Text = coinBonus.ToString();
        coinIcon.On = true;
        AudioController.PlaySound("tadam5", volume_override: 1);
        yield return 0.5f;
        CoinsController.Instance!.ShowGain();
        yield return 2f;
        panelBonus.On = coinIcon.On = false;
        yield return 0.2f;
        BonusShown.Raise();
    }
}
