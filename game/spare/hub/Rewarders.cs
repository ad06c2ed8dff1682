namespace Airport;

/// <summary>A button that gives the child a plane. It hides as soon as the last plane of the album is there.</summary>
public sealed class Rewarders : Component
{
    const int last = 10;

    /// <summary>All planes, in the order of the album.</summary>
    public required IReadOnlyList<StorePlane> planes;
    public required Button button;
    public required Action give;

    protected override void OnEnable()
    {
        if (planes[last].IsPurchased) Node.On = false;
        else button.Clicked.Add(this, give);
    }

    protected override void OnDisable() => button.Clicked.Remove(give);
}
