namespace Airport.Classic.Customs;

/// <summary>The older customs check: four bags ride through a big round x-ray, and two of them hide a surprise.</summary>
[SceneContent(Scenes.XRay, Folder = "classic/customs", Set = ContentSet.Classic, InPlaceOf = Scenes.XRayTwo)]
sealed partial class CustomsScene : UnpackingScene
{
    const float floor = -4.5f, belt = -0.05f, table = -3.05f, machine = 3.2f;

    protected override void BuildGame()
    {
        Place("manager").Add(new SoundManager1());
        Picture hall = Art("hall");
        Picture("outside", hall.Only("outside"), order: -3);
        PassingPlane.Add(Place("small plane", -12, 3.3f), goal: -1, order: -2);
        Picture("hall", hall.Without("outside", "collection"));
        Picture("table", -1.9f, table, 30).Add(new AnswersTap());
        Add("listeners", new Listeners());
        // two houses wait for guests, also in a narrow window
        const float shelfX = 7.05f;
        var shelf = Place("shelf", shelfX);
        var collection = Picture("collection", hall.Only("collection").Without("cat", "chest-front"), -shelfX, 0, 1, parent: shelf);
        collection.AddDetail("cat", hall, "meow", 2).Stirs();
        Picture("chest front", hall.Only("chest-front"), order: 3, parent: collection);
        var birdHouse = Picture("bird_house", 7.5f - shelfX, 1.93f, 40, parent: shelf);
        shelf.Add(new KeepsInSight { margin = 1.75f });
        var lizardHouse = Picture("lizard_house", 7.7f, floor - 0.2f, 40);
        lizardHouse.Add(new KeepsInSight { margin = 1.15f });

        var (track, bag) = BuildBelt();
        var (outline, things, rim) = BuildScreen();
        var bags = new BagsController1 { currentImgOfBag = bag, screen = new(outline, things), openBag = OpenBag };
        var (loffa, bottle) = BuildLoffa();
        var officer = BuildOfficer(bags, track);
        var (unpacking, panel) = BuildUnpacking(() => bags.CurrentBag.collor);
        bags.unpacking = unpacking;
        Place("bags").Add(bags);
        var game = Place("game");
        game.Add(new XRayLevelGameController1
        {
            bags = bags, unpacking = unpacking, table = panel,
            belt = game.Add(new TrackController1 { track = track }),
            machine = game.Add(BuildMachine(bags, rim)),
            dialogs = game.Add(new DialogController1
            {
                bags = bags, loffa = loffa, dog = officer, bottleOnTable = bottle,
                templateOfLizard = Lizard, templateOfParrot = Parrot, lizardHouse = lizardHouse, birdHouse = birdHouse,
            }),
        });
        foreach (var somebody in new[] { loffa.Node, officer, bag.Node, birdHouse, lizardHouse }) somebody.Add(new AnswersTap());
    }

    /// <summary>The track stops at x 11 and 22. Its bag then stands in the machine, and out of every window.</summary>
    (Node Track, Sprite Bag) BuildBelt()
    {
        const float stop = 11, hidden = -12;
        var track = Place("track", hidden + stop - machine, belt);
        track.Add(new SortingGroup { Order = 6 });      // whatever rides on it stays behind the people
        Picture("belt", order: -1, parent: track);
        Picture("belt frame", Art("belt_frame"), 0, belt, 8);
        return (track, Picture("bag", BagSprites1.GetSprite(0, 0), machine - stop, 0, 0, "Interface", track).Need<Sprite>());
    }

    XRayMachineController1 BuildMachine(BagsController1 bags, Sprite rim)
    {
        Picture look = Art("machine"), frames = Art("screen"), lamp = Art("lamp");
        Picture("machine back", look.Only("back"), machine, belt, 5);
        Picture("machine front", look.Only("front"), machine, belt, 17);
        var lamps = Picture("lamp", machine, 3.7f, 18);
        lamps.Size = 0.85f;
        lamps.Add(new AnswersTap());
        return new()
        {
            Curve = chance => chance < 0.5f ? 1.8f * chance : 1.5f - 1.2f * chance,
            bags = bags, XRayScreen1 = rim, CorrectFrame = frames.Only("rim", "frame:green").With("frame:green"), WrongFrame = frames.Only("rim", "frame:red").With("frame:red"),
            Shadow1 = Picture("Shadow1", Art("scan_shadow"), machine, belt + 0.76f, 15).Need<Sprite>(),     // over the screen, too
            _greenLamp = Light("correct"), _redLamp = Light("incorrect"),
        };

        Node Light(string name)
        {
            var light = Picture(name, lamp.Only(name + ":on").With(name + ":on"), order: 19, parent: lamps);
            var sprite = light.Need<Sprite>();
            void Pulse(float t) => sprite.Alpha = 0.6f + 0.4f * MathF.Cos(t * 6 * MathF.PI);
            light.Add(new Animator { First = "shines", States = new() { ["shines"] = new(), ["lampOn"] = new() { Seconds = 1.2f, Next = "shines", Show = Pulse } } }.On("lampOn", "lampOn"));
            light.On = name == "correct";
            return light;
        }
    }
}
