/*
 * Plays the parcel scanning scene through a simulated finger and checks what the controller, the
 * voice and the saved data make of it. A test opens the scene with a fixed seed, which decides the
 * pile, and then lets time run through the finger's waits, whose conditions are asked again and
 * again until they hold or the limit is reached. Play takes one fitting step per call and is meant
 * for such a condition; Rub wipes the dust, and Dusty plays on to the parcel that has some. A
 * finished game shows itself by a level being loaded, after which the map is checked.
 */
using Scaner;
using static Scaner.ScanerController;

namespace Tests;

public class ScannerTests
{
    static readonly GameCard card = GameCard.Of(Scenes.Scaner)!;

    /// <summary>How a child deals with what must not fly.</summary>
    public enum Way { Taps, SaysFine, TriesWrongFirst }

    /// <summary>
    /// The scene runs for a moment before its controller is looked up. A controller belongs to one
    /// visit, so after a return to the scene it has to be fetched anew.
    /// </summary>
    static Scaner.ScanerController Open(int seed, out World world, out Finger finger)
    {
        (world, finger) = GamePlay.Open(Scenes.Scaner, seed);
        finger.Wait(0.05);
        return GamePlay.Controller<Scaner.ScanerController>(world);
    }

    /// <summary>
    /// Single makes this throw unless the active scene has exactly one such button; use it only
    /// while the scanner scene is up.
    /// </summary>
    static OkButton Ok(World world) => world.Scenes.Active.All<OkButton>().Single();

    /// <summary>Up and down over the light table, thirty strokes a second.</summary>
    static void Rub(Scaner.ScanerController game, Finger finger)
    {
        // Positions are given as shares of the dust sprite, so the strokes follow its size and
        // place. Odd steps go to the top edge and even ones to the bottom, each a twentieth
        // further right: (0,0), (0.05,1), (0.1,0) and so on to (1,0). One pass need not clear
        // everything, which is why callers repeat it until isCleared.
        var area = game._cleaningController._camera.dust.Node.Need<Sprite>().WorldBounds;
        Vector2 At(float x, float y) => Camera.Main!.ToScreen(new(area.Left + x * area.Width, area.Bottom + y * area.Height));
        finger.Press(At(0, 0));
        for (int i = 1; i <= 20; i++) finger.MoveTo(At(i / 20f, i % 2), 1 / 30.0);
        finger.Release();
    }

    /// <summary>Does what can be done right now.</summary>
    static void Play(Scaner.ScanerController game, World world, Finger finger, Way way)
    {
        // Nothing is done without a parcel or while something is being carried. A parcel with
        // nothing restricted in it gets no step either, so the game itself has to move it on.
        if (game.CurrentBox is not { } box || game.dragItemState != DragItemState.none) return;
        // Dust comes first: as long as it lies there, neither the thing nor the button is touched.
        if (game._cleaningController._cleaning.IsActive && !game._cleaningController._camera.isCleared) Rub(game, finger);
        else if (box.Restricted is { } thing && thing.Get<Collider>() != null)
        {
            // The button is pressed although the parcel holds something restricted; the test then
            // expects the thing to be carried off all the same.
            if (way == Way.SaysFine) finger.Tap(Ok(world).Node);
            else if (!box.IsHidden) finger.Tap(thing.Node);
            else if (PanelAlign.GetPanel("RestrictedPanel") is { currentPanelState: PanelAlign.PanelState.shownNow } tray)
            {
                // A hidden thing is picked from the tray, and only once the panel is fully shown.
                // The choices are copied into an array first, so that the taps cannot disturb the
                // loop over them.
                var things = tray.Node.GetAll<DragGame_Child>().ToArray();
                if (way == Way.TriesWrongFirst) foreach (var other in things.Where(t => t.item != box.restrictedItem)) finger.Tap(other.Node);
                finger.Tap(things.Single(t => t.item == box.restrictedItem).Node);
            }
        }
    }

