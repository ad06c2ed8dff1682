using ButtonMenu;
using SkiaSharp;
using TimeScaleHelper;

namespace Airport.Classic;

/// <summary>
/// The pause of the classic games: a wooden board comes down from the upper edge. A scene that adds it has no pause
/// button besides: <c>protected override Vector2? PausePlace => null;</c>
/// </summary>
public static class PauseBoard
{
    // buttons are drawn for a screen 1080 high, this one has 600
    const float scale = 1 / 1.8f;

    public static ClickOnMenu1 Add()
    {
        var screen = new Node("classic pause", on: false);
        screen.Add(new Canvas { Width = 1067, Height = 600, Order = 900 });
        var time = screen.Add(new TimeScaleHadnler1());

        var veil = screen.AddFrame("veil", on: false);
        veil.NeedFrame().Fill(-1000);
        veil.Add(new Image { Colour = SKColors.Black.WithAlpha(102) });

        var board = screen.AddFrame("panelWithButtons", 420, 300, 1.75f, 180, new(0.5f, 1));
        board.AddPicture("wood", "game/classic/art/pause_board").Node.Size = scale;

        var button = screen.AddButton("controls/button_pause", x: -43, y: -43, scale: 0.75f * scale, name: "menu", anchor: new(1, 1)).Node;
        button.Add(new ButtonClickSound());
        var menu = button.Add(new ClickOnMenu1 { panelWithButtons = board, veil = veil, timeScaleHadnler = time });

        var (music, sound, home) = (Place("button_music_on", -125), Place("button_sound_on", 0), Place("button_home", 125));
        var buttons = board.Add(new PanelMenuHandler1 { crossOutNote = Cross(music), crossOutSound = Cross(sound), menu = menu });
        music.Clicked.Add(buttons, buttons.ClickOnMusicButton);
        sound.Clicked.Add(buttons, buttons.ClickOnSoundButton);
        home.Clicked.Add(buttons, buttons.GoToMenuClick);
        screen.On = true;
        return menu;

        Button Place(string picture, float x)
        {
            var place = board.AddButton("controls/" + picture, x: x, y: -28, scale: 1.15f * scale);
            place.Node.Add(new ButtonClickSound());
            return place;
        }
    }

    static Node Cross(Button button)
    {
        var cross = button.Node.AddPicture("cross", "game/classic/art/red_cross").Node;
        (cross.Size, cross.On) = (1.15f * scale, false);
        return cross;
    }
}
