using Airport.Story;

namespace Airport.Packing;

/// <summary>The parents' bedroom: everything for the journey lies on the bed, and four bags stand open before it.</summary>
[SceneContent(Scenes.Scene3, Set = ContentSet.Story, Folder = "story/packing")]
sealed class PackingScene : StoryScene
{
    const float size = 0.82f, floor = -4.05f, strollSpeed = 5.5f;

    protected override void BuildStory()
    {
        Picture("bedroom", order: -10);
        Picture("stool", 1.9f, -2.72f, 10);
        Picture("stool", 5.55f, -2.3f, 10);

        DragGame_Parent[] bags =
        [
            BuildMember("Wumpo_papa", "father", "Papa", new(-5.75f, floor), bagX: -5.4f),
            BuildMember("Wumpo_mama", "mother", "Mama", new(-2.1f, floor), bagX: -1.75f),
            BuildMember("Lofa", "loffa", "Lofa", new(1.85f, -3.25f), bagX: 1.9f),
            BuildMember("Kavuk", "kavuk", "Kavuk", new(5.5f, -2.85f), bagX: 5.5f),
        ];
        var game = Add("Game", new Scene3 { bags = bags, places = BuildPlaces() });
        ShowDrags(game, game.Next, game.AskAgain, patience: 7);      // there is so much to pack
        StoryThings.Pack(Place("things", 0, 1));
    }

    /// <summary>
    /// Far enough from each other for small fingers. The second eight lie between the first ones, so that any number of
    /// things looks scattered.
    /// </summary>
    Node[] BuildPlaces() => Places("place", [.. Enumerable.Range(0, 16).Select(i =>
    {
        bool later = i >= 8;
        int column = later ? 3 * i % 8 : i;
        return new Vector2(1.44f * (column - 3.5f), column % 2 == 0 != later ? 2.2f : 0.75f);
    })]);

    /// <summary>Somebody behind an open bag. At the end it is shut and taken along.</summary>
    DragGame_Parent BuildMember(string name, string costume, string leaves, Vector2 place, float bagX)
    {
        bool sits = place.Y > floor;
        var member = Member(name, costume, place.X, place.Y, sits ? "idle_sit" : "idle", size);
        var figure = member.Get<FigureRenderer>()!;
        var open = BuildBag(costume, bagX, member.playerType);
        open.Node.Add(new Ticklish { animator = member.animPlayer!, laugh = Laughs.Of(costume) });      // it lies over its owner

        var shut = Picture("shut bag", new Picture("game/story/art/bag_" + costume).Without("shadow"), order: 130);
        shut.Size = sits ? 0.85f : 1.1f;
        shut.Add(new PalmPoint { hand = figure.Bone("hand_near"), offset = new(0, -1.23f * shut.Size) });
        shut.On = false;
        foreach (var bag in new[] { open.Node, shut }) bag.Add(new FadesIn());

        string leaving = "leaving_the_room_" + leaves;
        member.walkSpeed = strollSpeed;
        member.animPlayer!.States[leaving] = new()
        {
            OnEnter = () =>
            {
                member.Node.MoveYTo(floor, 0.3f);
                figure.Play("take_bag", loop: false);
            },
            Events = [(0.5f, () => { open.Node.Need<FadesIn>().Leave(); shut.On = true; }), (0.9f, () => member.Walk(new Vector2(14, floor)))],
        };
        member.animPlayer.When(a => a.GetBool("Walk"), "Walk", from: leaving);
        return open;
    }

    /// <summary>Made of two halves: what is packed sinks in between them.</summary>
    DragGame_Parent BuildBag(string owner, float x, PlayerType type)
    {
        var bag = Place("bag " + owner, x, -4.75f);
        bag.Size = 1.25f;
        Picture whole = Art(owner + "_open");
        Picture("back", whole.Only("back"), order: 100, parent: bag);
        Picture("front", whole.Only("front"), order: 120, parent: bag);
        bag.Add(new Collider { Centre = new(0, 1.85f), Size = new(2.7f, 3.7f) });     // the owner counts, too
        bag.Add(StoryThings.Rocks("BagAnimation", bag));
        return bag.Add(new DragGame_Parent { type = type });
    }
}
