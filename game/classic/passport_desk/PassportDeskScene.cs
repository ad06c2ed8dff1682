using SkiaSharp;

namespace Airport.Classic.PassportDesk;

/// <summary>
/// The older passport desk: one after the other, the family steps up to the officer's booth. The child hands over the
/// right passport, or takes the stamp with the right face.
/// </summary>
[SceneContent(Scenes.ClassicPassportDesk, Set = ContentSet.Classic, Folder = "classic/passport_desk")]
sealed class PassportDeskScene : ClassicScene
{
    const string papers = "game/terminal/passport_control/art/";
    const float floor = -4.15f, faceSize = 0.41f;
    /// <summary>At the officer's window: here she takes a passport.</summary>
    static readonly Vector2 here = new(1.42f, 0.05f);

    /// <summary>In the order in which they pass, with the colours of their passports.</summary>
    static readonly (string Name, string Picture, SKColor Colour)[] members =
    [
        ("WumpoMama", "mother", new(0xFF9A6CC8)), ("Kavuk", "kavuk", new(0xFF5FBE58)), ("Loffa", "loffa", new(0xFFFF9A4D)), ("WumpoPapa", "father", new(0xFF3E86DE)),
    ];

    protected override Scenes Home => Scenes.Menu;

    protected override void BuildGame()
    {
        Exit.Need<Image>().Picture = "controls/button_home";
        ChosenCountryAndGameModeContainer1.UseSavedMode();
        Place("manager").Add(new SoundManager1 { makesBank = () => new PassportControlSoundAndMusicContainer1() });
        Picture hall = Art("hall");
        var room = Backdrop("hall", hall.Without("outside", "cat", "clocks", "sign"));
        Backdrop("outside", hall.Only("outside"), -3);
        PassingPlane.Add(Place("small plane", -12, 3.1f), goal: -0.5f, order: -2);
        room.AddDetail("cat", hall, "meow").Stirs();
        room.AddDetail("clocks", hall);
        room.AddDetail("sign", hall);
        Add("listeners", new Listeners());
        Add("left edge", new KeepsLeftEdge { edge = -8.3f });      // the father is the last in the queue
        Picture booth = Art("booth"), turnstile = Art("turnstile");
        Picture("booth", booth.Only("back"), 2.9f, -2.9f, 1);
        ClassicPeople.Add<Giraffe1>(Place("Giraffe", 2.75f, -2.8f), "matilda", 2, 0.92f, facesLeft: true).Node.Add(new AnswersTap());
        Picture("booth front", booth.Only("front"), 2.9f, -2.9f, 3);
        Picture closed = turnstile.Without("arm");
        var gate = Picture("turnstile", closed, 6.05f, -3.3f, 4);
        var arm = Place("arm", -0.3f, 1.7f, gate);
        Picture("bars", turnstile.Only("arm"), 0.3f, -1.7f, 4, parent: arm);

        var canvas = Screen("Canvas");
        var officer = new SlotToPutPassport1();
        var stamps = BuildStamps(canvas, out var page);
        var task = canvas.Add(new CanvasController1
        {
            commonPasport = BuildPassports(canvas, officer), stampPasport = stamps, openPassport = page, tableCanvas = BuildDesk(officer), goToMenu = Exit,
        });
        var family = BuildFamily();
        gate.Add(new Turnstile { family = family, arm = arm, closed = closed, open = closed.With("lamp:green") });
        canvas.Add(new PassportControlController1
        {
            family = family, queue = Places("queue", new(-0.55f, floor), new(-2.6f, floor), new(-4.4f, floor), new(-6.6f, floor)), canvas = task,
        });
    }

