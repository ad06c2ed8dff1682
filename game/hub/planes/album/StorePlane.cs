/*
 * Shows one plane on its album card and keeps in the saved data whether it is owned. Enabling the
 * card marks the plane as owned, hides price, hint and pointer, and starts the hovering; disabling
 * it ends the hovering.
 */
using Game.Hints;
using Game.Scripts.Money;

namespace Airport;

/// <summary>A plane on a card of the album.</summary>
public sealed class StorePlane : Component
{
    public required PlaneEntity entity;
    public required PricePanel pricePanel;
    public required Sprite spriteRenderer, shadow;
    public required Hint hint;
    /// <summary>A hand that points at the plane.</summary>
    public Node? tutorial;
    Tween? tweenMove;

    string Key => "Plane" + entity.Id;

    public bool IsPurchased
    {
        // Plane 1 counts as owned without any saved entry; the others need a 1 under their key.
        get => entity.Id == 1 || World.Current.Saved.GetInt(Key) == 1;
        set => World.Current.Saved.Set(Key, value ? 1 : 0);
    }

    protected override void OnEnable()
    {
        Purchase();
        // it hovers over its shadow, each at its own pace
        tweenMove = spriteRenderer.Node.LocalMoveYTo(spriteRenderer.Node.LocalPosition.Y + 12, Chance.Range(1f, 1.4f)).With(Eases.InOutSine).Loop(-1, LoopKind.BackAndForth);
    }

    protected override void OnStart()
    {
        HidePointer();
        spriteRenderer.Picture = entity.Skin;
        shadow.Picture = entity.ShadowPlane;
    }

    /// <summary>
    /// The hovering loops, so without this each opening of the album would leave another tween
    /// pulling at the same node.
    /// </summary>
    protected override void OnDisable() => tweenMove?.Kill();

    public void Purchase()
    {
        pricePanel.Hide();
        hint.Hide();
        HidePointer();
        IsPurchased = true;
    }

    void HidePointer() { if (tutorial != null) tutorial.On = false; }
}
