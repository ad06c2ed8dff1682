using System.Text.Json;
using SkiaSharp;

namespace Engine;

/// <summary>The game's own drawn letters, Latin and Cyrillic, from <c>assets/letters.json</c>.</summary>
sealed class Alphabet
{
    /// <summary>Distance of two base lines.</summary>
    public const float Line = 170;

    /// <summary>From the top of a line to its base line: the middle of the capitals is the middle of the line.</summary>
    public const float Ascent = Line / 2 + 50;

    static readonly Lazy<Alphabet> shared = new(Read);

    readonly Dictionary<char, Letter> letters = [];
    readonly Dictionary<(char, char), float> kerning = [];

    public static Alphabet Shared => shared.Value;

    public Letter? Find(char c) => letters.GetValueOrDefault(c);

    /// <summary>What to add between two letters so that they stand evenly.</summary>
    public float Kerning(char left, char right) => kerning.GetValueOrDefault((left, right));

    static Alphabet Read()
    {
        var alphabet = new Alphabet();
        try
        {
            string path = ContentFiles.Find("letters.json") ?? throw new FileNotFoundException("no such file");
            using var file = JsonDocument.Parse(File.ReadAllBytes(path));
            foreach (var glyph in file.RootElement.GetProperty("glyphs").EnumerateObject())
            {
                string drawing = glyph.Value[1].GetString()!;
                var shape = drawing == "" ? null : SKPath.ParseSvgPathData(drawing);
                alphabet.letters[glyph.Name[0]] = new Letter(shape, glyph.Value[0].GetSingle(), isStroke: true);
            }
            foreach (var pair in file.RootElement.GetProperty("kerning").EnumerateObject())
                alphabet.kerning[(pair.Name[0], pair.Name[1])] = pair.Value.GetSingle();
        }
        catch (Exception e)
        {
            Log.Once($"The letters can't be read, so texts use the system's fonts: {e.Message}");
        }
        return alphabet;
    }
}
