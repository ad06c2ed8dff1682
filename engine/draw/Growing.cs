namespace Engine;

/// <summary>
/// A node that will grow to many times its size while everybody watches. Its pictures are drawn before the scene opens,
/// like the rungs of a ladder, each cut to what will be in view.
/// </summary>
public sealed class Growing : Component
{
    internal const float Step = 1.4142f;

    public required float From;
    public required Vector2 To;

    protected internal override void OnWake() => Node.Size = From;

    /// <summary>Puts the node at the size of every rung, from the last one down, and then back.</summary>
    internal void Climb(Action look)
    {
        var now = Node.Scale;
        for (var size = To; size.Y > From; size /= Step)
        {
            Node.Scale = size;
            look();
        }
        Node.Size = From;       // exactly what the first picture shows
        look();
        Node.Scale = now;
    }
}
