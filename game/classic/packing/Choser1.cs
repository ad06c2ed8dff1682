namespace Assets._Scripts.Game.G2InBag;

/// <summary>The long shelf: its pages lie side by side, and one of them is in view.</summary>
public sealed class Choser1 : Component
{
    public const int OnPage = 5;
    const float turnTime = 0.7f;

    public required Item1[] items;
    /// <summary>From one page to the next.</summary>
    public required float pageWidth;
    Tween? turning;

    public int Page { get; private set; } = 2;
    public bool CanLeft => Page > 0;
    public bool CanRight => Page < items.Length / OnPage - 1;

    public static int PageOf(int thing) => thing / OnPage;

    public void MoveLeft() { if (CanLeft) Turn(-1); }
    public void MoveRight() { if (CanRight) Turn(1); }

    void Turn(int by)
    {
        if (turning is { IsActive: true }) return;
        Page += by;
        turning = Node.MoveXTo(Node.Place.X - by * pageWidth, turnTime).With(Eases.InOutSine);
    }
}
