namespace Brask.Extenders;

public static partial class TransformExtender
{
    /// <summary>From now on it goes where the other one goes.</summary>
    public static SmoothFollow FollowToObject(this Node transform, Node obj) => transform.FollowToObject(obj, new Vector3(transform.Place - obj.Place, 0));
    /// <inheritdoc cref="FollowToObject(Node, Node)"/>
    public static SmoothFollow FollowToObject(this Node transform, Node obj, Vector3 intend) =>
        transform.AddComponentWithInit<SmoothFollow>(follow => (follow.TargetTransform, follow.Intend) = (obj, intend));
}
