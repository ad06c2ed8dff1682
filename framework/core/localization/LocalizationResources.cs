/*
 * Fills the storage's two tables from the clip folders. The shared sounds are read once at
 * construction, the voices anew with each change of language, and SetReadyLanguage then starts the
 * words and tells the listeners.
 */
using ZUB.Utility;

namespace ZUB.Localization;

/// <summary>The voices that came with the game.</summary>
public class LocalizationResources : LocalizationStorage
{
    public const string nonlanguage_path = "Sounds/NonLanguage/", multilanguage_path = "Sounds/MultiLanguage/";

    public LocalizationResources()
    {
        foreach (var clip in ClipStore.Folder(nonlanguage_path)) AddSound(clip, false);
    }

    public override void InitLanguage() => InitLanguage(Languages.DetectLanguage(true));

    public override void InitLanguage(Languages.Language required_lang)
    {
        if (required_lang == loaded_lang) return;
        if (Languages.IsAvailable(required_lang))
        {
            InitLanguageSounds(required_lang);
            return;
        }
        ZUBDebug.Localization.Error("Language are not available for project " + required_lang);
        // Announces the current language again without saving it. If none was loaded yet,
        // SetReadyLanguage returns before it announces anything.
        SetReadyLanguage(loaded_lang, false);
    }

    /// <param name="save">The game begins with this language the next time, too.</param>
    public void InitLanguageSounds(Languages.Language required_lang, bool save = true)
    {
        // AddSound keeps the first clip of a name, so without this the old language's voices would
        // stay. The new ones must be in before SetReadyLanguage calls the handlers.
        language_sounds.Clear();
        ZUBDebug.Localization.Log("Initialization resources for " + required_lang);
        foreach (var clip in ClipStore.Folder(multilanguage_path + required_lang)) AddSound(clip, true);
        SetReadyLanguage(required_lang, save);
    }

    /// <summary>Besides bare names it knows paths, such as "ENG/Menu/hp-6".</summary>
    public override bool TryGetSoundLang(string name, out Clip? clip) =>
        base.TryGetSoundLang(name, out clip) || name.Contains('/') && (clip = ClipStore.Find(name, loaded_lang)) != null;
}
