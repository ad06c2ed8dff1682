/*
 * Plays the workshop, where a car's engine is mended through several views: the hall, the engine,
 * the gears and the pipes. Next looks at which view is open and returns one useful step, or null
 * while there is nothing to do but watch. Play asks it again after each step, until the job is
 * done or a test's own condition holds. Tests add clumsy moves, use taps only, or choose the
 * broken part and the puzzle level. The remaining ones go by hand through single rules, such as
 * which gear a pin takes, when the request is repeated and how a dented car is repaired.
 */
using Airport.VehicleService;
using Airport.VehicleService.Workshop;

namespace Tests;

public class WorkshopTests
{
    static GameManager Open(string broken, int seed, out Finger finger)
    {
        (_, finger) = ServiceVisit.Open(Scenes.Workshop, seed);
        // Chosen right after opening and before any wait, so it is in place before the visit goes
        // on.
        GameSettings.SetBrokenEngineDetail(broken);
        return GamePlay.Controller<GameManager>(World.Current);
    }

    /// <summary>Something that can be done now, in any order; null: the child can only watch.</summary>
    /// <param name="onlyTaps">It taps what wants to be dragged.</param>
    static Action? Next(GameManager game, Finger finger, Random chance, bool onlyTaps)
    {
        // Only builds the step; nothing moves until Play runs it.
        Action Bring(Node thing, Node goal) => () =>
        {
            if (onlyTaps) finger.Tap(thing);
            else finger.Drag(thing, goal);
        };
        var (hall, engine, gears, wires) = (game.carRepairsManager, game.brokenMotorManager, game.cogwheelManager, game.pipingManager);
        // The views are asked in a fixed order, and an open one settles the answer. The engine's
        // parts are looked at only when hall, gears and pipes are all closed.
        if (hall.Node.On) return hall.ButtonFixMotor.Node.On ? () => finger.Tap(hall.ButtonFixMotor.Node) : null;
        if (gears.Node.On)
        {
            var free = gears.Node.GetAll<AxisController>().Where(a => a.ActiveCogwheel == null).ToArray();
            if (free.Length == 0) return null;
            // The pin is drawn at random so that the order differs from seed to seed; the gear is
            // then the first of the same colour.
            var pin = free[chance.Next(free.Length)];
            return Bring(gears.cogwheelsControllers.First(g => g.colour == pin.colour).Node, pin.Node);
        }
        if (wires.Node.On)
        {
            var wrong = wires.Node.GetAll<PipingController>().Where(p => !p.pipingInfo.RightPosition).ToArray();
            return wrong.Length == 0 ? null : () => finger.Tap(wrong[chance.Next(wrong.Length)].Node);
        }
        foreach (var button in new[] { engine.fixMotor, engine.fixWire })
            if (button.Node.On) return () => finger.Tap(button.Node);
        // An old part can go only when the bin has arrived at its visible place; until then the
        // answer is to wait.
        if (Array.Find(engine.details, d => d.PlayPazleGame && !d.Hide) is { } old)
            return engine.trashcan.Node.Place == engine.trashcan.VisiblePosition.Place ? Bring(old.Node, engine.trashcan.Node) : null;
        // A hidden part leaves a gap. Its replacement is the panel button with the same name,
        // usable once the panel has risen above -1.
        if (Array.Find(engine.details, d => d.Hide) is { } gone)
            return engine.panel.panelRectTransform.Frame!.Position.Y > -1 ? Bring(engine.buttons.First(b => b.DetailID == gone.detailName).Node, gone.glow) : null;
        // Last come the bottles: one that is not in position yet and whose cap is showing is
        // brought to that cap.
        return Array.Find(engine.waterOilManager.bottles, b => b is { AtPosition: false, cap.On: true }) is { } bottle ? Bring(bottle.Node, bottle.cap) : null;
    }

    static void Play(GameManager game, Finger finger, Random chance, Action? beforeEach = null, bool onlyTaps = false, Func<bool>? until = null)
    {
        // The steps are played inside the awaited condition. Returning false after each one makes
        // the next be worked out from the state it left behind.
        Assert.True(finger.Until(() =>
        {
            if (NewSaveStatus.Instance is not { nextlevel: true } || until?.Invoke() == true) return true;
            if (Next(game, finger, chance, onlyTaps) is not { } step) return false;
            beforeEach?.Invoke();
            step();
            return false;
        }, 200), "the engine is never mended");
    }

