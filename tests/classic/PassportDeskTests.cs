/*
 * Plays the passport desk through a simulated finger and reads the outcome from the desk's
 * controller. Open starts the scene with a seed and a saved flag that settles whether a thing is
 * given by a tap or by a drag, and Choose must be told the same flag, since it makes the matching
 * gesture. The tests then wait for the canvas to open, pick a thing by comparing its owner with
 * the name of the first in the queue, and look at whether the canvas closed. Seeds vary the task,
 * so tests that need variety loop over several.
 */
using Airport.Classic;
using Airport.Classic.PassportDesk;
using Assets.Game._Airport_New.Scripts._Munto;
using Game.FingerTutorials;

namespace Tests;

public class PassportDeskTests
{
    /// <summary>
    /// The flag has to be in the saved values before the scene opens, so it is set through the
    /// remembers callback. The controller is looked up only after a short wait in the scene.
    /// </summary>
    static (Finger Finger, PassportControlController1 Desk) Open(int seed, bool isTwoPlus)
    {
        var (world, finger) = GamePlay.Open(Scenes.ClassicPassportDesk, seed, remembers: saved => saved.Set(Fleximo4Parameters.IS_TWO_PLUS_CHOOSEN, isTwoPlus ? 1 : 0), set: ContentSet.Classic);
        finger.Wait(0.1);
        return (finger, GamePlay.Controller<PassportControlController1>(world));
    }

    static void Choose(Finger finger, AUIInteactiveObj1 thing, bool isTwoPlus)
    {
        if (isTwoPlus) finger.Tap(thing.Node); else finger.Drag(thing.Node, thing.slot.Node);
    }

