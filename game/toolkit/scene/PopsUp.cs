namespace Airport;

/// <summary>Whenever its node is switched on, it swells in with a small overshoot.</summary>
public sealed class PopsUp : Component
{
    public float seconds = 0.35f, size = 1;

    protected override void OnEnable()
    {
        Tween.Kill(Node);
        Swell(Node, size, seconds);
    }

    /// <summary>Something new stands in the place of the old.</summary>
    public static void Swell(Node node, float size = 1, float seconds = 0.35f)
    {
        var pushes = (node, "size");        // a tap pushes it, too: it would stay as small as it is then
        Tween.Kill(pushes, complete: true);
        node.Size = 0.5f * size;
        node.SizeTo(size, seconds).With(Eases.OutBack).Named(pushes);
    }
}
