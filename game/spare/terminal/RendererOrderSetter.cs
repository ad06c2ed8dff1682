/*
 * Gives the renderer on the same node a preset order on waking; -1 leaves the renderer's order as
 * it is.
 */
namespace Scaner;

/// <summary>Gives one picture a fixed order.</summary>
public sealed class RendererOrderSetter : Component
{
    const int None = -1;

    public int InspectorsSortingOrder = None;

    protected override void OnWake()
    {
        if (InspectorsSortingOrder != None) SortingOrder = InspectorsSortingOrder;
    }

    public int SortingOrder
    {
        get => Node.Need<Renderer>().Order;
        // Assigns from right to left, so the field and the renderer end up with the same value.
        set => Node.Need<Renderer>().Order = InspectorsSortingOrder = value;
    }
}
