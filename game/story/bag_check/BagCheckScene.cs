using SkiaSharp;

namespace Airport.Story;

/// <summary>A bright hall with an x-ray machine that smiles. The family queues at its left and waits at its right.</summary>
[SceneContent(Scenes.Scene5, Set = ContentSet.Story, Folder = "story/bag_check")]
sealed class BagCheckScene : StoryScene
{
    const float floor = -3.65f, belt = -0.95f, machine = -0.7f;
    /// <summary>Neighbours on the screen must not touch.</summary>
    const float thingSize = 0.76f;

    /// <summary>Who, where in the queue, and where afterwards: the children are small enough to wait before the machine.</summary>
    static readonly (string Name, string Costume, float Queue, float End)[] family =
        [("Wumpo_papa", "father", -6.1f, 6.4f), ("Wumpo_mama", "mother", -4.75f, 4.9f), ("Lofa", "loffa", -3.4f, -0.9f), ("Kavuk", "kavuk", -2.1f, 0.7f)];

    /// <summary>Closer than elsewhere: the things on the screen are small.</summary>
    protected override float CameraSize => 4;

    protected override void BuildStory()
    {
        Picture("hall", order: -50);
        var officer = BuildOfficer();
        var slats = BuildMachine();
        var table = Picture("control_table", 2.95f, floor, Scene5.tableOrder);
        table.Add(new Collider { Centre = new(0, 0.9f), Size = new(3.8f, 2.4f) });

        var members = family.Select(f => BuildMember(f.Name, f.Costume, f.Queue, f.End)).ToArray();
        Place("WayPoint1", -3.8f, floor - 0.1f);
        Place("WayPoint2", 1.6f, floor - 0.1f);
        foreach (var (i, x) in new[] { machine, 1.2f, 5.5f, 10 }.Index()) Place($"BagStop{i + 1}", x, belt);

        var game = Add("Game", new Scene5
        {
            bags = [.. members.Select(m => BuildBag(m.Costume, m.Who.playerType))],
            marks = [.. members.Select(m => BuildMark(m.Costume, m.Who.playerType))],
            officer = officer, table = table.Add(new DragGame_Parent { type = PlayerType.other }),
            arrow = Picture("arrow", 2, -1, Scene5.tableOrder).Need<Sprite>(),
            lamps = [Lamp("lamp_green"), Lamp("lamp_red")],
            xRayConveyor = slats, conveyorSound = slats.Node.Add(new AudioSource()),
        });
        game.arrow.Alpha = 0;
        game.lamps[1].On = false;
        ShowDrags(game, game.Next, game.AskAgain);
    }

    Node Lamp(string name) => Picture(name, new Picture("game/terminal/art/" + name).With("lamp:on"), machine, 3.2f, 4);

    /// <summary>The belt runs through the machine, behind its curtains.</summary>
    /// <returns>What lets the belt run while it is on.</returns>
    Animator BuildMachine()
    {
        Picture strip = Art("belt"), box = Art("xray_machine");
        Picture("belt", strip.Without("slats", "rail"), order: -10);
        var slats = Picture("slats", strip.Only("slats"), order: -9);
        Picture("machine back", box.Only("back"), order: -8);
        Picture("rail", strip.Only("rail"), order: 2);
        Picture("machine", box.Only("front"), order: 5);
        Picture("curtains", box.Only("curtains"), order: 6);

        const float slatWidth = 0.6f;
        var runs = slats.Add(new Animator { First = "runs", States = { ["runs"] = new() { Seconds = 0.3f, Loop = true, Show = t => slats.Place = new(slatWidth * t, 0) } } });
        runs.Enabled = false;
        return runs;
    }

