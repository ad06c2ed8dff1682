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

    /// <summary>Puts the node at the size of every rung, from the last one down, and then back.</summary>
    internal void Climb(Action look)
    {
        var now = Node.Scale;
        for (var size = To; ; size /= Step)
        {
            Node.Scale = size;
            look();
            if (size.Y <= From) break;
        }
        Node.Scale = now;
    }
}
