/*
 * Plays the game's advertising against PaperAds, whose mood decides whether it delivers, dawdles
 * or fails. Start runs the game with that service, or as a desktop without one, and lets enough
 * time pass; Watch then waits for a full-screen ad, looks at it and closes it. The tests follow
 * the calls of the game, such as leaving a scene, asking for a film or switching the banner, and
 * check that the game goes on and each answer comes back. Remote values and the counter are test
 * objects too, so levels can be set and sent events read.
 */
using ZUB.ADS;
using ZUB.ADS.Core;
using ZUB.SceneManagement;

namespace Tests;

/// <summary>Advertising on a phone whose service is willing, slow or broken, and on a desktop that has none.</summary>
public class AdsTests
{
    readonly PaperAds paper = new() { Accounts = ["paper", "promo"], Consent = Consent.Accepted };
    readonly RemoteValues remote = new();
    readonly Counter counter = new();
    World world = null!;
    Finger finger = null!;

    /// <param name="since">Seconds since the phone's advertising began.</param>
    void Start(bool phone = true, AdMood mood = AdMood.Willing, double since = 1, bool bought = false, string scene = "RoomA", SystemKind system = SystemKind.Android)
    {
        // Set before the game starts, so the service has its mood from the first request on.
        paper.Mood = mood;
        world = GameRun.Start(new()
        {
            Draws = false, Seed = 1, Scene = scene, Ads = phone ? paper : null,
            Platform = new() { System = phone ? system : SystemKind.Desktop, CloudValues = remote, CloudCounter = counter },
        });
        // Zero leaves no kind of ad switched on, as after a purchase. It is written before the
        // first wait.
        if (bought) world.Saved.Set(AdsInterop.enabledAdTypesInPrefs, 0);
        finger = new(world);
        // About 5 seconds pass before advertising begins, so a test with since = 61 waits 66.1 in
        // all.
        finger.Wait(5.1 + since);
    }

    bool IsCovered => world.Scenes.Kept.Find("house ad") != null;
    Node Strip => world.Scenes.Kept.Root.Find("paper banner")!;

    /// <summary>A child looks at what comes, and then closes it.</summary>
    bool Watch(double seconds)
    {
        // False means that no ad came within 6 seconds. True says that one was seen and closed,
        // not that anything was earned.
        if (!finger.Until(() => IsCovered, 6)) return false;
        finger.Wait(seconds);
        finger.Tap("close ad");
        return true;
    }

    /// <summary>
    /// The pause before the first ad lies between 50 and 61 seconds. A service that is merely slow
    /// still gets its ad shown; the other moods show none, and the scene must change all the same.
    /// </summary>
    [Theory]
    [InlineData("MapNew", true, 61, AdMood.Willing, true)]
    [InlineData("MapNew", true, 50, AdMood.Willing, false)]             // too soon
    [InlineData("MapNew", false, 61, AdMood.Willing, false)]            // a desktop
    [InlineData("InitScene", true, 61, AdMood.Willing, false)]
    [InlineData("MainScene", true, 61, AdMood.Willing, false)]
    [InlineData("Menu", true, 61, AdMood.Willing, false)]
    [InlineData("RateMeScene", true, 61, AdMood.Willing, false)]
    [InlineData("DutyFreeMiniGame", true, 61, AdMood.Willing, false)]
    [InlineData("MapNew", true, 61, AdMood.Willing, false, true)]       // advertising is switched off
    [InlineData("MapNew", true, 61, AdMood.Slow, true)]
    [InlineData("MapNew", true, 61, AdMood.Empty, false)]
    [InlineData("MapNew", true, 61, AdMood.Offline, false)]
    [InlineData("MapNew", true, 61, AdMood.Failing, false)]
    [InlineData("MapNew", true, 61, AdMood.Throwing, false)]
    [InlineData("MapNew", true, 61, AdMood.Silent, false)]
    [InlineData("MapNew", true, 61, AdMood.Refusing, false)]
    public void Leaving_a_scene_shows_one(string left, bool phone, double since, AdMood mood, bool shown, bool bought = false)
    {
        Start(phone, mood, since, bought);
        int changed = 0;
        SceneLoaderBase.SimulateTransition(left, () => changed++);
        Assert.Equal(shown, Watch(2));
        // The counter has to reach exactly 1 within the time that the mediation allows a service,
        // also when that service stays silent or throws.
        Assert.True(finger.Until(() => changed == 1, AdMediation.patience));       // whatever happens, the game goes on
        finger.Wait(1);
        Assert.False(AdsInterop.isFullscreenAdVisible || SceneLoaderBase.IsLoadingLevel());
        SceneLoaderBase.SimulateTransition(left, () => changed++);
        // Judged only where the first pass showed an ad. Without one there is nothing to keep a
        // distance from, and a late ad would be no mistake.
        Assert.False(Watch(0) && shown);        // the next one keeps its distance
    }

