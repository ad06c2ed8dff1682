using SkiaSharp;

namespace Airport.Story;

/// <summary>A long belt loop with the beach outside. Pandas stand behind it, the family waits before it.</summary>
[SceneContent(Scenes.Scene8, Set = ContentSet.Story, Folder = "story/baggage_claim")]
sealed class BaggageScene : StoryScene
{
    // from back to front
    const int pandas = -20, plates = 2, suitcases = 10, portal = 20, light = 30, people = 40;
    const float floor = -4.7f, upper = 0.92f, lower = -0.76f, outside = -9.6f;
    /// <summary>So many, and so fast, that the last one goes out as the first comes back.</summary>
    const int carriers = 8;
    const float beltSpeed = 1.35f;

    protected override bool HasStoryMusic => false;

    protected override void BuildStory()
    {
        Picture hall = "game/terminal/baggage_claim/art/hall";
        Picture("outside", hall.Only("outside").Without("cat"), order: -53).AddDetail("cat", hall, "meow", -52).Stirs();
        PassingPlane.Add(Place("small plane", -12, 3.6f), goal: 12, order: -51);
        Picture("hall", hall.Without("outside"), order: -50);
        Picture("carousel");
        Picture("portal", -7.6f, 0, portal);

        // behind the upper flap, round the loop, and behind the lower one
        var start = Place("startPosition", outside, upper);
        Vector2[] way = [new(-7, upper), new(4.9f, upper), new(5.5f, 0.67f), new(5.74f, 0.08f), new(5.5f, -0.51f), new(4.9f, lower), new(-5.5f, lower)];
        foreach (var (i, at) in way.Index()) Place($"BagWayPoint{i + 1}", at.X, at.Y);
        Place("BagWayPointLast", outside, lower);

        BuildPanda("panda_kid", PandaType.pandaKid, -2.6f, 0.68f);
        BuildPanda("panda_papa", PandaType.pandaPapa, 0.5f, 0.66f);
        BuildPanda("panda_mama", PandaType.pandaMama, 3.7f, 0.68f);
        var owners = new[] { ("Wumpo_papa", "father", -6.35f), ("Wumpo_mama", "mother", -3.35f), ("Lofa", "loffa", -0.35f), ("Kavuk", "kavuk", 2.5f) }
            .Select((o, i) => BuildOwner(o.Item1, o.Item2, o.Item3, people + 4 * i)).ToArray();
        Add("lights", new BagHints { bagPers = [.. owners.Select(o => o.Light)] });

        var officer = Member("Jiraff", "matilda", 7.3f, -4.3f, size: 0.75f, facesLeft: true);
        officer.Node.Add(new KeepsInSight { margin = 1.3f });
        var game = Add("Game", new Scene8
        {
            bags = [.. owners.Select(o => Suitcase(o.Costume, o.Light.type)), .. Enumerable.Repeat(Suitcase("panda", PlayerType.other), 5)],
            conveyors = [.. Enumerable.Range(0, carriers).Select(i => BuildCarrier("carrier " + i))],
            startPosition = start, Jiraff = officer.Node, owners = [.. owners.Select(o => o.Place)],
            conveyorSound = Add("conveyorSound", new AudioSource()),
        });
        ShowDrags(game, game.Next);
    }

    Conveyor BuildCarrier(string name)
    {
        var plate = Picture(name, "game/terminal/baggage_claim/art/carrier_plate", outside, upper, plates);
        plate.Size = 0.72f;
        plate.Add(new Collider { Centre = new(0, 0.7f), Size = new(2, 2) });
        plate.Add(new DragGame_Parent { type = PlayerType.other });
        return plate.Add(new Conveyor { moveSpeed = beltSpeed });
    }

    /// <summary>One of those that the family packed at home, or a panda's.</summary>
    static Template<DragGame_Child> Suitcase(string owner, PlayerType type) => new("suitcase of " + owner, node =>
    {
        bool ours = type != PlayerType.other;
        Picture look = ours ? "game/story/art/bag_" + owner : "game/story/baggage_claim/art/bag_panda";
        var bag = new Bag { type = type, moveSpeed = 1, outlineGreen = ours ? Glow(0xFF7BE06A) : null, outlineRed = ours ? Glow(0xFFFF5A4E) : null };
        bag.outlineRed?.On = false;
        node.Tag = "Bag";
        node.Add(new Sprite(look.Without("shadow")) { Order = suitcases });
        node.Add(new Collider());
        node.Add(bag);
        return node.Add(new DragGame_Child { type = type, isNeedChangeSortingLayer = true });

        Node Glow(uint colour)
        {
            var glow = node.AddChild("glow");
            glow.Add(new Sprite(look.Only("outline").With("outline").Tinted("outline", new SKColor(colour))) { Order = suitcases - 1 });
            return glow;
        }
    });

    (string Costume, DragGame_Parent Place, BugType Light) BuildOwner(string name, string costume, float x, int order)
    {
        var owner = Member(name, costume, x, floor, size: 0.7f);
        owner.Node.Need<FigureRenderer>().Order = order;
        // the suitcase comes to stand here; the owner's body counts, too
        var place = Place("place of " + costume, x + 1.25f, floor - 0.05f);
        place.Add(new Collider { Centre = new(-0.6f, 1.6f), Size = new(2.7f, 3.4f) });

        var halo = Picture("halo of " + costume, Art("halo"), x, floor, light);
        halo.Size = costume switch { "kavuk" => 0.68f, "loffa" => 0.78f, _ => 0.95f };
        halo.On = false;
        return (costume, place.Add(new DragGame_Parent { type = owner.playerType }), halo.Add(new BugType { type = owner.playerType }));
    }

    /// <summary>What a panda takes lies in its arms, and beside the little one, who would vanish behind it. The zone reaches down to the upper lane.</summary>
    void BuildPanda(string name, PandaType type, float x, float size)
    {
        var panda = Member(name, name, x, 1.05f, size: size, facesLeft: true);
        var figure = panda.Node.Need<FigureRenderer>();
        figure.Order = pandas;
        panda.animPlayer!.States["take_bag"] = new() { Seconds = 1.2f, Next = "idle", OnEnter = () => figure.Play("take_bag", loop: false) };
        var zone = Place("zone of " + name, type == PandaType.pandaKid ? x + 1.15f : x, 1.25f);
        zone.Add(new Collider { Size = new(0.4f, 0.5f) });
        zone.Add(new TriggerControl { controller = panda, _pandaType = type, winBaggage = "Syvenir" });
    }
}
