using System.Text.Json;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The game's own drawn letters, Latin and Cyrillic. <c>assets/letters.json</c> holds their strokes and distances,
/// <c>assets/letters.ttf</c> is the font made of them: Skia draws fonts fifty times as fast as shapes.
/// </summary>
sealed class Alphabet
{
    /// <summary>The letters' grid: height of a line, and of a base line below its top. The middle of the capitals is the middle of the line.</summary>
    public const float Line = 170, Ascent = 135;

    static readonly Lazy<Alphabet> shared = new(Read);

    readonly Dictionary<char, TextShape> letters = [];
    readonly Dictionary<(char, char), float> kerning = [];

    public static Alphabet Shared => shared.Value;

    /// <summary>Stands where no font knows a letter: a friendly pebble.</summary>
    public TextShape? Unknown { get; private set; }

    public TextShape? Find(char c) => letters.GetValueOrDefault(c);

    /// <summary>What to add between two letters so that they stand evenly, in heights of a line.</summary>
    public float Kerning(char left, char right) => kerning.GetValueOrDefault((left, right));

    static Alphabet Read()
    {
        var alphabet = new Alphabet();
        try
        {
            using var file = JsonDocument.Parse(File.ReadAllBytes(Find("letters.json")));
            SKTypeface typeface = SKTypeface.FromFile(Find("letters.ttf")) ?? throw new InvalidDataException("letters.ttf is no font");
            alphabet.Fill(file.RootElement, typeface);
        }
        catch (Exception e)
        {
            Log.Once($"The game's letters can't be used, so texts take the system's fonts: {e.Message}");
        }
        return alphabet;
    }

    static string Find(string name) => ContentFiles.Find(name) ?? throw new FileNotFoundException($"{name} is missing");

    void Fill(JsonElement file, SKTypeface typeface)
    {
        // The second half of the font are the same letters without holes.
        int half = typeface.GlyphCount / 2;
        TextShape Shape(ushort glyph, float advance) => new(typeface, [glyph], [(ushort)(glyph + half)], [default], advance / Line);

        using var font = new SKFont(typeface);
        Unknown = Shape(0, 84);
        foreach (var letter in file.GetProperty("glyphs").EnumerateObject())
            letters[letter.Name[0]] = Shape(font.GetGlyph(letter.Name[0]), letter.Value[0].GetSingle());
        foreach (var pair in file.GetProperty("kerning").EnumerateObject())
            kerning[(pair.Name[0], pair.Name[1])] = pair.Value.GetSingle() / Line;
    }
}
