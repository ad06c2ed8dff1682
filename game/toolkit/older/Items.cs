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
