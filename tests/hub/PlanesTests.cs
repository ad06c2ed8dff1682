/*
 * Plays the airfield through AirfieldVisit and a simulated finger, and checks what becomes of
 * planes, tracks, service cars and coins. Some tests follow planes from landing to take-off,
 * partly under random tapping; others leave the field, end the run or write saved records by hand,
 * and compare what stands there on return. Those about saving share one temporary folder through
 * Visit and Keep. The controllers are reached through static instances, so values of one visit
 * have to be read before the next one is opened.
 */
namespace Tests;

public sealed class PlanesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("planes").FullName;
    readonly List<World> played = [];
    /// <summary>
    /// Seconds since 1970, as the saved records count them; a record stamped noon - 10 is ten
    /// seconds old when a visit begins.
    /// </summary>
    static readonly long noon = (long)(GamePlay.Noon - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>
    /// Opens the field on the shared folder, so a second call within a test acts as a new start of
    /// the program with what the first one has saved.
    /// </summary>
    AirfieldVisit Visit(int seed)
    {
        if (played.Count > 0) played[^1].Saved.Save();      // a slow disk must not bring older values back over newer ones
        var visit = new AirfieldVisit(seed, folder);
        played.Add(visit.World);
        return visit;
    }

    /// <summary>
    /// The saves must come before the delete. An older world may write over a newer one here, as
    /// the folder goes next.
    /// </summary>
    public void Dispose()
    {
        foreach (var world in played) world.Saved.Save();       // nobody writes any more
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData(PlaneButtonType.Refuling, PlaneState.Refuling), InlineData(PlaneButtonType.LoadPass, PlaneState.LoadingPass)]
    public void A_plane_lands_is_helped_leaves_and_pays(PlaneButtonType wish, PlaneState task)
    {
        var visit = new AirfieldVisit(4);
        var finger = visit.Finger;
        bool Busy() => wish == PlaneButtonType.Refuling ? !RefuelingController.Instance!.CarInGarage : !Map.LoadingPassengersController.Instance!.GetBusInStation;
        // A button that exists but is not active counts as null, so callers can wait for the
        // moment when it can be tapped.
        UIPlaneButton? Button(PlaneMap plane, PlaneButtonType type) => plane.PlaneCanvas.GetButton(type) is { Node.IsActive: true } b ? b : null;

        // it is called down by its button
        PlaneMap? plane = null;
        Assert.True(finger.Until(() => (plane = visit.Planes.instantiatedPlanes.Find(p => Button(p, PlaneButtonType.Land) != null && p.Node.Place.X < 14)) != null, 60));
        finger.Tap(Button(plane!, PlaneButtonType.Land)!.Node);
        Assert.Equal(PlaneState.Landing, plane!.State);
        var track = plane.CurrentTrack!;
        Assert.False(track.IsFree);
        Assert.True(finger.Until(() => plane.State == PlaneState.Repair, 20));
        // as if chance had drawn this wish
        plane.PlaneCanvas.DisableButtons();
        plane.PlaneCanvas.GetButton(wish)!.SetActive(true);
        finger.Wait(1);
        Assert.Equal(track.MiddleTrackPoint.Place.X, plane.Node.Place.X, 0.01);
        Assert.False(track.runwayFlashlights!.IsActive);

        finger.Tap(Button(plane, wish)!.Node);
        Assert.Equal((task, true), (plane.State, Busy()));
        double began = Time.Now;
        if (task == PlaneState.LoadingPass)
        {
            var first = Map.LoadingPassengersController.Instance!.characters.characters[0].Node;
            first.Place = new(-12, 0);      // where he got into the last plane
            Assert.True(finger.Until(() => first.On, 20));
            Assert.True(first.Turn == 180, "he walks backwards");
        }
        Assert.True(finger.Until(() => Button(plane, PlaneButtonType.TakeOff) != null, 100));
        // Fuel and passengers take the same DurationRefueling, in game time from the tap to the
        // take-off button.
        Assert.Equal(plane.PlaneEntity.DurationRefueling, Time.Now - began, 0.2);

        finger.Wait(0.5);
        finger.TapAt(Camera.Main!.ToScreen(plane.Node.Place));      // the plane itself does it, too
        finger.Wait(0.05);
        // Already 0.05 s after the tap the track is free and the reward is paid, not only when the
        // plane has gone.
        Assert.Equal((PlaneState.TakeOff, true, plane.PlaneEntity.reward), (plane.State, track.IsFree, CoinsController.Instance!.Coins));
        Assert.True(finger.Until(() => plane.State == PlaneState.Waiting, 30));
        Assert.True(finger.Until(() => !Busy(), 30));
        Assert.True(finger.Until(() => plane.State == PlaneState.ReadyToFly, 15));
        // Still the sum from the take-off: the way through Waiting back to ReadyToFly pays nothing
        // more.
        Assert.Equal(plane.PlaneEntity.reward, CoinsController.Instance.Coins);
    }

    [Fact]
    public void A_take_off_pays_also_when_the_field_was_left_during_the_last_one()
    {
        var visit = new AirfieldVisit(3);
        var finger = visit.Finger;
        for (int flight = 1; flight <= 2; flight++)
        {
            PlaneMap plane = visit.Planes.instantiatedPlanes.Find(p => p.idPlane == 2)!;
            Assert.True(finger.Until(() =>
            {
                // The condition also does the work: at each check it launches the plane if it is
                // ready and taps its first active button in view, which brings it down, through
                // its service and off again.
                if (plane.State == PlaneState.ReadyToFly) visit.Planes.LaunchPlane(plane, true);
                if (plane.PlaneCanvas.Buttons.FirstOrDefault(b => b.Node.IsActive && Camera.Main!.View.Contains(b.Node.Place)) is { } button) finger.Tap(button.Node);
                return plane.State == PlaneState.TakeOff;
            }, 400));
            finger.Wait(0.5);
            // One reward after the first flight, two after the second. The field is left while the
            // first take-off is still going on, and that must not make the second one count as
            // paid.
            Assert.Equal(flight * plane.PlaneEntity.reward, CoinsController.Instance!.Coins);
            GamePlay.GoTo(finger, Scenes.Menu);
            GamePlay.GoTo(finger, Scenes.MapNew);
            visit.Arrive();
        }
    }

    [Fact]
    public void Planes_can_still_be_called_down_after_half_an_hour()
    {
        var visit = new AirfieldVisit(2);
        visit.Finger.Wait(30 * 60);
        Assert.True(visit.Finger.Until(() => visit.Planes.instantiatedPlanes.Exists(p => p.PlaneCanvas.GetButton(PlaneButtonType.Land)!.Node.IsActive), 120));
    }

    [Fact]
    public void Half_an_hour_of_wild_tapping_keeps_the_field_alive()
    {
        var visit = new AirfieldVisit(1);
        int paid = 0;
        // Holds the planes now in TakeOff. Add is true only when a plane enters that state, so a
        // start that lasts a hundred frames is counted once; in any other state the plane is
        // removed and can count again.
        var started = new HashSet<PlaneMap>();
        // Begins at 0, so the first take-off, too, has to come within 240 s of game time.
        var lastStart = 0.0;
        visit.Finger.OnFrame = () =>
        {
            visit.TracksAgree();
            Assert.InRange(visit.Planes.countPlaneMap, 0, 4);
            foreach (var plane in visit.Planes.instantiatedPlanes)
                if (plane.State != PlaneState.TakeOff) started.Remove(plane);
                else if (started.Add(plane)) (paid, lastStart) = (paid + plane.PlaneEntity.reward, Time.Now);
            Assert.True(Time.Now - lastStart < 240, "no plane has taken off for minutes");
        };
        while (Time.Now < 30 * 60) visit.DoSomething();
        int present = AwardController.instance!.trigerClisk ? StoreController.Instance!.coinBonus : 0;      // the chest was tapped, too
        Assert.Equal(paid + present, CoinsController.Instance!.Coins);
        // Keeps the sum above from agreeing at zero: the tapping must really have sent planes off.
        Assert.InRange(paid, 500, 5000);
    }

    [Fact]
    public void Nothing_earned_is_lost_when_the_program_is_killed()
    {
        // The fixed seed gives the runs the same lengths each time, up to 90 s. All 25 share the
        // folder, so each one goes on with the coins and planes of the one before.
        var chance = new Random(7);
        for (int run = 0; run < 25; run++)
        {
            var visit = Visit(run);
            visit.TracksAgree();
            double end = Time.Now + chance.NextDouble() * 90;
            while (Time.Now < end) visit.DoSomething();
            int coins = CoinsController.Instance!.Coins;
            var busy = Standing(visit);

            // killed: the disk has its moment, but nobody gets a chance to put anything by
            visit.World.Saved.Save();
            var after = Visit(run);
            after.TracksAgree();
            Assert.Equal(coins, CoinsController.Instance!.Coins);
            Assert.Equal(busy, Standing(after));
        }
        // Gives sorted pairs of plane and track, such as (1, 0) for plane 1 on track 0. Only the
        // four states listed count; planes that are landing, leaving or away are not compared.
        static (int, int)[] Standing(AirfieldVisit visit) => [.. visit.Planes.instantiatedPlanes
            .Where(p => p.State is PlaneState.Repair or PlaneState.Refuling or PlaneState.LoadingPass or PlaneState.StandsStrip).Select(p => (p.idPlane, p.CurrentTrack!.ID)).Order()];
    }

    [Theory]
    [InlineData(5, true), InlineData(90, false)]
    public void The_fuel_car_waits_with_its_plane_while_the_child_plays_elsewhere(int seconds, bool isStillThere)
    {
        var visit = Visit(1);
        var finger = visit.Finger;
        Assert.True(finger.Until(() => visit.Plane(PlaneState.Repair) != null, 200));
        var plane = visit.Plane(PlaneState.Repair)!;
        plane.PlaneCanvas.DisableButtons();
        plane.PlaneCanvas.GetButton(PlaneButtonType.Refuling)!.SetActive(true);
        finger.Wait(0.5);
        finger.Tap(plane.PlaneCanvas.GetButton(PlaneButtonType.Refuling)!.Node);
        int track = plane.CurrentTrack!.ID, id = plane.idPlane;
        // Gives the car time to leave the garage and reach the plane before the field is left.
        finger.Wait(12);

        finger.Tap("home");
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.MainScene, 10));
        // the clock on the wall decides, not the one of the game
        var saved = JSONSerializator.GetSavedPlanes();
        // An older stamp looks like a longer absence: minus 90 stands for 90 s away without
        // playing them.
        foreach (var record in saved) record.globalCurentTime -= seconds;
        JSONSerializator.SavePlanes(saved);
        GamePlay.GoTo(finger, Scenes.MapNew);
        visit.Arrive();

        var back = visit.Planes.instantiatedPlanes.Single(p => p.idPlane == id);
        var car = RefuelingController.Instance!;
        Assert.Equal((track, PlaneState.Refuling), (back.CurrentTrack!.ID, back.State));
        // After 5 s the car is out and fully visible; after 90 s it is in the garage and its Alpha
        // is no longer 1. The plane is in Refuling both times.
        Assert.Equal((isStillThere, !isStillThere), (car.car.Node.Need<Sprite>().Alpha == 1, car.CarInGarage));
        Assert.True(finger.Until(() => car.CarInGarage, 70), "the car never comes home");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_plane_comes_back_served_from_its_game(bool killedMeanwhile)
    {
        var visit = Visit(4);
        Assert.True(visit.Finger.Until(() => visit.Plane(PlaneState.Repair) != null, 200));
        var plane = visit.Plane(PlaneState.Repair)!;
        int id = plane.idPlane, track = plane.CurrentTrack!.ID;
        plane.PlaneCanvas.DisableButtons();
        var wheel = plane.PlaneCanvas.GetButton(PlaneButtonType.TireService)!;
        wheel.Node.Need<ServiceController>().GoToScenes = Scenes.Menu;      // any scene can stand for the game
        wheel.SetActive(true);
        visit.Finger.Wait(0.5);
        visit.Finger.Tap(wheel.Node);
        Assert.True(visit.Finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.Menu, 10));

        // it is won
        var saved = JSONSerializator.GetSavedPlanes();
        // The tap must have stored the plane under PlaneId; Single throws unless exactly one
        // record has that number.
        saved.Single(p => p.planeId == visit.World.Saved.GetInt("PlaneId")).planeState = (int)PlaneState.Committed;
        JSONSerializator.SavePlanes(saved);
        PlaneMap back = null!;
        // Two rounds, because coming back once must not use up the won game: the second return has
        // to find Committed again.
        for (int again = 0; again < 2; again++)
        {
            visit.World.Saved.Save();
            if (killedMeanwhile) visit = Visit(5);
            else
            {
                GamePlay.GoTo(visit.Finger, Scenes.MapNew);
                visit.Arrive();
            }
            visit.Finger.Wait(0.5);
            back = visit.Planes.instantiatedPlanes.Single(p => p.idPlane == id);
            Assert.Equal((PlaneState.Committed, track), (back.State, back.CurrentTrack!.ID));
            if (again == 0 && !killedMeanwhile) GamePlay.GoTo(visit.Finger, Scenes.Menu);
        }
        visit.Finger.Tap(back.PlaneCanvas.GetButton(PlaneButtonType.TakeOff)!.Node);
        visit.Finger.Wait(0.5);
        Assert.Equal(back.PlaneEntity.reward, CoinsController.Instance!.Coins);
    }

    /// <summary>What is saved can come from anywhere. A record that fits stands where it says; the other planes fly in anew.</summary>
    [Theory]
    [InlineData("1 0 100 4", "1@0 Refuling")]
    [InlineData("1 0 100 4 | 2 0 100 4 | 1 3 100 9", "1@0 Refuling")]                   // one place twice, one plane twice
    [InlineData("6 2 100 9 | 3 1 100 4 | 4 4 100 6", "6@2 LoadingPass, 4@4 Repair")]    // a half below a large plane
    [InlineData("3 1 100 4 | 6 2 100 9", "3@1 Refuling")]
    [InlineData("6 0 100 4 | 1 2 100 4", "")]                                           // too large, too small
    [InlineData("99 0 100 4 | 1 17 100 4 | 2 1 100 44 | 3 0 100 2 | 4 1 1e30 4", "")]   // unknown plane, track, state; one in the air; no number
    [InlineData("1 0 100 5 | 2 1 100 8 | 3 3 -5 4", "1@0 StandsStrip!, 2@1 StandsStrip!, 3@3 Refuling!")]   // ready to leave
    [InlineData("1 0 100 7", "1@0 Committed")]                                          // its service game was won
    [InlineData("{", "")]
    [InlineData("{\"Planes\": 5}", "")]
    [InlineData("{\"Planes\": [5, null, {}, {\"planeId\": \"x\"}]}", "")]
    public void Saved_planes_are_believed_only_where_they_fit(string saved, string expected)
    {
        // Four numbers make one record: "1 0 100 4" is plane 1 on track 0 with 100 s left in state
        // 4, stamped noon. A text that starts with { is kept as it stands, to try broken JSON and
        // wrong shapes.
        string text = saved.StartsWith('{') ? saved : "{\"Planes\": [" + string.Join(",", saved.Split(" | ").Select(r => r.Split(' ')).Select(f =>
            $"{{\"planeId\": {f[0]}, \"runwayId\": {f[1]}, \"leftRefulingTime\": {f[2]}, \"planeState\": {f[3]}, \"globalCurentTime\": {noon}}}")) + "]}";
        Keep(text);
        var visit = Visit(1);
        // Lists the planes that stand on a track, with ! where take-off is offered. The earlier
        // record wins: once 6@2 is in place 3@1 is refused, and in the other order 6@2 is.
        Assert.Equal(expected, string.Join(", ", visit.Planes.instantiatedPlanes.Where(p => p is { CurrentTrack: not null, State: not PlaneState.Landing })
            .Select(p => $"{p.idPlane}@{p.CurrentTrack!.ID} {p.State}{(p.PlaneCanvas.GetButton(PlaneButtonType.TakeOff)!.Node.On ? "!" : "")}")));
        // Whatever the records say, each plane is there exactly once; a refused record does not
        // cost its plane.
        Assert.Equal(PlaneEntity.All.Select(p => p.Id), visit.Planes.instantiatedPlanes.Select(p => p.idPlane).Order());
        visit.TracksAgree();
    }

    /// <summary>
    /// With 35 s left, 10 s away leave 25. A stamp 10 s in the future leaves 25 as well, so the
    /// distance counts and not its sign. 60 s are more than 35, so null stands for finished. The
    /// huge 9999999 is not believed: 16 and the 20 s away make only 36.
    /// </summary>
    [Theory]
    [InlineData(35, 10, 25), InlineData(35, -10, 25), InlineData(35, 60, null), InlineData(9999999, -20, 16)]
    public void Time_goes_on_while_the_child_is_away(float left, int away, int? rest)
    {
        Keep($"{{\"Planes\": [{{\"planeId\": 1, \"runwayId\": 0, \"leftRefulingTime\": {left}, \"planeState\": 4, \"globalCurentTime\": {noon - away}}}]}}");
        var plane = Visit(1).Plane(PlaneState.Refuling)!;
        Assert.Equal(rest == null, plane.PlaneCanvas.GetButton(PlaneButtonType.TakeOff)!.Node.On);
        if (rest != null) Assert.Equal((double)rest, plane.PlaneCanvas.TimerController.CurrentTime, 0.5);
    }

    /// <summary>
    /// A readable older file wins over the value in saved.json, so plane 2 replaces plane 1; one
    /// that breaks off in the middle leaves plane 1. It is deleted in both cases.
    /// </summary>
    [Theory]
    [InlineData("{\"Planes\": [{\"planeId\": 2, \"runwayId\": 1, \"leftRefulingTime\": 5, \"planeState\": 6, \"globalCurentTime\": 1}]}", 2)]
    [InlineData("{\"Planes\": [{\"planeId\": 2,", 1)]
    public void The_older_file_counts_once_and_only_when_it_can_be_read(string old, int plane)
    {
        Keep("{\"Planes\": [{\"planeId\": 1, \"runwayId\": 0, \"leftRefulingTime\": 5, \"planeState\": 6, \"globalCurentTime\": 1}]}");
        string file = Path.Combine(folder, "Planes.json");
        File.WriteAllText(file, old);
        played.Add(new World(new() { Draws = false, Saved = GameRun.SavedIn(folder), Platform = new() { DataFolder = folder } }));
        Assert.Equal(plane, Assert.Single(JSONSerializator.GetSavedPlanes()).planeId);
        Assert.False(File.Exists(file));
        File.WriteAllText(file, "{\"Planes\": []}");
        // An empty list put there afterwards changes nothing: had it been read, no plane would be
        // left.
        Assert.Single(JSONSerializator.GetSavedPlanes());
    }

    /// <summary>
    /// Puts the records on the disk as if an earlier run had saved them, so it has to be called
    /// before the world that shall read them is made.
    /// </summary>
    void Keep(string planes)
    {
        var saved = new SavedValues(Path.Combine(folder, "saved.json"));
        saved.Set("PlanesData", planes);
        saved.Save();
    }
}
