namespace Engine;

/// <summary>
/// Where every bone of one person is at one moment. Everything is in picture space: pixels, y down, 0/0 on the floor
/// between the feet, 100 pixels are a unit. Angles are degrees, counter-clockwise, seen from the rest pose.
/// </summary>
sealed class Pose
{
    const float SeatHeight = 90, Unit = World.PixelsPerUnit;

    readonly Matrix3x2[] bones = new Matrix3x2[Skeleton.Bones];
    Costume costume = null!;
    ChannelValue[] now = null!;

    /// <summary>Jumps, squash and stretch, turning on the spot: for all bones but the shadow's.</summary>
    public Matrix3x2 Whole { get; private set; }
    /// <summary>From the picture of a bone at rest to where it is, before <see cref="Whole"/>.</summary>
    public ref readonly Matrix3x2 this[Bone bone] => ref bones[(int)bone];
    /// <summary>The figure shows its other side.</summary>
    public bool IsMirrored { get; private set; }
    public bool IsSeated { get; private set; }

    /// <param name="moment">All channels now.</param>
    /// <param name="before">All channels a little earlier: ears and tail lag behind the body.</param>
    /// <param name="turn">Degrees about the upright axis that come on top of the movement's own.</param>
    /// <param name="looksAt">What the eyes follow, in units from the feet, and how much they do.</param>
    public void Take(Costume costume, ChannelValue[] moment, ChannelValue[] before, float turn, Vector2 looksAt, float gaze)
    {
        this.costume = costume;
        now = moment;
        float sit = Math.Clamp(now[Skeleton.Sit].Turn, 0, 1);
        IsSeated = sit > .5f;
        PlaceWhole(turn);
        PlaceBody(before, sit);
        if (gaze > 0) TurnEyes(new Vector2(looksAt.X, -looksAt.Y) * Unit, gaze);
        PlaceArm(Bone.arm_near, near: true);
        PlaceArm(Bone.arm_far, near: false);
        PlaceLeg(Bone.leg_near, sit);
        PlaceLeg(Bone.leg_far, sit);
        PlaceHanging();
    }

    Vector2 Joint(Bone bone) => costume.Joint(bone);
    ref readonly ChannelValue Value(Bone bone) => ref now[(int)bone];
    float Length(Bone bone, Bone next) => Vector2.Distance(Joint(bone), Joint(next));

    /// <summary>The middle of a bone's joint in its present place, before <see cref="Whole"/>.</summary>
    public Vector2 Place(Bone bone) => Vector2.Transform(Joint(bone), this[bone]);

    /// <summary>Where something hangs on a bone, as the figure is drawn: a place and a turn, never a stretch.</summary>
    public (float X, float Y, float Degrees) PlaceOf(Bone bone)
    {
        var place = Vector2.Transform(Place(bone), Whole);
        float own = Angle(this[bone]), root = Value(Bone.root).Turn;
        return (place.X, place.Y, IsMirrored ? own - root : own + root);
    }

    void PlaceWhole(float turn)
    {
        var root = Value(Bone.root);
        float tall = 1 + now[Skeleton.Stretch].Turn / 100, side = MathF.Cos(Radians(now[Skeleton.Spin].Turn + turn));
        IsMirrored = side < 0;
        // people are not made of paper: seen from the side they are still a quarter as wide
        side = side * .75f + (IsMirrored ? -.25f : .25f);
        Whole = Matrix3x2.CreateScale(side / tall, tall) * Matrix3x2.CreateRotation(-Radians(root.Turn), Joint(Bone.hips)) * Matrix3x2.CreateTranslation(root.X * Unit, -root.Y * Unit);
        // the shadow stays on the floor, shrinks under a jump, and goes along to the other side
        float middle = costume.ShadowMiddle;
        bones[(int)Bone.floor] = Matrix3x2.CreateScale(1 / (1 + Math.Max(0, root.Y) * .5f), 1, new(middle, 0)) * Matrix3x2.CreateTranslation(root.X * Unit + middle * (side - 1), 0);
        bones[(int)Bone.root] = Matrix3x2.Identity;
    }

