namespace Assets._Scripts.Game.G2InBag;

/// <summary>Holds the next bag, and drops it on the belt.</summary>
public sealed class Porter1 : Component
{
    const string drops = "drop_bag";

    FigureRenderer figure = null!;
    bool isDropped;

    protected override void OnWake()
    {
        figure = Node.Need<FigureRenderer>();
        figure.Figure.Track.Marked += (_, mark) => isDropped |= mark == "BagDroped";
        figure.Figure.Track.Ended += movement => { if (movement.Name == drops) figure.Play("Idle1"); };
    }

    public void TakeBag() => figure.Play("hold_bag");

    /// <summary>Until the bag has left his hands.</summary>
    public IEnumerator DropBag()
    {
        isDropped = false;
        figure.Play(drops, loop: false);
        yield return Wait.Until(() => isDropped);
    }
}
