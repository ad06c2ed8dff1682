namespace Engine;

/// <summary>
/// Where a node is. x to the right, y up, z away from the viewer (it only decides what is in front). Angles in
/// degrees, counter-clockwise. <see cref="Turn"/> turns about the upright axis: 0 faces right, 180 faces left and
/// mirrors everything below.
/// </summary>
public sealed partial class Node
{
    Vector3 localPosition;
    Vector2 scale = Vector2.One;
    float localAngle, turn;
    Matrix3x2 matrix;
    bool matrixIsOld = true;

    /// <summary>Set on controls: a rectangle that is anchored to the one above.</summary>
    public Frame? Frame { get; internal set; }

    public Vector3 LocalPosition
    {
        get => Frame == null ? localPosition : new(Frame.Place, localPosition.Z);
        set
        {
            if (Frame != null) Frame.Place = new(value.X, value.Y);
            localPosition = value;
            Moved();
        }
    }

    public Vector2 Scale { get => scale; set { if (scale != value) { scale = value; Moved(); } } }
    /// <summary>Sets both directions of <see cref="Scale"/>.</summary>
    public float Size { get => scale.X; set => Scale = new(value); }
    public float LocalAngle { get => localAngle; set { if (localAngle != value) { localAngle = value; Moved(); } } }
    public float Turn { get => turn; set { if (turn != value) { turn = value; Moved(); } } }

    /// <summary>Place in the world.</summary>
    public Vector3 Position
    {
        get
        {
            var m = Matrix;
            return new(m.M31, m.M32, Depth);
        }
        set
        {
            if (Parent == null) { LocalPosition = value; return; }
            var local = Parent.ToLocal(new Vector2(value.X, value.Y));
            LocalPosition = new(local, value.Z - Parent.Depth);
        }
    }

    /// <summary>Place in the world, without the depth; setting it keeps the depth.</summary>
    public Vector2 Place
    {
        get { var m = Matrix; return new(m.M31, m.M32); }
        set => Position = new(value, Depth);
    }

    float Depth => localPosition.Z + (Parent?.Depth ?? 0);

    /// <summary>Angle in the world.</summary>
    public float Angle
    {
        get
        {
            var m = Matrix;
            return MathF.Atan2(m.M12, IsMirrored ? -m.M11 : m.M11) * 180 / MathF.PI;
        }
        set => LocalAngle += value - Angle;     // turning by what is missing also holds below mirrored nodes
    }

    /// <summary>Seen in a mirror: it, or something above it, faces left.</summary>
    public bool IsMirrored => Matrix.GetDeterminant() < 0;

    public Vector2 WorldScale
    {
        get { var m = Matrix; return new(MathF.Sqrt(m.M11 * m.M11 + m.M12 * m.M12), MathF.Sqrt(m.M21 * m.M21 + m.M22 * m.M22)); }
    }

    /// <summary>From this node's own space to the world.</summary>
    public Matrix3x2 Matrix
    {
        get
        {
            if (!matrixIsOld) return matrix;
            var place = LocalPosition;
            matrix = Matrix3x2.CreateScale(scale);
            if (localAngle != 0) matrix *= Matrix3x2.CreateRotation(localAngle * MathF.PI / 180);
            if (turn != 0) matrix *= Matrix3x2.CreateScale(turn == 180 ? -1 : MathF.Cos(turn * MathF.PI / 180), 1);
            matrix.M31 = place.X;
            matrix.M32 = place.Y;
            if (Parent != null) matrix *= Parent.Matrix;
            matrixIsOld = false;
            return matrix;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, Matrix);

    /// <summary>A world point in this node's own space. A node squeezed to nothing answers its origin.</summary>
    public Vector2 ToLocal(Vector2 world) => Matrix3x2.Invert(Matrix, out var back) ? Vector2.Transform(world, back) : default;

    internal void Moved()
    {
        if (matrixIsOld) return;        // then all below are old, too
        matrixIsOld = true;
        foreach (var child in children) child.Moved();
    }
}