    [Theory]
    [InlineData("motor", 0), InlineData("motor", 1), InlineData("motor", 2), InlineData("battery", 0), InlineData("battery", 1), InlineData("battery", 2)]
    [InlineData("filter1", 0), InlineData("filter2", 0), InlineData("water1", 0), InlineData("water2", 0)]
    public void Every_engine_is_mended_in_any_order(string broken, int level)
    {
        for (int seed = 0; seed < 4; seed++)
        {
            var game = Open(broken, seed, out var finger);
            int puzzles = 0, forgotten = 0;
            // The level is set when the puzzle is called for, so each theory row plays the one it
            // names.
            game.brokenMotorManager.CogwheelGame.Add(null, () => { puzzles++; game.cogwheelManager.SetLevel(false, level); });
            game.brokenMotorManager.PipingGame.Add(null, () => { puzzles++; game.pipingManager.SetLevel(false, level); });
            var drinks = game.brokenMotorManager.waterOilManager;
            // Counted at the moment the bottles are finished.
            drinks.WaterOilGameOverEvent.Add(null, () => forgotten = drinks.bottles.Count(b => b.place.On));
            Play(game, finger, new(seed));
            // Motor and battery lead to one puzzle, the filters and the water to none.
            Assert.Equal((broken is "motor" or "battery" ? 1 : 0, 0), (puzzles, forgotten));        // no bottle stays under the hood
            ServiceVisit.EndsOnTheMap(finger);
            World.Current.Close();
        }
    }

    /// <summary>Wrong parts, gears on taken pins, things let go anywhere, buttons tapped twice, and pauses between.</summary>
    [Fact]
    public void A_clumsy_child_gets_there_too()
    {
        foreach (string broken in GameSettings.details)
        {
            var game = Open(broken, 3, out var finger);
            Component[] views = [game.carRepairsManager, game.brokenMotorManager, game.cogwheelManager, game.pipingManager];
            int ends = 0, bottles = 0;
            game.brokenMotorManager.GameOverEvent.Add(null, () => ends++);
            game.brokenMotorManager.waterOilManager.PanelShowed.Add(null, () => bottles++);
            // One seeded source serves both the pauses and the moves, so a failing run can be
            // repeated.
            var chance = new Random(5);
            finger.OnFrame = () => GamePlay.SometimesPause(World.Current, chance);
            Play(game, finger, chance, () =>
            {
                var things = views.SelectMany(v => v.Node.GetAll<IPress>()).OfType<Component>().ToArray();
                if (things.Length == 0) return;
                // Both are drawn from the same list and may be the same thing. Half of the drags
                // end on the goal, the others at a random point.
                var (thing, goal) = (things[chance.Next(things.Length)].Node, things[chance.Next(things.Length)].Node);
                finger.Drag(thing, chance.Next(2) == 0 ? finger.PointOf(goal) : new Vector2(chance.Next(100, 1200), chance.Next(100, 600)));
                // The drag itself may have put the thing away, so it is tapped only if it is still
                // there.
                if (thing.IsActive) finger.Tap(thing);
            });
            // Doubled taps and stray drags must not set off either event a second time.
            Assert.Equal((1, 1), (ends, bottles));
            ServiceVisit.EndsOnTheMap(finger);
            World.Current.Close();
        }
    }

    [Fact]
    public void Who_only_taps_mends_the_engine_too()
    {
        var game = Open("motor", 1, out var finger);
        Play(game, finger, new(1), onlyTaps: true);
        ServiceVisit.EndsOnTheMap(finger);
    }

    [Fact]
    public void A_new_part_that_goes_to_its_place_by_itself_arrives_though_a_finger_grabs_at_it()
    {
        var game = Open("filter1", 1, out var finger);
        var (engine, part) = (game.brokenMotorManager, game.brokenMotorManager.newDetail);
        // Stops as soon as the panel with the new parts is up, and leaves the part itself to the
        // taps below.
        Play(game, finger, new(1), until: () => engine.panel.panelRectTransform.Frame!.Position.Y > -1);
        Assert.True(finger.Until(() =>
        {
            finger.Wait(0.3);
            finger.Tap("new filter1");
            return part.IsSent;
        }, 5));
        // Grabs at the part while it is on its way and pulls it elsewhere; it must still fill the
        // gap within a second.
        finger.Drag(part.Node, new Vector2(640, 700));
        Assert.True(finger.Until(() => engine.details.All(d => !d.Hide), 1), "it hangs in the air");
    }

