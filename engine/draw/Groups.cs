namespace Engine;

/// <summary>Everything below is in front of or behind others as one: a person with what it holds.</summary>
public sealed class SortingGroup : Component
{
    string layer = "Default";
    internal int LayerIndex { get; private set; } = World.Current.LayerIndex("Default");

    public string Layer
    {
        get => layer;
        set { layer = value; LayerIndex = World.Current.LayerIndex(value); }
    }
    public int Order;
}

/// <summary>Makes everything below transparent together, and can close it to the finger.</summary>
public sealed class AlphaGroup : Component
{
    public float Alpha = 1;
    /// <summary>Off: controls below neither hear nor stop a touch.</summary>
    public bool TakesTouch = true;
    /// <summary>Off: controls below are seen and stop a touch, but do nothing.</summary>
    public bool Interactable = true;
}

/// <summary>Shows what hangs below only inside an area: the frame of a control, or <see cref="Area"/>.</summary>
public sealed class ClipArea : Component
{
    /// <summary>In the node's own units; null: the node's frame.</summary>
    public Area? Area;
    /// <summary>Radius of the corners.</summary>
    public float Round;
    internal Area Current => Area ?? Node.Frame?.Area ?? default;
}
