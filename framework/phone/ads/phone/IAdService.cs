namespace ZUB.ADS;

public enum AdFormat { Banner, Interstitial, Rewarded }
public enum BannerPosition { TopCenter, TopLeft, TopRight, BottomCenter, BottomLeft, BottomRight, Undefined = 7 }
/// <summary>A phone may know more sizes; their numbers are passed on as they are.</summary>
public enum BannerSize { NotChosen, Banner }
public enum Consent { Undefined, Accepted, Denied }
public enum Audience { Children, Adults }
public enum AdMoment { Loaded, LoadFailed, Opened, ShowFailed, Clicked, Completed, Closed }

/// <summary>The advertising of a phone, as a port to it brings it. It shows nothing before it is asked.</summary>
public interface IAdService
{
    string Name { get; }
    string Version { get; }
    AdTypeFlags Types { get; }
    /// <summary>The first one shows everything; a second one is only for offers while advertising is switched off.</summary>
    IReadOnlyList<string> Accounts { get; }
    BannerSize BannerSize { get; }
    /// <summary>Seconds between two pictures of the banner.</summary>
    int BannerRefresh { get; }
    /// <summary>What the grown-up answered on the phone's own card.</summary>
    Consent Consent { get; }
    /// <summary>Only sample advertisements are shown.</summary>
    bool IsTest { get; }
    bool DebugMode { get; set; }
    bool MutesSounds { set; }
    /// <exception cref="NotSupportedException">This phone cannot show any.</exception>
    IAdAccount Open(string account, AdSetup setup);
    /// <summary>Writes to the log what is missing in the port.</summary>
    void Validate();
}

public interface IAdAccount
{
    IBannerView Banner { get; }
    void Enable(AdFormat format, bool on);
    bool IsReady(AdFormat format);
    /// <summary>Covers the screen. <see cref="AdSetup.Report"/> hears when it opens and how it ends.</summary>
    void Show(AdFormat format);
    /// <summary>Shown where nobody else has anything to show.</summary>
    void UseHouseAd(HouseAd ad);
    /// <summary>False: there is none.</summary>
    bool TryOpenDebugger();
}

public interface IBannerView
{
    bool IsReady { get; }
    bool IsOn { get; set; }
    BannerPosition Position { get; set; }
    BannerSize Size { get; }
    Vector2 Pixels { get; }
}

/// <param name="AllowsTracking">The advertiser may recognise this phone elsewhere.</param>
/// <param name="Report">May be called from any thread.</param>
/// <param name="Initialized">The same. With an error, or with nothing when all is well.</param>
public sealed record AdSetup(AdTypeFlags Types, BannerSize BannerSize, bool AllowsTracking, Action<AdReport> Report, Action<string?> Initialized)
{
    /// <summary>Nobody may sell or combine what an advertisement learns of the player.</summary>
    public bool LimitsDataUse { get; init; } = true;
    /// <summary>A film that pays less may give way to a picture.</summary>
    public bool InterstitialForRewarded { get; init; } = true;
    /// <summary>An advertisement may come when the player returns to the game from another program.</summary>
    public bool ReturnAds { get; init; } = true;
}

/// <param name="Depth">How many advertisements this phone has seen.</param>
/// <param name="LifetimeRevenue">What they have earned together.</param>
public sealed record AdImpression(string Network, string Creative, double LifetimeRevenue, int Depth);

public sealed record AdReport(AdFormat Format, AdMoment Moment, string Error = "", AdImpression? Impression = null);