    void PlaceBody(ChannelValue[] before, float sit)
    {
        var lift = new Vector2(0, sit * (-SeatHeight - Joint(Bone.hips).Y));
        float swing = Math.Clamp((Lean(before) - Lean(now)) * .9f, -30, 30), fall = Math.Clamp((Rise(before) - Rise(now)) * 120, -9, 26);
        for (var bone = Bone.hips; bone < Bone.root; bone++)
        {
            if (bone is >= Bone.arm_near and <= Bone.hand_far or >= Bone.leg_near) continue;
            float extra = bone switch
            {
                Bone.ear_l or Bone.ear_l_tip => swing - fall,
                Bone.ear_r or Bone.ear_r_tip => swing + fall,
                Bone.tail or Bone.tail_tip => swing * .6f - fall,
                _ => 0,
            };
            var place = Turned(bone, Shifted(bone) + (bone == Bone.hips ? lift : default), Value(bone).Turn + extra);
            bones[(int)bone] = place * this[Movements.People.Skeleton.ParentOf(bone)];
        }
    }

    void TurnEyes(Vector2 goal, float gaze)
    {
        if (!Matrix3x2.Invert(this[Bone.head] * Whole, out var back)) return;
        const float farthest = .08f * Unit;
        Vector2 way = Vector2.Transform(goal, back) - Joint(Bone.eyes), own = new Vector2(Value(Bone.eyes).X, -Value(Bone.eyes).Y) * Unit;
        Vector2 shift = Vector2.Lerp(own, way * (farthest / Math.Max(way.Length(), Unit)), gaze);
        bones[(int)Bone.eyes] = Matrix3x2.CreateTranslation(shift) * this[Bone.head];
    }

    static float Lean(ChannelValue[] m) =>
        m[(int)Bone.hips].Turn + m[(int)Bone.torso].Turn + m[(int)Bone.chest].Turn + m[(int)Bone.neck].Turn + m[(int)Bone.head].Turn + m[(int)Bone.root].Turn;
    static float Rise(ChannelValue[] m) => m[(int)Bone.hips].Y + m[(int)Bone.root].Y + m[(int)Bone.chest].Y;

    /// <summary>Arms are turned by the keys, or drawn towards a point by a weight.</summary>
    void PlaceArm(Bone arm, bool near)
    {
        Bone forearm = arm + 1, hand = arm + 2;
        float body = Angle(this[Bone.chest]);
        Vector2 shoulder = Vector2.Transform(Shifted(arm), this[Bone.chest]);
        float upper = Value(arm).Turn, lower = Value(forearm).Turn;     // seen from the body, and from the upper arm
        float reach = Length(arm, forearm) + Length(forearm, hand), longer = 1;
        foreach (var goal in Movements.People.Skeleton.Reaches)
        {
            var (weight, x, y) = now[goal.Channel];
            if (goal.Hand != hand || weight <= 0) continue;
            Vector2 point = Place(goal.Goal) + new Vector2(x, -y) * Unit, way = point - shoulder;
            // too far: the shoulder comes along, over the head more, where nobody sees it; then the arm grows
            float missing = Math.Clamp(way.Length() - reach, 0, goal.Goal == Bone.above_head ? 90 : 45) * weight;
            if (missing > 0) shoulder += Vector2.Normalize(way) * missing;
            longer = Math.Max(longer, 1 + (Math.Clamp((way.Length() - missing) / reach, 1, 1.4f) - 1) * weight);
            // elbows point down and away from the body
            float towards = Angle(point - shoulder);
            bool bendsBack = near ? towards is > 75 or < -135 : towards is <= -10 or >= 170;
            var (a, b) = Bend(shoulder, point, arm, bendsBack ? -1 : 1);
            upper += (Near(a - body) - upper) * weight;
            lower += (Near(b - a) - lower) * weight;
        }
        upper += body;
        lower += upper;
        bones[(int)arm] = Lengthened(arm, longer) * Turned(arm, shoulder, upper);
        bones[(int)forearm] = Lengthened(forearm, longer) * Turned(forearm, Vector2.Transform(Joint(forearm), this[arm]), lower);
        bones[(int)hand] = Turned(hand, Vector2.Transform(Joint(hand), this[forearm]), lower + Value(hand).Turn);
    }

