using Engine;

namespace Airport.Cabin;

/// <summary>The stewardess pushes it in front of her. When she turns round, it rolls over to her other side.</summary>
public sealed class Trolley : Component
{
    const float haste = 5;

    public required Node stewardess;
    /// <summary>It always points to her. Nothing else is turned, so all that lies on the trolley looks as it should.</summary>
    public required Node handle;

    float differenceTrolleyAndStewardessByXAxis, side;

    protected override void OnStart()
    {
        side = Node.Place.X - stewardess.Place.X;
        differenceTrolleyAndStewardessByXAxis = Math.Abs(side);
    }

    protected override void OnLateUpdate()
    {
        bool left = stewardess.IsMirrored;
        float goal = left ? -differenceTrolleyAndStewardessByXAxis : differenceTrolleyAndStewardessByXAxis;
        side += (goal - side) * (1 - MathF.Exp(-haste * Time.Delta));
        Node.Place = Node.Place with { X = stewardess.Place.X + side };
        handle.Turn = side < 0 ? 0 : 180;
    }
}
