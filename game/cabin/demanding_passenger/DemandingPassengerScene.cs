using Airport.Cabin;

namespace Airport.DemandingPassenger;

/// <summary>Ding-dong! In the evening somebody wants a blanket, a doll, a glass of milk.</summary>
[SceneContent(Scenes.HarmfulClient, Folder = "cabin/demanding_passenger")]
class DemandingPassengerScene : MiniGameScene
{
    protected override float CameraSize => 4.4f;

    protected CabinSet Cabin { get; private set; } = null!;

    protected override void BuildGame() => BuildCalls();

    protected GamePassengerStuffController BuildCalls()
    {
        var set = new ServiceSet(new(6.9f, -0.35f), "windows_sunset", Art("thing_trolley"), stewardess: 12.8f, ahead: 3.53f);
        Cabin = set.Cabin;
        return Add("Game", new GamePassengerStuffController
        {
            view = View, stewardess = set.Stewardess, stewardessInitialPlaceWalkPoints = set.WayBack,
            things =
            [
                set.AddThing("burger", -1.24f, 2.45f, 0.95f), set.AddThing("doll", 0, 2.5f, 0.93f), set.AddThing("milk", 1.22f, 2.5f, 0.93f),
                set.AddThing("blanket", -0.85f, 1.07f, 1), set.AddThing("magazine", 0.85f, 1.12f, 0.88f),
            ],
            movableStuff = BuildFlyingThing(),
            row2Point = set.Stops[1], row3Point = set.Stops[0],
            passengerStuffPeople = [.. set.Passengers.Select((person, i) => person.Node.Add(new PassengerStuffPerson
            {
                personBase = person, wishSpriteRenderer = set.Cabin.AddWish(i), passengerRow = (PassengersRow)(2 - i / 2),
                wishAlarm = CallLamp.Add(set.Cabin, set.Cabin.Seats[i].Node.LocalPosition.X, 2.66f, "lamp:orange").Lamp,
            }))],
        });
    }

    Sprite BuildFlyingThing()
    {
        var thing = Place("flying thing");
        thing.On = false;
        return thing.Add(new Sprite { Layer = CabinSet.Front, Order = 10 });
    }
}
