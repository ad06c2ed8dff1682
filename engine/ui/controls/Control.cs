namespace Engine;

/// <summary>Something that a player uses with a finger. One that is not <see cref="Interactable"/> still stops the finger, but does nothing.</summary>
public abstract class Control : Component, IPress, IRelease
{
    bool isHeld;

    public bool Interactable = true;

    /// <summary>What goes down under the finger; null: the image on the same node.</summary>
    public Image? Image;

    /// <summary>It, and every group above it, takes part in the game now.</summary>
    public bool IsUsable
    {
        get
        {
            if (!Interactable || !IsActive) return false;
            for (Node? node = Node; node != null; node = node.Parent)
                if (node.Get<AlphaGroup>() is { Enabled: true, Interactable: false }) return false;
            return true;
        }
    }

    /// <summary>A finger lies on it.</summary>
    public bool IsHeld
    {
        get => isHeld;
        private set
        {
            if (isHeld == value) return;
            isHeld = value;
            if ((Image ?? Get<Image>()) is { } image) image.IsPressed = value;
        }
    }

    /// <summary>The finger went on to something else, such as scrolling.</summary>
    internal void LetGo() => IsHeld = false;

    public virtual void OnPress(Touch touch) => IsHeld = IsUsable;
    public virtual void OnRelease(Touch touch) => IsHeld = false;

    protected internal override void OnDisable() => IsHeld = false;

    /// <summary>A point of the screen in the units of a node on a canvas.</summary>
    public static Vector2 PointOn(Node node, Vector2 screen)
    {
        Matrix3x2 toScreen = node.GetAbove<Canvas>()?.ToScreen(node) ?? node.Matrix;
        return Matrix3x2.Invert(toScreen, out var back) ? Vector2.Transform(screen, back) : default;
    }
}
