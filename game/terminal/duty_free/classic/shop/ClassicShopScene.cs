/*
 * Builds the shop room, the places for the goods and the family, and wires them to two
 * controllers. DutyFreeMiniGameItemController decides what lies where and which thing is wished
 * for, and DutyFreeMiniGameLevelController tells the story and answers the taps. BuildThing makes
 * only the places; their goods are drawn when the story starts.
 */
using Airport;
using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using Engine;
using Korvo.DutyFree;
using Korvo.DutyFree.Buying;
using System.Numerics;
using ZUB;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>The older shop: thirteen goods, five of them on a low table in front.</summary>
[SceneContent(Scenes.DutyFreeMiniGame, Set = ContentSet.Cabin, Folder = "terminal/duty_free")]
sealed class ClassicShopScene : DutyFreeShop
{
    const float floor = -4.7f, tableSize = 1.8f, goodsSize = 0.65f;

    /// <summary>
    /// No thing stands in two lists. The item controller draws one wish from each list, so there
    /// are four different ones among the goods, and the buyer has at least one to ask for. Alarm
    /// and Passports are in no list and can only fill up the rest.
    /// </summary>
    readonly Dictionary<FamilyEnum, ThingType[]> wishes = new()
    {
        [FamilyEnum.WUMPO_MAMA] = [ThingType.Dress, ThingType.Hat, ThingType.Necklace, ThingType.Shoes, ThingType.Umbrella, ThingType.Towel],
        [FamilyEnum.WUMPO_PAPA] = [ThingType.Newspaper, ThingType.Laptop, ThingType.Suit, ThingType.Phone, ThingType.Camera, ThingType.Binoculars],
        [FamilyEnum.KAVUK] = [ThingType.Ball, ThingType.ToyCar, ThingType.Ship, ThingType.Shovel, ThingType.RubberRing, ThingType.Shorts],
        [FamilyEnum.LOFFA] = [ThingType.Bear, ThingType.Markers, ThingType.Notebook, ThingType.Panama, ThingType.Sunglasses, ThingType.Swimsuit],
    };

    protected override void BuildGame()
    {
        var seller = BuildRoom();
        Picture("display_table", 3.1f, -2.65f, furniture);
        var table = Place("goods");
        table.Size = tableSize;
        // the front row first: the youngest choose among the first seven
        Vector2[] places = [.. new[] { -0.35f, 1.38f, 3.1f, 4.82f, 6.55f }.Select(x => new Vector2(x, -2.65f)), .. shelves[4..], .. shelves[..4]];
        // With thirteen places, 13 / 2 + 1 = 7 are for sale to the youngest: the five on the
        // table, then shelves[4] and shelves[5]. Dividing by the table's size cancels its scale:
        // 3.1 / 1.8 is about 1.72 inside it and 3.1 again in the room.
        var items = Add("items", new DutyFreeMiniGameItemController { _places = [.. places.Select((at, i) => BuildThing(table, i, at / tableSize))], _personData = wishes });

        var members = Family(new(-13, floor));
        Node counter = Place("at the counter", -6.21f, floor), aside = Place("beside the counter", -4.21f, floor);
        counter.Add(new KeepsInSight { margin = 1.5f });
        Add("Game", new DutyFreeMiniGameLevelController
        {
            family = new() { [FamilyEnum.LOFFA] = members[0], [FamilyEnum.WUMPO_MAMA] = members[1], [FamilyEnum.WUMPO_PAPA] = members[2], [FamilyEnum.KAVUK] = members[3] },
            _pummaSeller = seller, _itemController = items, counter = counter, aside = aside,
        });
    }

    ClickItemDutyFreeMiniGame BuildThing(Node table, int number, Vector2 at)
    {
        var thing = Place("thing " + number, at.X, at.Y, table);
        thing.Size = goodsSize;
        // Show looks for this sprite below the thing and fits its size and height to the drawn
        // picture, while taps and prompts scale the thing itself.
        Picture("picture", "things/ball", order: goods, parent: thing).Add(new Collider());
        return thing.Add(new ClickItemDutyFreeMiniGame());
    }
}
