/*
 * Builds the hall for the older film after the shop and gives each of the family the bag with
 * their purchase. DutyFreeCharacterBoughtItemLevelController then flies the plane past and walks
 * the family out to the right. The sky and the family's size come from ClassicEntryScene, so a
 * change there shows here too.
 */
using Airport;
using AirportNew.DutyFreeGoToShop;
using AirportNew.NonInteractiveEntities;
using Engine;
using Korvo.DutyFree;
using Korvo.DutyFree.Buying;
using ZUB;

namespace AirportNew.DutyFreeCharacterBoughtItem;

/// <summary>The older way to the plane: it flies past the windows, and the family goes after it.</summary>
[SceneContent(Scenes.DutyFreeCharacterBoughtItem, Set = ContentSet.Cabin, Folder = "terminal/duty_free")]
sealed class ClassicExitScene : DutyFreeHall
{
    protected override void BuildGame()
    {
        BuildHall(open: false, ClassicEntryScene.sky);
        // It starts far to the left, and the film moves it to X 18.
        var plane = Picture("plane", "game/hub/airfield/art/plane_05", -14, 2.3f, planeOrder);
        (plane.Size, plane.Turn) = (0.9f, 180);
        PersonBase[] members =
        [
            Member("loffa", PersonType.Wumpo, 2.6f, -4.3f, 2, size: ClassicEntryScene.tall), Member("mother", PersonType.Mama, -0.9f, -4.1f, 1, size: ClassicEntryScene.tall),
            Member("father", PersonType.Papa, -3.1f, -4, 0, size: ClassicEntryScene.tall), Member("kavuk", PersonType.Kavuk, 0.9f, -4.4f, 3, size: ClassicEntryScene.tall),
        ];
        // The shop remembers a purchase under the number of the visit, counted from zero. The
        // array must therefore keep the order of turns and not that of standing: kavuk comes
        // fourth, though placed between Loffa and the mother.
        for (int i = 0; i < members.Length; i++) ShoppingBag.Give(members[i], DutyFreeInfo.Shared.Bought(i));
        Add("Game", new DutyFreeCharacterBoughtItemLevelController
        {
            wumpo = members[0], wumpoMama = members[1], wumpoPapa = members[2], kavuk = members[3],
            _listOfPassers = [Seat("driver_giraffe_girl", PersonType.Matilda, -8.05f, 0.66f), Seat("leo_papa", PersonType.Leonard, -6.3f, facesLeft: true)],
            _plane = plane.Add<Plane>(), clouds = Clouds,
        });
    }
}
