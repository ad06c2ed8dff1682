using Airport.BaggageClaim;
using static Airport.BaggageClaim.BaggageStatePostflightBaggageControl;

namespace Tests;

public class BaggageClaimTests
{
    static readonly GameCard card = GameCard.Of(Scenes.Scene8)!;
    static readonly System.Numerics.Vector2 nowhere = new(1000, 330);       // the sand between the brother and the pandas

    static GamePostflightBaggageControlController Open(int seed, out World world, out Finger finger, int chanceOfPandas = 26)
    {
        (world, finger) = GamePlay.Open(Scenes.Scene8, seed);
        finger.Wait(0.05);
        var game = GamePlay.Controller<GamePostflightBaggageControlController>(world);
        foreach (var panda in game.pandaFamily) panda.chanceToTakeBaggage = chanceOfPandas;
        return game;
    }

    static bool CanBeReached(BaggagePostflightBaggageControl bag) => bag.IsActive && bag.BaggageState is OnConveyer or TakenByOther && MathF.Abs(bag.Node.Place.X) < 7.5f;

    internal static WumpoPersonPostflightBaggageControl? Next(GamePostflightBaggageControlController game) =>
        game.wumpoFamily.FirstOrDefault(m => CanBeReached(m.wumpoFamilyPersonBaggage));

    static void WaitFor(Finger finger, Func<bool> condition, string otherwise) => Assert.True(finger.Until(condition, 120), otherwise);

    /// <summary>Over the heads, and down on somebody: its owner does not meet it on the way.</summary>
    internal static void Carry(Finger finger, BaggagePostflightBaggageControl bag, WumpoPersonPostflightBaggageControl member)
    {
        var start = finger.PointOf(bag.Node);
        finger.Press(start);
        var goal = finger.PointOf(member.Node);
        finger.MoveTo(start with { Y = 570 }, 0.1);
        finger.MoveTo(goal with { Y = 570 }, 0.2);
        finger.MoveTo(goal, 0.2);
        finger.Release();
    }

    /// <summary>No bag is in two hands, and none is lost.</summary>
    static void IsSound(GamePostflightBaggageControlController game)
    {
        foreach (var carrier in game.conveyerPlacesList) Assert.True(carrier.Node.GetAll<BaggagePostflightBaggageControl>().Count() <= 1, "two suitcases on one plate");
        int received = game.wumpoFamily.Count(m => m.wumpoFamilyPersonBaggage.BaggageState == TakenByOwner);
        Assert.Equal(received, game.wumpoFamilyPersonsNumberReceivedBaggages);
    }

    [Theory]
    [InlineData(0, false), InlineData(26, false), InlineData(101, true)]
    public void Everybody_gets_the_own_suitcase(int chanceOfPandas, bool triesWrong)
    {
        var game = Open(1, out var world, out var finger, chanceOfPandas);
        for (int received = 0; received < 4; received++)
        {
            WaitFor(finger, () => Next(game) != null, "no suitcase of the family comes");
            var member = Next(game)!;
            var bag = member.wumpoFamilyPersonBaggage;
            if (triesWrong)
            {
                foreach (var other in game.wumpoFamily.Where(m => m != member))
                {
                    WaitFor(finger, () => CanBeReached(bag) && MathF.Abs(bag.Node.Place.X - member.Node.Place.X) > 1.8f, "it never leaves its owner");
                    var before = bag.BaggageState;
                    Carry(finger, bag, other);
                    Assert.Equal(Blocked, bag.BaggageState);
                    finger.Wait(0.4);
                    Assert.Equal(before, bag.BaggageState);
                }
                Assert.Equal(received, game.wumpoFamilyPersonsNumberReceivedBaggages);
            }
            finger.Drag(bag.Node, member.Node);
            Assert.Equal((TakenByOwner, received + 1, false), (bag.BaggageState, game.wumpoFamilyPersonsNumberReceivedBaggages, member.wishCloud.On));
            finger.Wait(0.4);
            Assert.Equal(member.placeToPutBaggage.Place, bag.Node.Place);
        }
        GamePlay.EndsOnTheMap(world, finger, card);
    }