    /// <summary>A bag on the belt, with a tick for later and what the officer thinks of beside its head.</summary>
    Bag BuildBag(string owner, PlayerType type)
    {
        var node = Picture("bag " + owner, new Picture("game/story/art/bag_" + owner).Without("shadow"), -4.2f, belt, 1);
        var mark = Picture("mark", Art("tick"), 0.5f, 1.15f, 3, parent: node);
        var cloud = Place("cloud", 4.8f - machine, 2.62f - belt, node);
        cloud.Add(new PopsUp { size = 1.25f });
        Thought(cloud, 0.42f);
        node.On = mark.On = cloud.On = false;
        node.Add(new PopsUp());
        return node.Add(new Bag { type = type, thingSize = thingSize, xRayThings = StoryThings.Seen(thingSize), cloud = cloud, mark = mark });
    }

    Mark BuildMark(string owner, PlayerType type)
    {
        const float size = 1.35f;
        var sign = Picture("turn of " + owner, new Picture("game/terminal/baggage_claim/art/bag_" + owner).Only("badge"), -4.5f, 2.4f, 3);
        sign.Size = size;
        sign.On = false;
        var flips = sign.Add(new Animator
        {
            First = "mark 0",
            States = { ["mark 0"] = new() { Seconds = 0.25f, Show = t => sign.Scale = new(size * t, size) }, ["mark 1"] = new() { Seconds = 0.5f, Show = t => sign.Scale = new(size * (1 - t), size) } },
        });
        return sign.Add(new Mark { playerType = type, animator = flips });
    }

    (string Costume, PlayerController Who) BuildMember(string name, string costume, float queue, float end)
    {
        bool child = costume is "loffa" or "kavuk";
        float y = child ? floor : floor + 0.35f;
        var member = Member(name, costume, queue, y, size: 0.6f);
        var bag = Picture("bag", new Picture("game/story/art/bag_" + costume).Without("shadow"), order: 1, parent: member.Node);
        bag.Size = child ? 0.6f : 1;
        bag.Add(new PalmPoint { hand = member.Node.Need<FigureRenderer>().Bone("hand_near"), offset = new(0, child ? -0.22f : -0.75f) });
        bag.Add(new Bag { type = member.playerType });
        var afterwards = Place("EndPoint" + member.playerType, end, y);
        if (!child) afterwards.Add(new KeepsInSight { margin = 7.4f - end });       // in a narrow window they stand behind the table
        return (costume, member);
    }

    Officer BuildOfficer()
    {
        var who = Member("officer", "matilda", 3.45f, -2.1f, size: 0.85f, facesLeft: true);
        var figure = who.Node.Need<FigureRenderer>();
        figure.Order = -20;
        var officer = who.Node.Add(new Officer
        {
            spawnPoint = Place("spawnPoint", parent: figure.Bone("hand_near")),
            bugs = [.. new[] { 0xFFE8524Au, 0xFF5FBE58u, 0xFF3E86DEu }.Select(colour => new Template<Bug>("bug", node => BuildBug(node, new(colour))))],
        });
        Does("bug_detected", 1.5f);
        Does("bug_out", 3, (1.2f, officer.FindBug), (2.3f, officer.Release));
        return officer;

        void Does(string movement, float seconds, params (float, Action)[] events) =>
            who.animPlayer!.States[movement] = new() { Seconds = seconds, Next = "idle", Events = events, OnEnter = () => figure.Play(movement, loop: false) };
    }

    static Bug BuildBug(Node node, SKColor colour)
    {
        var body = node.AddChild("bug_body");
        body.Size = 1.9f;
        // it runs before the table, so that a finger finds it there
        var puppet = body.Add(new Puppet("beetle", "bug_walk") { Order = Scene5.tableOrder + 10, Colour = colour });
        node.Add(new Collider { Centre = new(0, 0.7f), Size = new(2.4f, 1.8f) });
        var animator = node.Add(new Animator { First = "bug_walk" });
        Moves("bug_walk", 0.4f, loop: true);
        Moves("bug_upside_down", 0.4f, next: "bug_upside_down_idle");
        Moves("bug_upside_down_idle", 0.6f, loop: true);
        Moves("bug_downside_up", 0.2f);
        return node.Add(new Bug { animator = animator });

        void Moves(string movement, float seconds, bool loop = false, string? next = null) =>
            animator.States[movement] = new() { Seconds = seconds, Next = next, OnEnter = () => puppet.Play(movement, loop) };
    }
}
