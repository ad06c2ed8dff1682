using System.Text;
using SkiaSharp;
using ZUB.Utility;

namespace ZUB.ADS;

/// <summary>
/// The part of the developers' menu that tries every kind of advertisement. While it is open, pictures may follow each
/// other at once. On a desktop it shows how the game does without any; <c>--phone</c> brings advertisements of paper.
/// </summary>
sealed class HiddenMenuAdsExtension
{
    const float line = 34, gap = 4;
    static readonly TextStyle words = new() { Size = 18, Colour = SKColors.White, Align = TextAlign.Left, BestFit = true };
    static readonly PerRun<HiddenMenuAdsExtension?> instance = new();

    sealed class AdFormatLines
    {
        public required Label Status, Last;
        public string Ready = "", Now = "";
    }

    readonly Node page;
    readonly Dictionary<AdFormat, AdFormatLines> formats = [];
    readonly int interstitialInterval = InterstitialInterval.Seconds;
    bool completeCalled, gaveWay;

    // ---- what the menu calls

    [HiddenMenuExtension(HiddenMenuExtension.BuildInfo, priority = 100)]
    static void AddAdsInfo(StringBuilder text) => text.AppendLine(AdsManager.Service is not { } ads ? "Ads: <b>none</b>"
        : $"{ads.Name}: <b>{ads.Version}</b>|Audience:<b>{ZUBSettings.settings.audience}</b>|Inter delay:<b>{InterstitialInterval.Seconds}</b>|Banner refresh:<b>{ads.BannerRefresh}</b>|Consent:<b>{ads.Consent}</b>");

    [HiddenMenuExtension(HiddenMenuExtension.Utility)]
    static void AddDebugModeToggle(Node tools) => CanvasConstructor.AddToggle(tools, "Debug Ads", ZUBDebug.ADS.IsEnabled(), (_, on) =>
    {
        ZUBDebug.ADS.SetEnabled(on);
        if (AdsManager.Service is { } service) service.DebugMode = on;
    });

    [HiddenMenuExtension(HiddenMenuExtension.GUIBlock, priority = -100)]
    static float OnCreateMenu(Node content, float height)
    {
        instance.Value?.Close();        // built anew without a word: it must not take its own 0 for the usual interval
        var made = instance.Value = new(content, height);
        return height + made.page.NeedFrame().Size.Y;
    }

    [HiddenMenuExtension(HiddenMenuExtension.OnClosed)]
    static void OnClosedMenu()
    {
        instance.Value?.Close();
        instance.Value = null;
    }

    // ---- the page

    HiddenMenuAdsExtension(Node content, float height)
    {
        InterstitialInterval.Seconds = 0;
        page = content.AddFrame("ads");
        page.Add(new Column { Spacing = gap, FitsChildren = true });
        Text(page, "- - - ADS - - -", TextAlign.Centre);
        Section(AdFormat.Interstitial, row => Button(row, "Interstitial", AdsManager.ShowInterstitial));
        Section(AdFormat.Rewarded, row => Button(row, "Rewarded", () => AdsManager.ShowRewardedVideoAd()));
        Section(AdFormat.Banner, row => Switch(row, "Banner", AdsManager.GetBannerVisible(), on => { if (on) AdsManager.ShowSmallBanner(); else AdsManager.HideSmallBanner(); }));

        const int down = BannerPosition.BottomCenter - BannerPosition.TopCenter;
        var places = Row();
        var bottom = Switch(places, "Ad Bot|Top", AdsManager.GetAdPos() >= BannerPosition.BottomCenter, on => MoveBanner(AdsManager.GetAdPos() + (on ? down : -down)));
        foreach (var (name, place) in new[] { ("Ad Left", BannerPosition.TopLeft), ("Ad Center", BannerPosition.TopCenter), ("Ad Right", BannerPosition.TopRight) })
            Button(places, name, () => MoveBanner(place + (bottom.IsOn ? down : 0)));

        var tools = Row();
        Button(tools, "House ad", () => HouseAdCard.Show(LastPageAd.Content));
        if (AdsManager.Current is { } current)
        {
            Button(tools, "Open Debugger", () => { if (!current.TryOpenDebugger()) ZUBDebug.ADS.Warning("There is no debugger"); });
            Button(tools, "ValidateAd", AdsManager.Service!.Validate);
            current.Reported += Hear;
        }
        page.Need<Column>().Arrange();
        var frame = page.NeedFrame();
        (frame.AnchorMin, frame.AnchorMax, frame.Pivot, frame.Position, frame.Size) = (new(0, 1), new(1, 1), new(0.5f, 1), new(0, -height), new(0, frame.Size.Y));

        LeaveRoom();
        AdsManager.OnBannerShown += BannerShown;
        AdsManager.OnBannerHidden += BannerHidden;
        AdsManager.OnInterstitialShown += InterstitialShown;
        AdsManager.OnInterstitialClosed += InterstitialClosed;
        AdsManager.OnRewardedShown += RewardedShown;
        AdsManager.OnRewardedComplete += RewardedComplete;
        AdsManager.OnRewardedClosed += RewardedClosed;
    }