    [Fact]
    public void A_panda_takes_one_wrong_suitcase_and_the_child_takes_it_back()
    {
        var game = Open(2, out var world, out var finger, 101);
        BaggagePostflightBaggageControl[] bags = [.. game.wumpoFamily.Select(m => m.wumpoFamilyPersonBaggage)];
        WaitFor(finger, () => game.pandaFamily.Any(p => p.isTookWrongBaggage), "they never err");
        finger.Wait(60);        // the same panda never errs again
        var taken = bags.Where(b => b.BaggageState == TakenByOther).ToArray();
        Assert.Equal(game.pandaFamily.Count(p => p.isTookWrongBaggage), taken.Length);
        foreach (var bag in taken)
        {
            Assert.Equal((false, true), (bag.GreenHighlighter!.On, bag.RedHighlighter!.On));
            finger.Drag(bag.Node, nowhere);
            finger.Wait(0.4);
            Assert.Equal((bag.PreviousParent!.Place, TakenByOther), (bag.Node.Place, bag.BaggageState));
            finger.Drag(bag.Node, game.wumpoFamily.First(m => m.wumpoFamilyPersonBaggage == bag).Node);
            Assert.Equal(TakenByOwner, bag.BaggageState);
        }
        IsSound(game);
    }

    /// <summary>Grabbed in the frame after the panda has made up its mind, or out of the air: the child has it, and the panda gets back only what it had.</summary>
    [Theory]
    [InlineData(0, OnConveyer), InlineData(0.15, TakenByOther)]
    public void The_child_grabs_what_a_panda_reaches_for(double secondsLater, BaggageStatePostflightBaggageControl afterwards)
    {
        var game = Open(2, out _, out var finger, 101);
        var panda = game.pandaFamily[0];
        panda.isTookWrongBaggage = true;        // it waits for its own
        WaitFor(finger, () => !panda.isPlacesAvailable[0], "the panda wants nothing");
        var carrier = game.conveyerPlacesList.MinBy(c => MathF.Abs(c.Node.Place.X - panda.Node.Place.X))!;
        var bag = carrier.baggage!;
        finger.Wait(secondsLater);
        finger.Press(finger.PointOf(bag.Node));
        finger.MoveTo(nowhere, 0.3);
        Assert.Equal((Dragging, secondsLater == 0), (bag.BaggageState, panda.isPlacesAvailable[0]));

        // let go just as the plate ends its round
        WaitFor(finger, () => carrier.Node.Place.X > game.conveyerPath[^1].Place.X - 0.1f, "it does not ride");
        finger.Release();
        finger.Wait(0.6);
        Assert.Equal(afterwards, bag.BaggageState);
        Assert.Equal(afterwards == OnConveyer ? carrier.Node : panda.placesToPutBaggage[0], bag.Node.Parent);
    }

    /// <summary>Held while its plate leaves the belt, or still flying back to it: the plate waits for it.</summary>
    [Theory]
    [InlineData(-1.5f), InlineData(0.12f)]
    public void A_suitcase_held_too_long_finds_its_plate_again(float secondsBeforeTheEnd)
    {
        var game = Open(4, out var world, out var finger, 0);
        WaitFor(finger, () => Next(game)?.wumpoFamilyPersonBaggage.Node.Place.X > 4, "no suitcase comes");
        var bag = Next(game)!.wumpoFamilyPersonBaggage;
        var plate = game.conveyerPlacesList.Single(c => c.baggage == bag);
        finger.Press(finger.PointOf(bag.Node));
        finger.MoveTo(nowhere, 0.3);
        float end = game.conveyerPath[^1].Place.X - secondsBeforeTheEnd * 0.75f;
        if (secondsBeforeTheEnd > 0) WaitFor(finger, () => plate.Node.Place.X > end, "it does not ride");
        else WaitFor(finger, () => plate.Node.Place.X < 0, "it stays at the end");
        finger.Release();
        finger.Wait(0.2);
        Assert.Equal(Blocked, bag.BaggageState);
        finger.Wait(0.4);
        Assert.Equal((OnConveyer, bag, plate.Node), (bag.BaggageState, plate.baggage, bag.Node.Parent));
        WaitFor(finger, () => Next(game)?.wumpoFamilyPersonBaggage == bag, "it is lost");
        IsSound(game);
    }

    /// <summary>Owners take what is touched above their heads, and in the end also what a panda has.</summary>
    [Theory]
    [InlineData(0), InlineData(101)]
    public void A_child_that_only_taps_gets_home_too(int chanceOfPandas)
    {
        var game = Open(6, out _, out var finger, chanceOfPandas);
        var chance = new Random(6);
        Assert.True(finger.Until(() =>
        {
            if (GamePlay.IsOnTheMap || chance.Next(200) != 0) return GamePlay.IsOnTheMap;
            var bags = game.wumpoFamily.Select(m => m.wumpoFamilyPersonBaggage).Where(CanBeReached).ToArray();
            if (bags.Length > 0) finger.Tap(bags[chance.Next(bags.Length)].Node);
            return false;
        }, 240), "it stays for ever");
    }

