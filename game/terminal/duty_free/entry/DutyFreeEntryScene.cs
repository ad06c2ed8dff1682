/*
 * Sets up the hall with shut doors, the family far to the left, and a fox and a cat coming from
 * opposite sides. Everything that moves is handed to Entry.GameController together with its goal,
 * so the film's paths are changed here and its timing there. The film ends by opening the shop
 * scene.
 */
using Korvo.DutyFree.Buying;

namespace Korvo.DutyFree;

/// <summary>The way into the duty-free shop.</summary>
[SceneContent(Scenes.DutyFree, Folder = "terminal/duty_free")]
sealed class DutyFreeEntryScene : DutyFreeHall
{
    /// <summary>
    /// The exit film finishes the game with this same card, and the older exit film uses a copy
    /// with CountsAvtoPlane off, so a change here reaches both.
    /// </summary>
    public static readonly GameCard Card = new()
    {
        Scene = Scenes.DutyFree, Coins = 25, Sign = "things/sign_shop", Finger = FingerRule.Stays, CountsOnlyWithoutAds = true,
        AlsoReports = [Scenes.DutyFreeMiniGame, Scenes.DutyFreePayCardMiniGameTwoPlus, Scenes.DutyFreePayMoneyMiniGameTwoPlus, Scenes.DutyFreeCharacterBoughtItem],
    };

    protected override void BuildGame()
    {
        BuildHall(open: false, cloudsInSight);
        SeatPandas<PersonBase>();
        var talk = Places("they talk", new(1.1f, -3.6f), new(-0.5f, -3.7f));
        // The order is Loffa, kavuk, mother, father. The parents walk straight to these points,
        // while Loffa and kavuk first stop at the two talking points and come here after the
        // phrase.
        var door = Places("at the door", new(0.65f, -2.35f), new(-0.5f, -2.45f), new(-1.9f, -2.2f), new(-3.45f, -2.2f));
        Add("Game", new Entry.GameController
        {
            wumpo = Member("loffa", PersonType.Wumpo, -11.8f, -3.6f, 2, speed: 3.4f), kavuk = Member("kavuk", PersonType.Kavuk, -13, -3.7f, 3, speed: 3.2f),
            wumpoMama = Member("mother", PersonType.Mama, -12.2f, -2.6f, 1), wumpoPapa = Member("father", PersonType.Papa, -14, -2.6f, 0),
            wumpoEndPoint = talk[0], kavukEndPoint = talk[1],
            wumpoShopPoint = door[0], kavukShopPoint = door[1], wumpoMamaShopPoint = door[2], wumpoPapaShopPoint = door[3],
            pandaMama = Panda, pandaMama_StartPoint = PandasWay[0], pandaMama_EndPointPoint = PandasWay[1],
            _foxPapaMovement = Passer("fox", PersonType.Fox, 12.5f, -2.4f, 0.72f, facesLeft: true), foxPapaEndPoint = Place("fox's goal", 3.7f, -2.4f),
            _catMamaMovement = Passer("cat", PersonType.Cat, -12.5f, -2.3f, 0.68f, order: 1), catMamaEndPoint = Place("cat's goal", -5.3f, -2.3f),
            clouds = Clouds, cloudEnpoint = Place("clouds' goal", 17, 3), leftDoorShop = LeftDoor, rightDoorShop = RightDoor,
            _targetCameraPosition = new(-0.9f, -1.65f), dutyFreeInfo = DutyFreeInfo.Shared,
        });
    }
}
