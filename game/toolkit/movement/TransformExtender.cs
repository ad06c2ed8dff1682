namespace Brask.Extenders;

/// <summary>Puts things where others are, and lets them go there at a speed. Angles and places are those of the world.</summary>
public static partial class TransformExtender
{
    /// <summary>So near, it has arrived.</summary>
    const float Near = 1e-5f;
    /// <summary>So near, as a share of the places, it has lined up.</summary>
    const float LinedUp = 0.025f;

    // ---- at once

    /// <summary>Onto the thing of that name; the depth stays.</summary>
    public static void SetOn2DPosition(this Node transform, string objName) =>
        transform.SetOn2DPosition(SceneObjectExtender.FindActive(objName) ?? throw new ArgumentException($"there is no \"{objName}\"", nameof(objName)));
    /// <inheritdoc cref="SetOn2DPosition(Node, string)"/>
    public static void SetOn2DPosition(this Node transform, Node someObj) => transform.Place = someObj.Place;
    /// <inheritdoc cref="SetOn2DPosition(Node, string)"/>
    public static void SetOn2DPosition(this Node transform, Vector3 position) => transform.Place = position.ToVector2();
    public static Vector2 Get2DPosition(this Node transform) => transform.Place;

    public static void SetToTransformLocal(this Node objTransform, Node destinationTransform)
    {
        objTransform.LocalPosition = destinationTransform.LocalPosition;
        objTransform.Scale = destinationTransform.Scale;
        (objTransform.Turn, objTransform.LocalAngle) = (destinationTransform.Turn, destinationTransform.LocalAngle);
    }

    /// <summary>The size is that beside its own parent.</summary>
    public static void SetToTransformGlobal(this Node objTransform, Node destinationTransform)
    {
        objTransform.Position = destinationTransform.Position;
        objTransform.Scale = destinationTransform.Scale;
        if (objTransform.IsMirrored != destinationTransform.IsMirrored) objTransform.Turn += 180;
        objTransform.Angle = destinationTransform.Angle;
    }

    /// <summary>The half of the view in which it is.</summary>
    public static DirectionNew GetHorisontalPositionFromCenterOfScreen(this Node thisObj) =>
        thisObj.Place.X <= (Camera.Main?.Node.Place.X ?? 0) ? DirectionNew.Left : DirectionNew.Right;

    // ---- at a speed, in units a second

    /// <summary>Runs after something that may move itself.</summary>
    public static IEnumerator MoveWithSpeed(this Node objTransform, Node obj, float speed)
    {
        while (objTransform.Alive() && obj.Alive() && Vector2.Distance(objTransform.Place, obj.Place) >= Near)
        {
            objTransform.Position = Towards(objTransform.Position, new(obj.Place, objTransform.Position.Z), speed);
            yield return null;
        }
    }

    /// <summary>On its way it comes to depth 0, too.</summary>
    public static IEnumerator MoveWithSpeed(this Node objTransform, Vector2 destination, float speed)
    {
        while (objTransform.Alive() && Vector2.Distance(objTransform.Place, destination) >= Near)
        {
            objTransform.Position = Towards(objTransform.Position, new(destination, 0), speed);
            yield return null;
        }
    }

    /// <summary>Along one axis, until it is about level with something. The further both are from 0, the less exactly.</summary>
    /// <param name="intend">So far beyond.</param>
    public static IEnumerator MoveToObjByAxisWithSpeed(this Node walker, Node destination, Axis3DNew axis, float speed, float intend)
    {
        while (walker.Alive() && destination.Alive())
        {
            Vector3 place = walker.Position;
            float goal = destination.Position.GetValueOfAxis(axis) + intend;
            if (place.GetValueOfAxis(axis).NearlyEqual(goal, LinedUp)) yield break;
            walker.Position = Towards(place with { Z = 0 }, place.SetValueOfAxis(goal, axis) with { Z = 0 }, speed);
            yield return null;
        }
    }

    /// <param name="direction">As the thing sees it: what is turned goes another way.</param>
    public static IEnumerator MoveInDirectionWhile(this Node objTransform, Vector3 direction, float speed, Func<bool> conditionWhileMove)
    {
        Vector3 step = default(Vector3).GetDirectionVectorToPoint(direction) * speed;
        while (objTransform.Alive() && conditionWhileMove())
        {
            var right = Vector2.TransformNormal(Vector2.UnitX, objTransform.Matrix);
            var up = Vector2.TransformNormal(Vector2.UnitY, objTransform.Matrix);
            var way = step.X * Vector2.Normalize(right) + step.Y * Vector2.Normalize(up);
            objTransform.Position += new Vector3(way, step.Z) * Time.Delta;
            yield return null;
        }
    }

    static Vector3 Towards(Vector3 from, Vector3 to, float speed)
    {
        float step = speed * Time.Delta, way = Vector3.Distance(from, to);
        return way <= step ? to : Vector3.Lerp(from, to, step / way);
    }
}
