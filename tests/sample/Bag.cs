namespace Tests.Sample;

/// <summary>Slides onto the belt when it is tapped.</summary>
sealed class Bag : Component, IClick
{
    public required Node belt;

    public void OnClick(Touch touch) => Node.MoveTo(belt.Place, 0.5f);
}
