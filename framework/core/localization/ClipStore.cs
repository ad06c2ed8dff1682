namespace ZUB.Localization;

/// <summary>
/// The made sounds as the scenes ask for them. There is one set of files; the older scenes know it by other folders,
/// which are views of the same clips.
/// </summary>
public static class ClipStore
{
    const string Speech = "MultiLanguage", Effects = "neutral/NonLanguage", Resources = "Sounds/";

    // languages that came later, in packs of their own
    static readonly PerRun<Dictionary<Languages.Language, ClipIndex>> packs = new(() => []);

    /// <summary>From now on a language speaks with the clips of a pack; null: as it did before.</summary>
    internal static void Use(Languages.Language language, ClipIndex? pack)
    {
        if (pack == null) packs.Value.Remove(language);
        else packs.Value[language] = pack;
    }

    /// <summary>
    /// A clip by its path below the made files, such as "ENG/Menu/hp-6": in the language, else as all languages share
    /// it. A bare name is a voice of the newer games, else an effect.
    /// </summary>
    public static Clip? Find(string path, Languages.Language language)
    {
        var (index, own) = Home(language);
        if (!path.Contains('/')) return index.Find($"{own}{Speech}/{path}") ?? ClipIndex.Game.Find($"{Effects}/{path}");
        return index.Find(own + path) ?? ClipIndex.Game.Find($"neutral/{path}");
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
            [Speech, var language] => Voices(language, Speech),
            [var language] => Voices(language, "Story"),
            [var language, _] => Voices(language, Speech),
            _ => [],
        };
    }

    static IEnumerable<Clip> Voices(string language, string folder)
    {
        var (index, own) = Home(Enum.TryParse<Languages.Language>(language, true, out var known) ? known : default);
        return index.Folder(own + folder);
    }

    // Two languages come with the game; who has no pack either hears English.
    static (ClipIndex Index, string Folder) Home(Languages.Language language) =>
        packs.Value.TryGetValue(language, out var pack) ? (pack, "") : (ClipIndex.Game, language == Languages.Language.Russian ? "ru/" : "en/");
}
