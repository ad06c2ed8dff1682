using Airport.Classic;
using Assets._Scripts.All;
using Button = Assets._Scripts.All.Button;

namespace Assets._Scripts.Game.G1ChooseBag;

/// <summary>A game of practice: a board shows how many bags of which colour, and the child puts them on the belt.</summary>
[SceneContent(Scenes.ClassicBagChoosing, Set = ContentSet.Classic, Folder = "classic/bag_choosing")]
sealed class BagChoosingScene : ClassicScene
{
    const float belt = -3.35f;

    protected override Scenes Home => Scenes.Menu;

    protected override void BuildGame()
    {
        Exit.Need<Image>().Picture = "controls/button_home";
        Place("manager").Add(new SoundManager1 { makesBank = () => new GameOneSoundAndMusicContainer1() });
        Backdrop("room", Art("room"));
        Picture("shelf", order: 1);
        ClassicPeople.Add<Loffa1>(Place("Loffa", -7, -2.75f), "loffa", 3).Node.Add(new KeepsInSight { margin = 1.2f });

        var shelf = Place("Choser");
        for (int i = 0; i < 10; i++)
        {
            var bag = Picture($"bag {i + 1}", Choser1.Look(Colors.Red, FormFactor.Big), 2.1f * (i % 5) - 4.2f, i < 5 ? 1.87f : -0.33f, 6, parent: shelf);
            bag.Add(new Item1());
        }

        // it runs 21 units to the right, then it is at rest again
        var conveyor = Place("Conveyor", 0, belt);
        var tape = Picture("Tape", Art("belt"), order: 4, parent: conveyor);
        Picture("more of it", Art("belt"), -36, 0, 4, parent: tape);
        Picture("frame", Art("belt_frame"), order: 5, parent: conveyor);

        var ask = Screen().AddButton(Art("button_question"), x: 226, y: -78, scale: 0.75f, name: "ShowQuestButton", anchor: new(0, 1)).Node;
        ask.Add(new ButtonClickSound());
        Place("game").Add(new GameContoller1
        {
            SubmitButton = BuildTick(), ShowQuestButton = ask.Add(new Button()), QuestPanel = BuildBoard(),
            Conveyor = conveyor.Add(new Conveyor1 { Tape = tape, Speed = 6 }), Choser = shelf.Add(new Choser1()),
        });
    }

    /// <summary>On its post; it pulses while its animator is on.</summary>
    Button BuildTick()
    {
        var post = Place("post", 7.5f, -2.6f);
        post.Size = 1.3f;
        post.Add(new KeepsInSight { margin = 1.1f });
        var tick = Picture("SubmitButton", "game/terminal/check_in_bags/art/button", order: 3, parent: post);
        tick.Add(new Collider());
        tick.Add(new Animator
        {
            Enabled = false, First = "pulse",
            States = new() { ["pulse"] = new() { Loop = true, Show = moment => tick.Size = 1 + 0.12f * MathF.Sin(moment * MathF.Tau) } },
        });
        return tick.Add(new Button());
    }

    /// <summary>"X3", and below it up to five bags.</summary>
    QuestPanel1 BuildBoard()
    {
        var board = Place("QuestPanel", 0, 1.4f);
        board.Add(new Button());
        var sheet = Place("sheet", parent: board);
        sheet.HoldControls(order: 20);
        sheet.AddPicture("board", Art("task_board"));
        sheet.Add(new Collider { Size = new(900, 460) });
        var text = sheet.AddFrame("Text", 220, 110, 0, 100).Add(new Label("", new() { Size = 110, Bold = true }) { Order = 1 });
        var row = sheet.AddFrame("bags", 780, 170, 0, -55);       // places that are off leave no gap
        row.Add(new Row { Align = new(0.5f, 0), Stretch = false });
        Image[] bags = [.. Enumerable.Range(0, 5).Select(i =>
        {
            var bag = row.AddFrame("place " + i, 156, 150).AddPicture("bag", Choser1.Look(Colors.Blue, (FormFactor)i), 0, -75, 1);
            bag.Node.Size = 0.85f;
            return bag;
        })];
        return board.Add(new QuestPanel1 { BagsRenderer = bags, Text = text, look = sheet.Add(new AlphaGroup()) });
    }
}
