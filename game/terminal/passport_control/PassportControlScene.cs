using SkiaSharp;

namespace Airport.PassportControl;

/// <summary>Passport control: the family queues, and a giraffe officer stamps their passports.</summary>
[SceneContent(Scenes.Scene10, Folder = "terminal/passport_control")]
sealed class PassportControlScene : MiniGameScene
{
    public static readonly GameCard Card = new() { Scene = Scenes.Scene10, Level = 8, Coins = 25, Sign = "things/sign_passport" };

    const float floor = -4.7f;

    protected override void BuildGame()
    {
        var hall = new Picture("places/passport_control");
        Picture("hall", hall.Without("desk"));
        Add("left edge", new KeepsLeftEdge { edge = -8.8f });      // the father is the last in the queue
        var officer = Person("matilda", PersonType.Matilda, 4.4f, -3.1f, order: 2, facesLeft: true);
        Picture("desk", hall.Only("desk"), order: 4);
        officer.Node.Add(new AnswersTap());
        Add("officer's arm", new FigurePart(officer.Get<FigureRenderer>()!, "arm_near") { Order = 8 });
        var stamp = Picture("stamp", new Picture("things/stamp"), 5.05f, -2.2f, order: 7);
        stamp.Size = 0.75f;

        var hand = Place("stamp in hand");
        hand.Add(new PalmPoint { hand = officer.Get<FigureRenderer>()!.Bone("hand_near"), offset = new(0, -1.1f) });

        var place = Place("passport place", 2.8f, -2.25f);
        var tray = BuildTray(place);
        PassportControlPerson[] family =
        [
            Member("loffa", PersonType.Wumpo, -10.5f, 13, place, tray.passports[0], new(0xFFFF9A4D)),
            Member("kavuk", PersonType.Kavuk, -11, 12, place, tray.passports[1], new(0xFF5FBE58)),
            Member("mother", PersonType.Mama, -11.5f, 11, place, tray.passports[2], new(0xFF9A6CC8)),
            Member("father", PersonType.Papa, -12, 10, place, tray.passports[3], new(0xFF3E86DE)),
        ];

        Add("Game", new GamePassportControlController
        {
            wumpoFamily = family, officer = officer, stamp = stamp,
            officerRightHand = hand,
            walkPoints = Places("queue", new(-1.5f, floor), new(-3.4f, floor), new(-5.3f, floor), new(-7.2f, floor)),
            tableWalkPoint = Place("at the desk", 0.45f, floor),
            finishWalkPoints = Places("way out", new(6, floor), new(11, floor)),
            passportTableController = BuildTable(), passportPanelController = tray,
        });
    }

    PassportControlPerson Member(string name, PersonType type, float x, int order, Node place, UIElementDragger uiPassport, SKColor cover)
    {
        var person = Person(name, type, x, floor, order);
        person.Get<PersonMovement>()!._speed = 4.5f;
        person.Node.Add(new AnswersTap());
        var passport = Picture("passport", Art("passport_" + name), parent: person.Get<FigureRenderer>()!.Bone("hand_near"));
        passport.Size = 0.34f;
        return person.Node.Add(new PassportControlPerson
        {
            personBase = person, passport = passport, passportPlace = place, uiPassport = uiPassport,
            openPassport = new Picture(Art("passport_open").File).With("face:" + name).Tinted(cover),
        });
    }

    /// <summary>The open passport with its dotted outline, and a little shelf with four stamps.</summary>
    PassportTableController BuildTable()
    {
        var table = Place("table");
        var passport = Picture("open passport", Art("passport_open"), -4.37f, 2.85f, 50, parent: table);
        passport.Size = 0.585f;
        var outline = Picture("outline", Art("outline_circle"), 2.5f, -0.1f, 51, parent: passport);
        var ledge = Picture("ledge", 0.6f, 0.93f, 50, parent: table);
        ledge.Size = 0.7f;
        var stamps = Enum.GetValues<PassportStampType>().Select((type, i) =>
        {
            string shape = type.ToString().ToLowerInvariant();
            var node = Picture("stamp_" + shape, i % 2 == 0 ? -1.12f : 1.12f, i < 2 ? 2.76f : 0, 52, parent: ledge);
            node.Add(new Collider());
            return node.Add(new PassportStamp { PassportStampType = type, TransparentStampSprite = Art("outline_" + shape), StampSprite = Art("ink_" + shape) });
        }).ToArray();
        table.On = false;
        table.Add(new FadesIn());
        return table.Add(new PassportTableController { passportStamps = stamps, passportImage = passport.Get<Sprite>()!, passportStampImage = outline.Get<Sprite>()! });
    }

    /// <summary>The tray with everybody's passport.</summary>
    PassportPanelController BuildTray(Node desk)
    {
        var tray = Place("tray", -2.5f, 3.45f);
        tray.Size = 0.82f;
        tray.HoldControls(order: 50);
        tray.AddPicture("wood", Art("tray"));
        var passports = new[] { "loffa", "kavuk", "mother", "father" }.Select((name, i) =>
        {
            var node = tray.AddFrame("passport " + name, 200, 270, -360 + 240 * i);
            node.Add(new Image(Art("passport_" + name)) { Order = 1 });
            node.Add(new Collider());
            var dragger = node.Add(new UIElementDragger());
            // it wiggles for a second, and again every four until it is taken
            void Wiggle(float t)
            {
                float share = Math.Min(1, t * 4 / 1.2f);
                node.LocalAngle = dragger.canTouch && !dragger.dragging ? 9 * MathF.Sin(share * 6 * MathF.PI) * (1 - share) : 0;
            }
            node.Add(new Animator { States = new() { ["ShowHint"] = new() { Seconds = 4, Loop = true, Show = Wiggle } } }.On("ShowHint", "ShowHint"));
            return dragger;
        }).ToArray();
        tray.On = false;
        tray.Add(new FadesIn());
        return tray.Add(new PassportPanelController { desk = desk, passports = passports });
    }
}
