namespace ZUB.Audio;

/// <summary>What the sound maker's table tells of a sound: who says it, and the words in both languages.</summary>
public sealed record ClipNote(string Path, string Kind, string Speaker, string English, string Russian)
{
    /// <summary>The table lies beside the sound maker. A published game has none, then the files alone are listed.</summary>
    public static ClipNote[] ReadAll()
    {
        if (ContentFiles.Find("tools/sounds/clips.tsv") is { } table)
            return [.. from row in File.ReadLines(table).Skip(1)
                       let cells = row.Split('\t')
                       where cells.Length >= 5
                       select new ClipNote(cells[0], cells[1], cells[2], cells[3], cells[4])];
        return [.. ClipIndex.Game.All.Select(c => c.Key[(c.Key.IndexOf('/') + 1)..]).Distinct().Select(path => new ClipNote(path, "", "", "", ""))];
    }

    public StreamGroup Group => Kind switch { "voice" => StreamGroup.VOICE, "music" => StreamGroup.MUSIC, _ => StreamGroup.FX };

    public bool Speaks(string word) =>
        new[] { Path, Kind, Speaker, English, Russian }.Any(text => text.Contains(word, StringComparison.OrdinalIgnoreCase));
}
