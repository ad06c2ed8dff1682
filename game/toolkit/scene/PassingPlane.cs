namespace Airport;

/// <summary>
/// A small plane outside a window: it passes again and again, and a finger lets it turn a somersault. It belongs
/// between the landscape and the wall, and turns back to its start where the wall hides it.
/// </summary>
sealed class PassingPlane : Component, IPress
{
    const float speed = 1.2f, turning = 0.9f;

    /// <summary>Behind the wall on the other side of the window.</summary>
    public required float goal;
    Tween? somersault;

    /// <param name="node">Where it begins.</param>
    public static void Add(Node node, float goal, int order)
    {
        node.Add(new Sprite("game/classic/ticket_hall/art/small_plane") { Order = order });
        node.Add(new Collider());
        node.Add(new PassingPlane { goal = goal });
    }

    protected override void OnStart() => Node.MoveXTo(goal, MathF.Abs(goal - Node.Place.X) / speed).With(Eases.Linear).Loop();

    void IPress.OnPress(Touch touch)
    {
        if (somersault is { IsOver: false }) return;
        somersault = Node.AngleBy(360, turning);
        AudioController.PlaySound("Zvyk zaleta");
    }
}
