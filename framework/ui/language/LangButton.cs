using ZUB.AssetBundles;
using ZUB.Utility;
using static Languages;

namespace ZUB.Localization;

/// <summary>Shows the flag and the name of the language, and makes a toggle for each one there is.</summary>
public sealed class LangButton : Component
{
    /// <summary>The flags of all languages that the game offers now.</summary>
    public static Picture[] Offered => [.. available_languages.Select(l => new Picture("framework/flag_" + l)).Where(Pictures.Exists)];

    /// <summary>One flag a language, named like it: "framework/flag_English".</summary>
    public Picture[] lang_array = [];
    /// <summary>Hidden when there is nothing to choose.</summary>
    public Node? parentSettings;
    public Node? toggles_parrent;
    public Template<LangToggle>? toggle_template;
    public Label? language_text;

    Image? img;
    Dictionary<Language, int>? lang_icons;

    protected override void OnWake()
    {
        if (parentSettings != null && available_languages.Length <= 1) parentSettings.On = false;
        img = Get<Image>();
        ParseIcons();
        SpawnToggles();
    }

    protected override void OnEnable()
    {
        SetSprite(LocalizationManager.GetLanguage());
        LocalizationManager.OnLanguageLoaded += SetSprite;
    }
    protected override void OnDisable() => LocalizationManager.OnLanguageLoaded -= SetSprite;

    public void ParseIcons()
    {
        lang_icons = [];
        for (int i = 0; i < lang_array.Length; i++)
        {
            string name = lang_array[i].File.Split('_')[^1];
            var lang = name.ToEnum(Language.None);
            if (lang == Language.None) ZUBDebug.Localization.Error("Icon Key should be language name, but is: " + name);
            else lang_icons[lang] = i;
        }
    }

    public void SetSprite(Language lang)
    {
        if (img != null && GetLangSprite(lang) is { } flag) img.Picture = flag;
        if (language_text != null) language_text.Text = GetLangText(lang);
    }

    public Picture? GetLangSprite(Language lang)
    {
        if (lang_icons!.TryGetValue(lang, out int i)) return lang_array[i];
        ZUBDebug.Localization.Error("Language icon not found for name: " + lang);
        return null;
    }

    public Image? GetButtonImage() => img;

    public void SpawnToggles()
    {
        if (toggles_parrent == null || toggle_template == null) return;
        if (lang_icons == null) ParseIcons();
        foreach (var old in toggles_parrent.Children.ToArray()) old.Destroy();
        var group = toggles_parrent.Get<ToggleGroup>();
        foreach (var (lang, icon) in lang_icons!)
        {
            // made switched off, so that it knows its language before it wakes
            var copy = toggle_template.Copy(toggles_parrent, on: false);
            copy.Node.Name = lang.ToString();
            copy.lang = lang;
            if (copy.Get<Image>() is { } flag) flag.Picture = lang_array[icon];
            if (copy.Get<Toggle>() is { } toggle) toggle.Group = group;
            copy.Node.On = true;
        }
    }

    public static string GetLangText(Language lang) => lang switch
    {
        Language.Belarusian => "Мова: Беларуская",
        Language.Catalan => "Idioma: català",
        Language.Chinese => "语言中文",
        Language.Czech => "Jazyk: čeština",
        Language.Danish => "Sprog: dansk",
        Language.Dutch => "Taal: Nederlands",
        Language.Finnish => "Suomalainen",
        Language.French => "Langue: Française",
        Language.German => "Sprache: Deutsche",
        Language.Greek => "ελληνική γλώσσα",
        Language.Indonesian => "Bahasa: Indonesia",
        Language.Italian => "lingua italiana",
        Language.Japanese => "日本語",
        Language.Korean => "언어 한국어",
        Language.Norwegian => "Norsk språk",
        Language.Polish => "Język: Polski",
        Language.Portuguese => "Idioma: Portugues",
        Language.Romanian => "limba română",
        Language.Russian => "Язык: Русский",
        Language.Spanish => "Lengua: Española",
        Language.Turkish => "Dil Türkçe",
        Language.Ukrainian => "Мова: Українська",
        Language.Vietnamese => "Tiếng việt",
        Language.Hindi => "भाषा हिंदी",
        _ => "Language: " + lang,
    };
}

/// <summary>
/// Switches to its language; hides itself when the game does not speak it. It is marked while its language is the one in
/// use: one that could not be fetched loses the mark again.
/// </summary>
public sealed class LangToggle : Component
{
    public Language lang;
    static LocalizationBundles? Packs => LocalizationManager.storage as LocalizationBundles;

    protected override void OnWake()
    {
        if (!IsAvailable(lang))
        {
            Node.On = false;
            return;
        }
        Get<Toggle>()?.Changed.Add(this, OnValueChanged);
    }

    protected override void OnEnable()
    {
        Mark(default);
        LocalizationManager.OnLanguageLoaded += Mark;
        if (Packs is { } packs) packs.OnTargetChanged += Mark;
    }

    protected override void OnDisable()
    {
        LocalizationManager.OnLanguageLoaded -= Mark;
        if (Packs is { } packs) packs.OnTargetChanged -= Mark;
    }

    // silently: it must not switch the language
    void Mark(Language _) => Get<Toggle>()?.Set(LocalizationManager.GetLanguage() == lang);

    public void OnValueChanged(bool enabled) { if (enabled) SetLanguage(lang); }
}
