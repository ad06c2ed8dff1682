using System.Collections.Concurrent;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine;

/// <summary>Words that the game's own alphabet can't write, in the fonts of the system.</summary>
static class SystemLetters
{
    /// <summary>Shaped at this size and then scaled, since fonts round their measures.</summary>
    const float FontSize = 100;

    static readonly ConcurrentDictionary<string, TextShape?> words = new();
    static readonly Lazy<SKFont[]> installed = new(() =>
        [.. SKFontManager.Default.FontFamilies.OrderBy(Strangeness).Select(family => SKFontManager.Default.MatchFamily(family)).OfType<SKTypeface>().Select(Open)]);

    /// <summary>Null only where the machine has no letters at all.</summary>
    public static TextShape? Write(string word) => words.GetOrAdd(word, Shape);

    static TextShape? Shape(string word)
    {
        SKFont? font = FindFont(word);
        if (font == null) return Alphabet.Shared.Unknown;
        using var shaper = new SKShaper(font.Typeface);
        SKShaper.Result result = shaper.Shape(word, font);
        ushort[] glyphs = [.. result.Codepoints.Select(glyph => (ushort)glyph)];
        return new TextShape(font.Typeface, glyphs, glyphs, [.. result.Points.Select(p => new SKPoint(p.X / FontSize, p.Y / FontSize))],
            result.Width / FontSize);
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
