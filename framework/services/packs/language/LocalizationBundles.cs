using ZUB.Localization;
using ZUB.Utility;
using static Languages;

namespace ZUB.AssetBundles;

/// <summary>
/// The voices of a game that can learn more languages: those that came with it, and those that lie in packs. Until a
/// pack is here the last language is spoken; one that cannot be had gives way to the main language.
/// </summary>
public sealed class LocalizationBundles : LocalizationResources
{
    Language target_lang;
    Bundle? spoken;
    SafeEvent<Action<Language>>? targetChanged;

    /// <summary>The language that is on its way.</summary>
    public event Action<Language> OnTargetChanged
    {
        add => targetChanged += value;
        remove => targetChanged -= value;
    }

    static ManagedBundle Voices => BundlesManager.settings!.localizedBundle;

    public LocalizationBundles() => MainManifest.GetManifest(InitMainManifest);

    void InitMainManifest(BundleManifest? manifest)
    {
        var settings = BundlesManager.settings!;
        var shared = settings.nonLocalizedBundle;
        // the game has effects and music of its own, so most servers need no pack for them
        if (manifest?.GetAllAssetBundles().Contains(BundleCache.NameOf(shared.ToString())) == true)
            shared.OnEachLoad(InitNonLanguage).WaitNetworkReachable(settings.wait_network_for_sounds).LoadOnZeroScene();
        MainManifest.UpdateAvailableLanguagesList(manifest);
        InitLanguage(DetectLanguage());
    }

    /// <summary>It begins by itself, once it is known which languages there are.</summary>
    public override void InitLanguage() { }

    public override void InitLanguage(Language required_lang)
    {
        if (required_lang == target_lang) return;
        if (target_lang != Language.None) Voices.AbortLoad();
        var main = GetMainLanguage();
        bool isListed = MainManifest.GetState() == MainManifest.State.Loaded;
        if (isListed && !IsAvailable(required_lang))
        {
            if (loaded_lang != Language.None)
            {
                HeadFor(loaded_lang);
                return;
            }
            if (required_lang == main)
            {
                ZUBDebug.Localization.Error($"Initialization language are skipped because {main} bundles not found.");
                return;
            }
            required_lang = main;
        }
        HeadFor(required_lang);
        if (required_lang == loaded_lang) return;
        if (IsLocalStorage(required_lang))
        {
            InitLanguageSounds(required_lang);
            return;
        }
        bool matters = isListed || required_lang == main, waits = BundlesManager.settings!.wait_network_for_sounds;
        Voices.SetTargetLang(required_lang).OnNextLoad(InitLanguage).WaitNetworkReachable(waits).AllowUpdateApp(matters).LoadOnZeroScene();
    }

    void HeadFor(Language language)
    {
        target_lang = language;
        targetChanged?.Invoke(language);
    }

    void InitLanguage(Bundle? bundle)
    {
        if (bundle == null)
        {
            if (BundlesManager.settings!.debug_mode) ZUBDebug.Localization.Warning("InitLanguage failure - AssetBundle is null!");
            GiveWay();
            return;
        }
        var language = target_lang;
        new LoadAudioAsync(bundle, couldBeRead =>
        {
            if (language != target_lang) return;        // the player has chosen another one meanwhile
            if (couldBeRead) UseVoices(bundle);
            else GiveWay();
        }).LoadOnZeroScene();
    }

    /// <summary>The language cannot be had: the one that was spoken goes on, or the main one begins.</summary>
    void GiveWay()
    {
        if (loaded_lang != Language.None) HeadFor(loaded_lang);
        else if (target_lang == GetMainLanguage()) InitLanguageSounds(target_lang, save: false);
        else
        {
            target_lang = Language.None;
            InitLanguage(GetMainLanguage());
        }
    }

    void UseVoices(Bundle bundle)
    {
        spoken = bundle;
        // a translator begins with the words: what is not recorded yet is said by the voices that were there
        ClipStore.Use(target_lang, bundle.Clips, otherwise: IsLocalStorage(loaded_lang) ? loaded_lang : GetMainLanguage());
        InitLanguageSounds(target_lang);
    }

    /// <summary>Takes words and voices anew from a pack that has changed.</summary>
    internal void Renew()
    {
        Voices.Unload();
        if (IsLocalStorage(loaded_lang)) return;        // it is fetched when somebody wants to hear it again
        if (LocalizationManager.localization_text is { } words) words.loaded_lang = Language.None;
        Voices.OnNextLoad(InitLanguage).LoadForNextScene();
    }

    void InitNonLanguage(Bundle bundle) => new LoadAudioAsync(bundle, couldBeRead =>
    {
        if (!couldBeRead) return;
        if (bundle.Clips.All.Count == 0) ZUBDebug.Localization.Error("Non-Localized AssetBundle have no AudioClips");
        foreach (var clip in bundle.Clips.All) nonlanguage_sounds[clip.Name.ToLowerInvariant()] = clip;
    }).LoadOnZeroScene();

    /// <summary>Lets go of the language's voices.</summary>
    public void LanguageBundleFreeMemory()
    {
        language_sounds.Clear();
        Voices.Unload();
        ClipStore.Use(loaded_lang, null);
        loaded_lang = Language.None;
    }

    public override Language GetLoadedLang() => target_lang != Language.None ? target_lang : DetectLanguage(true);
    public override bool IsLanguageReady() => loaded_lang != Language.None && target_lang == loaded_lang;

    /// <summary>A language from a pack has its words there, too.</summary>
    protected override PathInfo? WordsOf(Language language) =>
        spoken != null && !IsLocalStorage(language) ? new(Path.Combine(spoken.Folder, "Text"), "") : null;

    public static string GetLangBundlePath(Language language) => language == Language.None ? "" : Voices.GetURL(language);
}
