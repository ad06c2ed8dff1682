using SkiaSharp;
using ZUB.AssetBundles;
using ZUB.Audio;
using ZUB.Localization;

namespace ZUB;

/// <summary>The settings behind the cog wheel: sounds, language, and the pages for grown-ups.</summary>
public static class SettingsCard
{
    static readonly SKColor navy = new(0xFF2F4B8F), slate = new(0xFF5B6478);

    /// <param name="cog">Opens the card; from the upper right corner, in 1920 × 1080.</param>
    public static DialoguePanel Add(Vector2 cog)
    {
        var screen = new Node("Settings");
        screen.Add(new Canvas { Width = 800, Height = 600, Order = 900 });
        var blocker = PauseCard.Veil(screen);
        var card = screen.AddFrame("card", 640, 480, on: false);
        card.Add(Art("shadow", "edge", "paper", "clouds", "badge"));
        card.Add(new PointerClickHandler());

        // without pages for grown-ups the rest has the whole card
        bool links = HasLinks;
        var sounds = card.AddFrame("sounds", 640, 480, y: links ? 0 : -30);
        sounds.Add(Art("places"));
        PauseCard.SoundSwitch(sounds, "framework/switch_sound", AudioToggle.Toggles.Sounds, -210, 106, 0.72f);
        PauseCard.SoundSwitch(sounds, "framework/switch_music", AudioToggle.Toggles.Music, -70, 106, 0.72f);
        PauseCard.SoundSwitch(sounds, "framework/switch_voice", AudioToggle.Toggles.Voice, 70, 106, 0.72f);
        PauseCard.SoundSwitch(sounds, "framework/switch_effects", AudioToggle.Toggles.FX, 210, 106, 0.72f);
        AddLanguages(card, links ? 0 : -70);
        if (links)
        {
            card.AddFrame("grown-ups", 640, 480).Add(Art("grown-ups"));
            Link(card, "link_privacy", -137, "privacy", false);
            Link(card, "link_terms", 137, "terms", true);
        }

        var panel = screen.Add(new SettingsPanel { pannel = card, blocker = blocker, contains_external_links = true, disable_on_overlap_view = false });
        var corner = new Node("Settings button");
        corner.Add(new Canvas { Order = 10 });
        var wheel = corner.AddButton("controls/button_settings", panel.OpenSettingsPannel, -cog.X, -cog.Y, 0.8f, "settings", Vector2.One);
        wheel.Node.Add(new ButtonClickSound());
        return panel;
    }

    static bool HasLinks => new OpenPolicyURL().GetURL().Length > 0 || new OpenPolicyURL { openTermsOfUse = true }.GetURL().Length > 0;

    /// <summary>Parts of the drawn card, where the artist put them.</summary>
    static Image Art(params string[] parts) => new(new Picture("framework/settings_card").Only(parts)) { OwnSize = true, TakesTouch = parts.Contains("paper") };

    static void AddLanguages(Node card, float y)
    {
        var row = card.AddFrame("languages", 640, 480, y: y);
        row.Add(Art("language-row"));

        // the list waits behind the plate and slides out to the right
        var rail = row.AddFrame("rail", 220, 82, -48, -38);
        var list = rail.AddFrame("list", 220, 82);
        list.Add(new Image("framework/language_list"));
        var languages = LangButton.Offered;
        // of a third one a part is seen, so that everybody finds the rest
        var (first, step) = languages.Length > 2 ? (62, 84) : (68, 92);
        var flags = list.AddFrame("flags", Math.Max(220, first + step * (languages.Length - 1) + 52), 82);
        flags.Add(new ToggleGroup());
        list.Add(new ScrollView { Content = flags, Horizontal = true, Vertical = false });

        row.AddFrame("plate", 640, 480).Add(Art("language-plate"));
        var flag = row.AddFrame("flag", 80, 60, -228, -38).Add(new Image { TakesTouch = false });
        var words = row.AddFrame("words", 204, 40, -74, -38).Add(new Label("", new() { Size = 22, Bold = true, Colour = navy, BestFit = true }));
        var arrow = row.AddFrame("arrow", 48, 48, 54, -38);
        arrow.Add(new Image(new Picture("framework/arrow").Only("disc")) { TakesTouch = false });
        var turning = arrow.AddFrame("turning", 48, 48);
        turning.Add(new Image(new Picture("framework/arrow").Only("arrow")) { TakesTouch = false });

        var slider = list.Add(new SlidingPanel { Rotator = turning });
        var touch = row.AddFrame("open languages", 360, 80, -90, -38);
        touch.Add(new Image { Colour = SKColors.White.WithAlpha(1) });
        touch.Add(new Button(slider.ShowMenu));
        touch.Add(new ButtonClickSound());

        flag.Node.Add(new LangButton
        {
            lang_array = languages, parentSettings = row, language_text = words,
            toggles_parrent = flags, toggle_template = new("flag", node => BuildFlag(node, first + step * node.SiblingIndex)),
        });
        LanguageBundleProgress.Add(flag.Node);
    }

    static LangToggle BuildFlag(Node node, float x)
    {
        var frame = node.NeedFrame();
        (frame.Size, frame.Anchor, frame.Position) = (new(80, 60), new(0, 0.5f), new(x, 0));
        node.Add(new Image { Picture = "framework/flag_English" });
        var chosen = node.AddFrame("chosen", 80, 60);
        chosen.Add(new Image(new Picture("framework/flag_English").Only("chosen")) { TakesTouch = false });
        node.Add(new Toggle { Mark = chosen });
        node.Add(new ButtonClickSound());
        return node.Add(new LangToggle());
    }

    static void Link(Node card, string picture, float x, string key, bool terms)
    {
        var link = card.AddFrame(picture, 250, 50, x, -170);
        link.Add(new Image("framework/" + picture) { OwnSize = true });
        var text = link.AddFrame("words", 175, 40, 18, 0);
        text.Add(new Label("", new() { Size = 20, Bold = true, Colour = slate, BestFit = true }));
        text.Add(new LanguageTextKey { text_key = key });
        link.Add(new OpenPolicyURL { openTermsOfUse = terms });
    }
}
