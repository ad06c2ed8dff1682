/*
 * Serves the words and sounds of the current language from one state per run. Initialize puts a
 * storage in place and lets it choose a language; the storage loads the voices and calls back into
 * InitLanguageText, which starts a LoadableLangText. That ends in ResultLoadTextHandler, which
 * publishes the table and raises OnTextLoaded. Before Initialize, setting a language or adding and
 * getting sounds only logs an error, while GetLanguage falls back to detection.
 */
using ZUB.Localization;
using ZUB.Utility;

namespace ZUB;

/// <summary>The language's words by key and its voices by name.</summary>
public static class LocalizationManager
{
    public const string earlyTryMessage = "Resources are still being analyzed. Everything should be ready during the transition from the initialization scene.";

    sealed class State
    {
        public LocalizationText? text;
        public LocalizationStorage? storage;
        /// <summary>
        /// The language asked for last. It may be ahead of the loaded table while a load is
        /// running.
        /// </summary>
        public Languages.Language wantedText;
        public SafeEvent<Action<Languages.Language>>? OnTextLoaded;
    }

    static readonly PerRun<State> state = new(() => new());

    public static LocalizationText? localization_text { get => state.Value.text; set => state.Value.text = value; }
    public static LocalizationStorage? storage { get => state.Value.storage; set => state.Value.storage = value; }
    public static Languages.Language loaded_text_lang => localization_text?.loaded_lang ?? Languages.Language.None;

    /// <summary>The voices of a language are there. Its words may come a little later.</summary>
    public static event Action<Languages.Language> OnLanguageLoaded
    {
        add => LocalizationStorage.OnLanguageLoaded += value;
        remove => LocalizationStorage.OnLanguageLoaded -= value;
    }

    /// <summary>The words of a language are there: time to write labels anew.</summary>
    public static event Action<Languages.Language> OnTextLoaded
    {
        add => state.Value.OnTextLoaded += value;
        remove => state.Value.OnTextLoaded -= value;
    }

    public static void Initialize(LocalizationStorage storage_handler, Languages.Language target = Languages.Language.None)
    {
        // Stored first, because choosing a language raises OnLanguageLoaded, and a handler that
        // calls GetSound then needs the storage.
        storage = storage_handler;
        if (target == Languages.Language.None) storage_handler.InitLanguage(); else storage_handler.InitLanguage(target);
    }

    public static void SetLanguage(Languages.Language lang)
    {
        // The early wish is not remembered: the caller has to ask again after Initialize.
        if (storage == null) ZUBDebug.Localization.Error($"You try to set the language [{lang}] early. " + earlyTryMessage);
        else storage.InitLanguage(lang);
    }

    public static Languages.Language GetLanguage() => storage?.GetLoadedLang() ?? Languages.DetectLanguage(false);

    // ---- words

    /// <param name="path">null: where the settings say.</param>
    public static void InitLanguageText(Languages.Language lang, PathInfo? path = null)
    {
        var settings = ZUBSettings.settings;
        // Noted before the early return below. With A loaded, a request for B and then for A again
        // starts no new load, yet B's late table is still refused.
        state.Value.wantedText = lang;
        if (settings.locale_text_format == TextFormat.none || loaded_text_lang == lang) return;
        new LoadableLangText(path ?? settings.localized_text_path, settings.locale_text_format, ResultLoadTextHandler, lang).LoadOnZeroScene();
    }

    public static void ResultLoadTextHandler(LocalizationText? result, bool successfully, Languages.Language lang)
    {
        // the language was changed again meanwhile: the slower table must not win
        if (lang != state.Value.wantedText) return;
        if (successfully && result != null)
        {
            // Set before the table is published, so that loaded_text_lang is already right when
            // the handlers of OnTextLoaded run.
            result.loaded_lang = lang;
            localization_text = result;
            state.Value.OnTextLoaded?.Invoke(lang);
            return;
        }
        ZUBDebug.Localization.Warning($"Text file for {lang} not found !");
        // The main language is the fallback. If its own table fails, the chain ends here instead
        // of asking for it again and again, and the table loaded before, if there is one, stays in
        // use.
        if (lang != Languages.GetMainLanguage()) InitLanguageText(Languages.GetMainLanguage());
    }

    /// <summary>
    /// The placeholder goes in as the default, so a key missing from the table gives "####" without
    /// a log entry. With an empty default the table would log an error and return the same
    /// placeholder.
    /// </summary>
    public static string GetString(string key) => GetString(key, LocalizationText.empty);

    public static string GetString(string key, string defValue)
    {
        if (localization_text is { } table) return table[key, defValue];
        // A project without tables gets its default silently; the error is for those that have a
        // table which is not loaded yet.
        if (ZUBSettings.settings.locale_text_format != TextFormat.none)
            ZUBDebug.Localization.Error($"You try to get the string [{key}] early. " + earlyTryMessage);
        return defValue;
    }

    public static string FileExtension(TextFormat format) => format switch
    {
        TextFormat.JsonSingleRoot or TextFormat.JsonSeveralRoot => ".json",
        TextFormat.XmlSingleRoot or TextFormat.XmlSeveralRoot => ".xml",
        _ => "",
    };

    // ---- voices and other sounds

    public static void AddSound(Clip? clip, bool multilanguage)
    {
        if (clip == null) ZUBDebug.Localization.Error("You try to add the NULL AudioClip");
        else if (storage == null) ZUBDebug.Localization.Error($"You try to add the AudioClip [{clip.Name}] early. " + earlyTryMessage);
        else storage.AddSound(clip, multilanguage);
    }

    public static Clip? GetSound(string name)
    {
        if (storage == null)
        {
            ZUBDebug.Localization.Error($"You try to get the AudioClip [{name}] early. " + earlyTryMessage);
            return null;
        }
        // A voice of the current language wins over a shared sound of the same name.
        if (storage.TryGetSoundLang(name, out var clip) || storage.TryGetSoundNonLang(name, out clip)) return clip;
        // once for each name: a scene may ask every second
        Log.Once(ZUBDebug.Localization.GetTag() + $"Sound [{name}] not found!");
        return null;
    }
}
