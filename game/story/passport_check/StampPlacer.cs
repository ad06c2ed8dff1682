using System.Numerics;
using Engine;

/// <summary>The officer's stamp: she takes it, hits, lifts it and puts it back. Her movement calls these at their moments.</summary>
public sealed class StampPlacer : Component
{
    /// <summary>The stamp, a point at her palm, and where the stamp rests.</summary>
    public required Node stamp, hand, parent;
    Vector2 startPosition;
    float rotation;

    protected override void OnWake() => (startPosition, rotation) = (stamp.Place, Node.LocalAngle);

    public void GiveStampInHand()
    {
        stamp.SetParent(hand);
        Hold(0.2f, -1.5f, 32);
        stamp.Need<Sprite>().Order = -1;
    }

    public void GirafeZig() => Hold(-0.04f, -1.75f, 350);
    public void GirafeHandNearHead() => Hold(-0.4f, -1.4f, 295);
    public void GirafeBeforeStandBack() => Hold(-0.23f, -1.67f, 320);

    void Hold(float x, float y, float angle) => (stamp.LocalPosition, stamp.LocalAngle) = (new(x, y, 0), angle);

    public void GirafeEnd()
    {
        stamp.SetParent(parent);
        (stamp.Place, stamp.LocalAngle, stamp.Size) = (startPosition, rotation, 1);
        stamp.Need<Sprite>().Order = 0;
    }
}
