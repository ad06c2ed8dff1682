using AirportNew.CommonInterfaces;
using Korvo.DutyFree.Buying;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>Puts the goods on their places, and makes them to things that can be tapped.</summary>
public abstract class AItemToBuySetterHandler(IReadOnlyList<ThingType> goods, IReadOnlyList<Node> places, ThingType wanted) : ISettableItem
{
    readonly List<ADutyFreeMiniGameClickElement> _clickElements = [];

    /// <summary>Those that are for sale.</summary>
    public IReadOnlyList<ADutyFreeMiniGameClickElement> GetInteractingElements() => _clickElements;

    protected abstract ADutyFreeMiniGameClickElement Create();
    /// <summary>How many places count, from the first one.</summary>
    protected abstract int ForSale(int places);

    public void SetItem()
    {
        _clickElements.Clear();
        int forSale = ForSale(places.Count);
        foreach (var (place, thing) in places.Zip(goods))
        {
            var element = place.Get<ADutyFreeMiniGameClickElement>() ?? place.Add(Create());
            element.Show(thing);
            if (_clickElements.Count == forSale) continue;
            _clickElements.Add(element);
            if (thing == wanted) element.SetIsThisItemNeedToBuy();
        }
    }
}

/// <summary>Bigger children choose among all.</summary>
public sealed class ItemToBuySetterHandlerFivePlus(IReadOnlyList<ThingType> goods, IReadOnlyList<Node> places, ThingType wanted) : AItemToBuySetterHandler(goods, places, wanted)
{
    protected override ADutyFreeMiniGameClickElement Create() => new ClickItemDutyFreeMiniGameFivePlus();
    protected override int ForSale(int places) => places;
}

/// <summary>The youngest choose among the first half.</summary>
public sealed class ItemToBuySetterHandlerTwoPlus(IReadOnlyList<ThingType> goods, IReadOnlyList<Node> places, ThingType wanted) : AItemToBuySetterHandler(goods, places, wanted)
{
    public static int Half(int places) => places / 2 + 1;

    protected override ADutyFreeMiniGameClickElement Create() => new ClickItemDutyFreeMiniGameTwoPlus();
    protected override int ForSale(int places) => Half(places);
}