    /// <summary>Both tasks, by tap and by drag; each time the wrong thing first.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void Everybody_passes_and_the_ticket_hall_follows(bool isTwoPlus)
    {
        // Gathers which values of IsStamp turned up. The six seeds together must bring both, or
        // the check at the end fails with a count of 1.
        var tasks = new HashSet<bool>();
        for (int seed = 0; seed < 6; seed++)
        {
            var (finger, desk) = Open(seed, isTwoPlus);
            tasks.Add(desk.canvas.IsStamp);
            foreach (string owner in new[] { "WumpoMama", "Kavuk", "Loffa", "WumpoPapa" })
            {
                Assert.True(finger.Until(() => desk.canvas.IsOpen, 20), $"{owner} is never asked");
                Assert.Equal(owner, desk.First.Node.Name);
                finger.Wait(1.1);
                // A wrong gift must leave the canvas open and be answered with gf-3, and the right
                // one after it must still be accepted.
                Choose(finger, desk.canvas.Things.First(t => t.Owner != owner), isTwoPlus);
                Assert.True(desk.canvas.IsOpen && SoundManager1.Instanse!.HasSaid("gf-3"));
                finger.Wait(0.6);
                Choose(finger, desk.canvas.Things.First(t => t.Owner == owner), isTwoPlus);
                Assert.False(desk.canvas.IsOpen);
            }
            Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.Menu, 20), "nobody leaves");
        }
        Assert.Equal(2, tasks.Count);
    }

    [Fact]
    public void A_waiting_child_is_asked_again_and_a_passport_is_taken_once()
    {
        var (finger, desk) = Open(seed: 0, isTwoPlus: true);
        Assert.True(finger.Until(() => desk.canvas.IsOpen, 20));
        // Silence has to come first: without this line the next one would be content with the
        // sentence that is still playing from the opening, and no repeated question would be
        // proved.
        Assert.True(finger.Until(() => !SoundManager1.Instanse!.IsPlaying(), 5));
        Assert.True(finger.Until(() => SoundManager1.Instanse!.IsPlaying(), 14), "nobody asks again");
        Assert.True(SoundManager1.Instanse!.HasSaid("gf-2"));
        Choose(finger, desk.canvas.Things.First(t => t.Owner == desk.First.Node.Name), isTwoPlus: true);      // while she still speaks
        // Until gives false only if the canvas stays shut for the whole 3 seconds, so the sentence
        // cut short can't open it again for the same passport. The next opening must belong to
        // Kavuk, the second in the queue.
        Assert.False(finger.Until(() => desk.canvas.IsOpen, 3));
        Assert.True(finger.Until(() => desk.canvas.IsOpen && desk.First.Node.Name == "Kavuk", 20));
    }

    [Fact]
    public void A_thing_hears_no_tap_until_it_has_shaken()
    {
        var (finger, desk) = Open(seed: 0, isTwoPlus: true);
        Assert.True(finger.Until(() => desk.canvas.IsOpen, 20));
        var thing = desk.canvas.Things.First(t => t.Owner == desk.First.Node.Name);
        // A size above 1.1 is the sign that the thing is in the middle of its shaking; the tap has
        // to fall into this moment to be ignored.
        Assert.True(finger.Until(() => thing.Node.Size > 1.1f, 8), "it never shakes");
        finger.Tap(thing.Node);
        finger.Wait(2);
        Assert.True(desk.canvas.IsOpen);
        finger.Tap(thing.Node);
        Assert.False(desk.canvas.IsOpen);
    }

    [Fact]
    public void The_hand_shows_a_bigger_child_what_to_drag()
    {
        for (int seed = 0; seed < 3; seed++)
        {
            var (finger, desk) = Open(seed, isTwoPlus: false);
            // Searches the active scene anew at each call, so a hand that is created later is
            // found too.
            bool Helps() => World.Current.Scenes.Active.All<FingerSkeleton>().Any(hand => hand.IsActive);
            Assert.True(finger.Until(() => desk.canvas.IsOpen, 20));
            finger.Wait(4);
            Assert.False(Helps());
            finger.Tap(desk.canvas.Things.First().Node);        // in vain: to tap is to wait
            Assert.True(finger.Until(Helps, 4), "no hand");
        }
    }

    [Fact]
    public void Who_gives_wrong_things_again_and_again_sees_the_hand()
    {
        var (finger, desk) = Open(seed: 0, isTwoPlus: false);
        Assert.True(finger.Until(() => desk.canvas.IsOpen, 20));
        // The condition itself acts: each check drags a wrong thing and then waits up to 3 seconds
        // for the hand, so the mistakes repeat until it shows or the outer limit is reached.
        Assert.True(finger.Until(() =>
        {
            Choose(finger, desk.canvas.Things.First(t => t.Owner != desk.First.Node.Name), isTwoPlus: false);
            return finger.Until(() => World.Current.Scenes.Active.All<FingerSkeleton>().Any(hand => hand.IsActive), 3);
        }, 12));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_wild_child_and_pauses_never_hold_the_queue_up(bool isTwoPlus)
    {
        for (int seed = 0; seed < 6; seed++)
        {
            var (finger, desk) = Open(seed, isTwoPlus);
            var world = World.Current;
            // The scene and the child share the seed, so the number in the failure message is
            // enough to play the same run again.
            var chance = new Random(seed);
            Assert.True(finger.Until(() =>
            {
                if (SceneLoader.IsLoadingLevel() || SceneLoader.GetCurrentScene() == Scenes.Menu) return true;
                GamePlay.SometimesPause(world, chance);
                // Acts in about one check of fifteen. Next(4) gives 0 to 3, so a canvas that has
                // things at all must have at least four.
                if (chance.Next(15) == 0 && desk.canvas.Things.ToArray() is { Length: > 0 } things) Choose(finger, things[chance.Next(4)], isTwoPlus);
                return false;
            }, 200), $"{seed}: the queue stands still");
            // Shaking that is broken off by taps and pauses must not add up: a thing has to end
            // near its usual size.
            Assert.All(desk.canvas.Things, thing => Assert.InRange(thing.Node.Size, 0.8f, 1.3f));
        }
    }
}