    [Theory]
    [InlineData(Way.Taps, 1), InlineData(Way.SaysFine, 2), InlineData(Way.TriesWrongFirst, 3)]
    public void A_pile_is_checked(Way way, int seed)
    {
        var game = Open(seed, out var world, out var finger);
        var carriedOff = new List<Items>();
        // The parcel must still be the current one when the event fires, as its item is read from
        // there.
        game.OnBoxMovedOut.Add(null, () => carriedOff.Add(game.CurrentBox!.restrictedItem));
        // Parcels are dealt with from the last spawned to the first, hence the reversal. Since the
        // whole lists are compared, an event too many fails the test as surely as a missing one.
        var forbidden = ParcelPile.instance!.spawnedBoxes.Where(b => b.hasRestricted).Select(b => b.restrictedItem).Reverse().ToArray();
        // Makes sure that the seed gives a hidden restricted thing; otherwise the way through dust
        // and tray would go untested.
        Assert.Contains(ParcelPile.instance.spawnedBoxes, b => b.IsHidden && b.hasRestricted);
        Assert.True(finger.Until(() =>
        {
            Play(game, world, finger, way);
            return SceneLoader.IsLoadingLevel();
        }, 240));
        Assert.Equal(forbidden, carriedOff);
        GamePlay.EndsOnTheMap(world, finger, card);
        Assert.Equal(1, world.Saved.GetInt("GamesComplite"));
    }

    [Fact]
    public void A_child_that_presses_ok_all_the_time_gets_to_the_end()
    {
        var game = Open(4, out var world, out var finger);
        Assert.True(finger.Until(() =>
        {
            // The button is not there all the time, so a missing one just means waiting for the
            // next look.
            if (World.Current.Scenes.Active.All<OkButton>().FirstOrDefault() is { } ok) finger.Tap(ok.Node);
            return SceneLoader.IsLoadingLevel();
        }, 240));
        GamePlay.EndsOnTheMap(world, finger, card);
    }

    [Fact]
    public void The_hand_shows_all_that_must_not_fly_and_the_dust()
    {
        var game = Open(3, out var world, out var finger);
        var forbidden = ParcelPile.instance!.spawnedBoxes.Count(b => b.hasRestricted);
        int found = 0;
        // Only parcels that leave while a thing is being carried count as found. With the
        // comparison at the end, this proves that following the hand is enough to find every
        // restricted thing.
        game.OnBoxMovedOut.Add(null, () => found += game.dragItemState == DragItemState.item ? 1 : 0);
        Assert.True(finger.Until(() =>
        {
            // The loop can end only here, while no hand points. All other paths return false and
            // look again.
            if (!Points()) return SceneLoader.IsLoadingLevel();
            if (game.CurrentBox!.IsHidden && !game._cleaningController._camera.isCleared)
            {
                // Dust needs strokes and not a single tap, so the hand's movement is copied here.
                new CopyingChild(world, seed: 1).CopyTheHand(20);
                Assert.True(game._cleaningController._camera.isCleared, "who copies the hand leaves dust");
            }
            else if (GamePlay.FollowTheHand(world, finger) && game.dragItemState == DragItemState.item)
            {
                finger.Wait(0.1);
                Assert.False(Points(), "the hand stays on what is found");
            }
            return false;
        }, 240));
        Assert.Equal(forbidden, found);

        bool Points() => world.Scenes.Active.All<PointingHand>().Any(h => h.IsActive);
    }

