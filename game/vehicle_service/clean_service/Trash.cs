namespace CleanService;

public enum TrashType { Paper, Organic, Plastic, Spot, None }
public enum ItemType { TrashItem, TrashBox, None }

/// <summary>Whatever a child can touch in the cabin.</summary>
public abstract class TrashBase : Component, IPress
{
    public TrashType typeTrash = TrashType.None;
    public ItemType typeItem = ItemType.None;
    /// <summary>It can also be dragged; a tap does the same.</summary>
    public bool isDragged = true;

    public TrashType TypeTrash => typeTrash;
    public ItemType TypeItem => typeItem;

    public abstract void OnPress(Touch touch);
}

/// <summary>A piece of rubbish, or a spot for the sponge.</summary>
public sealed class Trash : TrashBase, IDrag, IRelease
{
    public enum State { None, Wait, Dragged, MoveToBackWait, MoveToTrashBox }

    /// <summary>The way of a finger, in units, up to which it only taps.</summary>
    const float Tap = 0.3f;
    /// <summary>Higher up it would not fall behind the front of a bin.</summary>
    const int MostRaised = 40;

    /// <summary>Lights up behind a chosen piece; spots have none.</summary>
    public Node? backLight;
    /// <summary>Seconds of the flight into a bin.</summary>
    public float duractingMoveToTrashBox = 0.6f;

    State state = State.Wait;
    Vector2 startPosition, grip;
    int order;
    Sprite sprite = null!;
    Collider _collider = null!;
    Routine? way;

    /// <summary>It has landed in a bin.</summary>
    public readonly Signal OnTrashBox = new();

    bool IsSpot => typeTrash == TrashType.Spot;

    protected override void OnWake()
    {
        startPosition = Node.Place;
        (sprite, _collider) = (Node.Need<Sprite>(), Node.Need<Collider>());
        order = sprite.Order;
    }

    protected override void OnDisable() => Tween.Kill(Node);

    public void SwitchBackLight(bool value)
    {
        if (backLight != null) backLight.On = value;
    }

    public void SetInteractable(bool value) => _collider.Enabled = value;
    public bool Touches(Node other) => other.Get<Collider>() is { } its && _collider.Touches(its);

    // ---- the finger

    public override void OnPress(Touch touch)
    {
        if (state == State.MoveToTrashBox || CleanManager.Instance is not { } game) return;
        grip = Node.Place - touch.World;
        if (!IsSpot) sprite.Order = Math.Min(sprite.Order + 2, order + MostRaised);        // what was touched last lies on top
        game.ChoiceTrashItem(this);
    }

    public void OnDrag(Touch touch)
    {
        if (IsSpot || !isDragged || state == State.MoveToTrashBox) return;
        if (state != State.Dragged && Vector2.Distance(touch.World, touch.StartWorld) < Tap) return;
        way?.Stop();
        Tween.Kill(Node);
        state = State.Dragged;
        Node.Place = touch.World + grip;
    }

    public void OnRelease(Touch touch)
    {
        if (state != State.Dragged) return;
        // the finger says which bin is meant; small hands may also let go beside it
        var box = touch.Lost ? null : CleanManager.Instance?.BoxBelow(this);
        if (box != null && CleanManager.Instance!.ChoiceTrashBox(box, box.TypeTrash == typeTrash)) Go(Fall(box));
        else Go(MoveToStartPos());
    }

    void Go(IEnumerator story)
    {
        way?.Stop();
        way = Run(story);
    }

    // ---- its ways

    /// <summary>In a high arc into the bin that was tapped.</summary>
    public void StartMoveToTrashBox(Node point)
    {
        Leave();
        Vector2 from = Node.Place, to = point.Place, top = new((from.X + to.X) / 2, MathF.Max(from.Y, to.Y) + 1.2f);
        Node.Follow([top, to], duractingMoveToTrashBox).With(Eases.InSine);
        Node.AngleBy(200, duractingMoveToTrashBox);
        After(duractingMoveToTrashBox, Land);
    }

    /// <summary>Straight down from the hand.</summary>
    IEnumerator Fall(TrashBox box)
    {
        Leave();
        yield return Node.MoveTo(box.PointForTrash.Place, 0.3f);
        CleanManager.Instance?.RemoveTrashOnList(this);
        Land();
    }

    void Leave()
    {
        state = State.MoveToTrashBox;
        AudioController.PlaySound("right");
        SwitchBackLight(false);
    }

    void Land()
    {
        AudioController.PlaySound("musorka");
        OnTrashBox.Raise();
        Node.On = false;
    }

    IEnumerator MoveToStartPos()
    {
        state = State.MoveToBackWait;
        yield return Node.MoveTo(startPosition, 0.6f).With(Eases.OutCubic);
        sprite.Order = order;
        state = State.Wait;
    }
}