    void Close()
    {
        if (AdsManager.Current is { } current) current.Reported -= Hear;
        AdsManager.OnBannerShown -= BannerShown;
        AdsManager.OnBannerHidden -= BannerHidden;
        AdsManager.OnInterstitialShown -= InterstitialShown;
        AdsManager.OnInterstitialClosed -= InterstitialClosed;
        AdsManager.OnRewardedShown -= RewardedShown;
        AdsManager.OnRewardedComplete -= RewardedComplete;
        AdsManager.OnRewardedClosed -= RewardedClosed;
        InterstitialInterval.Seconds = interstitialInterval;
        AdsManager.ResetLastInterstitialTime();
        DelayedCallHandler.DelayedCallScaled(AdsManager.RefreshSmallBannerForCurrentScene, 1);
    }

    void MoveBanner(BannerPosition position)
    {
        AdsManager.SetBannerPosition(position);
        LeaveRoom();
    }

    /// <summary>The whole menu gives way to the banner.</summary>
    void LeaveRoom()
    {
        float room = AdsManager.GetBannerVisible() ? AdsManager.GetBannerSizeInPX().Y / World.Current.Screen.View.Height : 0;
        if (room == 0 && !gaveWay) return;
        gaveWay = true;
        var menu = page;
        while (menu.Parent is { Frame: not null } above && above.Get<Canvas>() == null) menu = above;
        var frame = menu.NeedFrame();
        bool isBelow = AdsManager.GetAdPos() >= BannerPosition.BottomCenter;
        frame.AnchorMin = new(0, isBelow ? room : 0);
        frame.AnchorMax = new(1, isBelow ? 1 : 1 - room);
    }

    // ---- what becomes of them

    void BannerShown()
    {
        Tell(AdFormat.Banner, "Visible");
        LeaveRoom();
    }

    void BannerHidden()
    {
        Tell(AdFormat.Banner, "Completed");
        LeaveRoom();
    }

    void InterstitialShown() => Tell(AdFormat.Interstitial, "Visible");
    void InterstitialClosed() => Tell(AdFormat.Interstitial, "Completed");
    void RewardedShown() => Tell(AdFormat.Rewarded, "Visible", completed: false);
    void RewardedComplete() => Tell(AdFormat.Rewarded, "Completed", completed: true);
    void RewardedClosed() => Tell(AdFormat.Rewarded, completeCalled ? "Reward received" : "Reward failed", completed: false);

    void Tell(AdFormat format, string now, bool completed)
    {
        completeCalled = completed;
        Tell(format, now);
    }

    void Tell(AdFormat format, string now)
    {
        formats[format].Now = now;
        Refresh(format);
    }

    void Hear(AdReport report)
    {
        var lines = formats[report.Format];
        switch (report.Moment)
        {
            case AdMoment.Loaded: lines.Ready = "Ready"; break;
            case AdMoment.LoadFailed: lines.Ready = "Failed: " + report.Error; break;
            case AdMoment.ShowFailed: lines.Now = "Show failed: " + report.Error; break;
            case AdMoment.Clicked: lines.Now = "Clicked"; break;
        }
        Refresh(report.Format);
    }

    void Refresh(AdFormat format)
    {
        var lines = formats[format];
        lines.Status.Text = string.Join(", ", new[] { lines.Ready, lines.Now }.Where(t => t != ""));
        string last = AdsManager.GetInfoLastActiveAd(format);
        lines.Last.Text = last == "" ? $"Last {format} information not found" : $"Last {format}: {last}";
    }

    // ---- pieces

    Node Row()
    {
        var row = page.AddFrame("row", 0, line);
        row.Add(new Row { Spacing = gap });
        return row;
    }

    void Section(AdFormat format, Action<Node> addControl)
    {
        var row = Row();
        addControl(row);
        formats[format] = new() { Status = Text(row, ""), Last = Text(page, ""), Ready = AdsManager.IsAdReady(format) ? "Ready" : "" };
        Refresh(format);
    }

    static Label Text(Node parent, string text, TextAlign align = TextAlign.Left) => parent.AddFrame("text", 0, line - 10).Add(new Label(text, words with { Align = align }));
    static void Button(Node row, string name, Action click) => Small(CanvasConstructor.AddButton(row, name, click).Node, name);

    static Toggle Switch(Node row, string name, bool isOn, Action<bool> changed)
    {
        var toggle = CanvasConstructor.AddToggle(row, name, isOn, (_, on) => changed(on));
        Small(toggle.Node, name);
        return toggle;
    }

    static void Small(Node control, string name)
    {
        control.Name = name;
        var label = control.GetBelow<Label>()!;
        label.Style = label.Style with { Size = words.Size };
    }
}
