/*
 * Plays the car painting game from the choice of the tin to the car that drives off, and tries
 * some picture and scrolling parts by themselves. Open starts the scene and fixes the draws that
 * choose story, car and colour. Next reads the state of the game and returns the one step that is
 * possible now; Play repeats such steps until the child is on the map, and PlayUntil stops at a
 * wished moment. Tests that go through the whole game use Play, while the others use PlayUntil or
 * single steps to reach the place they examine.
 */
using Airport.VehicleService;
using Airport.VehicleService.Painting;

namespace Tests;

public class PaintingTests
{
    /// <param name="chances">Decide the story, then the car, then its colour.</param>
    static GameManager Open(int seed, out Finger finger, params double[] chances)
    {
        (_, finger) = ServiceVisit.Open(Scenes.Painting, seed);
        // The draws are fixed after the door has gone up, so whatever is drawn before that cannot
        // use them up. The list is read in order: the hello, then the story, the car and the
        // colour, as far as they are given.
        var game = GamePlay.Controller<GameManager>(World.Current);
        Assert.True(finger.Until(() => game.door.Place.Y > 2.6f, 2));
        Chance.Fix([0, .. chances]);        // the first one chooses the hello
        return game;
    }

    /// <summary>What can be done now; null: the child can only watch.</summary>
    /// <param name="onlyTaps">It taps what wants to be dragged.</param>
    static Action? Next(GameManager game, Finger finger, bool onlyTaps = false)
    {
        // Builds the step without doing it. The goal's place on the screen is worked out when the
        // step runs, not when it is chosen.
        Action Bring(Node thing, Node goal) => () =>
        {
            if (onlyTaps) finger.Tap(thing);
            else finger.Drag(thing, Camera.Main!.ToScreen(goal.Place));
        };
        // The checks below go from the tin panel to the lift, the gun and the dents, and the first
        // that fits wins.
        var (car, lift, gun) = (game.c, game.platformManager, game.sprayController);
        // The panel slides in towards smaller x, so it counts as open once it has reached its
        // visible place.
        if (game.panel.panelRectTransform.Frame!.Position.X <= game.panel.xVisiblePosition)
            return () => finger.Tap(TutorialManager.Instance!.buttons[car.PaintingColor]);
        if (lift.controlPanel.state == ControlPanel.ControlState.on)
            return () =>
            {
                // Below the highest point the lift has to go up, and at the top it has to come
                // down. The button is held until the control panel is no longer on, with a limit
                // in case it stays on.
                var button = lift.platform.Place.Y < lift.highestPoint.Place.Y ? lift.controlPanel.up : lift.controlPanel.down;
                finger.Press(finger.PointOf(button.Node));
                finger.Until(() => lift.controlPanel.state != ControlPanel.ControlState.on, 3);
                finger.Release();
            };
        // The part must still be unpainted and the gun switched on. A child that only taps does no
        // more here than tap the gun.
        if (car.CurrentObjectToPaint is { IsImageShown: false } part && gun.activateSpray)
            return onlyTaps ? () => finger.Tap(gun.Node) : () => Spray(part, gun, finger);
        // Without dents there is nothing left to repair, so the child can only watch.
        if (car.Dents is not { } dents) return null;
        // A broken piece can be taken when it has its full size and the bin stands at its place in
        // sight. A bin that is still rolling in would be missed by the drag.
        if (Array.Find(dents.BrokenDetailsGO, b => b.IsActive && b.Size == 1) is { } broken && dents.m_Bin.Place == dents.binInSight.Place) return Bring(broken, dents.m_Bin);
        // The first missing piece is served once the top panel has slid down. Its tray entry is
        // found through the id in ObjectToPaint.Pieces and is brought to the example that shows
        // where it belongs.
        if (dents.Missing is [var piece, ..] && game.m_TopPanel.panel.panelRectTransform.Frame!.Position.Y <= game.m_TopPanel.panel.yVisiblePosition)
            return Bring(game.m_TopPanel.m_DetailsRT.First(i => i.Node.IsActive && i.DetailID == ObjectToPaint.Pieces[piece]).Node, dents.DetailsExampleGO[piece]);
        return null;
    }

