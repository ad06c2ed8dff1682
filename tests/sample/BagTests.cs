namespace Tests.Sample;

public class BagTests
{
    [Fact]
    public void A_tapped_bag_slides_onto_the_belt()
    {
        var world = new World(new() { Draws = false });
        new Node("camera").Add(new Camera());
        var belt = new Node("belt") { Place = new(3, 0) };
        var bag = new Node("red bag");
        bag.Add(new Sprite("things/suitcase_large"));
        bag.Add(new Collider());
        bag.Add(new Bag { belt = belt });

        var finger = new Finger(world);
        finger.Tap("red bag");
        Assert.True(finger.Until(() => bag.Place == belt.Place, limit: 2));     // seconds of game time, done in milliseconds
    }
}