    Character1[] BuildFamily()
    {
        var counter = Place("counter", here.X, here.Y);
        return [Member<WumpoMama1>(0), Member<Kavuk1>(1), Member<Loffa1>(2), Member<WumpoPapa1>(3)];

        Character1 Member<T>(int i) where T : Character1, new()
        {
            var (name, look, _) = members[i];
            // the widest windows do not see them wait
            var member = ClassicPeople.Add<T>(Place(name, -12.4f - 1.6f * i, floor + (i is 0 or 3 ? 0.2f : 0)), look, 14 - i, 0.86f);
            member.Node.Add(new AnswersTap());
            var hand = member.Node.Need<FigureRenderer>().Bone("hand_near");
            var passport = Picture("passport", (Picture)(papers + "passport_" + look), order: 6, parent: hand);
            member.Node.Add(new HeldPassport { owner = member.Node.Need<Animator>(), hand = hand, desk = counter, passport = passport });
            return member;
        }
    }

    /// <summary>Here a passport is handed over; the officer herself counts, too.</summary>
    Node BuildDesk(SlotToPutPassport1 officer)
    {
        var table = Place("officer's desk", here.X, here.Y);
        Picture("outline", new Picture(Art("officers_place").File).Only("place:rest"), order: 5, parent: table);
        var place = Place("officer's place", 1, 0.2f, table);
        place.Add(new Collider { Size = new(4, 4.8f) });
        place.Add(officer);
        return table;
    }

    /// <summary>Beside the booth, above the heads of the queue.</summary>
    static Node Panel(Node canvas, string name, float y)
    {
        var panel = canvas.AddFrame(name, 860, 280, 0, y, new(0.295f, 1), on: false);
        panel.AddPicture("tray", papers + "tray");
        return panel;
    }

    /// <summary>A tray with everybody's passport. It waits above the view.</summary>
    Node BuildPassports(Node canvas, ASlot1 officer)
    {
        var panel = Panel(canvas, "PassportDragToTable", 200);
        panel.Children[0].Size = 0.78f;
        var things = panel.AddFrame("things");
        for (int i = 0; i < members.Length; i++)
        {
            var (owner, picture, _) = members[i];
            Thing(things, "Passport", owner, papers + "passport_" + picture, 180, 240, -300 + 200 * i, 0, officer);
        }
        return panel;
    }

    /// <summary>The open passport of the one whose turn it is, and below it four stamps.</summary>
    Node BuildStamps(Node canvas, out SlotToPutStamps1 page)
    {
        var panel = Panel(canvas, "StampPasport", -278);
        panel.Children[0].Scale = new(0.77f, 0.54f);
        panel.Children[0].NeedFrame().Position = new(0, -116);
        var slot = panel.AddFrame("page", 124, 124, 100, 135);
        foreach (var part in new[] { panel, slot }) part.Add(new FadesIn());
        var sheets = new Dictionary<string, Node>();
        foreach (var (owner, picture, colour) in members)
        {
            sheets[owner] = slot.AddPicture("sheet " + owner, new Picture(papers + "passport_open").With("face:" + picture).Tinted(colour), -100, -5).Node;
            sheets[owner].Size = 0.385f;
        }
        slot.AddFrame("circle", 124, 124).Add(new Image(papers + "outline_circle"));
        var ink = slot.AddFrame("ink", 124, 124);
        ink.Add(new Image(papers + "ink_circle"));
        page = slot.Add(new SlotToPutStamps1 { sheets = sheets, ink = ink });
        var things = panel.AddFrame("things");
        for (int i = 0; i < members.Length; i++)
        {
            var (owner, picture, colour) = members[i];
            var stamp = Thing(things, "Stamp", owner, new Picture(Art("stamp").File).Tinted(colour), 158, 235, -300 + 200 * i, -110, page);
            var face = Pictures.GroupBounds(papers + "passport_open", "face:" + picture)!.Value;
            stamp.AddPicture("face", new Picture(papers + "passport_open").Only("face:" + picture), -face.MidX * faceSize, 40 + face.MidY * faceSize).Node.Size = faceSize;
        }
        return panel;
    }

    static Node Thing(Node things, string kind, string owner, Picture look, float width, float height, float x, float y, ASlot1 slot)
    {
        var thing = things.AddFrame($"{kind}-{owner}", width, height, x, y);
        thing.Add(new Image(look));
        thing.Add(new AUIInteactiveObj1 { Owner = owner, slot = slot });
        return thing;
    }
}