    [Fact]
    public void A_pin_takes_one_gear_and_only_of_its_colour()
    {
        var game = Open("motor", 1, out var finger);
        Assert.True(finger.Until(() => game.carRepairsManager.ButtonFixMotor.Node.On));
        finger.Tap(game.carRepairsManager.ButtonFixMotor.Node);
        finger.Tap("button_gears");
        var gears = game.cogwheelManager;
        gears.SetLevel(false, 0);
        Assert.True(finger.Until(() => gears.Node.On, 5));
        finger.Wait(0.2);
        // Three taps where there is nothing to press are enough to bring the hand.
        for (int tap = 0; tap < 3; tap++) finger.TapAt(new(640, 20));
        Assert.True(GamePlay.Tutorial(World.Current, finger, 1) != null, "nobody shows that gears are dragged");
        void Drop(string gear, string pin)
        {
            finger.Drag(gear, pin);
            finger.Wait(1.5);
        }
        // First a wrong colour on a free pin, then the right gear, then the wrong one on the same
        // pin, now taken.
        Drop("blue_2", "pin red_1");
        Drop("red_1", "pin red_1");
        Drop("blue_2", "pin red_1");
        var blue = gears.cogwheelsControllers.Single(g => g.Node.Name == "blue_2");
        // The refused gear must be back at its place in the tray, at its size there.
        Assert.Equal((-1.95f, 0.55f), (blue.Node.Place.X, blue.Node.Size));
        var pins = gears.Node.GetAll<AxisController>().ToArray();
        Assert.Equal([false, true, false], pins.Select(p => p.ActiveCogwheel != null));
        Assert.Equal(0, pins[1].gear.speed);        // nothing drives it yet

        Drop("yellow_2", "pin yellow_2");
        // Two gears that mesh turn at speeds in the ratio 10 to 15 and in opposite directions: at
        // 3 for the first pin the second has 2.
        Assert.Equal(pins[0].gear.speed * 10 / 15, pins[1].gear.speed, 0.001f);
        Assert.NotEqual(pins[0].gear.turnLeft, pins[1].gear.turnLeft);
    }

    [Fact]
    public void A_child_that_waits_is_asked_again()
    {
        var game = Open("motor", 1, out var finger);
        Assert.True(finger.Until(() => game.carRepairsManager.ButtonFixMotor.Node.On, 15));
        finger.Wait(8);
        // The finger stays down while the request is awaited, so a touch on empty floor must not
        // hold it back for long.
        finger.Press(new Vector2(640, 20));     // on the floor, where nothing is
        bool IsAsked() => AudioControllerHelper.IsSpecificAudioVoicePlaying("n-42");
        Assert.False(IsAsked());
        Assert.True(finger.Until(IsAsked, 6));
        finger.Release();
        finger.Tap(game.carRepairsManager.ButtonFixMotor.Node);
        // Leaves time for a request that has already begun to end; after that it must stay away.
        finger.Wait(6);
        Assert.False(finger.Until(IsAsked, 20));
    }

    /// <summary>Cars have no dents today; one that has gets new pieces, and that ends the visit.</summary>
    [Fact]
    public void A_dented_car_gets_new_pieces()
    {
        var game = Open("motor", 1, out var finger);
        var car = game.carRepairsManager.cars[0];
        var body = game.carRepairsManager.Node.Need<BodyRepair>();
        DetailsController Piece(DetailType type) => car.brokenDetails.Single(d => d.type == type);
        // Both flags are set on each piece: it is damaged and still sits on the car, so it has to
        // be thrown away before a new one fits.
        foreach (var type in new[] { DetailType.hood, DetailType.door }) Piece(type).broken = Piece(type).onCar = true;
        Assert.True(finger.Until(() => body.trashcan.Node.Place == body.trashcan.VisiblePosition.Place, 15));
        Assert.False(game.carRepairsManager.ButtonFixMotor.Node.On);        // one task at a time
        finger.Drag(Piece(DetailType.door).Node, new Vector2(300, 100));        // beside the bin: it goes home
        finger.Wait(2);
        foreach (var type in new[] { DetailType.hood, DetailType.door })
        {
            finger.Drag(Piece(type).Node, body.trashcan.Node);
            finger.Wait(0.3);
            Assert.False(Piece(type).onCar);
        }
        finger.Wait(2);
        void Fit(string icon, DetailType place)
        {
            // Aims at where the piece belongs, not at where its node is now, since the old piece
            // has been carried to the bin.
            finger.Drag(body.ButtonsDetails.Single(b => b.DetailID == "car1-" + icon).Node, Camera.Main!.ToScreen(Piece(place).StartPosition));
            finger.Wait(0.5);
        }
        Fit("roof", DetailType.roof);       // that one is whole
        Fit("door", DetailType.door);
        Fit("door", DetailType.hood);
        // The door dropped on the hood's place must leave the hood broken, while the door itself
        // is mended.
        Assert.Equal((true, false), (Piece(DetailType.hood).broken, Piece(DetailType.door).broken));
        Fit("hood", DetailType.hood);
        Assert.False(car.smoke.IsPlaying);
        ServiceVisit.EndsOnTheMap(finger);
    }
}
