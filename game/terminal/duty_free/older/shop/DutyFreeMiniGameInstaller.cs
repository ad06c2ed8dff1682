using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.Character;
using Korvo.DutyFree;
using Korvo.DutyFree.Buying;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>The older shop: thirteen goods, five of them on a low table in front.</summary>
[SceneContent(Scenes.DutyFreeMiniGame, Set = ContentSet.Cabin, Folder = "terminal/duty_free")]
sealed class DutyFreeMiniGameInstaller : DutyFreeShop
{
    const float floor = -4.7f, tableSize = 1.8f, goodsSize = 0.65f;

    static readonly PersonData[] wishes =
    [
        new(FamilyEnum.WUMPO_MAMA, ThingType.Dress, ThingType.Hat, ThingType.Necklace, ThingType.Shoes, ThingType.Umbrella, ThingType.Towel),
        new(FamilyEnum.WUMPO_PAPA, ThingType.Newspaper, ThingType.Laptop, ThingType.Suit, ThingType.Phone, ThingType.Camera, ThingType.Binoculars),
        new(FamilyEnum.KAVUK, ThingType.Ball, ThingType.ToyCar, ThingType.Ship, ThingType.Shovel, ThingType.RubberRing, ThingType.Shorts),
        new(FamilyEnum.LOFFA, ThingType.Bear, ThingType.Markers, ThingType.Notebook, ThingType.Panama, ThingType.Sunglasses, ThingType.Swimsuit),
    ];

    protected override void BuildGame()
    {
        var seller = BuildRoom<PummaSeller>();
        Picture("display_table", 3.1f, -2.65f, furniture);
        var table = Place("goods");
        table.Size = tableSize;
        // the front row first: the youngest choose among the first seven
        Vector2[] places = [.. new[] { -0.35f, 1.38f, 3.1f, 4.82f, 6.55f }.Select(x => new Vector2(x, -2.65f)), .. shelves[4..], .. shelves[..4]];
        var counter = Place("at the counter", -6.21f, floor);
        counter.Add(new KeepsInSight { margin = 1.5f });

        Add("Game", new DutyFreeMiniGameLevelController
        {
            _dialogController = Add("dialogs", new DutyFreeMiniGameDialogController()),
            _characterController = Add("characters", new DutyFreeMiniGameCharacterController
            {
                templatesOrFamily = [.. Enum.GetValues<FamilyEnum>().Select(who => new Template<ACharacter>(who.ToString(), node => node.AddMember(who, family)))],
                _pummaSeller = seller, counter = counter,
            }),
            _itemController = Add("items", new DutyFreeMiniGameItemController
            {
                _listOfSprites = Enum.GetValues<ThingType>(), _listOfSpriteRenderers = [.. places.Select((at, i) => AddPlace(table, i, at / tableSize))], _personData = wishes,
            }),
            _tapController = Add("taps", new DutyFreeTapMiniGameController()),
            _promptsController = Add("prompts", new DutyFreeMiniGamePromptsController()),
            _load = Add("load", new DutyFreeMiniGameLoadController()), counter = new(-4, -2.3f),
        });
    }

    Node AddPlace(Node table, int number, Vector2 at)
    {
        var place = Place("thing " + number, at.X, at.Y, table);
        place.Size = goodsSize;
        var picture = Picture("picture", "things/ball", order: goods, parent: place);
        picture.Add(new Collider());
        picture.On = false;
        return place;
    }
}