    sealed class Promo : PromoInterAdBaseOffer
    {
        public override IReadOnlyCollection<string> ScenesList() => ["MapNew"];
    }

    [Theory]
    [InlineData("MapNew", true, true)]
    [InlineData("Scene10", true, false)]
    [InlineData("MapNew", false, false)]
    public void An_offer_of_its_own_comes_only_while_the_others_are_switched_off(string left, bool bought, bool shown)
    {
        Start(bought: bought, since: 61);
        // With the usual offer gone, an ad that appears can only be the promo.
        SceneLoaderBase.RemoveOffers<InterstitialAdsOffer>();
        SceneLoaderBase.AddOffer(new Promo());
        bool changed = false;
        SceneLoaderBase.SimulateTransition(left, () => changed = true);
        Assert.Equal(shown, Watch(1));
        Assert.True(finger.Until(() => changed, 2));
    }

    /// <summary>
    /// Six seconds are enough to earn the gift and two are not. Without a phone, or with
    /// advertising switched off, it is given with no film; a service that fails gives none.
    /// </summary>
    [Theory]
    [InlineData(false, AdMood.Willing, 0, true)]                        // a desktop gives the gift at once
    [InlineData(true, AdMood.Willing, 6, true)]
    [InlineData(true, AdMood.Willing, 2, false)]                        // closed before its end
    [InlineData(true, AdMood.Willing, 0, true, true)]
    [InlineData(true, AdMood.Slow, 6, true)]
    [InlineData(true, AdMood.Empty, 0, false)]
    [InlineData(true, AdMood.Offline, 0, false)]
    [InlineData(true, AdMood.Failing, 0, false)]
    [InlineData(true, AdMood.Throwing, 0, false)]
    [InlineData(true, AdMood.Silent, 0, false)]
    [InlineData(true, AdMood.Refusing, 0, false)]
    public void A_film_earns_its_gift(bool phone, AdMood mood, double watches, bool given, bool bought = false)
    {
        Start(phone, mood, bought: bought);
        var heard = new List<bool>();
        AdsManager.TryShowRewardedVideoAd(() => heard.Add(true), () => heard.Add(false));
        if (watches > 0) Assert.True(Watch(watches));
        // One second more than the longest wait for a service, so the silent one has been given up
        // by now.
        finger.Wait(AdMediation.patience + 1);
        // The list must hold exactly one answer: none at all, a second one, or both callbacks
        // would fail here.
        Assert.Equal([given], heard);
        Assert.False(AdsInterop.isFullscreenAdVisible);
    }

