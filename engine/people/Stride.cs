namespace Engine;

/// <summary>Fits a walk to the way that somebody really goes: a foot on the floor stands still at any speed.</summary>
sealed class Stride
{
    /// <summary>Slower people take shorter steps, but never smaller or larger ones than these.</summary>
    const float Shortest = .5f, Longest = 1.1f;

    /// <summary>A step towards the viewer is seen from the front: it hardly lifts the foot up the screen.</summary>
    const float Foreshortening = .4f;

    /// <summary>Whoever stands for longer begins a new walk. Until then the last one is still seen, fading out.</summary>
    const float Rest = MovementTrack.Mix + MovementTrack.Lag;

    float length = 1, stood;
    Vector2 way = Vector2.UnitX;

    /// <summary>How fast the movement must play; null on the spot: as it was drawn.</summary>
    public float? Pace { get; private set; }

    /// <param name="moved">How far the person went, forwards and up, in its own units.</param>
    /// <param name="speed">Units per second for which the walk was drawn.</param>
    /// <param name="age">For how long it has walked; null: it does something else by now, and the last steps stay as they are.</param>
    public void Go(Vector2 moved, float seconds, float speed, float? age)
    {
        float far = moved.Length(), share = far / seconds / speed;
        if (share is < .02f or > 10)        // on the spot, or put somewhere else
        {
            Pace = null;
            stood += seconds;
            if (stood > Rest) (length, way) = (1, Vector2.UnitX);
            return;
        }
        if (age != null)
        {
            // while the walk fades in steps may still change their length at once
            bool settled = age >= MovementTrack.Mix && stood <= Rest;
            float wanted = Math.Clamp(MathF.Sqrt(share), Shortest, Longest), most = settled ? .15f * seconds : 1;
            length += Math.Clamp(wanted - length, -most, most);
            way = Vector2.Lerp(way, moved / far, settled ? Math.Min(1, 12 * seconds) : 1);
        }
        stood = 0;
        Pace = share / length;
    }

    /// <summary>Walks know the places of their feet in seconds of way. Here they become units.</summary>
    public void Place(ChannelValue[] moment, Costume costume)
    {
        foreach (var foot in (ReadOnlySpan<Bone>)[Bone.foot_near, Bone.foot_far])
        {
            ref var value = ref moment[(int)foot];
            float forward = value.X * costume.Speed * length;
            // walkers put their feet closer together
            float middle = (costume.Joint(Bone.foot_near).X + costume.Joint(Bone.foot_far).X) / 2, inwards = (middle - costume.Joint(foot).X) * .6f / World.PixelsPerUnit;
            value = value with { X = forward * way.X + inwards, Y = value.Y + forward * way.Y * Foreshortening };
        }
    }
}
