/*
 * Tests single components of the story on nodes built by hand, without opening a scene. The test
 * class is constructed anew for each test, so world and finger are fresh every time, and the
 * finger serves here mainly to let time pass. A test builds the few nodes its component needs,
 * calls the component directly and compares the resulting state, often as one tuple. Where speech
 * is involved, a node with a SoundEffectsController has to exist before the first line.
 */
using Airport.Story;
using Scaner;
using static Tests.StoryRun;

namespace Tests;

/// <summary>What the scenes of the story stand on.</summary>
public class StoryPiecesTests
{
    /// <summary>
    /// A field initializer runs before the constructor body, so the world already exists when the
    /// finger is made for it. The suitcase test expects its sprite to end on the layer "dog", which
    /// is therefore listed here.
    /// </summary>
    readonly World world = new(new() { Draws = false, Layers = ["Default", "dog", "UI"] });
    readonly Finger finger;

    public StoryPiecesTests() => finger = new(world);

    static PlayerController Person(string name) => new Node(name).Add(new PlayerController());

    /// <summary>
    /// The counter done rises whenever Says comes to its end, whether the line was spoken, lost,
    /// dropped, unknown or silenced. A routine that hung in one of these cases would stop the
    /// story, and here it would leave the count too low.
    /// </summary>
    [Fact]
    public void Of_two_lines_at_once_one_is_lost_and_the_story_speaks_on()
    {
        new Node("voice").Add<SoundEffectsController>();
        PlayerController lofa = Person("Lofa"), papa = Person("Wumpo_papa");
        int done = 0;
        lofa.Run(Speak(lofa, "Can I check"));
        papa.Run(Speak(papa, "Today I bought a lottery"));
        Assert.True(IsHeard("Can I check"));
        Assert.True(finger.Until(() => done == 2, 20));
        papa.Run(Speak(papa, "Who check what we won"));
        Assert.True(IsHeard("Who check what we won"));

        // whoever begins a new line drops the old one, and waits only for the new
        papa.Run(Speak(papa, "Today I bought a lottery"));
        finger.Wait(0.1);
        // The third end belongs to the line just dropped: its routine finishes although the new
        // line is still being spoken. The fourth comes only when the new line is over.
        Assert.Equal((true, 3), (IsHeard("Today I bought a lottery"), done));
        Assert.True(finger.Until(() => done == 4, 20));
        Assert.False(IsHeard("Today I bought a lottery"));
        // A line without a clip ends within the call to Run, so the count is 5 with no time
        // passed.
        papa.Run(Speak(papa, "a line that nobody made"));
        Assert.Equal(5, done);

        // who is silenced does not begin anew
        papa.Run(Speak(papa, "Who check what we won"));
        finger.Wait(0.1);
        papa.StopTalking();
        finger.Wait(0.1);
        Assert.Equal((false, 6), (IsHeard("Who check what we won"), done));

        System.Collections.IEnumerator Speak(PlayerController who, string line)
        {
            yield return who.Says(line, pause: 0);
            done++;
        }
    }

    [Fact]
    public void A_panel_finds_the_right_edge()
    {
        // Half the height is 5, so at 16:9 half the width is about 8.89. From a camera at x = 3
        // the right edge lies at about 11.89, and the panel keeps the camera's height of 1.
        new Node("Main Camera") { Place = new(3, 1) }.Add(new Camera { Size = 5 });
        Assert.Equal(new(3 + 5 * 16 / 9f, 1), new Node("panel").Add(new PanelAllign()).Node.Place);
    }

    [Fact]
    public void A_pause_holds_a_line()
    {
        new Node("voice").Add<SoundEffectsController>();
        var clip = SoundEffectsController.Play_By_Name_Delayed("UAE")!;
        AudioListener.Current.Paused = true;
        // More time passes than the clip is long, so it can still be heard only if the pause
        // really held it. Afterwards its full length is enough to end it, wherever it had stopped.
        finger.Wait(clip.Length + 2);
        Assert.True(IsHeard("UAE"));
        AudioListener.Current.Paused = false;
        finger.Wait(clip.Length + 0.1);
        Assert.False(IsHeard("UAE"));
    }

    [Fact]
    public void What_was_packed_is_found_in_its_owners_bag_as_it_was_at_first()
    {
        var bag = new Node("bag").Add(new Bag { type = PlayerType.mama, xRayThings = StoryThings.Seen(1) });
        bag.SpawnItems();
        Assert.Empty(bag.items);        // nothing was packed yet
        for (int journey = 0; journey < 2; journey++)
        {
            StoryThings.Pack(new Node("things") { Place = new(0, 1) });
            finger.Wait(0.1);
            Assert.InRange(ItemSpawn.items.Count(), 8, 16);
            // The things are shrunk and then hidden, so that the size of 1.05 and the active state
            // checked below can only come from the bag.
            foreach (var thing in ItemSpawn.items) thing.Node.Size = 0.05f;
            ItemSpawn.Hide();
            bag.SpawnItems();
            bag.ShowBags();
            Assert.Equal(ItemSpawn.items.Where(i => i.type == PlayerType.mama).Select(i => i.item), bag.items.Select(i => i.item));
            // The X-ray picture has to show the same things in the same order and at the same
            // places as the open bag.
            Assert.Equal(bag.items.Select(i => (i.item, i.Node.Place)), bag.xRayItems.Select(i => (i.item, i.Node.Place)));
            Assert.All(bag.items, i => Assert.Equal((true, 1.05f), (i.Node.IsActive, i.Node.Size)));
            // The bag is emptied before the next journey fills it, so the second pass compares
            // only what was packed anew.
            bag.DestroyItems();
        }
        ItemSpawn.Forget();
        finger.Wait(0.1);
        Assert.Empty(ItemSpawn.items);
    }

