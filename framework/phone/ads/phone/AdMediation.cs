using ZUB.Utility;

namespace ZUB.ADS;

/// <summary>
/// Stands between the game's rules and a phone's account. Whatever that does (it is late, it throws, it never comes
/// back), every advertisement that was asked for ends with a report, in a later frame and on the game's own thread.
/// </summary>
public sealed class AdMediation
{
    /// <summary>Seconds until an advertisement must have opened, and until it must have ended.</summary>
    public const float patience = 15, longest = 180;

    readonly IAdAccount account;
    readonly Action<Action> nextFrame = NextFrameCall.ForThisGame();
    AdTypeFlags enabled;
    AdFormat? running;
    Routine? watch;

    public event Action<AdReport>? Reported;

    /// <exception cref="NotSupportedException">This phone cannot show any.</exception>
    public AdMediation(IAdService service, string name, AdTypeFlags types, Action<string?> initialized)
    {
        enabled = types;
        account = service.Open(name, new(types, service.BannerSize == BannerSize.NotChosen ? BannerSize.Banner : service.BannerSize,
            AllowsTracking(ZUBSettings.settings.audience, service.Consent),
            report => nextFrame(() => Hear(report)), error => nextFrame(() => initialized(error))));
    }

    /// <summary>Never for children, whatever was answered; else only after a clear yes.</summary>
    public static bool AllowsTracking(Audience audience, Consent consent) => audience == Audience.Adults && consent == Consent.Accepted;

    public IBannerView Banner => account.Banner;
    public void UseHouseAd(HouseAd ad) => account.UseHouseAd(ad);
    public bool TryOpenDebugger() => account.TryOpenDebugger();

    static AdTypeFlags TypeOf(AdFormat format) => format switch { AdFormat.Banner => AdTypeFlags.Small, AdFormat.Interstitial => AdTypeFlags.Interstitial, _ => AdTypeFlags.Rewarded };
    public bool IsEnabled(AdFormat format) => enabled.HasFlag(TypeOf(format));

    public void Enable(AdTypeFlags types)
    {
        enabled = types;
        foreach (var format in Enum.GetValues<AdFormat>()) account.Enable(format, IsEnabled(format));
    }

    public bool IsReady(AdFormat format) =>
        IsEnabled(format) && (format != AdFormat.Interstitial || InterstitialInterval.HasPassed) && account.IsReady(format);

    public void Show(AdFormat format)
    {
        Expect(format, patience);
        try { account.Show(format); }
        catch (Exception e)
        {
            ZUBDebug.ADS.Exception("Show " + format, e);
            nextFrame(() => Hear(new(format, AdMoment.ShowFailed, e.Message)));
        }
    }

    void Expect(AdFormat format, float seconds)
    {
        watch?.Stop();
        running = format;
        watch = DelayedCallHandler.DelayedCall(() => Hear(new(format, AdMoment.ShowFailed, "no answer")), seconds);
    }

    void Hear(AdReport report)
    {
        var (format, moment) = (report.Format, report.Moment);
        if (format != AdFormat.Banner)
        {
            bool ends = moment is AdMoment.Closed or AdMoment.ShowFailed;
            if ((ends || moment == AdMoment.Completed) && running != format) return;       // its end was told already
            if (moment == AdMoment.Opened) Expect(format, longest);
            if (ends)
            {
                running = null;
                watch?.Stop();
                if (format == AdFormat.Interstitial) InterstitialInterval.Restart();
            }
        }
        Reported?.Invoke(report);
    }
}
