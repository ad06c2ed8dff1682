using System.Text.Json;
using SkiaSharp;

namespace Tests;

public class TextTests
{
    static readonly TextStyle plain = new() { Size = 20, Align = TextAlign.Left, VerticalAlign = VerticalAlign.Top, Colour = SKColors.Black };

    [Theory]
    [InlineData("one", 0, 1)]
    [InlineData("one two three", 60, 3)]
    [InlineData("раз два три", 60, 3)]
    [InlineData("one\ntwo", 0, 2)]
    [InlineData("one\n\ntwo", 500, 3)]
    [InlineData("unbreakablylongword and", 60, 2)]
    [InlineData("", 60, 1)]
    public void Lines_end_between_words(string text, float width, int lines) =>
        Assert.Equal(lines * 20, TextBlock.Layout(text, plain, width, 0).Size.Height, 0.01f);

    [Fact]
    public void Best_fit_is_the_largest_size_that_fits()
    {
        const string text = "Do you want to quit the game? Хотите выйти из игры?";
        TextStyle fit = plain with { Size = 60, BestFit = true };
        TextBlock block = TextBlock.Layout(text, fit, 200, 100);
        Assert.InRange(block.Size.Width, 1, 200);
        Assert.InRange(block.Size.Height, 1, 100);
        TextBlock larger = TextBlock.Layout(text, plain with { Size = block.FontSize + 1 }, 200, 100);
        Assert.True(larger.Size.Height > 100 || larger.Size.Width > 200);

        Assert.Equal(60, TextBlock.Layout("Hi", fit, 200, 100).FontSize);
        Assert.Equal(8, TextBlock.Layout(text, fit, 5, 5).FontSize, 0.5f);
    }

    [Theory]
    [InlineData("a <color=#FF0000>b</color> c", "a b c", true)]
    [InlineData("<b>a <color=red>b</color></b> c", null, true)]
    [InlineData("<i>a</i> <color=reddish>b</color> <Loffa> 1 < 2 </b> <color=#XYZ>", null, false)]
    [InlineData("<color=#FF0000", null, false)]
    public void Known_tags_colour_and_others_are_shown(string text, string? looksLike, bool red)
    {
        TextBlock block = TextBlock.Layout(text, plain, 0, 0);
        Assert.Equal(red, Draw(block).Any(c => c.Red > 200 && c.Green < 80));
        TextBlock raw = TextBlock.Layout(text, plain with { Tags = false }, 0, 0);
        if (red) Assert.True(block.Size.Width < raw.Size.Width);
        else Assert.Equal(raw.Size.Width, block.Size.Width);
        if (looksLike != null) Assert.Equal(TextBlock.Layout(looksLike, plain, 0, 0).Size.Width, block.Size.Width, 0.01f);
    }

    [Fact]
    public void A_half_seen_title_lets_no_lower_layer_through()
    {
        TextBlock title = TextBlock.Layout("Ж", plain with { Size = 100, Title = true, Colour = SKColors.Red }, 0, 0);
        // Half red on white: navy below it would make it darker.
        Assert.Contains(Draw(title, 0.5f), c => c.Red > 250 && c.Green is > 120 and < 135);
    }

    /// <summary>Whoever draws a new letter must make the font again: tools/letters/make-font.cs.</summary>
    [Fact]
    public void The_font_holds_every_drawn_letter()
    {
        using var file = JsonDocument.Parse(File.ReadAllBytes(ContentFiles.Find("letters.json")!));
        using var font = new SKFont(SKTypeface.FromFile(ContentFiles.Find("letters.ttf")), 170) { Subpixel = true, Hinting = SKFontHinting.None };
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 20, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        foreach (var letter in file.RootElement.GetProperty("glyphs").EnumerateObject().Where(l => l.Name != " "))
        {
            using SKPath? shape = font.GetGlyphPath(font.GetGlyph(letter.Name[0]));
            using SKPath drawn = pen.GetFillPath(SKPath.ParseSvgPathData(letter.Value[1].GetString()))!;
            SKRect has = shape?.TightBounds ?? default, wants = drawn.TightBounds;
            bool same = Math.Abs(has.Left - wants.Left) + Math.Abs(has.Top - wants.Top) + Math.Abs(has.Right - wants.Right) + Math.Abs(has.Bottom - wants.Bottom) < 1;
            Assert.True(same && Math.Abs(font.MeasureText(letter.Name) - letter.Value[0].GetSingle()) < 0.5f, letter.Name);
        }
    }

    [Theory]
    [InlineData("日本語 עברית 😀 \ud800 \0\r\t")]
    [InlineData("   ")]
    public void Strange_texts_are_drawn_without_harm(string text)
    {
        TextBlock block = TextBlock.Layout(text, plain with { BestFit = true, OutlineWidth = 2 }, 50, float.NaN);
        Draw(block);
        Assert.True(float.IsFinite(block.Size.Width));
    }

    static SKColor[] Draw(TextBlock block, float alpha = 1)
    {
        using var bitmap = new SKBitmap(600, 200);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.White);
        block.Draw(canvas, 0, 0, alpha);
        return bitmap.Pixels;
    }
}
