using System.Runtime.CompilerServices;
using Brask;

namespace Scaner;

/// <summary>
/// Draws what is lower on the screen in front of what is higher. All sorters of a scene stand in one row; each place in
/// it is 100 orders wide, so the pictures of one thing have orders of their own between 0 and 99.
/// </summary>
public sealed class LayerSorter : Component, ILayerWorker, IComparable<LayerSorter>
{
    public const int OrderRangeBetweenIndexInContainer = 100;

    sealed class Row
    {
        public readonly Brask.SortedList<LayerSorter> Sorters = [];
        public bool HasChanged;
        public int SortedInFrame, Newest;
    }

    static readonly PerRun<Row> row = new(() => new());

    // the order of each picture before anybody sorted it; forgotten together with the picture
    static readonly ConditionalWeakTable<Component, object> _defaultSpritesOrders = [];

    readonly int number = ++row.Value.Newest;
    bool usePrioritySorting = true;
    int priority = 1, _additionalOrder, _containerIndex = -1;
    double lookAgain;

    /// <summary>Seconds from one look at its height to the next.</summary>
    public float PositionUpdateTime = 0.4f;
    public float HeightPosition { get; private set; }
    /// <summary>The order that it gave its pictures last.</summary>
    public int CalculatedOreder { get; private set; }

    /// <summary>The row, from back to front.</summary>
    public static Brask.SortedList<LayerSorter> Container => row.Value.Sorters;

    /// <summary>Off: it stands outside of the row, and only <see cref="AdditionalOrder"/> counts.</summary>
    public bool UsePrioritySorting
    {
        get => usePrioritySorting;
        set
        {
            usePrioritySorting = value;
            ForcedUpdate();
        }
    }

    /// <summary>Things of a lower priority are always behind those of a higher one.</summary>
    public int Priority
    {
        get => priority;
        set
        {
            priority = value;
            UpdateLayer();
        }
    }

    /// <summary>Lifts the thing above its place, at once.</summary>
    public int AdditionalOrder
    {
        get => _additionalOrder;
        set
        {
            _additionalOrder = value;
            ForcedUpdate();
        }
    }

    protected override void OnEnable() => ForcedUpdate();
    protected override void OnStart() => UpdateLayer();

    protected override void OnDisable()
    {
        row.Value.HasChanged |= Container.Remove(this);
        _containerIndex = -1;
    }

    protected override void OnDestroy()
    {
        foreach (var picture in Sortable(Node))
            if (_defaultSpritesOrders.TryGetValue(picture, out object? order))
            {
                SetOrder(picture, (int)order);
                _defaultSpritesOrders.Remove(picture);
            }
    }

    protected override void OnLateUpdate()
    {
        if (Time.Now >= lookAgain)
        {
            lookAgain = Time.Now + PositionUpdateTime;
            if (HeightPosition != Node.Place.Y) UpdateLayer();
        }
        // whoever comes first sorts for all, once a frame
        if (row.Value is { HasChanged: true } changed && changed.SortedInFrame != Time.Frame) UpdateRestLayers();
    }

    /// <summary>Takes its place in the row anew before the next picture is drawn.</summary>
    public void UpdateLayer()
    {
        if (!IsActive) return;
        HeightPosition = Node.Place.Y;
        if (usePrioritySorting && !Container.Contains(this)) Container.Add(this);
        row.Value.HasChanged = true;
    }

    /// <summary>The same, and gives its pictures their order at once.</summary>
    public void ForcedUpdate()
    {
        if (!IsActive) return;
        if (!usePrioritySorting)
        {
            row.Value.HasChanged |= Container.Remove(this);
            _containerIndex = -1;
        }
        else UpdateLayer();
        Apply();
    }

    /// <summary>Sorts the row. Only who has another place now changes its pictures.</summary>
    public static void UpdateRestLayers()
    {
        var now = row.Value;
        (now.HasChanged, now.SortedInFrame) = (false, Time.Frame);
        now.Sorters.Sort();
        int place = 0;
        foreach (var sorter in now.Sorters)
        {
            if (sorter._containerIndex != place)
            {
                sorter._containerIndex = place;
                sorter.Apply();
            }
            place++;
        }
    }

    void Apply()
    {
        CalculatedOreder = _additionalOrder + OrderRangeBetweenIndexInContainer * Math.Max(0, _containerIndex);
        SetOrderRecursive(this, Node, CalculatedOreder);
    }

    /// <summary>Adds an order to the pictures from here down, but for those that another sorter takes care of.</summary>
    public static void SetOrderRecursive(LayerSorter beginSorter, Node obj, int orderNumber)
    {
        foreach (var picture in beginSorter.Sortable(obj)) AddOrder(picture, orderNumber);
    }

    public static void SetOrderToTheAllSortableComponents(Node obj, int orderNumber)
    {
        foreach (var picture in Pictures(obj)) AddOrder(picture, orderNumber);
    }

    IEnumerable<Component> Sortable(Node obj)
    {
        if (obj.Get<ILayerWorker>() is { } other && other != this) return [];
        // what is sorted as one needs no look inside
        return obj.Get<SortingGroup>() != null ? Pictures(obj) : Pictures(obj).Concat(obj.Children.SelectMany(Sortable));
    }

    static IEnumerable<Component> Pictures(Node obj) => obj.Get<SortingGroup>() is { } group ? [group] : obj.Components.OfType<Renderer>();

    static void AddOrder(Component picture, int order) => SetOrder(picture, order + (int)_defaultSpritesOrders.GetValue(picture, p => GetOrder(p)));

    static int GetOrder(Component picture) => picture is SortingGroup group ? group.Order : ((Renderer)picture).Order;

    static void SetOrder(Component picture, int order)
    {
        if (picture is SortingGroup group) group.Order = order;
        else ((Renderer)picture).Order = order;
    }

    public int CompareTo(LayerSorter? other)
    {
        if (other == null) return 1;
        int order = priority.CompareTo(other.priority);
        if (order == 0) order = other.HeightPosition.CompareTo(HeightPosition);
        return order != 0 ? order : number.CompareTo(other.number);
    }

    public override string ToString() => $"{HeightPosition} {priority}";
}
