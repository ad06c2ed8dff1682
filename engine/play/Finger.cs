namespace Engine;

/// <summary>
/// A finger that plays by itself, on the fast clock: for tests and for scripts. It touches the screen where the thing
/// is, so it can only do what a child can do.
/// <code>finger.Tap("play"); finger.Drag("red bag", "belt"); finger.Until(() => belt.IsFull, 20);</code>
/// </summary>
public sealed class Finger(World world)
{
    const long Id = 1;
    Vector2 at;

    /// <summary>Called after every frame that this finger lets pass.</summary>
    public Action? OnFrame;

    /// <summary>Lets the game go on for so many seconds.</summary>
    public void Wait(double seconds)
    {
        for (int i = (int)Math.Ceiling(seconds / Clock.FrameLength - 1e-6); i > 0; i--) Frame();
    }

    void Frame()
    {
        world.Frame();
        OnFrame?.Invoke();
    }

    /// <summary>Lets the game go on until something holds; false if it still does not after the limit of game time.</summary>
    public bool Until(Func<bool> condition, double limit = 60)
    {
        for (double t = 0; t < limit; t += Clock.FrameLength)
        {
            if (condition()) return true;
            Frame();
        }
        return condition();
    }

    /// <summary>Waits for a thing (10 s at most) and taps it.</summary>
    public void Tap(string name) => Tap(FindTouchable(name));
    public void Tap(Node node) => TapAt(PointOf(node));
    public void TapAt(Vector2 screen)
    {
        Press(screen);
        Release();
    }

    /// <summary>Drags one thing to another within a third of a second.</summary>
    public void Drag(string name, string goal) => Drag(FindTouchable(name), PointOf(Find(goal)));
    public void Drag(Node node, Node goal) => Drag(node, PointOf(goal));
    public void Drag(Node node, Vector2 screen)
    {
        Press(PointOf(node));
        MoveTo(screen, 1 / 3.0);
        Release();
    }

    public void Press(Vector2 screen)
    {
        at = screen;
        var (x, y) = Window(at);
        world.Input.PointerDown(Id, x, y);
        Frame();
    }

    public void MoveTo(Vector2 screen, double seconds)
    {
        var from = at;
        int frames = Math.Max(1, (int)(seconds / Clock.FrameLength));
        for (int i = 1; i <= frames; i++)
        {
            at = Vector2.Lerp(from, screen, i / (float)frames);
            var (x, y) = Window(at);
            world.Input.PointerMove(Id, x, y);
            Frame();
        }
    }

    public void Release()
    {
        var (x, y) = Window(at);
        world.Input.PointerUp(Id, x, y);
        Frame();
    }

    public void Press(Key key)
    {
        world.Input.KeyDown(key);
        Frame();
        world.Input.KeyUp(key);
    }

    /// <summary>An active thing by name, in all scenes that play; waits up to 10 s for it.</summary>
    public Node Find(string name)
    {
        Node? found = null;
        Until(() => (found = Look(name)) != null, 10);
        if (found != null) return found;
        var others = Scenes.SelectMany(s => s.All<Collider>().Concat<Component>(s.All<Control>())).Select(c => $"\"{c.Node.Name}\"").Distinct();
        throw new InvalidOperationException($"there is no \"{name}\" in {world.Scenes.Active}. What can be touched: {string.Join(", ", others)}");
    }

    /// <summary>The same for something that is to be pressed: in the world it needs a <see cref="Collider"/>.</summary>
    public Node FindTouchable(string name)
    {
        var node = Find(name);
        if (node.Frame == null && node.GetBelow<Collider>(alsoInactive: true) == null && node.GetAbove<Collider>() == null)
            throw new InvalidOperationException($"\"{name}\" cannot be touched, it has no Collider");
        return node;
    }

    IEnumerable<Scene> Scenes => world.Scenes.Loaded.Reverse().Append(world.Scenes.Kept);
    Node? Look(string name) => Scenes.Select(s => s.Find(name)).FirstOrDefault(n => n != null);

    /// <summary>Where on the screen a thing can be touched: its middle, or another place if something lies over that.</summary>
    public Vector2 PointOf(Node node)
    {
        var places = Places(node).ToArray();
        foreach (var p in places)
            if (world.Input.Under(p, out _) is { } hit && (hit.IsWithin(node) || node.IsWithin(hit))) return p;
        return places[0];
    }

    IEnumerable<Vector2> Places(Node node)
    {
        var canvas = node.GetAbove<Canvas>();
        Func<Vector2, Vector2> toScreen;
        Area area;
        if (canvas != null && node.Frame != null)
        {
            var m = canvas.ToScreen(node);
            toScreen = p => Vector2.Transform(p, m);
            area = node.Frame.Area;
        }
        else
        {
            var camera = Camera.Main;
            toScreen = p => camera?.ToScreen(p) ?? p;
            var outline = node.GetBelow<Collider>()?.Outline;
            if (outline != null)
            {
                Vector2 min = outline.Aggregate(Vector2.Min), max = outline.Aggregate(Vector2.Max);
                area = Area.Between(min, max);
            }
            else area = node.GetBelow<Renderer>()?.WorldBounds ?? new(node.Place.X, node.Place.Y, 0, 0);
        }
        // the middle first, then a grid over the whole thing
        yield return toScreen(area.Centre);
        for (int i = 0; i < 49; i++)
            yield return toScreen(new(area.X + area.Width * (i % 7 + .5f) / 7, area.Y + area.Height * (i / 7 + .5f) / 7));
    }

    (float X, float Y) Window(Vector2 p)
    {
        var view = world.Screen.View;
        return (p.X + view.X, world.Screen.WindowHeight - view.Y - p.Y);
    }
}
