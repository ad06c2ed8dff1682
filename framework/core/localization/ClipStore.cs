using Engine;

namespace ZUB.Localization;

/// <summary>
/// The made sounds as the scenes ask for them. There is one set of files; the older scenes know it by other folders,
/// which are views of the same clips.
/// </summary>
public static class ClipStore
{
    const string Speech = "MultiLanguage", Effects = "neutral/NonLanguage", Resources = "Sounds/";

    /// <summary>
    /// A clip by its path below the made files, such as "ENG/Menu/hp-6": in the language, else as all languages share
    /// it. A bare name is a voice of the newer games, else an effect.
    /// </summary>
    public static Clip? Find(string path, Languages.Language language)
    {
        var index = ClipIndex.Game;
        string letters = Letters(language);
        if (!path.Contains('/')) return index.Find($"{letters}/{Speech}/{path}") ?? index.Find($"{Effects}/{path}");
        return index.Find($"{letters}/{path}") ?? index.Find($"neutral/{path}");
    }

    /// <summary>All clips of a folder by the name that scenes have for it, such as "Sounds/English/FeedPassengers" or "Sounds/Common".</summary>
    public static IEnumerable<Clip> Folder(string path)
    {
        path = path.TrimEnd('/') + "/";
        if (!path.StartsWith(Resources, StringComparison.OrdinalIgnoreCase)) return ClipIndex.Game.Folder(path);
        string[] parts = path[Resources.Length..].Split('/', StringSplitOptions.RemoveEmptyEntries);
        return parts switch
        {
            [] or ["NonLanguage" or "Common"] => ClipIndex.Game.Folder(Effects),
            // the story finds its sounds by a piece of their name, so it must not meet those of others
            ["CommonSounds"] => ClipIndex.Game.Folder(Effects).Where(c => c.Name.StartsWith("story ") && !c.Name.Contains("music")),
            [Speech, var language] => ClipIndex.Game.Folder($"{Letters(language)}/{Speech}"),
            [var language] => ClipIndex.Game.Folder($"{Letters(language)}/Story"),
            [var language, _] => ClipIndex.Game.Folder($"{Letters(language)}/{Speech}"),
            _ => [],
        };
    }

    static string Letters(string language) => Letters(Enum.TryParse<Languages.Language>(language, true, out var known) ? known : default);

    // Two languages are recorded; everybody else hears English.
    static string Letters(Languages.Language language) => language == Languages.Language.Russian ? "ru" : "en";
}
