/*
 * Plays the car wash with a simulated finger and holds the game to its pace, its help and its end.
 * A test opens the scene, lets 0.1 seconds pass and then fetches the controller it needs. Rub does
 * one stage with a finger that the caller has already pressed, so the stages have to be rubbed in
 * the order 0, 1, 2. Other tests follow the tapped tool, the helping hand or a single bubble, and
 * read the game's own fields for the outcome.
 */
namespace Tests;

public class CarWashTests
{
    static Vector2 At(float x, float y) => Camera.Main!.ToScreen(new(x, y));

    /// <summary>To and fro over the truck, row after row, until the stage is over. Answers the seconds that it took.</summary>
    static double Rub(WashController game, Finger finger, int stage, double secondsARow, float width)
    {
        // Stage picks the tool from this array, so a stage outside 0 to 2 would throw. The clock
        // below starts only once the tool is out, which keeps its arrival out of the measured
        // seconds.
        Assert.True(finger.Until(() => game.Stage == stage && new WashTool[] { game._pistol, game._washCloth, game._brushFinal }[stage].IsOut, 10), $"the tool of stage {stage} never comes");
        double begin = Time.Now;
        // Seeded with the stage, so the uneven strokes are the same in each run.
        var chance = new Random(stage);
        // The bound of 300 rounds turns a stage that cannot be finished into a failed assertion
        // instead of an endless loop. A full round has eight rows, from y = 2 down to about -2.9.
        for (int round = 0; round < 300 && game.Stage == stage; round++)
            for (float y = 2; y > -3 && game.Stage == stage; y -= 0.7f)
            {
                finger.MoveTo(At(-width, y), secondsARow);
                // The way back takes between one and two times as long as the way out, so the
                // rubbing has no fixed rhythm.
                finger.MoveTo(At(width, y), secondsARow * (1 + chance.NextDouble()));
            }
        Assert.True(game.Stage > stage, $"stage {stage} never ends");
        return Time.Now - begin;
    }

    /// <summary>The finger lies on the screen all the time: each new tool comes to it.</summary>
    [Theory]
    [InlineData(0.6, 6, true), InlineData(0.05, 30, false)]     // a calm child; a wild one that leaves the window and only waits at the fan
    public void The_truck_gets_clean(double secondsARow, float width, bool taps)
    {
        var (world, finger) = ServiceVisit.Open(Scenes.WashCar, 1);
        finger.Wait(0.1);
        var game = GamePlay.Controller<WashController>(world);
        finger.Press(At(6, 0));
        // The stages run one after another while this list is filled, with the finger down
        // throughout; it is lifted only after the last.
        double[] seconds = [.. new[] { 0, 1, 2 }.Select(stage => Rub(game, finger, stage, secondsARow, width))];
        finger.Release();
        Assert.All(seconds, s => Assert.InRange(s, 4, 25));
        if (taps) finger.Tap("fan");
        ServiceVisit.EndsOnTheMap(finger);
    }

    [Fact]
    public void A_tap_at_the_edge_does_not_clean_the_truck()
    {
        var (world, finger) = ServiceVisit.Open(Scenes.WashCar, 1);
        finger.Wait(0.1);
        var game = GamePlay.Controller<WashController>(world);
        Assert.True(finger.Until(() => game._pistol.IsOut, 5));
        for (int tap = 0; tap < BubbleWash.Passes; tap++)
        {
            // The taps land by turns far left and far right of the truck. A tool that jumped to
            // the finger would be outside -4 to 6 a tenth of a second later.
            finger.TapAt(At(tap % 2 == 0 ? -7 : 8, 0));
            finger.Wait(0.1);
            Assert.InRange(game._pistol.Node.Place.X, -4, 6);      // it glides
            finger.Wait(1.5);
        }
        float nozzle = game._pistol.head.Place.Y;
        // Takes the bubbles within half a unit of the nozzle's height. At least six are demanded
        // because All would also be true for an empty row.
        var row = game.bubbles.Where(b => MathF.Abs(b.Node.Place.Y - nozzle) < 0.5f).ToArray();
        Assert.True(row.Length >= 6 && row.All(b => b.isBubbleActive), "it misses some on its way");
        Assert.Equal(0, game.Stage);
    }

