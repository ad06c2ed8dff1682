namespace Brask.Extenders;

/// <summary>
/// Timed changes as steps of a routine: <c>yield return box.ScaleOverSeconds(own, 0.5f)</c>. Their goal may move
/// meanwhile. For a goal that stands still the engine's tweens say the same in fewer words.
/// </summary>
public static partial class TransformExtender
{
    // ---- like another thing

    /// <summary>It may turn the long way round.</summary>
    public static IEnumerator SetToTransformOverSeconds(this Node objTransform, Node destinationTransform, float seconds) =>
        Copy(objTransform, destinationTransform, seconds, shortWay: false);

    public static IEnumerator SetToTransformOverSecondsNoMoreThen360Rotation(this Node objTransform, Node destinationTransform, float seconds) =>
        Copy(objTransform, destinationTransform, seconds, shortWay: true);

    public static IEnumerator SetOnPositionAndRotationOverSecondsNoMoreThen360(this Node objTransform, Node destinationTransform, float seconds) =>
        Copy(objTransform, destinationTransform, seconds, shortWay: true, sized: false);

    public static IEnumerator SetToTransformOverSecondsWithNoRotation(this Node objTransform, Node destinationTransform, float seconds) =>
        Copy(objTransform, destinationTransform, seconds, shortWay: null);

    /// <param name="shortWay">null: it does not turn.</param>
    static IEnumerator Copy(Node obj, Node goal, float seconds, bool? shortWay, bool sized = true) => Blend(obj, seconds, depthToo: () => goal.Position,
        size: sized ? () => goal.Scale : null, angle: shortWay != null ? () => Whole(goal.Angle) : null, shortWay: shortWay == true, like: shortWay != null ? goal : null);

    // ---- to a place, a size, an angle

    public static IEnumerator MoveOverSeconds(this Node objTransform, Node obj, float seconds) =>
        Blend(objTransform, seconds, () => obj.Place);

    /// <summary>The depth stays.</summary>
    public static IEnumerator MoveOverSeconds(this Node objTransform, Vector3 destination, float seconds) =>
        Blend(objTransform, seconds, () => destination.ToVector2());

    public static IEnumerator ScaleOverSeconds(this Node objTransform, Vector2 toSize, float seconds) => Blend(objTransform, seconds, size: () => toSize);

    public static IEnumerator MoveAndScaleOverSeconds(this Node objTransform, Vector3 destination, Vector2 toSize, float seconds) =>
        Blend(objTransform, seconds, depthToo: () => destination, size: () => toSize);

    public static IEnumerator MoveAndScaleOverSeconds(this Node objTransform, Node destination, Vector2 toSize, float seconds) =>
        objTransform.MoveAndScaleOverSeconds(destination, default, toSize, seconds);

    /// <param name="intend">From the thing to the goal; its depth does not count.</param>
    public static IEnumerator MoveAndScaleOverSeconds(this Node objTransform, Node destination, Vector3 intend, Vector2 toSize, float seconds) =>
        Blend(objTransform, seconds, () => destination.Place + intend.ToVector2(), size: () => toSize);

    /// <summary>The goal goes along with something that moves.</summary>
    public static IEnumerator MoveWithAccelerationAndScaleOverTime(this Node objTransform, Node acceleratedObj, Vector3 destination, Vector2 toSize, float seconds)
    {
        var from = acceleratedObj.Position;
        yield return Blend(objTransform, seconds, depthToo: () => destination + acceleratedObj.Position - from, size: () => toSize);
    }

    public static IEnumerator MoveScaleRotateOverSeconds(this Node objTransform, Vector3 destination, Vector2 toSize, float toAngle, float seconds) =>
        Blend(objTransform, seconds, depthToo: () => destination, size: () => toSize, angle: () => toAngle);

    /// <summary>The shorter way round.</summary>
    public static IEnumerator RotateOverSecondsOver180(this Node objTransform, float toAngle, float seconds) =>
        Blend(objTransform, seconds, angle: () => toAngle, shortWay: true);

