/*
 * Checks the parts that the service games share, mostly on small nodes built by hand instead of a
 * full game. Start brings up a world without drawing and waits for a plain scene; the tests then
 * add what they need, such as Hall, a manager that only writes down its calls, and Car, a
 * customer's car with two shapes. They cover the saved state of the plane that was sent, the car's
 * way in and out, its look, and the spoken greeting and reminders.
 */
using Airport.VehicleService;
using Airport.VehicleService.Painting;

namespace Tests;

/// <summary>What all service games rely on: the end of a job, the customers' cars and whoever serves them.</summary>
public class ServiceFrameTests
{
    static Finger Start(string scene = "RoomA")
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = scene });
        var finger = new Finger(world);
        Assert.True(finger.Until(() => world.Scenes.Active.Name == scene, 2));
        return finger;
    }

    /// <summary>
    /// Only the number and the state matter to these tests; the other values are the same for all
    /// planes.
    /// </summary>
    static PlaneData Plane(int id, PlaneState state) => new(id, 1, 2.5f, (int)state, 77);

    /// <summary>
    /// Planes are written as number:state with spaces between. In the second row both planes
    /// numbered 7 are committed, whatever their state was; in the third the plane sent is not in
    /// the list, and nothing changes.
    /// </summary>
    [Theory]
    [InlineData(7, "7:Repair 8:Waiting", "7:Committed 8:Waiting")]
    [InlineData(7, "7:Repair 8:Landing 7:Flying", "7:Committed 8:Landing 7:Committed")]
    [InlineData(5, "7:Repair", "7:Repair")]
    [InlineData(0, "7:Repair", "7:Repair")]
    [InlineData(7, "", "")]
    public void The_plane_that_was_sent_is_looked_after(int sent, string before, string after)
    {
        var finger = Start();
        var saved = World.Current.Saved;
        // With 0 the key is not written at all, which stands for a game that was started without a
        // plane.
        if (sent > 0) saved.Set(SentPlane.Key, sent);
        JSONSerializator.SavePlanes([.. before.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(p => p.Split(':')).Select(p => Plane(int.Parse(p[0]), Enum.Parse<PlaneState>(p[1])))]);

        var win = new Node("win", on: false);
        var end = new Node("end").Add(new NewSaveStatus { winer = win });
        end.PlaneNewStatus();
        Assert.True(win.On);
        Assert.Equal(after, string.Join(' ', JSONSerializator.GetSavedPlanes().Select(p => $"{p.planeId}:{(PlaneState)p.planeState}")));

        // The plane is put back to another state to show that a second call no longer touches the
        // saved list.
        JSONSerializator.SavePlanes([Plane(7, PlaneState.Landing)]);
        end.PlaneNewStatus();       // once only
        Assert.Equal((int)PlaneState.Landing, JSONSerializator.GetSavedPlanes().Single().planeState);
        // The win picture has to stay for a while: after 0.9 seconds no level may be loading yet,
        // but the map must come within the next five.
        finger.Wait(0.9);
        Assert.False(SceneLoader.IsLoadingLevel());
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 5));
    }

    /// <summary>
    /// Writes down the two calls that the car's way leads to: Init as next and MakeOrder as parked.
    /// It puts itself into instance on waking, which is how Hall.Instance finds it.
    /// </summary>
    sealed class Hall : GameManagerBase<Hall>
    {
        public readonly List<string> heard = [];
        protected override void OnWake() => instance.Value = this;
        public override void Init() => heard.Add("next");
        public override void CarMoveAway() { }
        public override void MakeOrder() => heard.Add("parked");
        public override void ControllerHandler(SpriteTouchHandler obj) { }
    }

    /// <summary>Two shapes to choose from, without a picture: slots are all that counts here.</summary>
    static CarBase Car()
    {
        CarSkeleton Shape(string name, Node car)
        {
            var node = new Node(name, car);
            var body = new Node("body", node);
            // Each slot is a child named after its detail, because the paint is looked up by that
            // name below the body.
            foreach (string slot in CarBase.WholeDetails.Concat(CarBase.BrokenDetails)) new Node(slot, body).Add(new Sprite("game/vehicle_service/frame/art/car_mini"));
            return node.Add(new CarSkeleton { look = "game/vehicle_service/frame/art/car_mini", body = body });
        }
        Node At(string name, float x) => new(name) { Place = new(x, -3) };
        var car = new Node("car");
        CarSkeleton[] shapes = [Shape("round", car), Shape("long", car)];
        // Twelve units at speed 6 take two seconds each way. The waits in the test of the car's
        // way are chosen around that: 0.5 and 3 seconds to arrive, 2.2 to leave.
        return car.Add(new CarBase { carTransform = car, carAnimation = shapes[0], shapes = shapes, start = At("start", -12), parking = At("parking", 0), finish = At("finish", 12), speed = 6 });
    }

    [Fact]
    public void A_car_comes_once_and_leaves_once()
    {
        var finger = Start();
        var car = Car();
        var hall = new Node("hall").Add(new Hall { car = car });
        Assert.Same(hall, Hall.Instance);
        hall.Node.On = false;       // who steps out for a moment does not hear everything twice afterwards
        hall.Node.On = true;
        finger.Wait(0.1);
        Assert.Equal(-12, car.Node.Place.X);

        car.GetCar();
        Assert.Equal("Riding", car.carAnimation.Current);
        finger.Wait(0.5);
        car.GetCar();               // asked twice: one way
        finger.Wait(3);
        Assert.Equal(["parked"], hall.heard);
        Assert.Equal(0, car.Node.Place.X, 0.01f);
        Assert.Null(car.carAnimation.Current);      // it has stopped

        // The callback adds to a text, so a second call would show as 1212. The expected 12 proves
        // one call, made at the finish before the car is set back to its start at -12.
        string left = "";
        car.MoveAway("RidingBack", () => left += car.Node.Place.X);
        finger.Wait(2.2);
        Assert.Equal((-12f, "12"), (car.Node.Place.X, left));
        Assert.Equal(["parked", "next"], hall.heard);
    }

    [Theory, InlineData(Scenes.TireService, "hp-046"), InlineData(Scenes.WashCar, "n-40"), InlineData(Scenes.CleanService, "hp-471")]
    public void A_child_that_waits_is_asked_again(Scenes scene, string line)
    {
        var (_, finger) = ServiceVisit.Open(scene, 1);
        GamePlay.IsSaid(finger, line, 15);
        GamePlay.IsAskedAgain(finger, line);
    }

    [Theory]
    [InlineData(7, 0, "round", 1.25f)]
    [InlineData(0, 6, "long", 1.2f)]        // by its own number
    [InlineData(0, 0, "round", 1)]          // nobody was sent: as the scene has placed it
    [InlineData(12, 0, "round", 1)]
    public void A_car_looks_like_its_plane(int sent, int number, string shape, float size)
    {
        Start();
        // Here 0 is really stored, and it must count as nobody sent.
        World.Current.Saved.Set(SentPlane.Key, sent);
        var car = Car();
        // Leaves one shape on, so that the search for the single visible one below has a clear
        // answer.
        foreach (var other in car.shapes.Skip(1)) other.Node.On = false;
        var unpainted = Paint(car);
        car.InitSkinPlane(number);
        Assert.Equal((shape, size), (car.shapes.Single(s => s.Node.On).Node.Name, car.Node.Size));
        // Compares two yes-or-no values: rows with size 1 must keep the old paint, all others must
        // change it. So 7 with size 1.25 has to give a different door picture.
        Assert.Equal(size == 1, unpainted == Paint(car));

        var before = Paint(car);
        // A colour name that is not known must leave the paint as it is, without an error.
        car.SetColor("mauve");
        Assert.Equal(before, Paint(car));
        car.SetColor("red");
        Assert.NotEqual(before, Paint(car));
    }

    /// <summary>
    /// The door stands for the whole car. It is read from the current carAnimation, so a change of
    /// shape is followed.
    /// </summary>
    static Picture? Paint(CarBase car) => car.carAnimation.body.Find(CarBase.door)!.Need<Sprite>().Picture;

    [Theory]
    [InlineData(Scenes.Painting, true), InlineData(Scenes.WashCar, false)]
    public void A_scene_without_a_hello_goes_on_at_once(Scenes scene, bool speaks)
    {
        var finger = Start();
        bool goesOn = false;
        Hall.PlayAudio(scene, () => goesOn = true);
        finger.Wait(0.1);
        // After a tenth of a second a scene with a greeting must still be speaking, while one
        // without must have gone on already. In the end both have to go on.
        Assert.Equal(speaks, !goesOn);
        Assert.True(finger.Until(() => goesOn, 10));
    }
}
