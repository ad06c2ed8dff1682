/*
 * Turns the two drag calls of IDrag into begin, move and end: the first move also begins the drag,
 * with the same touch, and an end without a move is ignored.
 */
namespace AirportNew.CommonAbstractClasses;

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
