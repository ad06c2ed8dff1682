/*
 * Shows on a language button how far the voices have come. Add builds the parts under the flag;
 * Show runs when the store heads for a language and again when one is loaded, and either pales the
 * button and shows the parts or, if the language is ready, calls OnDone. The base class moves the
 * fill and the percentage, and also has OnDone called once the progress reaches 1.
 */
using SkiaSharp;
using ZUB.Localization;

namespace ZUB.AssetBundles;

/// <summary>A language whose voices are on their way: its flag is pale and fills up with colour from the left.</summary>
public sealed class LanguageBundleProgress : BundleLoadingProgress
{
    static readonly SKColor pale = SKColors.White.WithAlpha(90);

    LangButton langButton = null!;

    static LocalizationBundles? Store => LocalizationManager.storage as LocalizationBundles;

    /// <param name="flag">The flag of the language button.</param>
    public static void Add(Node flag)
    {
        var colour = flag.AddFrame("progress", on: false);
        colour.NeedFrame().Fill();
        colour.Add(new Image { FillKind = FillKind.FromLeft, TakesTouch = false });
        flag.AddFrame("percent", 80, 30, 0, -36).Add(new Label("", new() { Size = 22, Bold = true, Colour = SKColors.White, Outline = new SKColor(0xFF2F4B8F), OutlineWidth = 4 }));
        // Added last, as Init looks for the picture and the label among the nodes made above. Its
        // bundle stays 0, so the progress is that of GetBundle(0).
        flag.Add(new LanguageBundleProgress());
    }

    protected override void Init()
    {
        base.Init();
        langButton = Get<LangButton>()!;
        progress ??= Node.Children.Select(c => c.Get<Image>()).First(i => i != null);
        percent ??= Node.GetBelow<Label>(true);
        ShowParts(false);
    }

    protected override void OnStart()
    {
        // Store is null with another kind of storage, and the parts then stay hidden as Init left
        // them.
        if (Store is not { } store) return;
        store.OnTargetChanged += Show;
        LocalizationManager.OnLanguageLoaded += Show;
    }

    protected override void OnDestroy()
    {
        if (Store is not { } store) return;
        store.OnTargetChanged -= Show;
        LocalizationManager.OnLanguageLoaded -= Show;
    }

    void Show(Languages.Language language)
    {
        langButton.SetSprite(language);
        if (Store!.IsLanguageReady())
        {
            OnDone();
            return;
        }
        // Without a picture to fill, the button is not made pale.
        if (langButton.GetLangSprite(language) is not { } flag) return;
        langButton.GetButtonImage()!.Colour = pale;
        progress!.Picture = flag;
        ShowParts(true);
    }

    protected override void OnDone()
    {
        langButton.GetButtonImage()!.Colour = SKColors.White;
        ShowParts(false);
    }

    void ShowParts(bool on)
    {
        progress!.Node.On = on;
        if (percent != null) percent.Node.On = on;
    }
}
