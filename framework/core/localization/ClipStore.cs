namespace ZUB.Localization;

/// <summary>
/// The made sounds as the scenes ask for them. There is one set of files; the older scenes know it by other folders,
/// which are views of the same clips.
/// </summary>
public static class ClipStore
{
    const string Speech = "MultiLanguage", Effects = "neutral/NonLanguage", Resources = "Sounds/";

    // languages that came later, in packs of their own
    static readonly PerRun<Dictionary<Languages.Language, (ClipIndex Clips, Languages.Language Otherwise)>> packs = new(() => []);

    /// <summary>From now on a language speaks with the clips of a pack; null: as it did before.</summary>
    /// <param name="otherwise">A language that came with the game: it says what nobody has recorded yet.</param>
    internal static void Use(Languages.Language language, ClipIndex? pack, Languages.Language otherwise = default)
    {
        if (pack == null) packs.Value.Remove(language);
        else packs.Value[language] = (pack, otherwise);
    }

    /// <summary>Whether a language has clips of a folder, such as "Story", in a pack.</summary>
    public static bool IsInPack(string language, string folder) =>
        Enum.TryParse<Languages.Language>(language, true, out var known) && packs.Value.TryGetValue(known, out var pack) && pack.Clips.Folder(folder).Any();

    /// <summary>
    /// A clip by its path below the made files, such as "ENG/Menu/hp-6": in the language, else as all languages share
    /// it. A bare name is a voice of the newer games, else an effect.
    /// </summary>
    public static Clip? Find(string path, Languages.Language language) => path.Contains('/')
        ? Voice(path, language) ?? ClipIndex.Game.Find($"neutral/{path}")
        : Voice($"{Speech}/{path}", language) ?? ClipIndex.Game.Find($"{Effects}/{path}");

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

    static Clip? Voice(string path, Languages.Language language) => packs.Value.TryGetValue(language, out var pack)
        ? pack.Clips.Find(path) ?? ClipIndex.Game.Find(Home(pack.Otherwise) + path)
        : ClipIndex.Game.Find(Home(language) + path);

    static IEnumerable<Clip> Voices(string name, string folder)
    {
        var language = Enum.TryParse<Languages.Language>(name, true, out var known) ? known : default;
        if (!packs.Value.TryGetValue(language, out var pack)) return ClipIndex.Game.Folder(Home(language) + folder);
        var own = pack.Clips.Folder(folder).ToArray();
        var recorded = own.Select(c => c.Name).ToHashSet(StringComparer.OrdinalIgnoreCase);
        return own.Concat(ClipIndex.Game.Folder(Home(pack.Otherwise) + folder).Where(c => !recorded.Contains(c.Name)));
    }

    // Two languages come with the game; who has no pack either hears English.
    static string Home(Languages.Language language) => language == Languages.Language.Russian ? "ru/" : "en/";
}