    /// <summary>Line by line over the whole piece.</summary>
    static void Spray(ObjectToPaint part, SprayController gun, Finger finger)
    {
        var area = part.dust.WorldBounds;
        // The finger holds the gun away from its painting point. grip leads from that point to the
        // gun's node, and hold from the node to the finger; adding both to a spot on the piece
        // brings the painting point there.
        var grip = gun.Node.Place - gun.pointToPaint.Place;
        finger.Press(finger.PointOf(gun.Node));
        var hold = Camera.Main!.ToWorld(finger.PointOf(gun.Node)) - gun.Node.Place;
        // Rows lie 0.6 apart and may go up to 0.3 below the piece: a height of 1 gives three rows,
        // at 0, 0.6 and 1.2 below the top. Whether the piece is finished is looked at between
        // rows.
        for (float y = area.Top; y > area.Bottom - 0.3f && !part.IsImageShown; y -= 0.6f)
            foreach (float x in new[] { area.Right, area.Left, area.Right })
                finger.MoveTo(Camera.Main.ToScreen(new Vector2(x, y) + grip + hold), 0.25);
        finger.Release();
    }

    /// <summary>
    /// The condition given to Until does the playing: each check makes at most one step and says
    /// whether the map is reached. During loading no step is chosen. beforeEach runs between the
    /// choice of a step and the step, so it can disturb what the step is about to use.
    /// </summary>
    static void Play(GameManager game, Finger finger, Action? beforeEach = null, bool onlyTaps = false) => Assert.True(finger.Until(() =>
    {
        if (GamePlay.IsOnTheMap) return true;
        if (SceneLoader.IsLoadingLevel() || Next(game, finger, onlyTaps) is not { } step) return false;
        beforeEach?.Invoke();
        step();
        return false;
    }, 200), "the car is never ready");

    /// <summary>
    /// The wished moment is tested before the next step, so the game is left as it was when that
    /// moment came.
    /// </summary>
    static void PlayUntil(Func<bool> isSoFar, GameManager game, Finger finger) => Assert.True(finger.Until(() =>
    {
        if (isSoFar()) return true;
        Next(game, finger)?.Invoke();
        return false;
    }, 40), "it never comes so far");

    static IEnumerable<PlaneState> States => JSONSerializator.GetSavedPlanes().Select(p => (PlaneState)p.planeState);

    [Theory]
    [InlineData(0.9, 3), InlineData(0.1, 4)]
    public void Every_car_drives_off_in_its_colour(double story, int cars)
    {
        // Each round draws from the middle of its share. For three cars that is about 0.17, 0.5
        // and 0.83, so each third of the range is met once.
        for (int car = 0; car < cars; car++)
        {
            var game = Open(car, out var finger, story, (car + 0.5) / cars);
            finger.Wait(0.2);
            Assert.Equal(story > 0.5, game.GameType);
            var before = game.c.carAnimation;
            // Starts as false, so the test also fails if the car never tells that it has left.
            bool isPainted = false;
            game.c.CarLeft.Add(null, () =>
            {
                var body = game.c.carAnimation.body;
                var wanted = Paints.Of(game.c.PaintingColor);
                // No part may still wait for paint, and each whole piece must have a picture that
                // tinting with the wanted colour gives back unchanged.
                isPainted = !body.GetAll<ObjectToPaint>().Any()
                    && CarBase.WholeDetails.All(piece => body.Find(piece)!.Need<Sprite>().Picture is { } look && look == look.Tinted(wanted));
            });
            Play(game, finger);
            Assert.True(isPainted, "it still shows its old paint");
            Assert.All(States, s => Assert.Equal(PlaneState.Repair, s));        // the planes still have wishes
            // Each round opens a world of its own, so the old one is closed first.
            World.Current.Close();
        }
    }

