namespace ZUB.ADS.Core;

/// <summary>What others need to know of advertising. Only the ad manager writes here; on a desktop there are no ads.</summary>
public static class AdsInterop
{
    public const string deprecatedAdStateInPrefs = "AdmobDisabled", enabledAdTypesInPrefs = "typesadsavailable";

    sealed class State
    {
        public AdTypeFlags enabledAdsFlags, supportedAds;
        public bool muteSoundsField, fullscreenAdVisibleField;
        public SafeEvent<Action<AdTypeFlags>>? enabledAdsChange;
        public SafeEvent<Action<bool>>? mutedSoundsChange, fullscreenAdVisibilityChanged;
    }

    static readonly PerRun<State> run = new(() =>
    {
        var fresh = new State();
        // elsewhere nothing would ever be shown, and a button that trades an ad for a gift simply gives the gift
        Init(fresh, World.Current.Options.Platform.IsPhone ? AdTypeFlags.Everything : AdTypeFlags.None);
        return fresh;
    });

    public static AdTypeFlags InitAndGetAd(AdTypeFlags supportedAds, AdTypeFlags minimumAds) => Init(run.Value, supportedAds);

    static AdTypeFlags Init(State s, AdTypeFlags supported)
    {
        s.supportedAds = supported;
        var saved = World.Current.Saved;
        var candidate = s.enabledAdsFlags != AdTypeFlags.None ? s.enabledAdsFlags : supported;
        // the saved number only tells none from all
        if (saved.Has(enabledAdTypesInPrefs)) candidate = saved.GetInt(enabledAdTypesInPrefs) == 0 ? AdTypeFlags.None : supported;
        else if (saved.GetInt(deprecatedAdStateInPrefs) != 0) candidate = AdTypeFlags.None;
        if (s.enabledAdsFlags == AdTypeFlags.None) s.enabledAdsFlags = candidate;
        else enabledAds = candidate;
        return candidate;
    }

    public static AdTypeFlags supportedAds { get => run.Value.supportedAds; set => run.Value.supportedAds = value; }
    public static AdTypeFlags minimumAds => AdTypeFlags.None;

    public static AdTypeFlags enabledAds
    {
        get => run.Value.enabledAdsFlags;
        set
        {
            var s = run.Value;
            value &= s.supportedAds;
            if (value == s.enabledAdsFlags) return;
            World.Current.Saved.Set(enabledAdTypesInPrefs, (int)value);
            World.Current.Saved.Delete(deprecatedAdStateInPrefs);
            NextFrameCall.SavePrefs();
            s.enabledAdsFlags = value;
            s.enabledAdsChange?.Invoke(value);
        }
    }

    /// <summary>An ad covers the whole screen. Raises its event also when nothing changed.</summary>
    public static bool isFullscreenAdVisible
    {
        get => run.Value.fullscreenAdVisibleField;
        set
        {
            run.Value.fullscreenAdVisibleField = value;
            run.Value.fullscreenAdVisibilityChanged?.Invoke(value);
        }
    }

    public static bool muteSounds
    {
        get => run.Value.muteSoundsField;
        set
        {
            if (run.Value.muteSoundsField == value) return;
            run.Value.muteSoundsField = value;
            run.Value.mutedSoundsChange?.Invoke(value);
        }
    }

    public static bool AllowAdditionalAd => enabledAds != AdTypeFlags.None && World.Current.Options.Platform.IsPhone;

    public static event Action<AdTypeFlags> OnEnabledAdsChanged
    {
        add => run.Value.enabledAdsChange += value;
        remove => run.Value.enabledAdsChange -= value;
    }
    public static event Action<bool> OnMuteSoundsChanged
    {
        add => run.Value.mutedSoundsChange += value;
        remove => run.Value.mutedSoundsChange -= value;
    }
    public static event Action<bool> OnFullscreenAdVisibilityChanged
    {
        add => run.Value.fullscreenAdVisibilityChanged += value;
        remove => run.Value.fullscreenAdVisibilityChanged -= value;
    }
}
