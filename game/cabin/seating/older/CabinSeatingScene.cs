using System.Numerics;
using Airport.Cabin;
using Engine;
using ZUB;

namespace Airport.Seating;

/// <summary>The older boarding, on a winter morning: every seat can be tapped, and a cloud floats over the right one.</summary>
[SceneContent(Scenes.PassengerSeatingMiniGame, Set = ContentSet.Cabin, Folder = "cabin/seating")]
sealed class CabinSeatingScene : BoardingScene
{
    /// <summary>Who has which seat: the older games count their travellers in this order.</summary>
    static readonly PassengerName[] seats =
        [PassengerName.Father, PassengerName.Mother, PassengerName.Kavuk, PassengerName.Wumpo, PassengerName.Grandpa, PassengerName.Grandma];

    protected override float CameraSize => 5.1f;
    protected override float Outside => -13;

    protected override void BuildGame()
    {
        View.Node.Place = new(-0.3f, 0.25f);
        var cabin = new CabinSet(Vector2.Zero, Winter.Windows, boarding: true, kavuk: CabinSet.OlderKavuk);
        Winter.Decorate(cabin);
        Picture("door_winter", order: -29);
        foreach (var seat in cabin.Seats) seat.Node.Add(new Collider { Centre = new(-0.1f, 1.2f), Size = new(1.9f, 2.4f) });
        var shelves = BuildShelves(cabin);
        var door = cabin.Spot("door", -6);
        door.Add(new KeepsInSight { margin = 3.3f });       // the stewardess stands beside it
        Add("Game", new PassengersSeatingMiniGameLevelController
        {
            view = View,
            stewardess = cabin.AddStewardess(-7.8f),
            entryPoint = door,
            people = [.. seats.Select((name, i) => BuildPassenger(cabin, i, name, speed: 4))],
            places = [.. cabin.Seats.Select((_, i) => BuildPlace(cabin, i))],
            shelves = shelves,
            _labels = [.. shelves.Select(BuildLabel)],
            _listOfClouds = [.. new[] { "grey", "pink", "white" }.Select((look, i) => Picture("cloud_" + look, -5.6f - 2 * i, 1.59f, -37))],
        });
    }

    protected override string LaughOf(PassengerName name) => name switch
    {
        PassengerName.Wumpo => "smex Vumpi",
        PassengerName.Mother => "Smex mamu",
        PassengerName.Father => "Leo smex",
        PassengerName.Grandpa => "Smex dedushki",
        _ => "smex dzi2",
    };

    protected override SeatSign BuildSign(int i, Vector2 tip)
    {
        var cloud = Picture("cloud over seat " + i, Art("seat_cloud"), tip.X, tip.Y, 60, CabinSet.Front);
        (cloud.Size, cloud.On) = (0.9f, false);
        cloud.Add(new Collider());
        var ticket = BuildTicket(cloud, 1.22f);
        ticket.Node.Size = 0.9f;
        return cloud.Add(new CloudPromptObject { bottomOfTicketSpriteRenderer = ticket });
    }

    Sprite BuildLabel(Node shelf, int i)
    {
        var label = Place("label " + i, shelf.Place.X, 2.78f);
        label.Size = 0.28f;
        return label.Add(new Sprite { Order = -27, Alpha = 0.47f });
    }
}