    [Fact]
    public void A_gift_is_earned_by_a_film_only_and_one_film_is_enough_for_two()
    {
        Start(since: 61);
        var heard = new List<string>();
        AdsManager.ShowInterstitial();
        // A full-screen ad is already up, so the request is refused at once and its failure
        // callback runs.
        Assert.False(AdsManager.TryShowRewardedVideoAd(() => heard.Add("early"), () => heard.Add("no")));
        finger.Wait(0.1);
        Assert.True(AdsInterop.isFullscreenAdVisible);
        Watch(0);
        finger.Wait(0.1);
        Assert.True(AdsManager.TryShowRewardedVideoAd(() => heard.Add("one"), null));
        // The second request joins the film of the first instead of being refused, and one viewing
        // pays both. The failure callback may be null.
        Assert.True(AdsManager.TryShowRewardedVideoAd(() => heard.Add("two"), null));
        Watch(6);
        finger.Wait(0.1);
        Assert.Equal(["no", "one", "two"], heard);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_present_on_the_airfield_opens_the_shop(bool phone)
    {
        Start(phone, scene: nameof(Scenes.MapNew));
        // The little film sign shows on a phone only, because a desktop opens the shop without
        // one.
        Assert.Equal(phone, finger.Find("gift").Find("film")!.On);
        finger.Tap("gift");
        if (phone) Watch(6);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFree, 5));
    }

    [Theory]
    [InlineData("InitScene", null)]
    [InlineData(nameof(Scenes.DutyFree), null)]
    [InlineData(nameof(Scenes.WashCar), null)]
    [InlineData(nameof(Scenes.FlightControl), null)]
    [InlineData(nameof(Scenes.MapNew), BannerPosition.BottomLeft)]
    [InlineData(nameof(Scenes.Scaner), BannerPosition.TopRight)]
    [InlineData(nameof(Scenes.PreflightInspectionPlaneGeneralView), BannerPosition.BottomRight)]
    [InlineData(nameof(Scenes.Scene8), BannerPosition.BottomCenter)]
    public void Each_scene_has_its_place_for_the_banner(string scene, BannerPosition? place)
    {
        Start();
        var rules = AdsManager.smallBannerLifecycle;
        // The position is asked only for scenes that show a banner; null in the cases above means
        // none.
        Assert.Equal(place, rules.IsVisible(scene) ? rules.GetPosition(scene) : null);
    }

    [Fact]
    public void The_banner_gives_way_and_comes_back()
    {
        Start(since: 61);
        // Kept outside the scenes, so that the box outlives the switches below.
        var box = new Node("banner box", world.Scenes.Kept.Root).Add(new Collider());
        box.Node.Add(new BannerPannelCollider());
        void Is(bool on, BannerPosition place = BannerPosition.BottomCenter)
        {
            // Gives the banner time to come or go. Then the strip, the manager's answer and the
            // height of the box must agree, so nothing keeps room for a banner that is gone.
            finger.Wait(0.7);
            Assert.Equal((on, on, on), (Strip.On, AdsManager.GetBannerVisible(), box.Size!.Value.Y > 0));
            if (on) Assert.Equal(place, AdsManager.GetAdPos());
        }
        Is(true);
        WarningPanel.ShowPleaseWait(false);
        Is(false);
        WarningPanel.Hide();
        Is(true);
        AdsManager.ShowInterstitial();
        Is(false);
        finger.Tap("close ad");
        Is(true);
        // A place asked for by hand goes before the scene's own, until the scene changes.
        AdsManager.ShowSmallBanner(BannerPosition.TopLeft);
        Is(true, BannerPosition.TopLeft);
        AdsManager.HideSmallBanner();
        Is(false);

        // what was forced ends with the scene
        SceneLoaderBase.SwitchToScene("RoomB");
        // The switch is still under way after 0.7 seconds; a second later the banner is back in
        // its usual place, and neither TopLeft nor the hiding has come along.
        Is(false);
        finger.Wait(1);
        Is(true);
        new Node("way back").Add(new SwitchBackToScene { sceneName = "RoomA" });
        // The banner must not swallow the key, so the way back is taken while it is shown.
        finger.Press(Key.Escape);       // which belongs to a card, but not to a banner
        Assert.Equal("RoomA", SceneLoaderBase.GetTargetSceneName());
        finger.Wait(2);
        Is(true);
        AdsInterop.enabledAds = AdTypeFlags.None;
        Is(false);
        AdsInterop.enabledAds = AdTypeFlags.Everything;
        Is(true);
    }

    [Theory]
    [InlineData(Audience.Children, Consent.Accepted, false)]
    [InlineData(Audience.Adults, Consent.Accepted, true)]
    [InlineData(Audience.Adults, Consent.Undefined, false)]
    [InlineData(Audience.Adults, Consent.Denied, false)]
    public void Nobody_follows_a_child(Audience audience, Consent consent, bool allowed)
    {
        Assert.Equal(allowed, AdMediation.AllowsTracking(audience, consent));
        Start();
        // Consent is given in this service, and still no setup may allow tracking.
        Assert.All(paper.Opened, setup => Assert.False(setup.AllowsTracking));
        // Assert.All passes on an empty list, so this makes sure that something was opened.
        Assert.NotEmpty(paper.Opened);
    }

    [Fact]
    public void Developers_try_every_kind_without_waiting()
    {
        Start(scene: nameof(Scenes.MainScene));
        HiddenInformation.ShowAccessWindow();
        finger.Wait(3);
        world.Input.Type(ZUBSettings.settings.hidden_menu_code);
        finger.Wait(0.1);
        finger.Press(Key.Enter);
        finger.Wait(0.1);
        // The column has to be dragged by 500 pixels before the buttons can be tapped.
        finger.Press(new System.Numerics.Vector2(150, 200));     // it lies at the end of a long column
        finger.MoveTo(new(150, 700), 0.3);
        finger.Release();
        finger.Wait(1);
        // Reads the last label beside the button, where the menu writes how the ad went.
        string Told(string kind) => finger.Find(kind).Parent!.GetAll<Label>().Last().Text;
        // Two interstitials in a row would be refused in play; here each must come at once. The
        // films show both ends: one second fails, six earn the reward.
        foreach (var (kind, watches, told) in new[]
        {
            ("Interstitial", 0, "Completed"), ("Interstitial", 0, "Completed"), ("Rewarded", 1, "Reward failed"), ("Rewarded", 6, "Reward received"),
        })
        {
            finger.Tap(kind);
            Assert.Contains("Visible", Told(kind));
            Assert.True(Watch(watches));
            finger.Wait(0.1);
            Assert.Contains(told, Told(kind));
        }
        finger.Press(Key.Escape);
        finger.Wait(3);
        // Outside the menu the usual pause counts again, so this request right after the others
        // shows nothing.
        AdsManager.ShowInterstitial();
        Assert.False(IsCovered);        // the game keeps its distance again
    }

    [Theory]
    [InlineData(SystemKind.Android, "Depth", "", "7:b 8:c 10:a")]
    [InlineData(SystemKind.Android, "Depth", "b", "8:c 10:a")]           // told in an earlier run
    [InlineData(SystemKind.IPhone, "Revenue", "", "7:c 10:b 20:a")]      // counts what they earned, here half as much
    [InlineData(SystemKind.Android, "Revenue", "", "")]
    public void Each_level_of_advertisements_is_told_once(SystemKind system, string key, string toldBefore, string told)
    {
        remote.Fresh[$"ZUBAds{key}Level"] = """{ "a": 10, "b": 5, "c": 1.0, "words": "2" }""";
        Start(bought: true, system: system);
        world.Saved.Set("zubAdsAnalytic" + toldBefore, 1);
        // The levels come with the remote values, so no report may be sent before these have
        // arrived.
        Assert.True(finger.Soon(() => ZUB.Services.RemoteConfig.IsUpdated));
        finger.Wait(0.1);
        var heard = new List<string>();
        for (int depth = 7; depth <= 20; depth++)
        {
            // Emptied before each report, so that every event found afterwards belongs to this
            // depth.
            counter.Sent.Clear();
            paper.Opened[0].Report(new(AdFormat.Banner, AdMoment.Opened, "", new("Paper", "", depth / 2.0, depth)));
            finger.Wait(0.1);
            // The first word of an event names its level; with the depth before it, the whole run
            // can be compared as one string.
            heard.AddRange(counter.Sent.Select(e => $"{depth}:{e.Split(' ')[0]}"));
            Assert.All(counter.Sent, e => Assert.EndsWith("currency=USD(String)", e));
        }
        Assert.Equal(told, string.Join(' ', heard));
        Assert.Equal("Paper", AdsManager.GetInfoLastActiveAd(AdFormat.Banner));
    }
}
