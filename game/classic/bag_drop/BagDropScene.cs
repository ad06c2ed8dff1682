using static Airport.Classic.Cues;

namespace Airport.Classic.BagDrop;

/// <summary>The older bag drop: Loffa wants some bags of a colour on the belt, and the red button sends them off.</summary>
[SceneContent(Scenes.Game1Remade, Folder = "classic/bag_drop", Set = ContentSet.Classic)]
sealed class BagDropScene : ClassicScene
{
    const float floor = -2.35f, beltHeight = -2.85f, person = 0.88f;

    protected override float CameraSize => 4;
    protected override void BuildGame()
    {
        ChosenCountryAndGameModeContainer1.UseSavedMode();
        Place("manager").Add(new SoundManager1());
        Place("helper").Add(new Invoker1());
        Picture("room");
        Picture shelves = Art("shelf");
        Picture("shelf", shelves.Without("cat-case")).AddDetail("cat-case", shelves, "meow", 1).Stirs();
        Add("listeners", new Listeners());

        // the belt and its places ride away together, between the rail and the front
        Picture frame = Art("belt_frame"), press = Art("red_button");
        var tape = Picture("belt", -0.45f, beltHeight, 3);
        Picture("rail", frame.Only("rail"), 0, beltHeight, 3);
        Picture("front", frame.Only("front"), 0, beltHeight, 6);
        var places = Place("slots", -0.45f, beltHeight);
        Node[] slots = [.. Enumerable.Range(0, 4).Select(i => Picture($"slot {i + 1}", Art("place_ring"), 2.3f * i - 3.45f, 0, 3, parent: places))];
        // its post stands below the window
        const float post = 1.4f;
        var button = Place("red button", 5.5f, post - 4.5f);
        var up = Picture("up", press.Without("button:down"), 0, -post, 7, parent: button);
        var down = Picture("down", press.With("button:down"), 0, -post, 7, parent: button);
        down.On = false;
        button.Add(new Collider { Radius = 0.9f });
        button.Add(new KeepsInSight { margin = 1.1f });

        // the game: what is wanted, who tells it, where the bags go
        var game = Place("game");
        var shelf = Place("BagsContainer");
        var bags = new BagItem1[8];
        var task = new BagColorAndSizeInstaller1 { bags = bags };
        var voice = game.Add(new ControllerOfSounds1 { task = task });
        game.Add(new DragBagsController1());
        var hall = game.Add(new LuggageCompartmentMain { voice = voice });
        var belt = places.Add(new DropBagSlot1 { slots = slots, task = task, voice = voice, hall = hall });
        for (int i = 0; i < bags.Length; i++)
        {
            var bag = Picture($"bag {i + 1}", BagSprites1.GetSprite(0, 0), 1.95f * (i % 3 - 1), 2.2f - 1.8f * (i / 3), 4, parent: shelf);
            bag.Add(new Collider());
            bags[i] = bag.Add(new BagItem1 { look = bag.Need<Sprite>(), belt = belt });
        }
        game.Add(task);
        voice.button = button.Add(new TapButton1 { up = up, down = down, tape = tape, belt = belt, task = task });

        var loffa = ClassicPeople.Add<Loffa1>(Place("Loffa", -5.35f, floor), "loffa", 1, person);
        loffa.Node.Add(new KeepsInSight { margin = 1.25f });
        loffa.Hooks["joy"] = () => new LoffaJoyBehaviour1 { IsLastTurn = () => voice.button.countOfGamesPlayed >= 3, CallAdvertOfBagsRoutine = hall.CallAdvertOfBagsRoutine };
        // a narrow window must not push the giraffe behind Kavuk
        const float besideGiraffe = 2.05f;
        Picture("scale", 4.55f, floor, 1).Add(new KeepsInSight { margin = besideGiraffe });
        var kavuk = ClassicPeople.Add<Kavuk1>(Place("Kavuk", 4.6f, floor + 0.16f), "kavuk", 2, person, facesLeft: true).Node;
        kavuk.Add(new KeepsInSight { margin = besideGiraffe });
        var giraffe = ClassicPeople.Add<Giraffe1>(Place("giraffe", 6.05f, floor), "matilda", 1, person, facesLeft: true).Node;
        giraffe.Add(new KeepsInSight { margin = 0.85f });
        var officer = giraffe.Need<FigureRenderer>();
        officer.Watched = loffa.Node;
        foreach (var somebody in new[] { loffa.Node, kavuk, giraffe }) somebody.Add(new AnswersTap());
        hall.QuestPanel = BuildBoard(task, belt, officer, loffa.Node);
    }

    ShowBagToCollectHandler1 BuildBoard(BagColorAndSizeInstaller1 task, DropBagSlot1 belt, FigureRenderer officer, Node loffa)
    {
        var root = Place("QuestPanel", 0, 1.1f);
        var wood = Picture("task_board", order: 20, parent: root).Need<Sprite>();
        var row = Place("bags", 0, -1.02f, root);
        Sprite[] images = [.. Enumerable.Range(0, 4).Select(i =>
        {
            var bag = Picture($"wanted {i + 1}", BagSprites1.GetSprite(0, 0), order: 21, parent: row);
            bag.Size = 0.74f;
            return bag.Need<Sprite>();
        })];
        var sheet = Place("sheet", 0, 0.72f, root);
        sheet.HoldControls(order: 22);
        var text = sheet.AddFrame("text", 220, 96).Add(new Label("x3", new() { Size = 84, Bold = true }));
        root.Add(new Collider { Size = new(7, 4.5f) });
        var board = root.Add(new ShowBagToCollectHandler1 { wood = wood, images = images, text = text, task = task, belt = belt, officer = officer, loffa = loffa });
        root.On = false;
        Listen("SetActiveTask", board.SetActive, belt);
        if (belt.IsTwoPlus) return board;

        belt.Node.Add(new ShowsNextStep { next = belt.ShowNext, patience = 8 });
        var question = Screen().AddButton(Art("button_question"), x: 226, y: -78, scale: 0.75f, name: "question", anchor: new(0, 1));
        question.Clicked.Add(belt, board.ShowAgain);
        question.Node.On = false;
        board.question = question.Node;
        return board;
    }
}
