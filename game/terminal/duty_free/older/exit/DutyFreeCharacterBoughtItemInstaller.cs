using Plane = AirportNew.NonInteractiveEntities.Plane;
using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.Character;
using AirportNew.DutyFreeGoToShop;
using Korvo.DutyFree;
using Korvo.DutyFree.Buying;

namespace AirportNew.DutyFreeCharacterBoughtItem;

/// <summary>The older way to the plane: it flies past the windows, and the family goes after it.</summary>
[SceneContent(Scenes.DutyFreeCharacterBoughtItem, Set = ContentSet.Cabin, Folder = "terminal/duty_free")]
sealed class DutyFreeCharacterBoughtItemInstaller : DutyFreeHall
{
    protected override void BuildGame()
    {
        BuildHall(open: false, DutyFreeInstaller.sky);
        Panda.Node.Place = PandasWay[1].Place;      // where nobody stands in front of her
        var plane = Picture("plane", "game/hub/airfield/art/plane_08", -14, 2.3f, planeOrder);
        (plane.Size, plane.Turn) = (0.9f, 180);
        // in the order in which they have bought
        ACharacter loffa = Member(FamilyEnum.LOFFA, 2.6f, -4.3f, 0), mother = Member(FamilyEnum.WUMPO_MAMA, -0.9f, -4.1f, 1);
        ACharacter father = Member(FamilyEnum.WUMPO_PAPA, -3.1f, -4, 2), kavuk = Member(FamilyEnum.KAVUK, 0.9f, -4.4f, 3);
        foreach (var member in new[] { loffa, mother, father, kavuk }) member.Node.Add(new EyesAdjuster { target = plane });
        Add("Game", new DutyFreeCharacterBoughtItemLevelController
        {
            _dialogController = Add("dialogs", new DutyFreeCharacterBoughtItemDialogController { _loffa = loffa }),
            _characterController = Add("characters", new DutyFreeCharacterBoughtItemCharactersController
            {
                _listOfFamily = [mother, father, kavuk, loffa], plane = plane,
                _listOfPassers = [Seat<Passer>("driver_giraffe_girl", PersonType.Matilda, -8.05f, 0.66f), Seat<Passer>("leo_papa", PersonType.Leonard, -6.3f, facesLeft: true)],
            }),
            _cloudController = Add("clouds", new CloudController { _listOfClouds = Clouds }),
            _planeController = Add("planes", new DutyFreeCharacterBoughtItemPlaneController { _plane = plane.Add(new Plane()) }),
            _loadLevelController = Add("load", new DutyFreeCharacterBoughtItemLoadNextLevelController()),
        });
    }

    ACharacter Member(FamilyEnum who, float x, float y, int turn)
    {
        var member = Place(who.ToString(), x, y).AddMember(who, family + (int)(-10 * y) - 40, DutyFreeInstaller.tall);
        ShoppingBag.Give(member, DutyFreeInfo.Shared.Bought(turn));
        return member;
    }
}
