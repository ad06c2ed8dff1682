using System.Text.RegularExpressions;
using ZUB.Localization;

namespace Tests;

/// <summary>Reads the game's code for names of sounds and texts, and lists those that nobody made.</summary>
public partial class ContentNamesTests
{
    // The calls that play, stop or measure a clip by name, with all that stands in their brackets.
    [GeneratedRegex("""(?:\b(?:PlaySound|PlayVoice|PlayMusic|GetSound|GetSoundLength|StopSound|IsSoundPlaying|Say)|\bAudioController(?:Base)?\.Play(?:Random)?)\((?<names>[^;)]*)""")]
    private static partial Regex SoundCalls { get; }

    [GeneratedRegex("""(?<!\$)"(?<name>[^"\\{}]+)"(?!\s*\+)""")]
    private static partial Regex Literals { get; }

    // A name that a component keeps for later: const string steps = "shagi"; public string _tipSound = "Syvenir";
    [GeneratedRegex("""\bstring(?:\[\])?\??\s(?<names>(?:[^;(){}"]|"[^"]*")*(?:[Ss]ound|[Vv]oice|[Pp]hrase|[Cc]lip|[Ss]teps)\w*\s=\s(?:[^;(){}"]|"[^"]*")*);""")]
    private static partial Regex SoundNames { get; }

    // Spoken lines are numbered by who says them, so these are found wherever they stand.
    [GeneratedRegex("""(?<!\$)"(?<name>(?:hp|pp|dp|n|sds|p1|p2|dsp|co|pm|gf|csh|uv)-\d+\w*)"(?!\s*\+)""")]
    private static partial Regex Lines { get; }

    [GeneratedRegex("""(?:\btext_key\s*=|\blocalizationKey\s*=|\bLocalizationManager\.GetString\(|\bComplaint\.Words\()\s*"(?<name>[^"]+)""")]
    private static partial Regex TextKeys { get; }

    static IEnumerable<(string File, string Code)> Sources() =>
        from folder in new[] { "app", "framework", "game" }
        from file in Directory.EnumerateFiles(Path.Combine(ContentFiles.Root, folder), "*.cs", SearchOption.AllDirectories)
        where !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}")
        select (Path.GetRelativePath(ContentFiles.Root, file), File.ReadAllText(file));

    static bool IsMade(string name) =>
        name.StartsWith("||") || ClipIndex.Game.All.Any(c => c.IsCalled(name.StartsWith("Sounds/") ? name["Sounds/".Length..] : name));

    [Fact]
    public void Every_sound_that_the_game_names_is_made()
    {
        var missing = from source in Sources()
                      let calls = SoundCalls.Matches(source.Code).Concat(SoundNames.Matches(source.Code)).SelectMany(c => Literals.Matches(c.Groups["names"].Value))
                      from name in calls.Concat(Lines.Matches(source.Code)).Select(m => m.Groups["name"].Value).Distinct()
                      where !IsMade(name)
                      select $"{source.File}: \"{name}\"";
        Assert.Empty(missing);
    }

    /// <summary>A clip that is in the list and has no file would be silence of the right length.</summary>
    [Fact]
    public void Every_sound_has_its_file_and_every_line_is_spoken_in_both_languages()
    {
        var missing = ClipIndex.Game.All.Where(c => !File.Exists(Path.Combine(ContentFiles.Root, "assets/sounds", c.Key + ".ogg"))).Select(c => c.Key);
        string[] Lines(string language) => [.. ClipIndex.Game.Folder(language).Select(c => c.Key[language.Length..]).Order()];
        Assert.Empty(missing);
        Assert.Equal(Lines("en"), Lines("ru"));
    }

    [Fact]
    public void Every_text_is_written_in_both_languages()
    {
        var tables = new[] { "english", "russian" }.ToDictionary(l => l, l =>
        {
            string json = File.ReadAllText(ContentFiles.Find($"LanguageText/Text{l}.json")!);
            Assert.True(LocalizationText.TryParse(json, TextFormat.JsonSingleRoot, out var table, l));
            return table!.data.Select(e => e.key).ToHashSet();
        });
        var used = Sources().SelectMany(s => TextKeys.Matches(s.Code)).Select(m => m.Groups["name"].Value);
        var missing = from key in used.Concat(tables.Values.SelectMany(t => t)).Distinct()
                      from table in tables
                      where !table.Value.Contains(key)
                      select $"{table.Key}: {key}";
        Assert.Empty(missing);
    }
}
