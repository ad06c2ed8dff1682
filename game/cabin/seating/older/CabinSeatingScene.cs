/*
 * Builds the winter boarding as a set of controllers on one "Game" node and gives the level
 * controller references to them. One number runs through it: seat i, chair i, traveller i and
 * cloud i belong together, and the character controller finds a traveller's chair by that number.
 * A tap on a cloud goes on to its chair, and the chair reports itself to the tap controller only
 * while clicking is allowed. The chairs need their colours before the character controller's
 * OnAwake, which copies them onto the tickets in the travellers' hands.
 */
using Airport.Cabin;
using AirportNew.AirportEnums;
using AirportNew.Character;
using AirportNew.PassangersSeatingsMiniGame.Character;

namespace Airport.Seating;

/// <summary>The older boarding, on a winter morning: every seat can be tapped, and a cloud floats over the right one.</summary>
[SceneContent(Scenes.PassengerSeatingMiniGame, Set = ContentSet.Cabin, Folder = "cabin/seating")]
sealed class CabinSeatingScene : BoardingScene
{
    /// <summary>Who has which seat: the older games count their travellers in this order.</summary>
    static readonly PassengerName[] seats =
        [PassengerName.Father, PassengerName.Mother, PassengerName.Kavuk, PassengerName.Wumpo, PassengerName.Grandpa, PassengerName.Grandma];

    protected override float CameraSize => 5.1f;
    /// <summary>
    /// Further out than the base's -11.3, because the camera size of 5.1 takes in more and
    /// travellers must wait out of sight.
    /// </summary>
    protected override float Outside => -13;

    protected override void BuildGame()
    {
        View.Node.Place = new(-0.07f, 0.25f);      // further left the widest windows would see behind the cabin
        var cabin = new CabinSet(Vector2.Zero, Winter.Windows, boarding: true, kavuk: CabinSet.OlderKavuk);
        Winter.Decorate(cabin);
        Picture("door_winter", order: -29);
        var door = cabin.Spot("door", -6);
        door.Add(new KeepsInSight { margin = 3.3f });       // the stewardess stands beside it
        var stewardess = cabin.AddStewardess<Stewardess>(-7.8f);
        stewardess.SetOrder(0);     // behind whoever comes in

        var game = Place("Game");
        var taps = game.Add(new PassangersSeatingsMiniGameTapController());
        // Made once and shared: colour and the permission to click live in the Chair objects, so
        // the controllers and the clouds must hold the same ones. The tap controller comes first
        // because a chair requires it.
        Chair[] chairs = [.. cabin.Seats.Select((seat, i) => BuildChair(seat, BuildWay(cabin, i), taps))];
        var shelves = BuildShelves(cabin);
        game.Add(new PassengersSeatingMiniGameLevelController
        {
            view = View,
            _tapController = taps,
            _colorController = game.Add(new PassangersSeatingsMiniGameColAndRowSetterController()),
            _chairController = game.Add(new PassengerSeatingMiniGameChairController { _chairsContainer = chairs }),
            _characterController = game.Add(new PassangersSeatingsMiniGameCharacterController
            {
                _passengers = [.. seats.Select((name, i) => BuildTraveller(cabin, i, name))],
                chairs = chairs, entryPoint = door,
            }),
            _shelvesController = game.Add(new PassangersSeatingsMiniGameShelvesController { _shelves = shelves, _labels = [.. shelves.Select(BuildLabel)] }),
            _promptsController = game.Add(new PassengerSeatingsMiniGamePromptsController { _promptsObject = [.. chairs.Select(BuildCloud)] }),
            _dialogController = game.Add(new PassengersSeatingMiniGameDialogController { _stewardess = stewardess }),
            _cloudController = game.Add(new PassangersSeatingsMiniGameCloudController
            {
                _listOfClouds = [.. new[] { "grey", "pink", "white" }.Select((look, i) => Picture("cloud_" + look, -5.6f - 2 * i, 1.59f, -37))],
            }),
            _loadLevelController = game.Add(new PassengersSeatingMiniGameLoadNextLevelController()),
        });
    }

    /// <summary>
    /// Kavuk and Grandma share the last laugh.
    /// </summary>
    protected override string LaughOf(PassengerName name) => name switch
    {
        PassengerName.Wumpo => "smex Vumpi",
        PassengerName.Mother => "Smex mamu",
        PassengerName.Father => "Leo smex",
        PassengerName.Grandpa => "Smex dedushki",
        _ => "smex dzi2",
    };

    PassengerInPlane BuildTraveller(CabinSet cabin, int i, PassengerName name)
    {
        var traveller = BuildPassenger<PassengerInPlane>(cabin, i, name);
        // The number of the seat, not the name, becomes the type: Kavuk is third in the list, so
        // he gets 2 and later walks to chairs[2]. Without this match a traveller would sit down in
        // somebody else's seat.
        traveller.personType = (Passanger)i;
        return traveller;
    }

    static Chair BuildChair(CabinSeat seat, Node[] way, PassangersSeatingsMiniGameTapController taps)
    {
        seat.BeTapped();
        return seat.Node.Add(new Chair { seat = seat, way = way, _tapController = taps });
    }

    CloudPromptObject BuildCloud(Chair chair, int i)
    {
        var tip = Over(chair.seat);
        var cloud = Picture("cloud over seat " + i, Art("seat_cloud"), tip.X, tip.Y, 60, CabinSet.Front);
        (cloud.Size, cloud.On) = (0.9f, false);
        cloud.Add(new Collider());
        var ticket = BuildTicket(cloud, 1.22f);
        // Pulsing takes 0.2 off the present size, so the ticket, like the cloud, swings between
        // 0.9 and 0.7.
        ticket.Node.Size = 0.9f;
        return cloud.Add(new CloudPromptObject { _activeElement = chair, bottomOfTicketSpriteRenderer = ticket });
    }

    /// <summary>
    /// Shares its shelf's number and x, and starts without a picture.
    /// </summary>
    Sprite BuildLabel(Node shelf, int i)
    {
        var label = Place("label " + i, shelf.Place.X, 2.78f);
        label.Size = 0.28f;
        return label.Add(new Sprite { Order = -27, Alpha = 0.47f });
    }
}
