/*
 * Builds the whole pause screen in one call to Add, which returns the ClickOnMenu1 sitting on the
 * corner button. Add makes the canvas, veil, board and corner button, then AddFlags and AddDoor
 * hang their own parts on the same nodes. Nothing is kept here: the components reach each other
 * through the fields they are given, so a node has to exist before the component that needs it.
 */
using ButtonMenu;
using SkiaSharp;
using TimeScaleHelper;

namespace Airport.Classic;

/// <summary>
/// The pause of the classic games: a wooden board comes down from the upper edge, with the switches, flags for the voices
/// of this scene, and the door out of the game.
/// </summary>
public static class PauseBoard
{
    // buttons are drawn for a screen 1080 high, this one has 600
    const float scale = 1 / 1.8f;
    /// <summary>Above the big buttons.</summary>
    const float high = 74;
    const string art = "game/classic/art/";

    /// <param name="isTicketHall">The third button leads there; in the hall itself it goes on.</param>
    public static ClickOnMenu1 Add(bool isTicketHall)
    {
        // Stays off while its parts are put together; the end of Add switches it on with the
        // fields and clicks in place.
        var screen = new Node("classic pause", on: false);
        screen.Add(new Canvas { Width = 1067, Height = 600, Order = 900 });
        var time = screen.Add(new TimeScaleHadnler1());

        var veil = screen.AddFrame("veil", on: false);
        veil.NeedFrame().Fill(-1000);
        veil.Add(new Image { Colour = SKColors.Black.WithAlpha(102) });

        var board = screen.AddFrame("panelWithButtons", 420, 300, 1.75f, 180, new(0.5f, 1));
        board.AddPicture("wood", art + "pause_board").Node.Size = scale;

        var button = screen.AddButton("controls/button_pause", x: -43, y: -43, scale: 0.75f * scale, name: "menu", anchor: new(1, 1)).Node;
        button.Add(new ButtonClickSound());
        var menu = button.Add(new ClickOnMenu1 { panelWithButtons = board, veil = veil, timeScaleHadnler = time });

        // isTicketHall only chooses the third picture. GoToMenuClick asks for the current scene
        // itself to decide whether to leave, so the two have to agree.
        var (music, sound, home) = (Place("button_music_on", -125), Place("button_sound_on", 0), Place(isTicketHall ? "button_play" : "button_home", 125));
        var buttons = board.Add(new PanelMenuHandler1 { crossOutNote = Cross(music), crossOutSound = Cross(sound), menu = menu });
        music.Clicked.Add(buttons, buttons.ClickOnMusicButton);
        sound.Clicked.Add(buttons, buttons.ClickOnSoundButton);
        home.Clicked.Add(buttons, buttons.GoToMenuClick);
        AddFlags(board);
        AddDoor(screen, board, pause: button.Need<Button>());
        screen.On = true;
        return menu;

        Button Place(string picture, float x) => Add(board, "controls/" + picture, x, -28, 1.15f);
    }

    static void AddFlags(Node board)
    {
        const float room = 230, widest = 88;
        Languages.Language[] languages = [.. Languages.available_languages.Where(l => Pictures.Exists("framework/flag_" + l))];
        // Flags shrink once they no longer fit: two get the full 88 each, five get 230 / 5 = 46
        // and about half the size. With no flags the float division gives infinity, the step is 88
        // and the loop does nothing.
        float step = Math.Min(widest, room / languages.Length);
        // The container gets this array before it is filled; the loop then stores each tick under
        // the index its icon is given as well.
        var ticks = new Node[languages.Length];
        var all = board.Add(new CheckmarkContainer1 { images = ticks });
        for (int i = 0; i < ticks.Length; i++)
        {
            Picture look = "framework/flag_" + languages[i];
            // The picture is used twice, as the flag without its "chosen" part and as a child with
            // only that part, so the tick is a node of its own.
            var flag = board.AddPicture("flag " + languages[i], look.Without("chosen"), -128 + step * i, high);
            (flag.TakesTouch, flag.Node.Size) = (true, 0.95f * step / widest);
            ticks[i] = flag.Node.AddPicture("tick", look.Only("chosen")).Node;
            flag.Node.Add(new OnClickLanguageIcon1 { language = languages[i], image = ticks[i], index = i, checkmarkContainer = all });
            flag.Node.Add(new ButtonClickSound());
        }
    }

    static void AddDoor(Node screen, Node board, Button pause)
    {
        var question = screen.AddFrame("leave the game?", 420, 300, 1.75f, 200, new(0.5f, 1));
        question.AddPicture("wood", art + "exit_board").Node.Size = scale;
        var exit = board.Add(new OnClickExit1 { panelWithButtons = question });
        var answer = question.Add(new OnMenuExitButtonClick1 { panelWithButtons = question, onClickExit = exit });
        Add(board, art + "button_door", 125, high, 0.6f).Clicked.Add(exit, exit.MovePanelDown);
        Add(question, "controls/button_yes", -72, -83, 0.7f).Clicked.Add(answer, answer.Exit);
        // The pause button counts as a no, so BackToGame runs at each press of it, even when
        // nobody has opened the question.
        foreach (var no in new[] { Add(question, "controls/button_no", 72, -83, 0.7f), pause }) no.Clicked.Add(answer, answer.BackToGame);
    }

    static Button Add(Node parent, string picture, float x, float y, float size)
    {
        // Sizes are given for the 1080 high screen: 1.15 becomes about 0.64 here.
        var button = parent.AddButton(picture, x: x, y: y, scale: size * scale);
        button.Node.Add(new ButtonClickSound());
        return button;
    }

    static Node Cross(Button button)
    {
        // Hidden at first; PanelMenuHandler1 calls ShowCross in each update.
        var cross = button.Node.AddPicture("cross", art + "red_cross").Node;
        (cross.Size, cross.On) = (1.15f * scale, false);
        return cross;
    }
}
