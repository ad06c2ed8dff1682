namespace Airport;

/// <summary>
/// One landing track. Two neighbours together are a third, double one for the large planes. All tracks are open from the
/// first start; the pictures of a lock and a price are there for fields that have them.
/// </summary>
public sealed class RunwayTrack : Component
{
    public required int id;
    public bool purchase, premium;
    public int price;
    public RunawaySize size;
    public RunwayFlashlights? runwayFlashlights;
    public required Node startTrackPoint, middleTrackPoint, endTrackPoint;
    public Node? tint, block, click, buttonBuy, _rewardImage, _lockBottomImage, _lockText;
    public Label? costText;
    /// <summary>The halves of a double track: the right one and the left one.</summary>
    public RunwayTrack? track_1, track_2;
    public bool isFree;
    PlaneRunway? _planeRunway;

    public int ID => id;
    public bool Purchase { get => purchase; set => purchase = value; }
    public bool Premium => premium;
    public RunawaySize Size => size;
    public bool IsFree { get => isFree; set => isFree = value; }
    public Node StartTrackPoint => startTrackPoint;
    public Node MiddleTrackPoint => middleTrackPoint;
    public Node EndTrackPoint => endTrackPoint;
    public Node? BuyButton => buttonBuy;
    public RunwayTrack? rightTrackOnLarge => track_1;
    public RunwayTrack? leftTrackOnLarge => track_2;
    public PlaneRunway? PlaneRunway => _planeRunway;

    /// <summary>The fuel car, the bus knows a way to it.</summary>
    public bool HasRefuel { get; private set; }
    public bool HasLoadingPassengers { get; private set; }

    protected override void OnEnable()
    {
        HasRefuel = Get<RefulingPath>() != null;
        HasLoadingPassengers = Get<LoadingPassengersPath>() != null;
        CoinsController.onAddCoins.Add(this, HideLock);
    }

    protected override void OnDisable() => CoinsController.onAddCoins.Remove(HideLock);

    protected override void OnStart()
    {
        if (costText != null) costText.Text = price.ToString();
        _planeRunway = Node.GetAbove<PlaneRunway>();
    }

    public bool GetLargeFree() => track_1 is { isFree: true } && track_2 is { isFree: true };

    public void LargeTrackOccuped()
    {
        if (track_1 != null) track_1.isFree = false;
        if (track_2 != null) track_2.isFree = false;
    }

    /// <summary>The same ground, or a part of it.</summary>
    public bool Shares(RunwayTrack other) => other == this || track_1 == other || track_2 == other || other.track_1 == this || other.track_2 == this;

    public void OnPurchase() => Hide(tint, buttonBuy);
    public void OnPremium() => Hide(block, tint, buttonBuy);
    void HideLock() => Hide(_rewardImage, _lockBottomImage, _lockText);

    static void Hide(params Node?[] things)
    {
        foreach (var thing in things)
            if (thing != null) thing.On = false;
    }
}