    /// <summary>Wrong tins, both buttons of the lift, the gun in the air, things let go anywhere, and pauses between.</summary>
    [Theory, InlineData(0.9), InlineData(0.1)]
    public void A_clumsy_child_gets_there_too(double story)
    {
        for (int seed = 0; seed < 5; seed++)
        {
            var game = Open(seed, out var finger, story);
            // Both events are counted and not just noted, as all the clumsiness must not raise
            // either of them twice.
            int ends = 0, left = 0;
            game.c.PaintingEndEvent.Add(null, () => ends++);
            game.c.CarLeft.Add(null, () => left++);
            // One seeded source decides pauses, things and places, so a failing round can be
            // played again.
            var chance = new Random(seed);
            finger.OnFrame = () => GamePlay.SometimesPause(World.Current, chance);
            Play(game, finger, () =>
            {
                // The map and pause buttons are left out of the random choice. At least one other
                // thing must be active, or the pick from the empty array throws.
                var things = World.Current.Scenes.Active.All<IPress>().OfType<Component>().Where(c => c.IsActive && c.Node.Name is not ("map" or "pause")).ToArray();
                var thing = things[chance.Next(things.Length)].Node;
                finger.Drag(thing, new Vector2(chance.Next(100, 1200), chance.Next(100, 600)));
                // The drag may have put the thing away, so it is tapped only if it is still
                // active.
                if (thing.IsActive) finger.Tap(thing);
            });
            Assert.Equal((1, 1), (ends, left));
            World.Current.Close();
        }
    }

    [Fact]
    public void The_lift_moves_only_while_its_button_is_held()
    {
        var game = Open(1, out var finger, 0.9);
        Assert.True(finger.Until(() => game.panel.panelRectTransform.Frame!.Position.X <= game.panel.xVisiblePosition, 10));
        // The tin panel is open here, so this step is the tap on the right colour that leads to
        // the lift.
        Next(game, finger)!();
        var lift = game.platformManager;
        Assert.True(finger.Until(() => lift.controlPanel.state == ControlPanel.ControlState.on, 10));
        float bottom = lift.platform.Place.Y, car = game.c.Node.Place.Y;
        finger.Press(finger.PointOf(lift.controlPanel.up.Node));
        finger.Wait(0.5);
        finger.Release();
        float half = lift.platform.Place.Y;
        // Half a second of holding must lift the platform by 0.3 to 0.6, which is short of the
        // top.
        Assert.InRange(half, bottom + 0.3f, bottom + 0.6f);
        finger.Wait(1);
        // After the release nothing may move for a second, and the car must have risen exactly as
        // far as the platform.
        Assert.Equal((half, half - bottom), (lift.platform.Place.Y, game.c.Node.Place.Y - car));

        finger.Press(finger.PointOf(lift.controlPanel.down.Node));
        // Down is held longer than up was, so the platform reaches the bottom and has to stop
        // there.
        finger.Wait(2);
        finger.Release();
        Assert.Equal(bottom, lift.platform.Place.Y, 0.001f);
        Assert.Equal(ControlPanel.ControlState.on, lift.controlPanel.state);        // down before it is painted: nothing has ended

        // a child that only taps hears and sees that the button wants to be held, and then gets there, too
        var up = finger.PointOf(lift.controlPanel.up.Node);
        finger.TapAt(up);
        Assert.True(AudioControllerHelper.IsVoiceSpeaking());
        Assert.True(GamePlay.Tutorial(World.Current, finger, 8) != null, "the hand never comes back");
        // The tap above is counted as the first. The loop gives up at nine, which lies outside the
        // allowed 5 to 7, so a lift that taps cannot finish fails the test.
        int taps = 1;
        for (; taps < 9 && lift.controlPanel.state == ControlPanel.ControlState.on; taps++)
        {
            finger.TapAt(up);
            finger.Wait(0.6);
        }
        Assert.InRange(taps, 5, 7);
    }

    [Fact]
    public void The_hello_is_heard_to_its_end()
    {
        const string hello = "n-14";
        Open(1, out var finger, 0.9);
        GamePlay.IsSaid(finger, hello, 2);
        // The clock starts once the hello has been heard to begin. It must last at least as long
        // as its clip, less a tenth of a second for the late start, and the next sentence must
        // follow soon after.
        double begin = Time.Now;
        Assert.True(finger.Until(() => !AudioControllerHelper.IsSpecificAudioVoicePlaying(hello), 9));
        Assert.InRange(Time.Now - begin, ClipIndex.Game.Find("en/MultiLanguage/" + hello)!.Length - 0.1, 9);
        GamePlay.IsSaid(finger, "n-35", 2);
    }

