/*
 * Plays the cleaning of the cabin, first the rubbish and then the spots. Sort empties the list of
 * rubbish by tapping or dragging each piece to the bin that BinFor picks, and stops at a spot or
 * an empty list. The spots appear in the same list afterwards, and the tests wait for
 * AreSpotsReady before they use the sponge. Further tests cover visits with nothing to do, a
 * finger that simply waits, and the return of the helping hand after aimless play.
 */
using CleanService;

namespace Tests;

public class CleanServiceTests
{
    static CleanManager Open(int seed, out World world, out Finger finger)
    {
        (world, finger) = ServiceVisit.Open(Scenes.CleanService, seed);
        // Three seconds for the scene to set itself up before a test reads the list of rubbish.
        finger.Wait(3);
        return GamePlay.Controller<CleanManager>(world);
    }

    /// <summary>
    /// The comparison reads from left to right: whether the types match is compared with right.
    /// With false it gives the first bin of another type.
    /// </summary>
    static TrashBox BinFor(CleanManager game, Trash piece, bool right = true) => game.boxes.First(b => b.TypeTrash == piece.TypeTrash == right);

    static void Sort(CleanManager game, Finger finger, bool drags, bool triesWrong)
    {
        // Looks at the head of the list each time round, so a piece has to leave the list before
        // the next one gets its turn.
        while (game.ListTrash is [{ TypeTrash: not TrashType.Spot } piece, ..])
        {
            void Put(TrashBox bin)
            {
                if (drags) finger.Drag(piece.Node, bin.Node);
                else
                {
                    finger.Tap(piece.Node);
                    finger.Tap(bin.Node);
                }
                // The piece needs time to reach the bin before the list is examined.
                finger.Wait(0.7);
            }
            if (triesWrong)
            {
                Put(BinFor(game, piece, right: false));
                // A wrong bin must give the piece back: it stays in the list and can be sorted
                // properly afterwards.
                Assert.Contains(piece, game.ListTrash);
                if (drags) finger.Drag(piece.Node, finger.PointOf(game.loffa.Node));     // let go beside all bins: it goes home
                finger.Wait(1);
            }
            Put(BinFor(game, piece));
            Assert.False(game.ListTrash.Contains(piece), $"{piece} does not go into its bin");
        }
    }

    [Theory]
    [InlineData(false, false), InlineData(false, true), InlineData(true, false), InlineData(true, true)]
    public void The_cabin_gets_clean(bool drags, bool triesWrong)
    {
        var game = Open(drags ? 1 : 2, out _, out var finger);
        Assert.Equal(6, game.ListTrash.Count);
        Sort(game, finger, drags, triesWrong);
        Assert.True(finger.Until(() => game.AreSpotsReady, 5));
        // The spots enter the list only after all six pieces are gone, so the count starts again
        // at two.
        Assert.Equal(2, game.ListTrash.Count);
        while (game.ListTrash is [var spot, ..])
        {
            // The sponge is dragged onto the spot, or it comes by itself when the spot is tapped;
            // both ways must remove the spot within eight seconds.
            if (drags) finger.Drag("sponge", spot.Node.Name);
            else finger.Tap(spot.Node);
            Assert.True(finger.Until(() => !game.ListTrash.Contains(spot), 8), $"{spot} stays");
            finger.Wait(triesWrong ? 0.3 : 3);      // some do not wait until the sponge is home
        }
        ServiceVisit.EndsOnTheMap(finger);
    }

    [Theory]
    [InlineData(0, 2), InlineData(6, 0), InlineData(0, 0)]
    public void A_cabin_without_rubbish_or_without_spots_is_done_sooner(int pieces, int spots)
    {
        // Does not use Open, because its three seconds would run before the counts below are set.
        var (world, finger) = ServiceVisit.Open(Scenes.CleanService, 3);
        var game = GamePlay.Controller<CleanManager>(world);
        (game._trashCountForGame, game._spotCountForGame) = (pieces, spots);
        finger.Wait(3);
        Sort(game, finger, drags: false, triesWrong: false);
        // The number of spots only decides whether to enter the loop; the list says when it ends.
        // Without spots there is no waiting for AreSpotsReady.
        while (spots > 0 && game.ListTrash is [var spot, ..])
        {
            Assert.True(finger.Until(() => game.AreSpotsReady, 5));
            finger.Tap(spot.Node);
            finger.Wait(5);
        }
        ServiceVisit.EndsOnTheMap(finger);
    }

    [Fact]
    public void Whoever_waits_is_shown_what_to_do()
    {
        var game = Open(4, out var world, out var finger);
        // Looks the hand up anew on each call, so it may be missing at first and appear later.
        bool Points() => world.Scenes.Active.Find("helping hand") is { IsActive: true };
        Assert.True(finger.Until(Points, 15));
        var piece = game.ListTrash[0];
        finger.Tap(piece.Node);
        // With a piece already chosen the help changes: its matching bin has to swell beyond 1.05
        // of its size.
        Assert.True(finger.Until(() => BinFor(game, piece).Node.Size > 1.05f, 12), "the right bin never calls");
    }

    [Fact]
    public void The_sponge_comes_to_a_finger_that_waits_for_it()
    {
        var game = Open(1, out _, out var finger);
        Sort(game, finger, drags: false, triesWrong: false);
        var spot = game.ListTrash[0];
        // The finger stays down and is never lifted, so the spot must go without a completed tap.
        finger.Press(finger.PointOf(spot.Node));
        Assert.True(finger.Until(() => !game.ListTrash.Contains(spot), 10));
    }

    /// <summary>Whatever it has tapped and dragged before, and wherever it let go.</summary>
    [Fact]
    public void A_child_that_gives_up_is_helped_again()
    {
        for (int seed = 0; seed < 12; seed++)
        {
            var game = Open(seed, out var world, out var finger);
            // Seeds 0, 3, 6 and 9 stay with the rubbish; the other eight visits go on to the spots
            // before the aimless play begins.
            if (seed % 3 > 0)
            {
                Sort(game, finger, drags: true, triesWrong: false);
                Assert.True(finger.Until(() => game.AreSpotsReady, 5));
            }
            var chance = new Random(seed);
            // One to six random actions, a third of them taps and the rest drags to any place,
            // with pauses of up to four seconds. The seed makes a failing visit repeatable.
            for (int i = chance.Next(1, 7); i > 0; i--)
            {
                var place = new Vector2(chance.Next(100, 1200), chance.Next(100, 600));
                Node thing = !game.AreSpotsReady ? game.ListTrash[chance.Next(game.ListTrash.Count)].Node : Wash.Instance!.Node;
                if (chance.Next(3) == 0) finger.Tap(thing);
                else finger.Drag(thing, place);
                finger.Wait(chance.NextDouble() * 4);
            }
            // An empty list counts as well, since random drags may happen to finish the work and
            // then nobody needs help.
            Assert.True(finger.Until(() => game.ListTrash.Count == 0 || world.Scenes.Active.Find("helping hand") is { IsActive: true }, 12), $"nobody helps in visit {seed}");
            // Closed before the next round opens a world of its own.
            world.Close();
        }
    }
}
