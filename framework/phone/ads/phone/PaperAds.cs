using SkiaSharp;

namespace ZUB.ADS;

/// <summary>How a phone's advertising may behave.</summary>
public enum AdMood { Willing, Slow, Empty, Offline, Failing, Throwing, Silent, Refusing }

/// <summary>
/// Stands in for a phone's advertising while one develops or tests: a paper strip for the banner, the house advertisement
/// between scenes, a short film of paper before a gift. It can be as bad as a real one.
/// </summary>
public sealed class PaperAds : IAdService
{
    /// <summary>Seconds of a film, and how late a slow advertisement is.</summary>
    public const float filmLength = 5, slowness = 4;

    public AdMood Mood { get; set; }
    public string Name => "Paper";
    public string Version => "1";
    public AdTypeFlags Types => AdTypeFlags.Small | AdTypeFlags.Interstitial | AdTypeFlags.Rewarded;
    public IReadOnlyList<string> Accounts { get; init; } = ["paper"];
    public BannerSize BannerSize => BannerSize.NotChosen;
    public int BannerRefresh => 30;
    public Consent Consent { get; init; }
    public bool IsTest => false;
    public bool DebugMode { get; set; }
    public bool MutesSounds { get; set; }

    /// <summary>What the game asked for, for each account it opened.</summary>
    public List<AdSetup> Opened { get; } = [];

    public IAdAccount Open(string account, AdSetup setup)
    {
        if (Mood == AdMood.Refusing) throw new NotSupportedException("This phone shows no advertisements");
        Opened.Add(setup);
        setup.Initialized(null);
        return new PaperAccount(this, setup);
    }

    public void Validate() => Log.Info("Paper needs no more than scissors.");
}

sealed class PaperAccount : IAdAccount, IBannerView
{
    static readonly SKColor paper = new(0xFFFFF4D6), ink = new(0xFF6B7390);

    readonly PaperAds service;
    readonly AdSetup setup;
    readonly Node strip;
    HouseAd house = LastPageAd.Content;
    BannerPosition position = BannerPosition.BottomCenter;
    int seen;

    public PaperAccount(PaperAds service, AdSetup setup)
    {
        (this.service, this.setup) = (service, setup);
        strip = ServiceContainer.canvas.AddFrame("paper banner", 320, 50, on: false);
        strip.Add(new Image { Colour = paper, TakesTouch = false });
        strip.AddText(LocalizationManager.GetString("advertisement"), new() { Size = 22, Colour = ink });
        Position = position;
        bool loads = service.Mood is not (AdMood.Offline or AdMood.Empty);
        foreach (var format in Enum.GetValues<AdFormat>())
            if (setup.Types != AdTypeFlags.None) Tell(format, loads ? AdMoment.Loaded : AdMoment.LoadFailed, loads ? "" : service.Mood.ToString());
    }

    void Tell(AdFormat format, AdMoment moment, string error = "") =>
        setup.Report(new(format, moment, error, moment == AdMoment.Opened ? new("Paper", $"page {++seen}", seen * 0.01, seen) : null));

    // ---- the whole screen

    public IBannerView Banner => this;
    public void Enable(AdFormat format, bool on) { if (format == AdFormat.Banner && !on) IsOn = false; }
    public bool IsReady(AdFormat format) => service.Mood is not (AdMood.Empty or AdMood.Offline);
    public void UseHouseAd(HouseAd ad) => house = ad;
    public bool TryOpenDebugger() => false;

    public void Show(AdFormat format)
    {
        switch (service.Mood)
        {
            case AdMood.Silent: return;
            case AdMood.Throwing: throw new InvalidOperationException("the paper is torn");
            case AdMood.Failing: Tell(format, AdMoment.ShowFailed, "out of paper"); return;
            case AdMood.Slow: DelayedCallHandler.DelayedCall(() => Put(format), PaperAds.slowness); return;
            default: Put(format); return;
        }
    }

    void Put(AdFormat format)
    {
        Tell(format, AdMoment.Opened);
        var card = HouseAdCard.Show(house, () => Tell(format, AdMoment.Closed));
        if (format != AdFormat.Rewarded) return;
        // the film: a strip that runs from left to right over the picture
        var film = card.AddFrame("film", 600, 14, 0, -96).Add(new Image { Colour = new(0xFF7A4FA3), FillKind = FillKind.FromLeft, Fill = 0 });
        Tween.Share(film.Node, share => film.Fill = share, PaperAds.filmLength).With(Eases.Linear).Real().OnDone(() => Tell(format, AdMoment.Completed));
    }

    // ---- the banner

    public bool IsOn
    {
        get => strip.On;
        set
        {
            if (value && !strip.On) Tell(AdFormat.Banner, AdMoment.Opened);
            strip.On = value;
        }
    }

    bool IBannerView.IsReady => IsReady(AdFormat.Banner);
    public BannerSize Size => setup.BannerSize;
    public Vector2 Pixels => strip.NeedFrame().Size * strip.GetAbove<Canvas>()!.Scale;

    public BannerPosition Position
    {
        get => position;
        set
        {
            position = value;
            var frame = strip.NeedFrame();
            frame.Anchor = frame.Pivot = Core.BannerListener.AnchorOf(value);
        }
    }
}