    [Fact]
    public void Whoever_only_rubs_the_middle_gets_there_too()
    {
        var (world, finger) = ServiceVisit.Open(Scenes.WashCar, 1);
        finger.Wait(0.1);
        finger.Press(At(0, 0));
        // With a width of 1.5 the finger stays near the middle, yet the same 4 to 25 seconds a
        // stage apply as for wide strokes.
        double[] seconds = [.. new[] { 0, 1, 2 }.Select(stage => Rub(GamePlay.Controller<WashController>(world), finger, stage, 0.3, 1.5f))];
        Assert.All(seconds, s => Assert.InRange(s, 4, 25));
    }

    [Fact]
    public void The_hand_comes_back_to_a_child_that_has_missed_a_corner()
    {
        var (world, finger) = ServiceVisit.Open(Scenes.WashCar, 1);
        finger.Wait(0.1);
        var game = GamePlay.Controller<WashController>(world);
        int shown = 0;
        // Counts how often the hand is called for: once before any touch, and again after a single
        // swipe that leaves stage 0 unfinished.
        game._pistol.onShowFinger.Add(null, () => shown++);
        Assert.True(finger.Until(() => shown == 1, 5));
        finger.Press(At(6, 0));
        finger.MoveTo(At(-6, 0), 1);
        finger.Release();
        Assert.Equal(0, game.Stage);
        Assert.True(finger.Until(() => shown == 2, 10));
    }

    [Fact]
    public void The_hand_leads_the_water_brush_over_the_truck_and_then_to_what_is_left()
    {
        var (world, finger) = ServiceVisit.Open(Scenes.WashCar, 1);
        finger.Wait(0.1);
        var game = GamePlay.Controller<WashController>(world);
        finger.Press(At(6, 0));
        foreach (int stage in new[] { 0, 1 }) Rub(game, finger, stage, 0.3, 6);
        finger.Release();
        var hand = GamePlay.Controller<FingerWash>(world).finger.Node;
        for (int copied = 0; copied < 4 && game.Stage == 2; copied++)
        {
            Assert.True(finger.Until(() => hand.On, 12), "the hand never comes");
            Vector2 from = Camera.Main!.ToScreen(hand.Place), to = from;
            // The condition answers false on purpose, so this watches for the full 1.3 seconds and
            // its result is not needed. Max works on x and y separately, so the target may be a
            // corner the hand never touched itself.
            finger.Until(() => { to = Vector2.Max(to, Camera.Main.ToScreen(hand.Place)); return false; }, 1.3);
            if (copied == 0) Assert.True(to.X > At(0, 0).X, "it wipes only a corner");
            finger.Press(from);
            // Five strokes go to, from, to, from, to: 2.5 seconds of copying for each showing of
            // the hand, with at most four showings to finish the stage.
            for (int stroke = 0; stroke < 5; stroke++) finger.MoveTo(stroke % 2 == 0 ? to : from, 0.5);
            finger.Release();
        }
        Assert.Equal(3, game.Stage);
    }

    [Fact]
    public void What_was_rinsed_can_get_wet_again()
    {
        var (world, finger) = ServiceVisit.Open(Scenes.WashCar, 1);
        finger.Wait(0.1);
        var bubble = GamePlay.Controller<WashController>(world).bubbles[0];
        int wet = 0;
        bubble.OnWaterAcvive.Add(null, () => wet++);
        for (int i = 0; i < 2; i++)
        {
            // The second call comes while the bubble is already wet and must not raise the event
            // again: two rounds with two calls each count 2, not 4.
            bubble.ActiveWater();
            bubble.ActiveWater();
            finger.Wait(1);
            Assert.True(bubble._spriteWater is { On: true, Size: > 1.4f });
            bubble.DeActiveWater();
        }
        Assert.Equal(2, wet);
    }
}