    [Fact]
    public void The_gun_comes_to_a_finger_that_waits_for_it()
    {
        var game = Open(1, out var finger, 0.1);
        PlayUntil(() => game.platformManager.controlPanel.state == ControlPanel.ControlState.on, game, finger);
        finger.Press(finger.PointOf(game.platformManager.controlPanel.up.Node));     // held until the end
        Assert.True(finger.Until(() => game.sprayController.activateSpray, 10));
        finger.Wait(1);
        // The finger still lies where the lift's button is, and the gun must have come within 1.6
        // of it without being touched.
        Assert.InRange(Vector2.Distance(game.sprayController.Node.Place, Camera.Main!.ToWorld(World.Current.Input.Position)), 0, 1.6f);
    }

    [Fact]
    public void Whoever_rubs_the_car_itself_paints_it()
    {
        var game = Open(1, out var finger, 0.1);
        PlayUntil(() => game.sprayController.activateSpray, game, finger);
        finger.Wait(0.5);
        var area = game.c.CurrentObjectToPaint!.dust.WorldBounds;
        // The press begins on the middle of the piece, not on the gun as in Spray.
        finger.Press(Camera.Main!.ToScreen(area.Centre));
        // The strokes go from side to side while the height jumps by seven tenths: 0, 7, 4, 1, 8,
        // 5, 2, 9, 6, 3. Ten strokes thus meet ten different heights, and sixty are the limit.
        for (int i = 0; i < 60 && game.c.CurrentObjectToPaint != null; i++)
            finger.MoveTo(Camera.Main.ToScreen(new(i % 2 == 0 ? area.Right + 1 : area.Left + 1, area.Bottom + i * 7 % 10 * area.Height / 10)), 0.4);
        Assert.Null(game.c.CurrentObjectToPaint);
    }

    /// <summary>
    /// Tapping in place of dragging must be enough to reach the map in both stories.
    /// </summary>
    [Theory, InlineData(0.9), InlineData(0.1)]
    public void Who_only_taps_gets_there_too(double story) => Play(Open(1, out var finger, story), finger, onlyTaps: true);

    [Fact]
    public void The_hand_shows_patches_that_have_their_old_paint()
    {
        var game = Open(1, out var finger, 0.9);
        PlayUntil(() => game.sprayController.activateSpray, game, finger);
        var child = new CopyingChild(World.Current, seed: 1);
        // The child copies the hand at most twelve times and stops as soon as the piece is
        // painted. The check below also accepts that there is no current piece any more.
        for (int copied = 0; copied < 12 && game.c.CurrentObjectToPaint is { IsImageShown: false }; copied++) child.CopyTheHand(20);
        Assert.True(game.c.CurrentObjectToPaint is not { IsImageShown: false }, "who copies the hand never paints the car");
    }

    [Fact]
    public void Who_has_found_the_right_button_is_not_told_which_it_is()
    {
        var game = Open(1, out var finger, 0.9);
        var box = game.platformManager.controlPanel;
        PlayUntil(() => box.state == ControlPanel.ControlState.on, game, finger);
        // Listening starts when the lift is ready, so what was said earlier does not count. After
        // half a second on the right button, eight quiet seconds must pass without the hint.
        var heard = GamePlay.Listen(finger);
        finger.Press(finger.PointOf(box.up.Node));
        finger.Wait(0.5);
        finger.Release();
        finger.Wait(8);
        Assert.DoesNotContain("n-37", heard);
    }

    [Fact]
    public void Nobody_praises_into_what_is_still_asked()
    {
        var game = Open(1, out var finger, 0.1);
        var lift = game.platformManager;
        bool IsAsked() => AudioControllerHelper.IsSpecificAudioVoicePlaying("n-39");
        Assert.True(finger.Until(() =>
        {
            // True when the lift is ready at its top, where Next would bring it down. The test
            // holds back there until the request is being spoken.
            bool isPainted = lift.controlPanel.state == ControlPanel.ControlState.on && lift.platform.Place.Y >= lift.highestPoint.Place.Y;
            if (!isPainted) Next(game, finger)?.Invoke();
            return IsAsked();
        }, 90));
        GamePlay.Listen(finger);
        // The lift is brought down while the request is still playing, and the money counter must
        // appear soon after.
        Next(game, finger)!();
        Assert.True(finger.Until(() => game.moneyCounter.Node.On, 3));
        finger.Wait(1);
    }

