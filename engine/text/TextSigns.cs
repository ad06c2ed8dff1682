/*
 * Measures a text sign by sign and breaks the signs into lines. Read cuts the text into runs of
 * one look and walks through each: blanks become spaces or new lines, and AddWord turns words into
 * letters with their advance. Flow then sums these advances and gives back ranges of indices,
 * which hold only for that same, unchanged list. Its width must be in the unit of the advances,
 * lines of height 1.
 */
namespace Engine;

enum SignKind { Letter, Space, NewLine }

/// <summary>One letter in its place in a text. Widths are for lines of height 1.</summary>
readonly record struct TextSign(SignKind Kind, TextShape? Shape, float Advance, float Scale, TextRun Run, bool MayBreakAfter, bool RightToLeft);

/// <summary>Turns a text into letters, and letters into lines.</summary>
static class TextSigns
{
    // How much farther apart thick letters stand.
    const float BoldAdvance = 7 / Alphabet.Line, TitleAdvance = 6 / Alphabet.Line;

    public static List<TextSign> Read(string text, TextStyle style)
    {
        var signs = new List<TextSign>(text.Length);
        List<TextRun> runs = style.Tags ? TextTags.Cut(text, style.Bold) : [new TextRun(text, style.Bold, null, null)];
        foreach (TextRun run in runs)
        {
            // Advances count in lines of the style's own size, so a run of size 48 in a style of
            // size 24 gets scale 2.
            float scale = (run.Size ?? style.Size) / style.Size;
            float extra = (run.Bold ? BoldAdvance : 0) + (style.Title ? TitleAdvance : 0);
            for (int i = 0; i < run.Text.Length;)
            {
                int end = WordEnd(run.Text, i);
                if (end == i) signs.Add(Blank(run.Text[i++], run, scale));
                else AddWord(signs, run.Text[i..end], run, scale, extra);
                // After a blank, i already stands one past end; after a word it still stands at
                // the word's start. The larger one is right for both.
                i = Math.Max(i, end);
            }
        }
        return signs;
    }

    static int WordEnd(string text, int start)
    {
        int i = start;
        while (i < text.Length && !char.IsWhiteSpace(text[i]) && !char.IsControl(text[i])) i++;
        return i;
    }

    static TextSign Blank(char c, TextRun run, float scale)
    {
        if (c == '\n') return new(SignKind.NewLine, null, 0, scale, run, true, false);
        // Tabs and no-break spaces are as wide as a space. A \r and other control signs take no
        // room, so \r\n adds no width before its new line.
        float width = char.IsWhiteSpace(c) && c != '\r' ? Alphabet.Shared.Find(' ')?.Advance ?? 0.27f : 0;
        return new(SignKind.Space, null, width * scale, scale, run, MayBreakAfter: c != '\u00A0', false);
    }

    static void AddWord(List<TextSign> signs, string word, TextRun run, float scale, float extra)
    {
        Alphabet own = Alphabet.Shared;
        // A single sign missing from the own alphabet sends the whole word to the system's
        // letters.
        if (word.All(c => own.Find(c) != null))
        {
            for (int i = 0; i < word.Length; i++)
            {
                TextShape letter = own.Find(word[i])!;
                // Kerning goes into the advance of the left letter and stays inside the word, so
                // there is none across a space or a tag.
                float kerning = i + 1 < word.Length ? own.Kerning(word[i], word[i + 1]) : 0;
                // A line may end after a hyphen, but not after one that opens the word: -5 stays
                // whole.
                bool hyphen = word[i] is '-' or '–' or '—' && i > 0;
                signs.Add(new(SignKind.Letter, letter, (letter.Advance + kerning + extra) * scale, scale, run, hyphen, false));
            }
            return;
        }
        foreach (string part in Parts(word))
        {
            TextShape? letter = SystemLetters.Write(part);
            bool rightToLeft = part.Any(c => c is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFEFC');
            // The first sign is enough to ask, because Parts hands out each picture sign alone.
            signs.Add(new(SignKind.Letter, letter, ((letter?.Advance ?? 0) + extra) * scale, scale, run, IsPicture(part[0]), rightToLeft));
        }
    }

    /// <summary>Chinese and Japanese write without spaces: there each sign stands alone and a line may end after it.</summary>
    static IEnumerable<string> Parts(string word)
    {
        int start = 0;
        for (int i = 0; i < word.Length; i++)
        {
            if (!IsPicture(word[i])) continue;
            if (i > start) yield return word[start..i];
            yield return word[i..(i + 1)];
            start = i + 1;
        }
        if (start < word.Length) yield return word[start..];
    }

    static bool IsPicture(char c) => c is >= '\u3040' and <= '\u9FFF';

    /// <summary>
    /// Cuts the letters into lines no wider than <paramref name="width"/>. A word is never cut: a wider one looks out of its box.
    /// </summary>
    public static List<Range> Flow(List<TextSign> signs, float width)
    {
        var lines = new List<Range>();
        int start = 0, mayEnd = 0;
        float x = 0;
        for (int i = 0; i < signs.Count; i++)
        {
            TextSign sign = signs[i];
            if (sign.Kind == SignKind.NewLine)
            {
                lines.Add(start..i);
                start = mayEnd = i + 1;
                x = 0;
                continue;
            }
            // Spaces don't end a line, so they may hang out past the width. While the line has no
            // place to break, mayEnd equals start and a too wide word runs on.
            if (sign.Kind == SignKind.Letter && x + sign.Advance > width && mayEnd > start)
            {
                lines.Add(start..mayEnd);
                start = mayEnd;
                // Measures again from the first sign of the new line. With width 5 and signs 1
                // wide, "aa bb cc" overflows at the first c and gives 0..6 and 6..8.
                i = start - 1;
                x = 0;
                continue;
            }
            x += sign.Advance;
            if (sign.MayBreakAfter) mayEnd = i + 1;
        }
        // An empty list, or one that ends with a new line, still gets a last, empty line.
        lines.Add(start..signs.Count);
        return lines;
    }
}
