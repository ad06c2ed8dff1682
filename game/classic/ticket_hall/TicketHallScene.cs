using Assets._Scripts.Menu;

namespace Airport.Classic;

/// <summary>
/// The older ticket hall: one flies through its window, the family runs to the dog at the counter, chooses a place on a
/// big map and pays.
/// </summary>
[SceneContent(Scenes.Menu, Set = ContentSet.Classic, Folder = "classic/ticket_hall")]
sealed class TicketHallScene : ClassicScene
{
    const float floor = -3.6f, person = 0.9f;
    /// <summary>What the first moment of the flight adds to the height of the house: as much as the window is of the hall.</summary>
    const float stretch = 3.2f / 22.5f;

    protected override void BuildGame()
    {
        Place("manager").Add(new SoundManager1());
        Place("helper").Add(new Invoker1());

        // outside: the house in the morning, with the hall behind its window
        View.Node.Place = new(4, -1.2f);
        Picture front = Art("airport_front");
        var sky = Picture("sky", front.Only("sky"), order: -40);
        var clouds = Place("clouds");
        Picture("cloud", -1, 4, -39, parent: clouds);
        Picture("cloud", 3.6f, 3.2f, -39, parent: clouds);
        Picture("cloud", 11.6f, 2.9f, -39, parent: clouds);
        var house = Picture("Background", front.Only("far", "tower"), order: -38);
        house.Scale = new(1, 1 - stretch);
        Picture("front", front.Only("building", "entrance", "street", "front"), order: 90, parent: house);
        var window = Picture("Window", Art("window"), order: -30);

        // the hall, in the size that it will have
        Picture hall = Art("hall");
        var room = Picture("EnterRoom", hall.Without("outside", "shine", "cat"));
        room.AddDetail("cat", hall, "meow").Stirs();
        Picture("outside", hall.Only("outside"), order: -10, parent: room);
        var plane = Picture("Plane", Art("small_plane"), -9.2f, 2.6f, -9, parent: room);
        plane.Add(new Collider());
        var shine = Picture("shine", hall.Only("shine"), order: -8, parent: room);
        var rack = Picture("rack", Art("counter"), 4.95f, floor + 0.2f, 12, parent: room);
        var dog = ClassicPeople.Add<Dog1>(Place("dog", 0.5f, 1.3f, rack), "ticket_dog", 11, person, facesLeft: true);
        dog.Node.Add(new DogTalkController1());
        var tickets = Picture("tickets", "game/hub/ticket_office/art/tickets", parent: dog.Get<FigureRenderer>()!.Bone("hand_far"));
        (tickets.Size, tickets.LocalAngle, tickets.On) = (0.6f, -110, false);
        dog.Hooks["show ticket"] = () => new DogShowTicketBehaviour1 { tickets = tickets };
        var plate = Picture("plate", 3.05f, -0.5f, 13, parent: room);
        var screen = Picture("screen", 6.85f, -0.5f, 13, parent: room);
        screen.Add(new AnswersTap { sound = "Syvenir" });
        var map = Picture("map", Art("folded_map"), 4.55f, -0.62f, 14, parent: room);
        map.Size = 1.4f;
        map.Add(new Collider());
        BigMap.Build(Place("big map"));

        // everybody walks 2 units a second, and stops in a row: Loffa at 2, the last one at -4.1
        var father = ClassicPeople.Add<WumpoPapa1>(Place("WumpoPapa", -19.7f, floor + 0.35f), "father", 20, person);
        var mother = ClassicPeople.Add<WumpoMama1>(Place("WumpoMama", -15.55f, floor + 0.2f), "mother", 21, person);
        var loffa = ClassicPeople.Add<Loffa1>(Place("Loffa", -12, floor), "loffa", 22, person);
        var kavuk = ClassicPeople.Add<Kavuk1>(Place("Kavuk", -13.4f, floor - 0.1f), "kavuk", 23, person);
        foreach (var somebody in new Component[] { father, mother, kavuk, dog }) somebody.Node.Add(new AnswersTap());
        Add("listeners", new Listeners());
        loffa.Node.Add(new Collider { Centre = new(0, 1), Size = new(0.8f / person, 2) });
        loffa.Node.Add(new AnswersTap());

        var steps = Place("Steps");
        steps.Add(new AudioSource { Clip = ClipIndex.Game.Find("neutral/classic/steps_loop"), Loop = true });
        Exit.Name = "goToMenu";         // "map" is the one on the counter

        var enterRoom = room.Add(new EnterRoom1 { Parent = window });
        // last: it begins when all others have started
        var manager = Place("game");
        manager.Add(new LoadingNextLevelControlller1 { Card = MenuController1.Card });
        manager.Add(new MenuController1
        {
            Loffa = loffa, Kavuk = kavuk, WumpoMama = mother, WumpoPapa = father,
            goToMenu = Exit, plate = plate, screen = screen, rack = rack, clouds = clouds, fonMenu = sky,
            AudioSource = Place("hall").Add(new AudioSource()), InHallAudioClip = ClipIndex.Game.Find("neutral/classic/hall_loop"),
            Steps = steps.Add(new AudioStepsCrutch()), Camera = View.Node, Window = window, Background = house, EnterRoom = enterRoom,
            planeController = new(plane.Add(new SmallPlane1()), shine, Edge("left", -9.9f), Edge("right", -2.4f)),
        });

        // behind the wall, beside the window
        Collider Edge(string name, float x) => Place(name, x, 2.6f, room).Add(new Collider { Size = new(0.2f, 2) });
    }
}