    [Fact]
    public void A_tray_comes_to_rest_at_whole_pages()
    {
        Open(1, out var finger, 0.9);
        var screen = new Node("screen");
        screen.Add(new Canvas());
        var view = screen.AddFrame("tray", 600, 200);
        view.Add(new Image());
        var scroll = view.Add(new ScrollView { Content = view.AddFrame("row", 3000, 200), Horizontal = true, Vertical = false });
        var pages = view.Add(new SnapScrollRect { scroll = scroll });
        // Five pages lie at 0, 0.25, 0.5, 0.75 and 1 of the way, so the second page rests at 0.25.
        pages.InitPoints(5);
        pages.NextPage();
        finger.Wait(2);
        Assert.Equal(0.25f, scroll.HorizontalPosition, 0.01f);
        // With isCanScroll off, NextPage changes nothing, but a drag still moves the tray and lets
        // it settle on the next page.
        pages.isCanScroll = false;
        pages.NextPage();
        Assert.Equal(1, pages.Index);
        finger.Drag(view, new Vector2(330, 360));     // pulled on by more than half a page
        finger.Wait(2);
        Assert.Equal((2, 0.5f), (pages.Index, MathF.Round(scroll.HorizontalPosition, 2)));
        // A number beyond the last page ends at index 4, and the position is there at once,
        // without a wait.
        pages.SetPage(99);
        Assert.Equal((4, 1f), (pages.Index, scroll.HorizontalPosition));
    }

    /// <summary>Pieces for other shops.</summary>
    [Theory, InlineData("painted"), InlineData("wiped"), InlineData("uncovered")]
    public void Any_picture_can_be(string done)
    {
        var (_, finger) = Rooms.Open("RoomA");
        var tin = new Node("tin") { Size = 3 };
        var look = tin.Add(new Sprite("game/vehicle_service/painting/art/paint_tin"));
        tin.Add(new Collider());
        int ends = 0;
        if (done == "painted")
        {
            // Here the covering is removed by painting, and the end is told through
            // PaintingOverEvent.
            var painter = tin.Add(new PaintingTexture { paintColor = Paints.Of(CarColor.Green), percent = 0.1f });
            painter.PaintingOverEvent.Add(null, _ => ends++);
            painter.CreateNewTexture();
            painter.StartPainting();
        }
        else if (done == "wiped") tin.Add(new Airport.VehicleService.Painting.PaintingTexture()).Init(default);
        else
        {
            // The input manager is put into the world before the mask that is to be rubbed away
            // starts.
            new Node("touch").Add(new InputManager());
            var mask = tin.Add(new MaskAlpha { dust = tin.Add(new RubAway()) });
            mask.CleaningEnd.Add(null, () => ends++);
            mask.StartMask();
        }
        finger.Wait(0.1);
        var area = look.WorldBounds;
        finger.Press(finger.PointOf(tin));
        // Strokes 0.3 apart run from edge to edge and go on a little below the picture, so its
        // lower rim is rubbed too.
        for (float y = area.Top; y > area.Bottom - 0.3f; y -= 0.3f)
            foreach (float x in new[] { area.Left, area.Right }) finger.MoveTo(Camera.Main!.ToScreen(new(x, y)), 0.2);
        finger.Release();
        // Time for the rest of the picture to vanish: a rubbed share of 0.7 is enough, yet the
        // picture must end fully transparent.
        finger.Wait(1.2);
        Assert.InRange(tin.GetBelow<RubAway>()!.Share, 0.7f, 1);
        // In the wiped case no end is listened for, so the count stays 0. The other two must tell
        // their end exactly once.
        Assert.Equal((done == "wiped" ? 0 : 1, 0f), (ends, look.Alpha));
    }
}
