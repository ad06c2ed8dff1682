using SkiaSharp;

namespace ZUB.Audio;

/// <summary>
/// A room to hear every sound of the game, for whoever makes them: <c>--scene SoundRoom</c>. Players never
/// get here.
/// </summary>
[SceneContent("SoundRoom", Set = ContentSet.Developer)]
sealed class SoundRoomScene : SceneBuilder
{
    static readonly TextStyle title = new() { Size = 54, Bold = true, Align = TextAlign.Left, BestFit = true, Wrap = false };
    static readonly TextStyle words = new() { Size = 38, Align = TextAlign.Left, BestFit = true };
    static readonly TextStyle small = new() { Size = 30, Align = TextAlign.Left, Colour = new SKColor(0xFF6B7390), BestFit = true };
    static readonly SKColor wall = new(0xFFDCEBFA), line = new(0xFFC3D3E6), blue = new(0xFF4FA3E3);

    protected override void Build()
    {
        Camera(5.4f, wall);
        Node screen = Screen();
        screen.Add(new Image { Colour = wall });

        Node list = Card(screen, "sounds", -530, 0, 780, 1000);
        Node search = list.AddFrame("search", 720, 76, 0, 440);
        search.Add(new Image { Colour = wall, Round = 38 });
        Label hint = search.AddText("a name, a speaker or a word", small, margin: 24);
        var field = search.Add(new InputField { Label = search.AddText("", words, margin: 24) });
        Node view = list.AddFrame("list", 720, 850, 0, -45);
        view.Add(new Image { Colour = SKColors.White });
        Node content = view.AddFrame("lines");
        Frame frame = content.NeedFrame();
        (frame.AnchorMin, frame.AnchorMax, frame.Pivot, frame.Position, frame.Size) = (new(0, 1), new(1, 1), new(0.5f, 1), default, default);
        content.Add(new Column { Spacing = 6, FitsChildren = true });
        view.Add(new ScrollView { Content = content });

        Node card = Card(screen, "clip", 410, 230, 1020, 540);
        Node groups = Card(screen, "groups", 410, -290, 1020, 420);
        list.Add(new SoundRoom
        {
            search = field, hint = hint, lines = content,
            clip_name = Text(card, title, 0, 205, 920, 70),
            about = Text(card, small, 0, 145, 920, 40),
            english = Text(card, words, 70, 70, 800, 110),
            russian = Text(card, words, 70, -55, 800, 110),
            position = Slider(card, "position", 70, -190, 800),
        });
        var room = list.Need<SoundRoom>();
        Flag(card, Languages.Language.English, 70, room);
        Flag(card, Languages.Language.Russian, -55, room);
        room.play = card.AddButton("controls/button_play", room.PlayOrStop, -425, -190, 0.55f, "play").Node.Need<Image>();

        Switch(groups, AudioToggle.Toggles.Sounds, "framework/switch_sound", 135, null);
        Switch(groups, AudioToggle.Toggles.Voice, "framework/switch_voice", 45, StreamGroup.VOICE);
        Switch(groups, AudioToggle.Toggles.FX, "framework/switch_effects", -45, StreamGroup.FX);
        Switch(groups, AudioToggle.Toggles.Music, "framework/switch_music", -135, StreamGroup.MUSIC);
    }

    static Node Card(Node screen, string name, float x, float y, float width, float height)
    {
        Node card = screen.AddFrame(name, width, height, x, y);
        card.Add(new Image { Colour = SKColors.White, Round = 36 });
        return card;
    }

    static Label Text(Node parent, TextStyle style, float x, float y, float width, float height) =>
        parent.AddFrame("text", width, height, x, y).Add(new Label("", style));

    static void Flag(Node card, Languages.Language language, float y, SoundRoom room) =>
        card.AddButton("framework/flag_" + language, () => room.Speak(language), -425, y, 0.95f, language.ToString());

    /// <summary>A switch of the settings panel, and the volume of what it switches.</summary>
    static void Switch(Node groups, AudioToggle.Toggles type, string picture, float y, StreamGroup? group)
    {
        Node button = groups.AddFrame(type.ToString(), 84, 84, -425, y, on: false);
        button.Add(new Image(picture));
        Node mark = button.AddFrame("off", 70, 10);
        mark.LocalAngle = 45;
        mark.Add(new Image { Colour = new SKColor(0xFFE5484D), Round = 5, TakesTouch = false });
        button.Add(new Toggle { Mark = mark });
        button.Add(new AudioToggle { ToggleType = type });
        button.On = true;
        Slider volume = Slider(groups, type + " volume", 70, y, 800);
        volume.Node.Add(new GroupVolume { group = group });
    }

    static Slider Slider(Node parent, string name, float x, float y, float width)
    {
        Node node = parent.AddFrame(name, width, 60, x, y);
        Node track = node.AddFrame("track", width, 16);
        track.Add(new Image { Colour = line, Round = 8, TakesTouch = false });
        Node bar = node.AddFrame("bar", width, 16);
        Node knob = node.AddFrame("knob", 44, 44);
        knob.Add(new Image { Colour = blue, Round = 22, TakesTouch = false });
        node.Add(new Image { Colour = SKColors.Transparent.WithAlpha(1) });
        return node.Add(new Slider { Bar = bar.Add(new Image { Colour = blue, Round = 8, FillKind = FillKind.FromLeft, TakesTouch = false }), Knob = knob });
    }
}