    [Fact]
    public void Leaving_in_the_middle_of_the_dust_leaves_nothing_behind()
    {
        var game = Open(3, out var world, out var finger);
        for (int visit = 0; visit < 2; visit++)
        {
            // The order matters: once cleaning is active, Plays is no longer called, and so Play
            // cannot rub the dust away before the short stroke below.
            Assert.True(finger.Until(() => game._cleaningController._cleaning.IsActive || Plays(), 240));
            var dust = game._cleaningController._camera.dust;
            finger.Press(Camera.Main!.ToScreen(dust.Node.Place));
            finger.MoveTo(Camera.Main.ToScreen(dust.Node.Place + Vector2.UnitX), 0.1);
            finger.Release();
            // A stroke one unit long must wipe something, but far from everything. The same range
            // holds for the second visit.
            Assert.InRange(dust.Share, 0.05f, 0.3f);
            finger.Tap("map");
            Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 10));
            GamePlay.GoTo(finger, Scenes.Scaner);
            finger.Wait(0.05);
            // The new visit has its own controller. Plays reads this variable, so the assignment
            // also turns it to the new game.
            game = GamePlay.Controller<Scaner.ScanerController>(world);
        }
        // Two visits broken off must not count as a finished game.
        Assert.Equal(0, world.Saved.GetInt("GamesComplite"));

        // nobody rubs here: visible parcels are dealt with, so that the dusty one comes
        bool Plays()
        {
            Play(game, world, finger, Way.Taps);
            return false;
        }
    }

    /// <summary>Opens the dusty parcel; those before it are dealt with.</summary>
    static Scaner.ScanerController Dusty(out World world, out Finger finger, Func<UltraSonicCleaningController, bool> until)
    {
        // Lambdas cannot capture out parameters, so the world and the finger are kept in locals
        // and handed over at the end.
        var game = Open(3, out var here, out var hand);
        Assert.True(hand.Until(() =>
        {
            // Play stops as soon as the scanner scene is on, which leaves the dust untouched for
            // the caller. The condition passed in decides how far the arrival goes on.
            if (!game.scannerScene.On) Play(game, here, hand, Way.Taps);
            return until(game._cleaningController);
        }, 240));
        (world, finger) = (here, hand);
        return game;
    }

    [Fact]
    public void A_finger_that_lies_there_first_wipes_only_where_it_goes_and_the_head_follows_it_calmly()
    {
        // Stops while the head is still arriving, so that the finger can be down before the wait
        // for cleaning to be enabled.
        var game = Dusty(out _, out var finger, cleaning => cleaning._scanner.Node.Place.X < 70);
        var (cleaning, head) = (game._cleaningController, game._cleaningController._scanner.Node);
        var area = cleaning._camera.dust.Node.Need<Sprite>().WorldBounds;
        Vector2 corner = new(area.Right - 0.5f, area.Bottom + 0.5f);
        finger.Press(Camera.Main!.ToScreen(corner));
        Assert.True(finger.Until(() => cleaning._cleaning.Enabled, 5));
        finger.Wait(0.5);
        // After half a second without moving, at most a twentieth may be gone: wiping must not
        // draw a line from some earlier point to the finger.
        Assert.InRange(cleaning._camera.dust.Share, 0, 0.05f);
        finger.Release();

        // taken before the head stirs ("take me"), and while it does
        foreach (bool stirs in new[] { false, true })
        {
            Assert.NotNull(GamePlay.Tutorial(World.Current, finger, 7));
            var rest = head.Place;
            if (stirs) Assert.True(finger.Until(() => head.Place != rest, 2));
            finger.Press(Camera.Main!.ToScreen(corner));
            float nearest = Vector2.Distance(head.Place, corner);
            // Checked on each frame: the head may only come closer, give or take 0.01. If it has
            // been as near as 3.00, a frame at 3.02 fails, which catches both a jump and a swing
            // away.
            finger.OnFrame = () =>
            {
                float way = Vector2.Distance(head.Place, corner);
                Assert.InRange(way, 0, nearest + 0.01f);
                nearest = Math.Min(nearest, way);
            };
            finger.Wait(1);
            // The check has to go before the finger lifts, since the head is free to leave the
            // corner afterwards.
            finger.OnFrame = null;
            finger.Release();
        }
    }

    [Fact]
    public void What_must_not_fly_can_be_tapped_as_soon_as_the_dust_is_gone()
    {
        var game = Dusty(out _, out var finger, cleaning => cleaning._cleaning.Enabled);
        while (!game._cleaningController._camera.isCleared) Rub(game, finger);
        Assert.False(AudioControllerHelper.IsSpecificAudioVoicePlaying("hp-341"), "she still explains");
        // Tapped without any wait after the last stroke, so a delay before the thing can be
        // touched would fail here.
        finger.Tap(game.CurrentBox!.Restricted!.Node);
        Assert.Equal(DragItemState.item, game.dragItemState);
    }

    [Fact]
    public void What_is_found_on_the_way_rings_no_alarm()
    {
        var game = Open(1, out _, out var finger);
        // With no parcel or no restricted thing the left side is null and the wait goes on; the
        // collider is what makes the thing ready to be tapped.
        Assert.True(finger.Until(() => game.CurrentBox?.Restricted?.Get<Collider>() != null, 60));
        finger.Tap(game.CurrentBox!.Restricted!.Node);
        Assert.Equal(DragItemState.item, game.dragItemState);
        // Set after the tap and asked on each frame until the thing is put away, so even a short
        // alarm is noticed.
        finger.OnFrame = () => Assert.False(AudioController.IsSoundPlaying("lamp_incorrect"));
        Assert.True(finger.Until(() => game.dragItemState == DragItemState.none, 30));
    }

    [Fact]
    public void She_asks_again_for_what_must_not_fly()
    {
        var game = Open(1, out _, out var finger);
        GamePlay.IsSaid(finger, "hp-351", 60);
        GamePlay.IsAskedAgain(finger, "hp-351");
        Assert.NotNull(game.CurrentBox);

        // and to one that taps wrong things
        var harmless = game.CurrentBox.xRayItems.First(i => !i.restricted).Node;
        finger.TapAt(Camera.Main!.ToScreen(harmless.Place));
        Assert.True(AudioController.IsSoundPlaying("tap_bag"));
        Assert.False(AudioControllerHelper.IsVoiceSpeaking());
        // The first wrong tap gives only the bag's sound and no voice; the second one brings the
        // request back.
        finger.TapAt(Camera.Main.ToScreen(harmless.Place));
        GamePlay.IsSaid(finger, "hp-351");
    }

    [Fact]
    public void Another_window_while_the_dust_is_rubbed_changes_nobodys_way()
    {
        var game = Dusty(out var world, out var finger, cleaning => cleaning._cleaning.Enabled);
        var end = world.Scenes.Active.Find("OfficerEnd")!;
        world.Screen.Resize(900, 720);
        // The resize must not pull the officer's end point or the sofa into view while the search
        // is on. Once the scanner scene is off, both have to stand nearer the middle, as the
        // ranges below say.
        Assert.Equal((7, -7.25f), (end.Place.X, game.lofa.Node.Place.X));
        finger.Tap("Ok_Button");
        Assert.True(finger.Until(() => !game.scannerScene.On, 5));
        Assert.InRange(end.Place.X, 4, 6.5f);
        Assert.InRange(game.lofa.Node.Place.X, -6.5f, -4);
    }

    [Fact]
    public void A_level_of_the_drag_game_takes_what_must_not_fly()
    {
        var game = Open(2, out _, out var finger);
        Assert.True(finger.Until(() => game.CurrentBox?.Restricted?.Get<Collider>() != null, 30));
        var thing = game.CurrentBox!.Restricted!.Node.Need<DragGame_Child>();
        DragGame_Parent target = new Node("here") { Place = new(0, 0) }.Add(new DragGame_Parent());
        // The drop check is called directly, without a drag. It also changes the state: an
        // accepted thing sets it to item, and the refused parcel below sets it back to none.
        Assert.True(game.CheckIsDropCorrect(target, thing.Node));
        Assert.Equal(DragItemState.item, game.dragItemState);
        Assert.False(game.CheckIsDropCorrect(target, game.CurrentBox.Node));        // a parcel only belongs into the machine
        Assert.Equal(DragItemState.none, game.dragItemState);
    }

    [Fact]
    public void A_parcel_in_the_machine_frees_the_one_below_and_a_refused_one_ends_the_search()
    {
        DragGame_Parent Machine(World world) => world.Scenes.Active.Find("BagParent", alsoInactive: true)!.Add(new DragGame_Parent());
        var game = Open(1, out var world, out _);
        var pile = ParcelPile.instance!.spawnedBoxes;
        Assert.True(game.CheckIsDropCorrect(Machine(world), pile[3].Node));
        // The expected list also fixes the pile at four parcels. With the last one in the machine,
        // only the first is still locked.
        Assert.Equal([false, true, true, true], pile.Select(b => b.Node.Need<Collider>().Enabled));

        game = Dusty(out world, out var finger, cleaning => cleaning._cleaning.Enabled);
        while (!game._cleaningController._camera.isCleared) Rub(game, finger);
        finger.Wait(2);
        // The dust is gone but the thing was not picked, so the machine refuses the parcel, and
        // the refusal must also close the scanner scene.
        Assert.False(game.CheckIsDropCorrect(Machine(world), game.CurrentBox!.Node));
        Assert.True(finger.Until(() => !game.scannerScene.On, 2), "the search goes on");
    }

    [Fact]
    public void Many_visits_with_pauses_never_hang() => GamePlay.ManyVisits(Scenes.Scaner, (world, finger, chance) =>
    {
        // Acts in about one call of forty, in a random way, so that long pauses fall between the
        // steps. The controller is looked up each time because the visits change.
        if (chance.Next(40) == 0) Play(GamePlay.Controller<Scaner.ScanerController>(world), world, finger, (Way)chance.Next(3));
    });
}
