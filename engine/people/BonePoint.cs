namespace Engine;

/// <summary>
/// A node that follows a bone of a person. What hangs on it is drawn together with the person, in the slot of that
/// bone: a ticket lies under the fingers. A thing with an order or a layer of its own keeps that.
/// </summary>
sealed class BonePoint(Bone bone) : Component
{
    public Bone Bone => bone;

    public bool Draws(Renderer thing) => thing is { Order: 0, Layer: "Default" } && Node.Parent?.Get<FigureRenderer>() is { IsActive: true };

    public void Follow(Pose pose)
    {
        var place = pose.PlaceOf(bone);
        const float u = World.PixelsPerUnit;
        Node.LocalPosition = new(place.X / u, -place.Y / u, Node.LocalPosition.Z);
        Node.LocalAngle = place.Degrees;
        Node.Turn = pose.IsMirrored ? 180 : 0;
    }
}
