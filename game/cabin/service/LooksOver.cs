namespace Airport.Cabin;

/// <summary>Whoever the trolley or the stewardess would hide rises with the seat and looks over the trolley: every face stays in view.</summary>
public sealed class LooksOver : Component
{
    const float haste = 6, halfFace = 0.45f, halfStewardess = 0.7f;
    /// <summary>From the floor below a seat to the chin of whoever is smallest.</summary>
    const float chin = 1.35f;

    public required CabinSeat seat;
    public required Sprite trolley;
    public required Node stewardess;
    float height;

    protected override void OnLateUpdate()
    {
        float face = Node.Place.X + 0.2f, floor = seat.Node.Place.Y - height;
        var front = trolley.WorldBounds;
        bool isHidden = face + halfFace > front.Left && face - halfFace < front.Right || Math.Abs(face - stewardess.Place.X) < halfFace + halfStewardess;
        float goal = isHidden ? Math.Max(0, front.Top - floor - chin) : 0;
        height += (goal - height) * (1 - MathF.Exp(-haste * Time.Delta));
        seat.Rise(height);
        Node.Place = seat.SitPoint.Place;
    }
}
