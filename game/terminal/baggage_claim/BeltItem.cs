namespace Airport;

/// <summary>A thing from a belt that a finger takes and carries. Its badge and its two glows always lie just above it.</summary>
public abstract class BeltItem : SpriteTouchHandler
{
    const int heldOrder = 100;

    public Node? badge, greenHighlighter, redHighlighter;
    /// <summary>Where somebody else has put it.</summary>
    public Node? previousParent;

    public Node? GreenHighlighter => greenHighlighter;
    public Node? RedHighlighter => redHighlighter;
    public Node? PreviousParent { get => previousParent; set => previousParent = value; }

    protected BeltItem() => (dragOnTouch, keepsGrip, _dragSortingOrder) = (true, true, heldOrder);

    protected abstract bool CanBeTaken { get; }
    /// <summary>What belongs to others keeps its badge where the scene has put it.</summary>
    protected abstract bool IsOther { get; }
    protected abstract void Taken();

    public override void TouchStart(Touch gesture)
    {
        if (!CanBeTaken) return;
        base.TouchStart(gesture);
        SetNewLayerOrder(heldOrder);
        Taken();
    }

    public void SetNewLayerOrder(int sortingOrderValue)
    {
        SetOrderInLayer(sortingOrderValue);
        if (IsOther) return;
        foreach (var part in new[] { badge, greenHighlighter, redHighlighter })
            if (part?.Get<Renderer>() is { } picture) picture.Order = sortingOrderValue + 1;
    }

    public void SetInitialOrderLayer() => SetNewLayerOrder(_sortingOrder);
}