    [Fact]
    public void A_passenger_grabs_a_suitcase_from_its_carrier_but_not_from_a_finger()
    {
        new Node("voice").Add<SoundEffectsController>();
        var carrier = new Node("carrier").Add<Conveyor>();
        var node = new Node("suitcase", carrier.Node) { Tag = "Bag" };
        node.Add(new Sprite("things/ball") { Order = 10 });
        var collider = node.Add(new Collider());
        var (bag, child) = (node.Add(new Bag { type = PlayerType.lOfa }), node.Add(new DragGame_Child { type = PlayerType.lOfa }));
        carrier.addedObject = node;
        var zone = new Node("zone") { Place = new(2, 1) }.Add(new TriggerControl { controller = Person("panda_papa"), _pandaType = PandaType.pandaPapa, winBaggage = "tap_bag" });
        finger.Wait(0.1);

        // While the suitcase is being dragged, TakeBag must refuse it: it is not marked as taken
        // and the zone counts nothing.
        child.SetState(DragGame_Child_State.drag);
        zone.TakeBag(collider);
        Assert.Equal((false, 0), (bag.taken, zone.count));
        child.SetState(DragGame_Child_State.defaultState);
        zone.TakeBag(collider);
        // The second call for the same suitcase must change nothing, which is why takenBags holds
        // a single entry at the end.
        zone.TakeBag(collider);
        finger.Wait(1);
        // Once taken, the suitcase is released by the carrier, lies at the zone's place and has
        // moved from order 10 to 17.
        Assert.Equal((true, null, zone.Node.Place, "dog", 17), (bag.taken, carrier.addedObject, node.Place, node.Need<Sprite>().Layer, node.Need<Sprite>().Order));
        Assert.Single(zone.takenBags);
    }

    [Fact]
    public void Orders_of_people_rise_with_all_but_what_lies_in_their_hands()
    {
        var person = new Node("Lofa").Add(new FigureRenderer("loffa"));
        // The ticket hangs on a bone of the hand and keeps its order of 0. The bag hangs on the
        // person's own node, so its 1 is added to the 80 and gives 81.
        var ticket = new Node("ticket", person.Bone("hand_near")).Add(new Sprite("things/ticket"));
        var bag = new Node("bag", person.Node).Add(new Sprite("things/ball") { Order = 1 });
        StaticParams.SetOrderInLayer("Lofa", 80);
        Assert.Equal((80, 0, 81), (person.Order, ticket.Order, bag.Order));
    }

    [Theory]
    [InlineData("WumpoPapa", 40), InlineData("WumpoMama", 0)]
    public void A_passport_goes_onto_the_desk_and_back_into_the_hand(string owner, int order)
    {
        Node desk = new("desk") { Place = new(3, 0) }, hand = new("hand") { Place = new(1, 1) }, passport = new("passport");
        var look = passport.Add(new Sprite("things/passport"));
        var placer = new Node(owner).Add(new PassportPlacer { passport = passport, table = desk, hand = hand, spot = new(1, 1.7f) });
        // Adding the placer already hides the passport; ActivatePassport has to come before it can
        // be seen on the desk.
        Assert.False(passport.On);
        placer.ActivatePassport();
        placer.GetPasspotrtAnotherPlace();
        // The spot is measured from the desk: (3, 0) plus (1, 1.7) gives (4, 1.7).
        Assert.Equal((true, desk, new Vector2(4, 1.7f), -5), (passport.On, passport.Parent, passport.Place, look.Order));
        placer.GetPasspotrtBack();
        // Back in the hand, place and size are the same for both owners, but the order depends on
        // the name of the placer's node: 40 for WumpoPapa, 0 for WumpoMama.
        Assert.Equal((hand, new Vector3(0.4f, -1.2f, 0), 0.1201583f, order), (passport.Parent, passport.LocalPosition, passport.Size, look.Order));
    }

    [Fact]
    public void The_stamp_comes_back_to_its_place_also_when_moments_were_left_out()
    {
        Node rest = new("rest") { Place = new(5, -2) }, hand = new("hand") { Place = new(3, 0) }, stamp = new("stamp", rest);
        var look = stamp.Add(new Sprite("things/stamp"));
        var placer = new Node("officer").Add(new StampPlacer { stamp = stamp, parent = rest, hand = hand });
        placer.GiveStampInHand();
        // Seen from the hand at (3, 0), the stamp is held at an offset of (0.2, -1.5); the next
        // step moves it to (-0.04, -1.75).
        Assert.Equal((hand, new Vector2(3.2f, -1.5f), 32f, -1), (stamp.Parent, stamp.Place, stamp.LocalAngle, look.Order));
        placer.GirafeZig();
        Assert.Equal((new Vector2(2.96f, -1.75f), 350f), (stamp.Place, stamp.LocalAngle));
        // The end is called straight after a single step. It has to restore parent, place, angle
        // and order by itself, without relying on what earlier steps had set.
        placer.GirafeEnd();
        Assert.Equal((rest, new Vector2(5, -2), 0f, 0), (stamp.Parent, stamp.Place, stamp.LocalAngle, look.Order));
    }
}
