using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.CommonAbstractClasses;
using AirportNew.DutyFreeGoToShop;
using Korvo.DutyFree.Buying;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>What somebody of the family may wish for.</summary>
public sealed record PersonData(FamilyEnum type, params ThingType[] itemForPerson);

/// <summary>Draws what is for sale, and knows which thing is wished for.</summary>
public sealed class DutyFreeMiniGameItemController : ABaseController, IDutyFreeMiniGameItemController
{
    /// <summary>All that the shop can show.</summary>
    public required ThingType[] _listOfSprites;
    /// <summary>The places for it, from the front row to the uppermost board.</summary>
    public required Node[] _listOfSpriteRenderers;
    public required PersonData[] _personData;

    AItemToBuySetterHandler? _itemSetterHandler;
    bool _isTwoPlusChosen;

    public ThingType Wanted { get; private set; }
    public string GetNameOfItemNeedToBuy() => Wanted.Word();
    public IReadOnlyList<ADutyFreeMiniGameClickElement> GetInteractingElements() => _itemSetterHandler?.GetInteractingElements() ?? [];
    public void SetIsTwoPlusChosen(bool detector) => _isTwoPlusChosen = detector;

    public void InitializeItemsToBuy(ParametrsBetweenDutyFreeAndDutyFreeMiniGame record)
    {
        _itemSetterHandler ??= DrawGoods(WishesOf(record.GetTypeOfCurentCharater()));
        _itemSetterHandler.SetItem();
    }

    ThingType[] WishesOf(FamilyEnum who) => _personData.LastOrDefault(p => p.type == who)?.itemForPerson ?? [];

    AItemToBuySetterHandler DrawGoods(ThingType[] wishes)
    {
        var goods = new List<ThingType>();
        foreach (var who in Enum.GetValues<FamilyEnum>()) Draw(WishesOf(who), 1, goods);
        Draw(_listOfSprites, _listOfSpriteRenderers.Length - goods.Count, goods);
        Chance.Shuffle(goods);

        int[] wished = [.. Enumerable.Range(0, goods.Count).Where(i => wishes.Contains(goods[i]))];
        int place = Chance.Of(wished);
        Wanted = goods[place];
        if (!_isTwoPlusChosen) return new ItemToBuySetterHandlerFivePlus(goods, _listOfSpriteRenderers, Wanted);

        int half = ItemToBuySetterHandlerTwoPlus.Half(goods.Count);
        if (place >= half)
        {
            int reachable = Chance.Below(half);
            (goods[place], goods[reachable]) = (goods[reachable], goods[place]);
        }
        return new ItemToBuySetterHandlerTwoPlus(goods, _listOfSpriteRenderers, Wanted);
    }

    /// <summary>Things that nobody has put out yet. With too few of them, places stay empty.</summary>
    void Draw(ThingType[] from, int count, List<ThingType> goods)
    {
        var rest = from.Distinct().Except(goods).ToArray();
        if (rest.Length < count) Log.Error($"{this} has {rest.Length} different things left for {count} places");
        Chance.Shuffle(rest);
        goods.AddRange(rest.Take(count));
    }

    public void TurnOnClickableElements() => ChangeIsCanClik(true);
    public void TurnOfClickableElements() => ChangeIsCanClik(false);

    void ChangeIsCanClik(bool state)
    {
        foreach (var element in GetInteractingElements()) element.ChangeIsCanClik(state);
    }
}
