using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using Engine;
using Korvo.DutyFree.Buying;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>Puts the goods out, and knows which of them is wished for.</summary>
public sealed class DutyFreeMiniGameItemController : Component
{
    /// <summary>From the front row to the uppermost board.</summary>
    public required ClickItemDutyFreeMiniGame[] _places;
    /// <summary>What each of the family may wish for.</summary>
    public required Dictionary<FamilyEnum, ThingType[]> _personData;

    /// <summary>Something for sale was tapped; true: it is the right thing.</summary>
    public readonly Signal<bool> OnTap = new();
    public ClickItemDutyFreeMiniGame Wanted { get; private set; } = null!;
    bool _isTwoPlusChosen;

    /// <summary>The youngest choose among the first half of the places.</summary>
    IEnumerable<ClickItemDutyFreeMiniGame> ForSale => _isTwoPlusChosen ? _places.Take(_places.Length / 2 + 1) : _places;

    public void InitializeItemsToBuy(FamilyEnum buyer, bool isTwoPlusChosen)
    {
        _isTwoPlusChosen = isTwoPlusChosen;
        var goods = DrawGoods();
        foreach (var (place, thing) in _places.Zip(goods))
        {
            place.Show(thing);
            place.OnTap.Add(this, tapped => OnTap.Raise(tapped == Wanted));
        }
        Wanted = Chance.Of(_places.Where(p => _personData[buyer].Contains(p.Type)).ToArray());
        if (!ForSale.Contains(Wanted)) Exchange(Chance.Of(ForSale.ToArray()));
    }

    /// <summary>A wish of everybody, and others, all of them different.</summary>
    List<ThingType> DrawGoods()
    {
        var goods = _personData.Values.Select(wishes => Chance.Of(wishes)).Distinct().ToList();
        var others = Enum.GetValues<ThingType>().Except(goods).ToArray();
        Chance.Shuffle(others);
        goods.AddRange(others.Take(_places.Length - goods.Count));
        Chance.Shuffle(goods);
        return goods;
    }

    void Exchange(ClickItemDutyFreeMiniGame reachable)
    {
        var (wish, other) = (Wanted.Type, reachable.Type);
        Wanted.Show(other);
        reachable.Show(wish);
        Wanted = reachable;
    }

    public void TurnOnClickableElements()
    {
        foreach (var thing in ForSale) thing._isCanClick = true;
        if (_isTwoPlusChosen) Wanted.StartShowPrompts();
    }

    public void TurnOfClickableElements()
    {
        foreach (var thing in _places) thing._isCanClick = false;
        if (_isTwoPlusChosen) Wanted.StopShowPrompts();
    }
}
