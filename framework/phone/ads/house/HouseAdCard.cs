using SkiaSharp;
using ZUB.Localization;

namespace ZUB.ADS;

/// <summary>
/// Shows the maker's own advertisement: more picture books. It says what it is, stays still, and only a grown-up gets to
/// the page behind it. A desktop shows it when a developer asks for it.
/// </summary>
public static class HouseAdCard
{
    static readonly SKColor navy = new(0xFF2F4B8F), slate = new(0xFF6B7390);

    /// <param name="closed">Called once, when the card goes.</param>
    public static Node Show(HouseAd ad, Action? closed = null)
    {
        var root = ServiceContainer.canvas.AddFrame("house ad", 800, 600);
        var veil = root.AddFrame("veil");
        veil.NeedFrame().Fill(-2000);
        veil.Add(new Image { Colour = SKColors.Black.WithAlpha(128) });
        var card = root.AddFrame("card", 700, 440);
        card.Add(new Image(new Picture("framework/star_card").Without("ribbon")) { OwnSize = true });
        card.AddFrame("picture", 600, 280, 0, 34).Add(new Image(ad.imageURL) { TakesTouch = false });
        Write(card.AddFrame("what it is", 200, 22, -186, 188), 17, slate).Node.Add(new LanguageTextKey { text_key = "advertisement" });
        Write(card.AddFrame("headline", 372, 40, -114, -130), 36, navy, ad.headline, bold: true);
        Write(card.AddFrame("words", 372, 44, -114, -172), 22, navy, ad.adText);

        if (Platform.IsPage(ad.destinationURL))
        {
            var look = card.AddButton("controls/button_wide", () => GrownUps.Open(ad.destinationURL, true), 208, -152, 0.55f, "ad page").Node;
            look.Add(new ButtonClickSound());
            Write(look.AddFrame("text", 140, 40), 22, navy, bold: true, align: TextAlign.Centre).Node.Add(new LanguageTextKey { text_key = "grown_ups" });
        }
        card.AddButton("framework/button_close", () =>
        {
            root.Destroy();
            closed?.Invoke();
        }, 338, 206, 0.5f, "close ad").Node.Add(new ButtonClickSound());
        return root;
    }

    static Label Write(Node node, float size, SKColor colour, string text = "", bool bold = false, TextAlign align = TextAlign.Left) =>
        node.Add(new Label(text, new() { Size = size, Bold = bold, BestFit = true, Align = align, Colour = colour }));
}
