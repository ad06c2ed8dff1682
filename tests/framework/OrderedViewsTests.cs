/*
 * Checks that OrderedViewsManager shows one view at a time: the one with the highest order, and
 * among equals the one added last. When that view leaves, the next one below comes back.
 */
namespace Tests;

public class OrderedViewsTests
{
    [Fact]
    public void The_views_on_top_are_seen_and_the_others_come_back()
    {
        Rooms.Open("RoomA");
        var (a, b, c) = (new View(), new View(), new View());
        OrderedViewsManager.AddView(a);
        OrderedViewsManager.AddView(b);
        // Added last, but its order of -5 puts it below the others, so b stays visible.
        OrderedViewsManager.AddView(c, -5);
        Assert.Equal((false, true, false), (a.Visible, b.Visible, c.Visible));
        // A fullscreen advertisement hides even the view on top, which returns as soon as the flag
        // is cleared.
        ZUB.ADS.Core.AdsInterop.isFullscreenAdVisible = true;
        Assert.False(b.Visible);
        ZUB.ADS.Core.AdsInterop.isFullscreenAdVisible = false;
        OrderedViewsManager.AddView(a);         // moves to the top
        Assert.Equal((true, false), (a.Visible, b.Visible));
        OrderedViewsManager.RemoveView(a);
        Assert.True(b.Visible);
        OrderedViewsManager.RemoveView(b);
        Assert.True(c.Visible);
    }

    sealed class View : IOrderedView
    {
        public bool Visible;
        public void OnVisibilityChanged(bool visible) => Visible = visible;
    }
}
