using System.Collections.Concurrent;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine;

/// <summary>Words that the game's own alphabet can't write, in the fonts of the system.</summary>
static class SystemLetters
{
    // 143 gives the usual font the capital height of the game's own letters.
    const float FontSize = 143;

    /// <summary>Stands where the machine has no font for a letter: a round pebble, as wide as a letter.</summary>
    static readonly Letter pebble = new(SKPath.ParseSvgPathData("M34 -34L50 -34"), 84, isStroke: true);

    static readonly ConcurrentDictionary<string, Letter> words = new();
    static readonly Lazy<SKFont[]> installed = new(() =>
        [.. SKFontManager.Default.FontFamilies.OrderBy(Strangeness).Select(family => SKFontManager.Default.MatchFamily(family)).OfType<SKTypeface>().Select(Open)]);

    public static Letter Write(string word) => words.GetOrAdd(word, Shape);

    static Letter Shape(string word)
    {
        SKFont? font = FindFont(word);
        if (font == null) return pebble;
        using var shaper = new SKShaper(font.Typeface);
        SKShaper.Result result = shaper.Shape(word, font);
        using var builder = new SKPathBuilder();
        for (int i = 0; i < result.Codepoints.Length; i++)
        {
            using SKPath? glyph = font.GetGlyphPath((ushort)result.Codepoints[i]);
            if (glyph != null) builder.AddPath(glyph, result.Points[i].X, result.Points[i].Y);
        }
        return new Letter(builder.Detach(), result.Width, isStroke: false);
    }

    /// <summary>The system's own choice if that knows the whole word, else the font that knows most of it.</summary>
    static SKFont? FindFont(string word)
    {
        int[] runes = [.. word.EnumerateRunes().Select(rune => rune.Value)];
        int Known(SKFont font) => runes.Count(font.ContainsGlyph);
        if (SKFontManager.Default.MatchCharacter(runes[0]) is { } match && Open(match) is var choice && Known(choice) == runes.Length) return choice;
        SKFont? best = installed.Value.MaxBy(Known);
        return best != null && Known(best) > 0 ? best : null;
    }

    /// <summary>Plain fonts go best with the game's own letters.</summary>
    static int Strangeness(string family) => family.Contains("Mono") || family.Contains("Serif") ? 2 : family.Contains("Sans") ? 0 : 1;

    static SKFont Open(SKTypeface typeface) => new(typeface, FontSize);
}
