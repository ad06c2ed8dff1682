using ZUB.Utility;

/// <summary>Which languages the game offers, which one the machine speaks, and which one was chosen.</summary>
public static partial class Languages
{
    public const string settings_lang_pref = "CurrentLanguage";

    // The letters by which a machine names its language.
    static readonly IReadOnlyDictionary<string, Language> letters = new Dictionary<string, Language>
    {
        ["ar"] = Language.Arabic, ["eu"] = Language.Basque, ["be"] = Language.Belarusian, ["bg"] = Language.Bulgarian,
        ["ca"] = Language.Catalan, ["zh"] = Language.Chinese, ["cs"] = Language.Czech, ["da"] = Language.Danish,
        ["nl"] = Language.Dutch, ["en"] = Language.English, ["et"] = Language.Estonian, ["fo"] = Language.Faroese,
        ["fi"] = Language.Finnish, ["fr"] = Language.French, ["de"] = Language.German, ["el"] = Language.Greek,
        ["he"] = Language.Hebrew, ["hu"] = Language.Hungarian, ["is"] = Language.Icelandic, ["id"] = Language.Indonesian,
        ["it"] = Language.Italian, ["ja"] = Language.Japanese, ["ko"] = Language.Korean, ["lv"] = Language.Latvian,
        ["lt"] = Language.Lithuanian, ["no"] = Language.Norwegian, ["nb"] = Language.Norwegian, ["nn"] = Language.Norwegian,
        ["pl"] = Language.Polish, ["pt"] = Language.Portuguese, ["ro"] = Language.Romanian, ["ru"] = Language.Russian,
        ["sr"] = Language.SerboCroatian, ["hr"] = Language.SerboCroatian, ["bs"] = Language.SerboCroatian, ["sk"] = Language.Slovak,
        ["sl"] = Language.Slovenian, ["es"] = Language.Spanish, ["sv"] = Language.Swedish, ["th"] = Language.Thai,
        ["tr"] = Language.Turkish, ["uk"] = Language.Ukrainian, ["vi"] = Language.Vietnamese, ["hi"] = Language.Hindi,
        ["fil"] = Language.Filipino, ["tl"] = Language.Filipino, ["kk"] = Language.Kazakh,
    };

    public static event Action<Language> OnLangChange
    {
        add => LocalizationManager.OnLanguageLoaded += value;
        remove => LocalizationManager.OnLanguageLoaded -= value;
    }

    /// <summary>The languages of the game, in their order.</summary>
    public static Language[] available_languages => ZUBSettings.settings.available_languages;

    public static bool IsAvailable(Language lang) => available_languages.Contains(lang);

    /// <summary>Place among the languages whose words and voices came with the game, or −1.</summary>
    public static int IndexOfLocalStorage(Language lang) =>
        lang == Language.None ? -1 : Array.IndexOf(ZUBSettings.settings.localized_local_storage, lang);

    public static bool IsLocalStorage(Language lang) => IndexOfLocalStorage(lang) >= 0;

    public static void SaveSetting(Language lang) => World.Current.Saved.Set(settings_lang_pref, (int)lang);

    public static void SetLanguage(Language lang)
    {
        ZUBDebug.Localization.Log("SetLanguage: " + lang);
        LocalizationManager.SetLanguage(lang);
    }

    public static void SetLanguageByName(string lname)
    {
        foreach (var lang in available_languages)
            if (lang.ToString() == lname) { SetLanguage(lang); return; }
    }

    public static Language GetLanguage() => LocalizationManager.GetLanguage();
    public static string GetLanguageName() => GetLanguage().ToString();

    /// <summary>The language for whoever speaks none of the others.</summary>
    public static Language GetMainLanguage() =>
        available_languages.Length == 0 || IsAvailable(Language.English) ? Language.English : available_languages[0];

    public static Language GetNextLanguage()
    {
        var now = GetLanguage();
        int place = Array.IndexOf(available_languages, now);
        return place < 0 ? now : available_languages[(place + 1) % available_languages.Length];
    }

    public static Language GetSystemLanguage()
    {
        var lang = GetOSLanguage();
        ZUBDebug.Localization.Log("Device language is " + lang);
        return lang;
    }

    /// <summary>The machine's language, or none if the game has no name for it.</summary>
    public static Language GetOSLanguage() => Named(World.Current.Options.Platform.Language);

    static Language Named(string twoLetters) => FinlterNotSupported(letters.GetValueOrDefault(twoLetters));

    /// <summary>Who speaks Catalan also understands Spanish.</summary>
    public static Language FinlterNotSupported(Language systemLanguage) => systemLanguage == Language.Catalan ? Language.Spanish : systemLanguage;

    /// <summary>The language to start with: the one chosen before, else the first of the machine's that is spoken here or has a relative here, else the main one.</summary>
    public static Language DetectLanguage(bool checkAvailable = true)
    {
        var saved = (Language)World.Current.Saved.GetInt(settings_lang_pref);
        if (saved != Language.None && IsAvailable(saved)) return saved;
        var system = GetSystemLanguage();
        if (!checkAvailable) return system;
        foreach (var lang in World.Current.Options.Platform.OtherLanguages.Select(Named).Prepend(system))
        {
            if (IsAvailable(lang)) return lang;
            if (IsAvailable(GetOverrideLanguage(lang))) return GetOverrideLanguage(lang);
        }
        return GetMainLanguage();
    }

    /// <summary>A language that the speakers of another one mostly understand.</summary>
    public static Language GetOverrideLanguage(Language target) =>
        target is Language.Belarusian or Language.Latvian or Language.Lithuanian or Language.Ukrainian ? Language.Russian : target;
}
