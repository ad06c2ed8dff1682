namespace Airport.Cabin;

/// <summary>What passengers call for.</summary>
public enum HarmfulItem { Food, Milk, Pled, Magazine, Toy }

public sealed record ItemSet(HarmfulItem type, Picture sprite);

/// <summary>A panel to choose from, for any game: one button shows what is needed, the others show other things.</summary>
public sealed class InventoryController : Component
{
    public required Template<InventoryItem> inventoryItem;
    public int _countItems = 3;
    List<ItemSet> _allItemSets = [];
    readonly List<InventoryItem> _currentItemSets = [];

    public void SetAllItemsSet(List<ItemSet> sets) => _allItemSets = sets;
    public IReadOnlyList<InventoryItem> GetCurrentItemSets() => _currentItemSets;

    /// <summary>Each kind of thing once, in random order; fewer buttons if there are not enough kinds.</summary>
    public void CreateSet(HarmfulItem needItem)
    {
        ClearInventory();
        Activate(true);
        ItemSet[] sets = [.. _allItemSets];
        Chance.Shuffle(sets);
        sets = [.. sets.DistinctBy(s => s.type).OrderBy(s => s.type != needItem).Take(_countItems)];
        Chance.Shuffle(sets);
        foreach (var set in sets)
        {
            var item = inventoryItem.Copy(Node);
            item.SetType(set.type);
            item.SetSprite(set.sprite);
            _currentItemSets.Add(item);
        }
    }

    public void ClearInventory()
    {
        _currentItemSets.Clear();
        foreach (var button in Node.Children) button.Destroy();
    }

    public void Activate(bool on)
    {
        if (!on) ClearInventory();
        Node.On = on;
    }
}

/// <summary>A button of the panel; it sits beside an <see cref="Image"/> and a <see cref="Button"/>.</summary>
public sealed class InventoryItem : Component
{
    public readonly Signal OnClick = new();
    HarmfulItem type;

    protected override void OnStart() => Node.Need<Button>().Clicked.Add(this, OnClick.Raise);

    public void SetSprite(Picture sprite) => Node.Need<Image>().Picture = sprite;
    public void SetType(HarmfulItem item) => type = item;
    public HarmfulItem GetItemType() => type;
}