    /// <summary>Feet stay where they are and the knees give way. Seated legs hang from the hips.</summary>
    void PlaceLeg(Bone leg, float sit)
    {
        Bone shin = leg + 1, foot = leg + 2;
        Vector2 hip = Vector2.Transform(Joint(leg), this[Bone.hips]), ankle = Shifted(foot), way = ankle - hip;
        // a long step: the hip comes along a little, hidden by the clothes
        float missing = Math.Clamp(way.Length() - Length(leg, shin) - Length(shin, foot), 0, 16) * (1 - sit);
        if (missing > 0) hip += Vector2.Normalize(way) * missing;
        var (upper, lower) = Bend(hip, ankle, leg, -1);
        float turn = Value(foot).Turn;
        if (sit > 0)
        {
            float thigh = Value(Bone.hips).Turn + Value(leg).Turn, calf = thigh + Value(shin).Turn;
            Vector2 knee = Vector2.Transform(Joint(shin), Turned(leg, hip, thigh)), low = Vector2.Transform(Joint(foot), Turned(shin, knee, calf));
            float dangling = Math.Clamp((Joint(foot).Y - low.Y) / 20, 0, 1);
            if (dangling == 0) (thigh, calf) = Bend(hip, new(low.X, Joint(foot).Y), leg, -1);   // long legs put their feet on the floor
            upper += Near(thigh - upper) * sit;
            lower += Near(calf - lower) * sit;
            turn += calf * dangling * sit * .5f;
        }
        bones[(int)leg] = Turned(leg, hip, upper);
        bones[(int)shin] = Turned(shin, Vector2.Transform(Joint(shin), this[leg]), lower);
        bones[(int)foot] = Turned(foot, Vector2.Transform(Joint(foot), this[shin]), turn);
    }

    /// <summary>A briefcase hangs, whatever the hand does. It slides to the elbow when the hand reaches for something or goes up.</summary>
    void PlaceHanging()
    {
        Vector2 palm = Place(Bone.hand_near), elbow = Place(Bone.forearm_near), joint = Joint(Bone.hand_near);
        float up = Math.Clamp((elbow.Y - palm.Y) / 30 + 1, 0, 1);
        foreach (var goal in Movements.People.Skeleton.Reaches)
            if (goal.Hand == Bone.hand_near) up = Math.Max(up, now[goal.Channel].Turn);
        palm += (elbow - palm) * up;
        palm.Y = Math.Min(palm.Y, joint.Y);     // never through the floor
        bones[(int)Bone.hanging] = Turned(Bone.hand_near, palm, Angle(this[Bone.hand_near]) * .3f * (1 - up));
    }

    /// <summary>Where the joint is at rest, with the shift of the movement.</summary>
    Vector2 Shifted(Bone bone) => Joint(bone) + new Vector2(Value(bone).X, -Value(bone).Y) * Unit;

    /// <summary>Brings the joint of a bone to a place and turns the bone around it.</summary>
    Matrix3x2 Turned(Bone bone, Vector2 place, float degrees)
    {
        var m = Matrix3x2.CreateRotation(-Radians(degrees));
        m.Translation = place - Vector2.Transform(Joint(bone), m);
        return m;
    }

    /// <summary>Makes the picture of a bone longer, from its joint towards the next one.</summary>
    Matrix3x2 Lengthened(Bone bone, float by)
    {
        if (by <= 1) return Matrix3x2.Identity;
        Vector2 joint = Joint(bone);
        float along = Radians(Angle(Joint(bone + 1) - joint));
        return Matrix3x2.CreateRotation(along, joint) * Matrix3x2.CreateScale(by, 1, joint) * Matrix3x2.CreateRotation(-along, joint);
    }

    /// <summary>Two bones that reach from one point to another: the turns of both.</summary>
    (float Upper, float Lower) Bend(Vector2 from, Vector2 to, Bone bone, int side)
    {
        Vector2 first = Joint(bone), middle = Joint(bone + 1), end = Joint(bone + 2);
        float a = Vector2.Distance(first, middle), b = Vector2.Distance(middle, end), far = Vector2.Distance(from, to);
        float c = Math.Clamp(far, Math.Abs(a - b) + 1, Math.Max(Math.Abs(a - b) + 1, a + b - .01f));
        float corner = MathF.Acos(Math.Clamp((a * a + c * c - b * b) / (2 * a * c), -1, 1));
        float upper = Angle(to - from) - side * Degrees(corner);
        Vector2 knee = from + a * new Vector2(MathF.Cos(Radians(upper)), -MathF.Sin(Radians(upper)));
        Vector2 reached = from + (to - from) * (c / Math.Max(1, far));
        return (Near(upper - Angle(middle - first)), Near(Angle(reached - knee) - Angle(end - middle)));
    }

    static float Radians(float degrees) => degrees * (MathF.PI / 180);
    static float Degrees(float radians) => radians * (180 / MathF.PI);
    static float Near(float degrees) => degrees - 360 * MathF.Round(degrees / 360);
    static float Angle(Vector2 way) => -Degrees(MathF.Atan2(way.Y, way.X));
    static float Angle(in Matrix3x2 m) => -Degrees(MathF.Atan2(m.M12, m.M11));
}
