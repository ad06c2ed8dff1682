namespace Airport;

/// <summary>A cloud that drifts to and fro for ever. Over the middle of the field it fades, so that it never hides a plane.</summary>
public sealed class CloudMove : Component
{
    public required Node leftPosition, rightPosition;
    /// <summary>Two corners of the part of the field that stays free.</summary>
    public required Node leftNotCloudPosition, rightNotCloudPosition;
    /// <summary>It sets off to the left.</summary>
    public bool direction;
    public bool isFade;
    Sprite cloudImage = null!;

    protected override void OnWake() => cloudImage = Node.Children[0].Need<Sprite>();

    protected override void OnStart()
    {
        if (direction) MoveLeft(); else MoveRight();
    }

    public void MoveLeft() => Node.MoveXTo(leftPosition.Place.X, 25 + Chance.Below(25)).OnDone(MoveRight);
    public void MoveRight() => Node.MoveXTo(rightPosition.Place.X, 30 + Chance.Below(20)).OnDone(MoveLeft);
    public void CloudeFade(float alpha) => cloudImage.FadeTo(alpha, 1);

    protected override void OnUpdate()
    {
        var (low, high) = (leftNotCloudPosition.Place, rightNotCloudPosition.Place);
        float x = Node.Place.X, y = cloudImage.Node.Place.Y;
        bool inside = x > low.X && x < high.X && y > low.Y && y < high.Y;
        if (inside == isFade) return;
        isFade = inside;
        CloudeFade(inside ? 0 : 0.5f);
    }
}
