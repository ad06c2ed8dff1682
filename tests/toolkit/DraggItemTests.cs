/*
 * Drags a baggage item from the left onto a bin on the right and checks when it is destroyed. The
 * item must be restricted and still over the bin at the release; otherwise it is back at its start
 * at once.
 */
namespace Tests;

public class DraggItemTests
{
    [Theory]
    [InlineData(TypeItem.Restricted, false, true), InlineData(TypeItem.Restricted, true, false), InlineData(TypeItem.Other, false, false)]
    public void Only_what_is_forbidden_and_dropped_on_the_bin_is_gone(TypeItem type, bool leavesTheBin, bool isGone)
    {
        var world = new World(new() { Draws = false });
        new Node("camera").Add(new Camera { Size = 5 });
        new Node("bin") { Tag = "urn", Position = new(4, 0, 0) }.Add(new Collider { Size = new(2, 2) });
        var start = new Vector2(-4, 0);
        var item = new Node("sword") { Position = new(start, 0) };
        item.Add(new Collider { Size = new(1, 1) });
        item.Add(new Sprite { Order = 3 });
        Sprite badge = item.AddChild("badge").Add(new Sprite { Order = 7 });
        var control = item.Add(new DraggItemControl { baggageType = type, badge = badge.Node });

        var finger = new Finger(world);
        finger.Wait(0.1);
        finger.Press(finger.PointOf(item));
        // While held, the item is drawn at 100. The badge of a restricted item goes one above it,
        // to 101, but that of another item keeps its 7.
        Assert.Equal((DragTypeItem.Dragging, 100, type == TypeItem.Other ? 7 : 101), (control.BaggageState, item.Need<Sprite>().Order, badge.Order));
        finger.MoveTo(Camera.Main!.ToScreen(new(4, 0)), 0.2);
        // The hit is noted for both types, so it alone does not decide the item's end.
        Assert.True(control.HitOnTrash);
        if (leavesTheBin) finger.MoveTo(Camera.Main.ToScreen(default), 0.2);
        finger.Release();
        Assert.Equal(isGone, !item.Alive());
        if (!isGone) Assert.Equal(start, item.Place);
    }
}
