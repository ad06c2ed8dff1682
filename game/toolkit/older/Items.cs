namespace AirportNew.CommonAbstractClasses;

/// <summary>A thing of a game that knows where it began.</summary>
public abstract class AMiniGameItem : Component
{
    public Node? startParent;
    public Vector3 startPosition, startSize;

    protected override void OnWake() => (startParent, startPosition, startSize) = (Node.Parent, Node.LocalPosition, new(Node.Scale, 1));
}

/// <summary>One that can fade, and can be closed to touches.</summary>
public abstract class AInteractingElement : AMiniGameItem
{
    public AlphaGroup? canvasGroup;
}

public abstract class AClickable : AInteractingElement, IPress
{
    public abstract void OnPointerDown(Touch touch);
    void IPress.OnPress(Touch touch) => OnPointerDown(touch);
}

public abstract class ADragable : AInteractingElement, IDrag
{
    bool isDragged;

    public abstract void OnBeginDrag(Touch touch);
    public abstract void OnDrag(Touch touch);
    public abstract void OnEndDrag(Touch touch);

    void IDrag.OnDrag(Touch touch)
    {
        if (!isDragged) OnBeginDrag(touch);
        isDragged = true;
        OnDrag(touch);
    }

    void IDrag.OnDragEnd(Touch touch)
    {
        if (isDragged) OnEndDrag(touch);
        isDragged = false;
    }
}
