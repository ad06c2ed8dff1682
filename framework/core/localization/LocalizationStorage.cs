using ZUB.Utility;

namespace ZUB.Localization;

/// <summary>The voices of the current language and the sounds that every language shares, by name. Capitals do not matter.</summary>
public abstract class LocalizationStorage
{
    static readonly PerRun<SafeEvent<Action<Languages.Language>>?> onLanguageLoaded = new();

    protected readonly Dictionary<string, Clip> language_sounds = [], nonlanguage_sounds = [];
    protected Languages.Language loaded_lang;

    /// <summary>The voices of a language are there.</summary>
    public static event Action<Languages.Language> OnLanguageLoaded
    {
        add => onLanguageLoaded.Value += value;
        remove => onLanguageLoaded.Value -= value;
    }

    public abstract void InitLanguage();
    public abstract void InitLanguage(Languages.Language required_lang);

    public virtual Languages.Language GetLoadedLang() => loaded_lang == Languages.Language.None ? Languages.DetectLanguage(false) : loaded_lang;
    public virtual bool IsLanguageReady() => loaded_lang != Languages.Language.None;
    public virtual bool TryGetSoundLang(string name, out Clip? clip) => language_sounds.TryGetValue(name.ToLowerInvariant(), out clip);
    public virtual bool TryGetSoundNonLang(string name, out Clip? clip) => nonlanguage_sounds.TryGetValue(name.ToLowerInvariant(), out clip);

    public void SetReadyLanguage(Languages.Language lang, bool save)
    {
        loaded_lang = lang;
        if (lang == Languages.Language.None) return;
        LocalizationManager.InitLanguageText(lang, WordsOf(lang));
        if (save) Languages.SaveSetting(lang);
        onLanguageLoaded.Value?.Invoke(lang);
    }

    /// <summary>Where the words of a language lie; null: where the settings say.</summary>
    protected virtual PathInfo? WordsOf(Languages.Language lang) => null;

    /// <summary>Adds a clip to one of the tables; the first of a name stays.</summary>
    public void AddSound(Clip clip, bool multilanguage)
    {
        if (!(multilanguage ? language_sounds : nonlanguage_sounds).TryAdd(clip.Name.ToLowerInvariant(), clip))
            ZUBDebug.Localization.Error($"Can't add sound [{clip.Name}]");
    }
}