    [Fact]
    public void A_child_that_waits_is_reminded()
    {
        var game = Open(5, out var world, out var finger, 0);
        int reminders = 0;
        bool speaks = false;
        finger.OnFrame = () =>
        {
            bool now = AudioControllerHelper.IsSpecificAudioVoicePlaying("pp - Take off our bags from the conveyor belt");
            if (now && !speaks) reminders++;
            speaks = now;
        };
        finger.Wait(60);
        Assert.Equal(2, reminders);
    }

    [Fact]
    public void The_hand_takes_a_suitcase_of_the_family_for_a_child_that_waits()
    {
        var game = Open(5, out var world, out var finger, 0);
        var shown = GamePlay.Tutorial(world, finger, 25);
        Assert.NotNull(shown);
        finger.Press(Camera.Main!.ToScreen(shown.Value));
        var held = Assert.Single(game.wumpoFamily, m => m.wumpoFamilyPersonBaggage.BaggageState != OnConveyer);
        finger.MoveTo(finger.PointOf(held.Node), 0.3);
        finger.Release();
        Assert.Equal(1, game.wumpoFamilyPersonsNumberReceivedBaggages);
        Assert.Null(GamePlay.Tutorial(world, finger, 8));
    }

    /// <summary>Far at the edge of a narrow window.</summary>
    [Fact]
    public void The_hand_also_takes_back_what_a_panda_has()
    {
        var game = Open(2, out var world, out var finger, 101);
        world.Screen.Resize(800, 600);
        var panda = game.pandaFamily.MaxBy(p => p.Node.Place.X)!;
        WaitFor(finger, () => panda.isTookWrongBaggage, "it never errs");
        WaitFor(finger, () =>
        {
            var others = game.wumpoFamily.Where(m => m.wumpoFamilyPersonBaggage is var bag && bag.BaggageState != TakenByOwner && bag.Holder != panda).ToArray();
            if (others.FirstOrDefault(m => CanBeReached(m.wumpoFamilyPersonBaggage)) is { } member) finger.Drag(member.wumpoFamilyPersonBaggage.Node, member.Node);
            return others.Length == 0;
        }, "somebody gets nothing");
        Assert.NotNull(GamePlay.Tutorial(world, finger, 25));
    }

    [Fact]
    public void Many_visits_with_pauses_never_hang()
    {
        for (int seed = 0; seed < 20; seed++)
        {
            var game = Open(seed, out var world, out var finger, seed % 3 * 50);
            var chance = new Random(seed);
            bool home = finger.Until(() =>
            {
                GamePlay.SometimesPause(world, chance);
                if (GamePlay.IsOnTheMap || chance.Next(30) != 0) return GamePlay.IsOnTheMap;
                IsSound(game);
                // any suitcase, to anybody, and sometimes held for a long time
                var bags = game.wumpoFamily.Select(m => m.wumpoFamilyPersonBaggage).Concat(game.conveyerPlacesList.Select(c => c.baggage!)).Where(b => b != null && CanBeReached(b)).ToArray();
                if (bags.Length == 0) return false;
                finger.Press(finger.PointOf(bags[chance.Next(bags.Length)].Node));
                if (chance.Next(4) == 0) finger.Wait(chance.Next(20));
                finger.MoveTo(finger.PointOf(game.wumpoFamily[chance.Next(4)].Node), 0.2);
                finger.Release();
                return false;
            }, 900);
            Assert.True(home, $"visit {seed} never ends");
            world.Close();
        }
    }

    [Fact]
    public void Leaving_at_any_moment_and_coming_back_begins_anew()
    {
        var (world, finger) = GamePlay.Open(Scenes.Scene8, 3);
        foreach (float seconds in new[] { 0.2f, 3, 9, 25 })
        {
            finger.Wait(seconds);
            if (GamePlay.Controller<GamePostflightBaggageControlController>(world) is var game && Next(game) is { } member) finger.Press(finger.PointOf(member.wumpoFamilyPersonBaggage.Node));
            GamePlay.GoTo(finger, Scenes.MapNew);
            finger.Release();
            Assert.False(AudioController.IsSoundPlaying("transporter_loop", StreamGroup.FX));
            GamePlay.GoTo(finger, Scenes.Scene8);
        }
        var again = GamePlay.Controller<GamePostflightBaggageControlController>(world);
        WaitFor(finger, () => Next(again) != null, "nothing comes any more");
        Assert.Equal(0, again.wumpoFamilyPersonsNumberReceivedBaggages);
    }
}
