namespace Airport.Feeding;

/// <summary>The bar that every right meal fills a little more, and every wrong one less.</summary>
public sealed class FP_LikesController : Component
{
    const int enough = 15;

    public required Image fill;
    int _counter;

    public bool IsMaxLikesCollect() => _counter == enough;

    public void Like() => Count(1);
    public void DisLike() => Count(-1);

    void Count(int more)
    {
        _counter = Math.Clamp(_counter + more, 0, enough);
        fill.FillTo((float)_counter / enough, 0.3f);
    }

    public void HideLikeBar() => Node.Need<AlphaGroup>().FadeTo(0, 1);
}
