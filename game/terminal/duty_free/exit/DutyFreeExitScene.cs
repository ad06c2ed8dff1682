/*
 * Sets up the hall with open doors and the family at the shop, each with a bag holding what they
 * bought. Exit.GameController gets the people, their goals, the plane and the doors, and plays the
 * film from there. Each person has two goals: a place before the shop for the joy, and then the
 * gate, which all four share.
 */
using Korvo.DutyFree.Buying;

namespace Korvo.DutyFree;

/// <summary>Out of the shop and off to the plane.</summary>
[SceneContent(Scenes.DutyFreeCharacterBoughtItem, Folder = "terminal/duty_free")]
sealed class DutyFreeExitScene : DutyFreeHall
{
    /// <summary>
    /// Exit.GameController passes the same 4.6 to Begin, so the two numbers should change together.
    /// </summary>
    protected override float CameraSize => 4.6f;

    protected override void BuildGame()
    {
        BuildHall(open: true, cloudsInSight);
        SeatPandas<PersonBase>();
        // It starts at X 20 and its goal is at 10, so it comes in from the right.
        var plane = Picture("plane", "game/hub/airfield/art/plane_05", 20, 0.95f, planeOrder);
        plane.Size = 2.1f;
        // own speeds: Loffa runs ahead, the father comes last
        PersonBase[] family =
        [
            Member("loffa", PersonType.Wumpo, 0.7f, -2, 2, speed: 3.2f), Member("mother", PersonType.Mama, 0.5f, -1.9f, 1, speed: 2.7f),
            Member("father", PersonType.Papa, -0.8f, -1.9f, 0, speed: 2.6f), Member("kavuk", PersonType.Kavuk, 0.05f, -2, 3, speed: 2.5f),
        ];
        // Purchases are numbered by turn from zero, so this array has to stay in the order Loffa,
        // mother, father, kavuk.
        for (int i = 0; i < family.Length; i++) ShoppingBag.Give(family[i], DutyFreeInfo.Shared.Bought(i));
        // The indices follow the family array, not the places from left to right: kavuk's 2.9 is
        // last here but lies between Loffa's 4.5 and the mother's 1.25.
        var front = Places("before the shop", new(4.5f, -3.8f), new(1.25f, -3.7f), new(-0.7f, -3.7f), new(2.9f, -3.9f));
        var gate = Place("through the gate", 15.4f, -1.65f);
        // The policeman's goal travels in foxPapaEndPoint, which the film reads for the
        // policeman's walk.
        Add("Game", new Exit.GameController
        {
            wumpo = family[0], wumpoMama = family[1], wumpoPapa = family[2], kavuk = family[3],
            wumpoShopPoint = front[0], wumpoMamaShopPoint = front[1], wumpoPapaShopPoint = front[2], kavukShopPoint = front[3],
            wumpoEndPoint = gate, wumpoMamaEndPoint = gate, wumpoPapaEndPoint = gate, kavukEndPoint = gate,
            pandaMama = Panda, pandaMama_StartPoint = PandasWay[0], pandaMama_EndPointPoint = PandasWay[1],
            _policemanMovement = Passer("policeman", PersonType.Denis, 15.4f, -1.7f, 0.75f, facesLeft: true), foxPapaEndPoint = Place("policeman's goal", 10, -2.3f),
            _catMamaMovement = Passer("cat", PersonType.Cat, -11, -2.3f, 0.68f), catMamaEndPoint = Place("cat's goal", -2.1f, -2.2f),
            talkingPeople = [Person("pig", PersonType.Mark, -5.5f, -2.35f, travellers + 1, size: 0.72f), Person("fox", PersonType.Fox, -3.8f, -2.4f, travellers + 2, size: 0.72f, facesLeft: true)],
            clouds = Clouds, cloudEnpoint = Place("clouds' goal", 17, 3), leftDoorShop = LeftDoor, rightDoorShop = RightDoor,
            plane = plane, planeEnpoint = Place("plane's goal", 10, 0.95f), _targetCameraPosition = new(2, 0),
        });
    }
}
