/*
 * Plays the classic set of the cabin games: fastening belts, serving meals and answering calls.
 * Open starts a scene with that content and hands back its controller along with world and finger;
 * OpenBelts goes on until the red buttons can be pressed. The tests then act through the finger
 * and compare clips, lamps, saved values and the next scene. The last test needs no scene and
 * builds the panel of things in a bare world. Settings of a game are written straight after
 * opening, before the frames that use them.
 */
using Airport.Belts;
using Airport.Cabin;
using Airport.DemandingPassenger;
using Airport.Feeding;
using AirportNew.AirportEnums;
using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

/// <summary>The classic games on board: belts, meals and calls.</summary>
public class ClassicCabinTests
{
    static T Open<T>(Scenes scene, out World world, out Finger finger, int seed = 1) where T : Component
    {
        (world, finger) = GamePlay.Open(scene, seed, set: ContentSet.Classic);
        return GamePlay.Controller<T>(world);
    }

    static BeltsGameController OpenBelts(int fastened, out World world, out Finger finger)
    {
        var game = Open<BeltsGameController>(Scenes.SecurityTwo, out world, out finger);
        // Has to be set before the wait below, while the game has not yet laid out who is
        // fastened.
        game._countAlreadyRightPessengers = fastened;
        Assert.True(finger.Until(() => game.passengerBeltsPeople[0].beltButton.Interactable && game.beltButtonsParent.On, 60));
        return game;
    }

