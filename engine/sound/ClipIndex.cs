using System.Globalization;
using NVorbis;

namespace Engine;

/// <summary>
/// The list of all sounds with their lengths, as the sound maker wrote it. Nothing is decoded to open it. Capitals do
/// not matter in a key.
/// </summary>
public sealed class ClipIndex
{
    static readonly Lazy<ClipIndex> game = new(() => new(Path.Combine(ContentFiles.Root, "assets", "sounds")));

    /// <summary>The game's own sounds.</summary>
    public static ClipIndex Game => game.Value;

    readonly Dictionary<string, Clip> clips = new(StringComparer.OrdinalIgnoreCase);

    public ClipIndex(string folder)
    {
        string list = Path.Combine(folder, "lengths.tsv");
        try
        {
            // rows such as "en/MultiLanguage/hp-1 <tab> 2.120", below one row of headings
            string[] rows = File.ReadAllText(list).Split('\n');
            for (int i = 1; i < rows.Length; i++)
            {
                string row = rows[i];
                int tab = row.IndexOf('\t');
                if (row == "") continue;
                if (tab > 0 && double.TryParse(row.AsSpan(tab + 1), CultureInfo.InvariantCulture, out double seconds))
                    clips.TryAdd(row[..tab], new Clip(row[..tab], seconds, folder));
                else Log.Once($"{list} has a row without a length: {row}");
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"No list of sounds, the game stays silent: {e.Message}");
        }
    }

    ClipIndex() { }

    /// <summary>The sounds of a folder that nobody wrote a list for: each file is asked for its length. A damaged one is left out.</summary>
    public static ClipIndex Measure(string folder)
    {
        var index = new ClipIndex();
        foreach (string file in Directory.EnumerateFiles(folder, "*.ogg", SearchOption.AllDirectories))
            try
            {
                using var sound = new VorbisReader(file);
                string key = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
                index.clips.TryAdd(key, new Clip(key, sound.TotalTime.TotalSeconds, folder));
            }
            catch (Exception e) { Log.Warning($"{file} is no sound that can be played: {e.Message}"); }
        return index;
    }

    public IReadOnlyCollection<Clip> All => clips.Values;

    public Clip? Find(string key) => clips.GetValueOrDefault(key);

    /// <summary>All clips in a folder such as "en/MultiLanguage" and in the folders below it.</summary>
    public IEnumerable<Clip> Folder(string path)
    {
        string start = path.TrimEnd('/') + "/";
        return clips.Values.Where(c => c.Key.StartsWith(start, StringComparison.OrdinalIgnoreCase));
    }
}
