/*
 * Splits a text into runs, each with the look its tags give it. Cut looks for pairs of angle
 * brackets and asks Read what look follows; Read keeps the earlier looks on a stack that both
 * share, so a closing tag brings back the look before its opening one. A tag left open holds to
 * the end of the text, and an empty text gives no runs.
 */
using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>A stretch of text in one look. Colour and size are null where the style's own hold.</summary>
sealed record TextRun(string Text, bool Bold, SKColor? Colour, float? Size);

/// <summary>Cuts a text at its tags. What is no known, well-written tag stays in the text as it is.</summary>
static class TextTags
{
    static readonly IReadOnlyDictionary<string, SKColor> names = new Dictionary<string, SKColor>
    {
        ["red"] = new(0xFFE8443A), ["orange"] = new(0xFFFF8F3C), ["yellow"] = new(0xFFFFC93C), ["green"] = new(0xFF6CC35B),
        ["blue"] = new(0xFF3E9BEA), ["white"] = SKColors.White, ["black"] = SKColors.Black, ["grey"] = new(0xFF7C8AA5),
    };

    public static List<TextRun> Cut(string text, bool bold)
    {
        var runs = new List<TextRun>();
        var open = new Stack<(string Name, TextRun Before)>();
        var look = new TextRun("", bold, null, null);
        int start = 0;
        for (int i = text.IndexOf('<'); i >= 0; i = text.IndexOf('<', i + 1))
        {
            int end = text.IndexOf('>', i);
            if (end < 0) break;
            TextRun? next = Read(text[(i + 1)..end], look, open);
            // The search goes on just behind this bracket, not behind end: in "1 < 2 <b>x" the
            // first one fails, yet the tag after it is still found.
            if (next == null) continue;
            if (i > start) runs.Add(look with { Text = text[start..i] });
            look = next;
            start = end + 1;
            i = end;
        }
        if (start < text.Length) runs.Add(look with { Text = text[start..] });
        return runs;
    }

    /// <summary>The look after a tag, or null if it is none.</summary>
    static TextRun? Read(string tag, TextRun look, Stack<(string Name, TextRun Before)> open)
    {
        // Only the tag opened last can be closed. Wrongly nested or stray closing tags give null
        // and so stay visible.
        if (tag.StartsWith('/'))
            return open.TryPeek(out var last) && last.Name == tag[1..] ? open.Pop().Before : null;

        string[] parts = tag.Split('=', 2);
        string value = parts.Length == 2 ? parts[1].Trim('"') : "";
        TextRun? next = parts[0] switch
        {
            "b" when value == "" => look with { Bold = true },
            "color" when ReadColour(value) is { } colour => look with { Colour = colour },
            "size" when float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float size) && size is > 0 and < 1000 => look with { Size = size },
            _ => null,
        };
        // Keeps the look from before the tag, for its closing tag to return to.
        if (next != null) open.Push((parts[0], look));
        return next;
    }

    /// <summary>
    /// Names must match in lower case; hex values need their #.
    /// </summary>
    static SKColor? ReadColour(string value) =>
        names.TryGetValue(value, out SKColor colour) || (value.StartsWith('#') && SKColor.TryParse(value, out colour)) ? colour : null;
}
