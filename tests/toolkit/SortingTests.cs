/*
 * Checks three ways of choosing what is drawn in front: the LayerSorter row, the lift of a dragged
 * thing above that row, and SortingOrderSetter for a given set of groups. Places are computed
 * while the world runs, so a change of height or presence shows after a frame or a short wait, not
 * at once. The tests compare the Order numbers that the sprites and groups end up with.
 */
using Game.Scripts;
using Scaner;

namespace Tests;

/// <summary>What stands lower is drawn in front.</summary>
public class SortingTests
{
    static LayerSorter Thing(string name, float height, int order = 3, int priority = 1, Node? parent = null)
    {
        var node = new Node(name, parent) { LocalPosition = new(0, height, 0) };
        node.Add(new Sprite("things/ball") { Order = order });
        return node.Add(new LayerSorter { Priority = priority });
    }

    static int[] Orders(params LayerSorter[] sorters) => [.. sorters.Select(s => s.Get<Sprite>()!.Order)];

    [Fact]
    public void The_row_follows_height_priority_and_the_hand()
    {
        var world = new World(new() { Draws = false });
        void Wait(double seconds) => new Finger(world).Wait(seconds);
        var parent = new Node("shelf") { LocalPosition = new(0, 5, 0) };
        LayerSorter high = Thing("high", 2), low = Thing("low", 1), back = Thing("back", -9, priority: 0), twin = Thing("twin", 1), shelf = Thing("on a shelf", -1, parent: parent);
        world.Frame();
        // An order is the sprite's own 3 plus 100 for each place in the row. Priority goes before
        // height, so "back" is first though it stands lowest. Height is that in the world: the
        // thing on the shelf is at 5 - 1 = 4, above "high" at 2. With equal heights the one made
        // later comes later.
        Assert.Equal([3, 103, 203, 303, 403], Orders(back, shelf, high, low, twin));
        low.AdditionalOrder = 1000;
        // The addition shows without a frame: 303 + 1000.
        Assert.Equal([1303], Orders(low));
        low.AdditionalOrder = 0;
        Assert.Equal([303], Orders(low));
        low.Node.Position = new(0, 9, 0);
        Wait(0.5);
        Assert.Equal([3, 103, 203, 303, 403], Orders(back, low, shelf, high, twin));
        back.Node.On = false;
        world.Frame();
        Assert.Equal([3, 103, 203, 303], Orders(low, shelf, high, twin));
        // Removes the sorter and leaves the sprite, which gets its own order 3 back while the row
        // closes up behind it.
        high.Destroy();
        world.Frame();
        world.Frame();
        Assert.Equal([3, 3, 103, 203], [high.Node.Get<Sprite>()!.Order, .. Orders(low, shelf, twin)]);
    }

    [Fact]
    public void What_a_finger_holds_is_above_the_row_and_then_back_in_its_place()
    {
        var world = new World(new() { Draws = false });
        new Node("Main Camera").Add(new Camera { Size = 5 });
        LayerSorter high = Thing("high", 2), low = Thing("low", -2);
        high.Node.Add(new SpriteTouchHandler { dragOnTouch = true, turnBack = true });
        var finger = new Finger(world);
        finger.Wait(0.1);
        finger.Press(finger.PointOf(high.Node));
        // The thing is taken to -4, below the other at -2. By height it would now be last in the
        // row, yet the sorting must not overwrite its raised order while it is held.
        finger.MoveTo(Camera.Main!.ToScreen(new(3, -4)), 1);        // the row is sorted meanwhile
        Assert.InRange(high.Get<Sprite>()!.Order, 10000, 10200);
        finger.Release();
        finger.Wait(2);
        // It has returned to height 2 and is first again, so nothing of the raised order may
        // remain.
        Assert.Equal([3, 103], Orders(high, low));
    }

    [Fact]
    public void A_crowd_stands_in_order_and_nobody_flickers()
    {
        var world = new World(new() { Draws = false });
        var people = new[] { 0f, 5, -5, 0 }.Select(y => new Node("person") { LocalPosition = new(0, y, 0) }.Add(new SortingGroup())).ToArray();
        var crowd = new Node("crowd").Add(new SortingOrderSetter { _groups = people, _startSortingOrder = 10 });
        world.Frame();
        int[] first = [.. people.Select(p => p.Order)];
        // From the highest to the lowest they get 10 to 13. The two at height 0 share 11 and 12 in
        // either order, so only their sum, 23, is checked.
        Assert.Equal((10, 13, 23), (first[1], first[2], first[0] + first[3]));
        for (int i = 0; i < 20; i++) world.Frame();
        // Equal heights must not swap from frame to frame, or the two would flicker.
        Assert.Equal(first, people.Select(p => p.Order));
        people[1].Node.On = false;
        people[2].Node.Destroy();
        world.Frame();
        world.Frame();
        // The setter still holds all four, but those switched off or destroyed take no number.
        Assert.Equal([10, 11], new[] { people[0].Order, people[3].Order }.Order());
    }
}
