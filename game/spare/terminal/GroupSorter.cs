using Scaner;

namespace ScanerController.Brask;

/// <summary>Lifts all pictures of a thing together. A group within it keeps orders of its own.</summary>
public sealed class GroupSorter : Component
{
    LayerSorter sorter = null!;

    public int GroupAdditionalOrder
    {
        get;
        set
        {
            field = value;
            UpdateLayer();
        }
    }

    /// <summary>What others add, for example a cart to all that lies in it.</summary>
    public int ExternalAdditionalOrder
    {
        get;
        set
        {
            field = value;
            UpdateLayer();
        }
    }

    public int CalculatedOreder => sorter.CalculatedOreder;

    protected override void OnWake()
    {
        sorter = Node.Add(new LayerSorter { UsePrioritySorting = false });
        UpdateLayer();
    }

    public void UpdateLayer()
    {
        if (sorter != null) sorter.AdditionalOrder = GroupAdditionalOrder + ExternalAdditionalOrder;
    }
}