    /// <summary>Also the long way round. It stops a frame short of its goal.</summary>
    public static IEnumerator RotateOverSecondsOver360(this Node objTransform, float toAngle, float seconds) =>
        Blend(objTransform, seconds, angle: () => toAngle, arrives: false);

    public static IEnumerator CenterToObjectOverSeconds(this Node thisObj, Node obj, float seconds) => thisObj.MoveOverSeconds(obj, seconds);

    /// <summary>The depth of <paramref name="intend"/> is added at the end.</summary>
    public static IEnumerator CenterToObjectAndScaleOverSeconds(this Node thisObj, Node obj, Vector3 intend, Vector2 scale, float seconds)
    {
        yield return thisObj.MoveAndScaleOverSeconds(obj, intend, scale, seconds);
        if (thisObj.Alive()) thisObj.Position += new Vector3(0, 0, intend.Z);
    }

    /// <summary>Adds to other movements of the thing. It gets slower towards the end and stays a little short.</summary>
    public static IEnumerator ShiftInDirectionOverSeconds(this Node objTransform, Vector3 shiftFromCurPos, float seconds)
    {
        var rest = shiftFromCurPos.ToVector2();
        return OverTime.Show(objTransform, seconds, t =>
        {
            objTransform.Place += rest * t;
            rest -= rest * t;
        }, arrives: false);
    }

    // ---- one after another

    public static IEnumerator PulseSize(this Node thisObj, params (Vector2 Size, float Seconds)[] pairsSizeAndSeconds)
    {
        foreach (var (size, seconds) in pairsSizeAndSeconds) yield return thisObj.ScaleOverSeconds(size, seconds);
    }

    /// <summary>Again and again, until it is stopped or the thing is gone.</summary>
    public static IEnumerator PulseSizeCycle(this Node thisObj, params (Vector2 Size, float Seconds)[] pairsSizeAndSeconds)
    {
        while (thisObj.Alive())
        {
            yield return thisObj.PulseSize(pairsSizeAndSeconds);
            yield return null;      // also pulses without any time leave the others theirs
        }
    }

    public static IEnumerator ShakePos(this Node thisObj, params (Vector3 Shift, float Seconds)[] pairsShiftsAndSeconds)
    {
        foreach (var (shift, seconds) in pairsShiftsAndSeconds) yield return thisObj.ShiftInDirectionOverSeconds(shift, seconds);
    }

    /// <summary>From where the thing is at the first step. What has no goal is left alone.</summary>
    /// <param name="depthToo">In place of <paramref name="place"/>, which leaves the depth alone.</param>
    /// <param name="like">In the end it looks to the same side as this thing.</param>
    static IEnumerator Blend(Node obj, float seconds, Func<Vector2>? place = null, Func<Vector3>? depthToo = null, Func<Vector2>? size = null,
        Func<float>? angle = null, bool shortWay = false, bool arrives = true, Node? like = null)
    {
        var (fromPlace, fromSize, fromAngle, fromTurn) = (obj.Position, obj.Scale, Whole(obj.Angle), obj.Turn);
        float halfTurn = like != null && like.IsMirrored != obj.IsMirrored ? 180 : 0;
        yield return OverTime.Show(obj, seconds, t =>
        {
            if (place != null) obj.Place = Vector2.Lerp(fromPlace.ToVector2(), place(), t);
            if (depthToo != null) obj.Position = Vector3.Lerp(fromPlace, depthToo(), t);
            if (size != null) obj.Scale = Vector2.Lerp(fromSize, size(), t);
            if (halfTurn != 0) obj.Turn = fromTurn + t * halfTurn;
            if (angle == null) return;
            float way = angle() - fromAngle;
            obj.Angle = fromAngle + t * (shortWay ? MathF.IEEERemainder(way, 360) : way);
        }, arrives);
    }

    /// <summary>From 0 to 360: the long way from 350 to 10 leads back.</summary>
    static float Whole(float angle) => angle < 0 ? angle + 360 : angle;
}
