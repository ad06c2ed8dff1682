namespace Game.Scripts;

/// <summary>Sorts a crowd by height in every frame: the lowest stands in front.</summary>
public sealed class SortingOrderSetter : Component
{
    public int _startSortingOrder;
    public string _sortingLayerName = "Default";
    public SortingGroup[] _groups = [];

    readonly List<SortingGroup> _sortingGroups = [];

    protected override void OnStart() => AddSortingGroups(_groups);
    protected override void OnLateUpdate() => UpdateSortingOrder();

    public void UpdateSortingOrder()
    {
        DeleteNullReferences();
        if (_sortingGroups.Count < 2) return;
        // whoever stands at one height keeps the order of before, else the two would flicker
        _sortingGroups.Sort((a, b) => b.Node.Place.Y.CompareTo(a.Node.Place.Y) is not 0 and var higher ? higher : a.Order.CompareTo(b.Order));
        for (int i = 0; i < _sortingGroups.Count; i++) _sortingGroups[i].Order = _startSortingOrder + i;
    }

    /// <summary>Forgets who is gone or switched off.</summary>
    public void DeleteNullReferences() => _sortingGroups.RemoveAll(g => !g.Alive() || !g.Node.IsActive);

    public void SetSortingLayer(string layerName)
    {
        foreach (var group in _sortingGroups) group.Layer = layerName;
    }

    public void SetSortingLayerDefault() => SetSortingLayer(_sortingLayerName);

    public void AddSortingGroup(Node node)
    {
        if (node.Get<SortingGroup>() is { } group) AddSortingGroup(group);
    }

    public void AddSortingGroups(Node[] nodes)
    {
        foreach (var node in nodes) AddSortingGroup(node);
    }

    public void AddSortingGroup(SortingGroup group)
    {
        group.Layer = _sortingLayerName;
        _sortingGroups.Add(group);
    }

    /// <summary>These keep the layer that they have.</summary>
    public void AddSortingGroups(SortingGroup[] groups) => _sortingGroups.AddRange(groups);
}
