/*
 * Checks the parts around the parcel scanner: random picks, stickers, a walker, the sorting belt,
 * a stamp that is handed over, an exit and the suitcase drag game. The first three tests work on
 * bare nodes in the small world built for each of them, moved on by single frames or by a finger's
 * waiting. The others start a whole scene without drawing and with a fixed seed, let time pass
 * through the finger, and then read components straight from the active scene. Many expected
 * numbers hold only for that seed and for the layout of the scene.
 */
using Brask.ScenesManagment;
using ScanerController;
using ScanerController.Brask;
using ScanerController.Brask.ScenesManagment;
using SkiaSharp;

namespace Tests;

/// <summary>The older pieces beside the parcel scanner: things laid out, stickers, and somebody with a cart.</summary>
public class ParcelCartTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test finds the nodes of
    /// another. Nodes are made below without naming a world, so this one has to exist before them.
    /// </summary>
    readonly World world = new(new() { Draws = false });

    [Fact]
    public void Each_slice_of_a_row_gives_one_thing()
    {
        // The pick within a slice is random, so one round would prove little.
        for (int i = 0; i < 20; i++)
        {
            // Four items in three slices: 0 and 1 stand alone and the last slice takes the rest,
            // so either 2 or 3 may come third.
            var three = ItemSpawn.OnePerSlice([0, 1, 2, 3], 3).ToArray();
            Assert.Equal((0, 1, true), (three[0], three[1], three[2] is 2 or 3));
        }
        // With fewer items than slices, the single item comes once; it is neither repeated nor
        // padded.
        Assert.Equal([7], ItemSpawn.OnePerSlice([7], 4));
    }

    [Fact]
    public void A_new_number_takes_the_place_of_the_old_sticker_and_keeps_the_groups_order()
    {
        Node parcel = new("parcel"), place = new("sticker", parcel);
        var group = parcel.Add(new GroupSorter { GroupAdditionalOrder = 100 });
        // Builds the paper from its number, so the name of the node tells later which number was
        // used.
        Template<Node> Sticker(int number) => new($"sticker{number}", node =>
        {
            node.Add(new Sprite("things/ball") { Order = 3 });
            node.AddChild("Number").Add(new Sprite("things/ball"));
            return node;
        });
        var sticker = parcel.Add(new DesireSticker { StartNumber = 4, stickers = Sticker });
        sticker.Number.Value = 7;
        sticker.Color.Value = SKColors.Red;
        world.Frame();
        // Single throws unless exactly one paper lies here, so a sticker for the start number 4
        // must not lie beside the new one.
        var paper = place.Children.Single();
        // 103 is the group's 100 plus the sprite's own 3: a paper that comes late still gets the
        // order of its group.
        Assert.Equal(("sticker7", SKColors.Red, 103), (paper.Name, paper.Need<Sprite>().Colour, paper.Need<Sprite>().Order));
        group.ExternalAdditionalOrder = 50;
        // The paper moves to 100 + 50 + 3 = 153. The number, for which the template sets no order,
        // stays 12 above it at 165 and so is not covered.
        Assert.Equal((153, 165), (paper.Need<Sprite>().Order, paper.Find("Number")!.Need<Sprite>().Order));
    }

    [Fact]
    public void A_walker_goes_from_point_to_point_and_arrives_smaller()
    {
        new Node("shelf") { Place = new(-3, 0) };
        new Node("till") { Place = new(1, 0) };
        var walker = new Node("mother").Add(new PlayerControllerNew());
        var finger = new Finger(world);
        // The second argument is the size on arrival. The till is queued while the first walk is
        // still to come, so it must not cut that walk short.
        walker.Walk("shelf", 0.5f);
        walker.WalkAddQueue("till");
        finger.Wait(0.5);
        // Turned by 180 degrees on the way to smaller x; WalkCheck is true while walking.
        Assert.Equal((180f, true), (walker.Node.Turn, walker.WalkCheck()));
        finger.Wait(2);
        // On the way to larger x the turn is back at 0. The size stays 0.5, since the queued walk
        // names none.
        Assert.Equal((new Vector2(1, 0), 0f, false), (walker.Node.Place, walker.Node.Turn, walker.WalkCheck()));
        Assert.Equal(0.5f, walker.Node.Size);
    }

    [Fact]
    public void The_belt_lets_each_parcel_go_and_the_lowest_pile_gets_it()
    {
        var room = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = "SortingRoom" });
        var finger = new Finger(room);
        finger.Wait(0.1);
        var cart = room.Scenes.Active.All<Cart>().Single();
        Assert.True(cart.IsCartEmpty());
        Assert.True(finger.Until(() => cart.CountParcelsInContent() == 5, 60));
        // Five parcels with two in the lowest pile leave room for just one other pile, which holds
        // three.
        Assert.Equal(2, cart.GetLeastBusyPile().Count);
        finger.Wait(8);
        var parcels = cart._cartContent.GetAll<Parcel>().ToArray();
        // Drawing order rises by ten with each parcel, from 20 to 70, so that six parcels overlap
        // in the order of their arrival.
        Assert.Equal([20, 30, 40, 50, 60, 70], parcels.Select(p => p.Node.Find("box_sprite")!.Need<Sprite>().Order));
        Assert.True(parcels.All(cart.HasCartStuff));
        // Which parcels share a colour depends on the seed; another seed may need other indices
        // here. Department and size are then changed one at a time to show that each counts in the
        // comparison.
        Parcel one = parcels[0], other = parcels[3];
        Assert.False(one.Equals(other));        // of the same colour, but for another department
        other.NumberOfDepartment.Value = one.NumberOfDepartment.Value;
        Assert.True(one.Equals(other));
        other.Size = ParcelSize.Size2;
        Assert.False(one.Equals(other));
    }

    [Fact]
    public void A_stamp_and_a_passport_go_from_hand_to_hand()
    {
        var finger = new Finger(GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = "SortingRoom" }));
        Node stamp = finger.Find("stamp"), passport = finger.Find("passport"), officer = finger.Find("officer");
        // Both conditions have to hold in the same frame: the officer has the stamp while the
        // passport lies on the table. The next line waits for the reverse.
        Assert.True(finger.Until(() => officer.Tree().Contains(stamp) && passport.Parent!.Name == "table", 5));
        Assert.True(finger.Until(() => stamp.Parent!.Name == "stamp rests" && officer.Tree().Contains(passport), 5));
        // Place, angle and size are checked because a change of parent could leave the stamp
        // shifted, tilted or scaled.
        Assert.Equal((new Vector2(5, -4.2f), 0f, 1f), (stamp.Place, stamp.Angle, stamp.Size));
    }

    [Fact]
    public void Whatever_is_tagged_as_exit_leads_to_the_book()
    {
        var finger = new Finger(GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = "ParcelRoom" }));
        finger.Wait(0.1);
        var room = new Node("room").Add(new InputManagerNew());
        var door = new Node("door") { Tag = "exit", Place = new(7, 3) };
        door.Add(new Collider { Size = new(1) });
        // The manager is set up and driven by hand: Init comes first, and Process has to hang on
        // the finger's frames before the tap, or the tap would pass unseen.
        room.Init();
        finger.OnFrame = room.Process;
        finger.TapAt(Camera.Main!.ToScreen(new(7, 3)));
        finger.OnFrame = null;
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.MainMenu, 5));
    }

    /// <summary>The second drag game, with locked things and two owners for each place.</summary>
    [Fact]
    public void Things_go_into_their_suitcases_and_locked_ones_wait()
    {
        var room = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = "ParcelRoom" });
        var finger = new Finger(room);
        var told = new List<string>();
        finger.Wait(0.1);
        // The handlers are added before the long wait so that nothing told early is missed. The
        // last one listens to the other drag game, whose event must stay silent here.
        DragGameNew.OnDropWrongNoPar.Add(null, () => told.Add("wrong"));
        DragGameNew.OnDropCorrect.Add(null, _ => told.Add("right"));
        DragGameNew.OnGameFinished.Add(null, () => told.Add("all"));
        DragGame.OnGameFinished.Add(null, () => told.Add("another game"));
        finger.Wait(3);

        var pile = room.Scenes.Active.All<ScanerController.BoxSpawn>().Single().spawnedBoxes;
        // Each box lies 50 orders above the one before, which leaves room for the parts of a box
        // in between.
        Assert.Equal([400, 450, 500, 550], pile.Select(b => b.Sorter.AdditionalOrder));
        Assert.Equal(pile[0].Node.Place + new Vector2(2, 1.5f), pile[3].Node.Place);
        Assert.Contains(pile, b => b is { IsHidden: true, hasRestricted: true });

        var things = room.Scenes.Active.All<DragGame_ChildNew>().Where(t => t.Node.Place.X < 9).ToArray();
        var bags = room.Scenes.Active.All<DragGame_ParentNew>().ToArray();
        // Several bags can share a type; the first in scene order is taken.
        DragGame_ParentNew Right(DragGame_ChildNew thing) => bags.First(b => b.type == thing.type);
        var home = things[0].Node.Place;
        finger.Drag(things[0].Node, Right(things[0]).Node);
        Assert.Equal(home, things[0].Node.Place);                   // locked
        home = things[1].Node.Place;
        finger.Drag(things[1].Node, bags.First(b => b != Right(things[1])).Node);
        finger.Wait(2);
        Assert.InRange(Vector2.Distance(home, things[1].Node.Place), 0, 0.1f);
        // The locked thing comes last, because it opens only after the others have been put away.
        foreach (var thing in things.Skip(1).Append(things[0]))
        {
            finger.Drag(thing.Node, Right(thing).Node);
            finger.Wait(0.1);
        }
        // The drag of the locked thing tells nothing, not even "wrong". After that come one wrong
        // drop, five right ones and a single end.
        Assert.Equal(["wrong", "right", "right", "right", "right", "all"], told);
    }
}