    /// <summary>
    /// A remembered count of 99 fastens only five, which leaves one belt to close, so the game can
    /// still be played to its end.
    /// </summary>
    [Theory, InlineData(2, 2), InlineData(0, 0), InlineData(99, 5)]
    public void Red_buttons_close_the_belts_that_are_open(int remember, int fastened)
    {
        var game = OpenBelts(remember, out var world, out var finger);
        var people = game.passengerBeltsPeople.Cast<MyPassanger>().ToArray();
        Assert.Equal(fastened, people.Count(p => p.IsFastened));
        foreach (var person in people)
        {
            // The two buttons exclude each other: green for a closed belt, red for an open one.
            // After the tap the same passenger must be green and closed at once, without any
            // waiting.
            Assert.Equal((person.IsFastened, !person.IsFastened), (person.greenButton.Node.On, person.beltButton.Node.On));
            if (!person.IsFastened) finger.Tap(person.beltButton.Node);
            Assert.Equal((true, "closed"), (person.greenButton.Node.On, person.passengerChairAnimator.Current));
        }
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.SecurityTwo)!, new(Level: 5, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 30));
    }

    [Fact]
    public void A_green_button_is_answered_before_the_next_tap_counts()
    {
        var game = OpenBelts(2, out _, out var finger);
        var people = game.passengerBeltsPeople.Cast<MyPassanger>().ToArray();
        var open = people.First(p => !p.IsFastened);
        // Any earlier line must be over, or the answer to the green button could not be told from
        // it.
        Assert.True(finger.Until(() => !AudioControllerHelper.IsVoiceSpeaking(), 10));
        finger.Tap(people.First(p => p.IsFastened).greenButton.Node);
        finger.Wait(0.1);
        GamePlay.IsSaid(finger, "sds-29");
        // This tap falls into the spoken answer and must be lost; the same tap counts as soon as
        // the button is interactable again.
        finger.Tap(open.beltButton.Node);
        Assert.False(open.IsFastened);
        Assert.True(finger.Until(() => open.beltButton.Interactable, 10));
        finger.Tap(open.beltButton.Node);
        Assert.True(open.IsFastened);
    }

    [Fact]
    public void Seats_keep_the_colours_of_the_flight_and_who_stayed_at_home_needs_no_belt()
    {
        var (_, finger) = GamePlay.Open(Scenes.MapNew, seed: 1, set: ContentSet.Classic);
        // Seat i gets colour 5 - i, so seat 0 has colour 5, which the last assertion expects as
        // purple. Seat 3 was stored with colour 2 but is removed with the default colour, so the
        // seat alone must decide which entry goes.
        for (int i = 0; i < 6; i++) CroossSceneData.AddData(new(i, (ColorsEnum)(5 - i)));
        CroossSceneData.RemoveData(new(3, default));
        CroossSceneData.AddData(new(7, default));       // nobody has this seat here
        GamePlay.GoTo(finger, Scenes.SecurityTwo);
        finger.Wait(0.1);
        var game = GamePlay.Controller<BeltsGameController>(World.Current);
        Assert.Equal(["father", "mother", "kavuk", "leonard", "grandmother"], game.passengerBeltsPeople.Select(p => p.Node.Name));
        Assert.Equal(SeatColorHelper.Tone(SeatColor.Purple), World.Current.Scenes.Active.Find("seat 0")!.GetAll<Sprite>().First(s => s.Node.Name == "cushion").Colour);
    }

    [Theory, InlineData(8), InlineData(2)]
    public void Everybody_is_fed_even_if_there_is_little_to_choose_from(int foods)
    {
        var game = Open<FeedGameController>(Scenes.FeedPassengers, out var world, out var finger);
        // Cut down before the first frames run, so the game deals out only from what is left.
        game.things = game.things[..foods];
        finger.Wait(0.1);
        GamePlay.Listen(finger);        // nobody mumbles into the praise
        var served = ServiceTests.ServeAll(game, world, finger);
        Assert.Equal(["leonard", "grandmother", "kavuk", "loffa", "father", "mother"], served.Select(s => s.Who.Node.Name));
        // With eight foods the six passengers all get different ones; with two, both must turn up
        // and then be repeated.
        Assert.Equal(Math.Min(foods, 6), served.Select(s => s.What).Distinct().Count());
        Assert.Equal(Scenes.HarmfulClient, SceneLoader.GetCurrentScene());
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void Whoever_calls_gets_something_but_never_the_doll(int seed)
    {
        var game = Open<HarmfulGameController>(Scenes.HarmfulClient, out var world, out var finger, seed);
        // Remembered before anybody is served, to compare with each picture handed out later.
        var doll = game.toy.Picture;
        Alarm[] lamps = [.. game.rows.SelectMany(r => r.People).Select(p => p._alarm)];
        var served = new List<(WishingPassenger Who, Picture What)>();
        // Until ends for a lit lamp or for the map, so the second condition is what stops the loop
        // when the calls are over.
        while (finger.Until(() => GamePlay.IsOnTheMap || lamps.Any(l => l.Node.On), 20) && !GamePlay.IsOnTheMap)
        {
            var lamp = lamps.Single(l => l.Node.On);
            // The first call lights the last lamp of the list and not the first; on later calls it
            // is the other way round. The sound has to play for each of them.
            Assert.Equal((served.Count > 0, served.Count == 0, true), (lamp._listLamps[0].On, lamp._listLamps[^1].On, AudioController.IsSoundPlaying("serena")));
            finger.Tap(lamp.Node);
            // A second tap on the same lamp must change nothing: the sound stays off and the
            // passenger can be served as usual.
            finger.Tap(lamp.Node);
            Assert.False(AudioController.IsSoundPlaying("serena"));
            served.Add(ServiceTests.Serve(game, finger));
            GamePlay.IsSaid(finger, "sds-34", 1);
        }
        Assert.InRange(served.Count, 2, 3);
        Assert.Equal(served.Count, served.Select(s => s.What).Distinct().Count());
        Assert.DoesNotContain(doll, served.Select(s => s.What));
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.HarmfulClient)!, new(Level: 7, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 30));
    }

    [Fact]
    public void Who_taps_no_lamp_hears_again_that_somebody_calls()
    {
        Open<HarmfulGameController>(Scenes.HarmfulClient, out _, out var finger);
        finger.Wait(1);
        GamePlay.IsAskedAgain(finger, "sds-37");
    }

    [Fact]
    public void Who_leaves_during_the_last_words_is_not_called_back()
    {
        var game = OpenBelts(99, out var world, out var finger);
        // Single holds because five of the six belts are closed already, so this one tap wins the
        // game.
        finger.Tap(game.passengerBeltsPeople.Single(p => !p.IsFastened).beltButton.Node);
        finger.Wait(0.5);
        GamePlay.IsSaid(finger, "sds-30");
        finger.Tap("map");
        // Ten seconds leave time for the ending that was under way; it must neither change the
        // scene nor leave a scene noted in the saved data.
        finger.Wait(10);
        Assert.Equal((true, 0), (GamePlay.IsOnTheMap, world.Saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE)));
    }

    [Theory, InlineData(3, 3), InlineData(9, 5)]
    public void The_panel_shows_what_is_needed_among_other_things(int buttons, int shown)
    {
        var world = new World(new() { Draws = false });
        var panel = new Node("panel").Add(new InventoryController
        {
            _countItems = buttons,
            inventoryItem = new("item", node => { node.Add(new Image()); node.Add(new Button()); return node.Add(new InventoryItem()); }),
        });
        // each kind twice
        panel.SetAllItemsSet([.. Enumerable.Range(0, 10).Select(i => new ItemSet((HarmfulItem)(i % 5), "things/milk"))]);
        foreach (var needed in Enum.GetValues<HarmfulItem>())
        {
            panel.CreateSet(needed);
            // The panel's children are counted after a frame, so that buttons of the previous set
            // which are still around would show up in the number.
            world.Frame();
            var types = panel.GetCurrentItemSets().Select(i => i.GetItemType()).ToArray();
            Assert.Contains(needed, types);
            Assert.Equal((shown, shown), (types.Distinct().Count(), panel.Node.Children.Count));
        }
        panel.Activate(false);
        Assert.Empty(panel.GetCurrentItemSets());
    }
}
