using SkiaSharp;
using ZUB.Audio;

namespace ZUB;

/// <summary>The pause of a game: a small button in the corner, and a card with three big pictures.</summary>
public static class PauseCard
{
    /// <summary>Above the scene's own screens and below the curtain.</summary>
    const int order = 1000;

    /// <param name="home">Where the little house leads.</param>
    /// <param name="button">From the upper left corner, or with a negative x from the upper right one, in 1920 × 1080; null: the scene has a button of its own.</param>
    public static PausePanel Add(Scenes home, Vector2? button = null) => Add(() => SceneLoader.SwitchToScene(home), button);

    /// <param name="goHome">What the little house does, for a scene that has more to do than to change.</param>
    public static PausePanel Add(Action goHome, Vector2? button = null)
    {
        var screen = new Node("Pause");
        screen.Add(new Canvas { Width = 800, Height = 600, Order = order });
        var blocker = Veil(screen);
        var card = screen.AddFrame("card", 460, 300, on: false);
        card.Add(new Image("framework/pause_card") { OwnSize = true });
        card.Add(new PointerClickHandler());

        Round(card, "button_play", 0, 40, 0.86f).Add(new PauseButton { pause = false });
        Round(card, "button_home", -124, -84, 0.58f).Need<Button>().Clicked.Add(null, goHome);
        SoundSwitch(card, "framework/switch_sound", AudioToggle.Toggles.Sounds, 0, -84, 0.58f);
        SoundSwitch(card, "framework/switch_music", AudioToggle.Toggles.Music, 124, -84, 0.58f);

        if (button is { } place) AddButton(place);
        return screen.Add(new PausePanel { pannel = card, blocker = blocker, contains_external_links = true, disable_on_overlap_view = false });
    }

    /// <summary>Only the button, for a scene that takes it away again.</summary>
    /// <param name="place">As the button of <see cref="Add(Scenes, Vector2?)"/>.</param>
    public static Node AddButton(Vector2 place)
    {
        var corner = new Node("Pause button");
        corner.Add(new Canvas { Order = 10 });
        var anchor = new Vector2(place.X < 0 ? 1 : 0, 1);
        var pause = corner.AddButton("controls/button_pause", x: place.X, y: -place.Y, scale: 0.75f, name: "pause", anchor: anchor).Node;
        pause.Add(new ButtonClickSound());
        pause.Add(new PauseButton { pause = true });
        return pause;
    }

    internal static Node Veil(Node screen)
    {
        var veil = screen.AddFrame("blocker", on: false);
        veil.NeedFrame().Fill(-2000);
        veil.Add(new Image { Colour = SKColors.Black.WithAlpha(102) });
        return veil;
    }

    internal static Node Round(Node card, string picture, float x, float y, float scale)
    {
        var node = card.AddButton("controls/" + picture, x: x, y: y, scale: scale, name: picture).Node;
        node.Add(new ButtonClickSound());
        return node;
    }

    /// <summary>A switch whose red bar means off.</summary>
    internal static void SoundSwitch(Node card, string picture, AudioToggle.Toggles what, float x, float y, float scale)
    {
        var button = card.AddFrame(what.ToString(), 160 * scale, 160 * scale, x, y);
        button.Add(new Image(new Picture(picture).Without("off")));
        var off = button.AddFrame("off");
        off.NeedFrame().Fill();
        off.Add(new Image(new Picture(picture).Only("off")) { TakesTouch = false });
        button.Add(new Toggle { Mark = off });
        button.Add(new ButtonClickSound());
        button.Add(new AudioToggle { ToggleType = what });
    }
}
