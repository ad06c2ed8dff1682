namespace Engine;

/// <summary>
/// Finds what lies under a finger: controls first, then the topmost thing whose own shape is hit. Only if there is
/// none, the nearest thing within a small hand's reach.
/// </summary>
static class Picking
{
    /// <summary>The node that hears the touch; null also when something deaf is in the way.</summary>
    /// <param name="except">This one and all below it are passed over: what is held does not catch its own drop.</param>
    public static Node? Under(World world, Vector2 screen, Node? except, out bool control)
    {
        control = OnCanvas(world, screen, except, out var hit, out var nearControl);
        if (control) return hit ?? nearControl;
        Node? best = null, near = null;
        SortKey bestKey = default;
        float nearest = float.MaxValue;
        if (Camera.Main is { } camera)
        {
            Vector2 point = camera.ToWorld(screen);
            foreach (var c in world.Colliders.All)
            {
                if (Listener(c.Node) is not { } node || node.IsWithin(except) || c.Distance(point) is not { } distance) continue;
                if (distance > 0)
                {
                    if (distance < nearest && CanBeMeant(c, camera)) (near, nearest) = (node, distance);
                    continue;
                }
                Take(node, KeyOf(c));
            }
            foreach (var (g, key) in OnCards(world, point, except))
                Take(g, key);
        }
        control = best == null && nearControl != null;
        return best ?? nearControl ?? near;

        void Take(Node node, SortKey key)
        {
            if (best != null && key.CompareTo(bestKey) < 0) return;
            (best, bestKey) = (node, key);
        }
    }

    /// <summary>Nobody means a thing that waits beyond the edge of the screen, only a tool that comes to every finger.</summary>
    static bool CanBeMeant(Collider c, Camera camera) => c.Reach >= Collider.Anywhere || camera.View.Overlaps(Collider.Around(c.Outline));

    /// <summary>Controls under the finger on cards that lie in the world: a collider is only needed for another shape.</summary>
    static IEnumerable<(Node, SortKey)> OnCards(World world, Vector2 point, Node? except) =>
        from canvas in world.Canvases
        where canvas.InWorld
        from face in canvas.Node.GetAll<Graphic>()
        let node = face.Node
        where face is { TakesTouch: true, IsEnabledNow: true } && node.Get<Collider>() == null && Listener(node) == node
            && !node.IsWithin(except) && IsOpen(node) && Contains(face, point)
        select (node, KeyOf(node, face, face.Number));

    static bool Contains(Graphic face, Vector2 world) => Matrix3x2.Invert(face.Node.Matrix, out var back) && face.Bounds!.Value.Contains(Vector2.Transform(world, back));

    /// <summary>Whether a control lies under the finger.</summary>
    /// <param name="handler">Who listens there; null if nobody does.</param>
    /// <param name="near">The nearest control within reach, in front of what was hit.</param>
    static bool OnCanvas(World world, Vector2 screen, Node? except, out Node? handler, out Node? near)
    {
        Graphic? hit = null;
        Node? close = null;
        float nearest = float.MaxValue;
        foreach (var canvas in world.Canvases.OrderByDescending(c => c.Order))
        {
            canvas.Collect((r, toScreen, _) =>
            {
                if (r is not Graphic { TakesTouch: true } g || g.Node.IsWithin(except) || !Matrix3x2.Invert(toScreen, out var back)) return;
                Area area = g.Bounds!.Value;
                Vector2 point = Vector2.Transform(screen, back);
                float scale = new Vector2(toScreen.M11, toScreen.M12).Length() / canvas.Scale;
                float away = scale * Vector2.Distance(point, area.Nearest(point));
                if (away > 0 && (away >= nearest || away > ReachOf(g.Node, scale * Math.Min(area.Width, area.Height)) || Listener(g.Node) != g.Node)) return;
                if (Cut(g.Node, canvas, screen) || !IsOpen(g.Node)) return;
                if (away > 0) (close, nearest) = (g.Node, away);
                else (hit, close, nearest) = (g, null, float.MaxValue);     // it covers what was near behind it
            });
            if (hit != null) break;
        }
        handler = Listener(hit?.Node);
        near = close;
        return hit != null;
    }

    /// <summary>
    /// A small hand does not hit exactly: also a small button can be pressed on <see cref="LeastWidth"/>. What can be
    /// dragged is as easy to take as a thing of the world.
    /// </summary>
    static float ReachOf(Node control, float width) =>
        control.Get<IDrag>() != null ? Collider.Near * World.PixelsPerUnit : Math.Max(10, (LeastWidth - width) / 2);
    const float LeastWidth = 130;

    // outside of a scroll view's window nothing can be touched
    static bool Cut(Node node, Canvas canvas, Vector2 screen)
    {
        for (var clip = node.GetAbove<ClipArea>(); clip != null; clip = clip.Node.Parent?.GetAbove<ClipArea>())
            if (clip.Enabled && Matrix3x2.Invert(canvas.ToScreen(clip.Node), out var back) && !clip.Current.Contains(Vector2.Transform(screen, back))) return true;
        return false;
    }

    static bool IsOpen(Node? node)
    {
        for (; node != null; node = node.Parent)
            if (node.Get<AlphaGroup>() is { Enabled: true, TakesTouch: false }) return false;
        return true;
    }

    /// <summary>The nearest node from here up that listens to fingers.</summary>
    static Node? Listener(Node? node)
    {
        for (; node != null; node = node.Parent)
            foreach (var c in node.Components)
                if (c is IPress or IRelease or IClick or IDrag or IDrop or IScroll && c is { Enabled: true, IsDestroyed: false }) return node;
        return null;
    }

    /// <summary>A collider lies as far in front as the picture it belongs to.</summary>
    internal static SortKey KeyOf(Collider c)
    {
        var r = c.Node.Get<Renderer>() ?? c.Node.GetBelow<Renderer>() ?? c.Node.GetAbove<Renderer>();
        return KeyOf(c.Node, r, c.Number);
    }

    static SortKey KeyOf(Node node, Renderer? r, long number)
    {
        var own = r == null ? new Rank(0, 0, node.Position.Z, number) : new Rank(r.LayerIndex, r.Order, r.Node.Position.Z, r.Number);
        SortingGroup? group = null;
        for (Node? n = node; n != null; n = n.Parent)
            if (n.Get<SortingGroup>() is { Enabled: true } found) group = found;
        return SortKey.Of(own, group);
    }
}
