using Airport.Cabin;

namespace Airport.DemandingPassenger;

/// <summary>The classic calls, at night: a lamp over the seat can be tapped, and things on a tray.</summary>
[SceneContent(Scenes.HarmfulClient, Set = ContentSet.Classic, Folder = "cabin/demanding_passenger")]
sealed class ClassicDemandingPassengerScene : MiniGameScene
{
    static readonly string[] things = ["burger", "milk", "blanket", "magazine", "doll"];

    protected override float CameraSize => 4;

    protected override void BuildGame()
    {
        View.Node.Place = new(1, -2.25f);
        var set = new ClassicServiceSet(View.Node, "windows_night", stewardess: 7);
        set.Cabin.Shade(new(0xFFDCD6F0));
        MyPassangerHarmful[] people = [.. set.Passengers.Select((person, i) =>
            person.Node.Add(new MyPassangerHarmful { personBase = person, wishSpriteRenderer = set.AddWish(i), _alarm = BuildAlarm(set.Cabin, i) }))];
        TrolleyThing[] onTray = [.. things.Select((thing, i) => set.AddThing(thing, (i - 2) * 1.8f, 1.05f))];
        Add("Game", new HarmfulGameController
        {
            view = View, stewardess = set.Stewardess, things = onTray, toy = onTray[^1],
            rows = [.. Enumerable.Range(0, 3).Select(pair => set.Row(pair, people))],
        });
    }

    /// <summary>Over the head, which leans back behind the middle of the seat.</summary>
    static Alarm BuildAlarm(CabinSet cabin, int seat)
    {
        float x = cabin.Seats[seat].Node.LocalPosition.X - (CabinSeat.IsClose(seat) ? 0.6f : 0.3f);
        var (lamp, faces) = CallLamp.Add(cabin, x, 2.1f, "lamp:yellow", "lamp:red");
        lamp.Add(new Collider { Radius = 0.6f });
        lamp.Add(new KeepsInSight { margin = 1.6f });       // not under the button
        return lamp.Add(new Alarm { _listLamps = faces });
    }
}
