namespace Airport.CheckInBags;

public enum BaggageColor
{
    Blue, Green, Red, Yellow,
    /// <summary>Any colour will do.</summary>
    Different,
}

/// <summary>Raised with the bag that was tapped.</summary>
public sealed class ConveyerBaggageEvent : Signal<Baggage>;

/// <summary>A bag on the shelf, and later on the belt.</summary>
public sealed class Baggage : Component, IPress
{
    public required Collider collider;
    /// <summary>Its trigger "Highlight" lets the bag glow.</summary>
    public required Animator animator;
    public required Sprite look;
    public BaggageColor baggageColor;
    public bool isOnConveyer;
    public ConveyerBaggageEvent onBaggagePressed = new();

    Tween? shaking;

    public BaggageColor BaggageColor => baggageColor;
    public bool IsOnConveyer => isOnConveyer;

    public void Init(BaggageColor color, Picture sprite)
    {
        baggageColor = color;
        onBaggagePressed = new();
        look.Picture = sprite;
    }

    public void OnPress(Touch touch)
    {
        if (isOnConveyer) return;
        AudioController.PlaySound("tap_bag");
        onBaggagePressed.Raise(this);
    }

    public void ActivateCollider(bool enabled) => collider.Enabled = enabled;
    public void HighlightBaggageOnShelf() { if (!isOnConveyer) animator.Trigger("Highlight"); }

    /// <summary>"Not me!"</summary>
    public void ShakeHead()
    {
        shaking?.Kill(complete: true);
        shaking = Node.PunchAngle(12, 0.6f, swings: 4);
    }

    public void SetNewParent(Node parent) => Node.SetParent(parent);
}
