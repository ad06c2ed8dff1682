namespace Engine;

/// <summary>
/// Mouse, fingers and keys. One finger plays at a time: the first one down, until it is up again; others (a palm, a
/// second hand) are only counted, unless the first one only rests, like a thumb on the edge of a tablet. The window
/// tells what happened, the next frame hands it out in that order.
/// </summary>
public sealed class Input
{
    enum Kind { Down, Move, Up, Cancel, Wheel }
    readonly record struct Event(Kind Kind, long Finger, Vector2 Screen);

    readonly World world;
    readonly Queue<Event> events = new();
    readonly HashSet<long> fingers = [];
    readonly HashSet<Key> held = [], pressed = [], pressedNext = [];
    readonly Queue<char> typed = new();
    long primary;
    bool isMouse;

    internal Input(World world) => this.world = world;

    // ---- from the window: pixels of the window, y down

    public void PointerDown(long id, float x, float y) => events.Enqueue(new(Kind.Down, id, world.Screen.FromWindow(x, y)));
    public void PointerMove(long id, float x, float y) => events.Enqueue(new(Kind.Move, id, world.Screen.FromWindow(x, y)));
    public void PointerUp(long id, float x, float y) => events.Enqueue(new(Kind.Up, id, world.Screen.FromWindow(x, y)));
    public void PointerCancel(long id) => events.Enqueue(new(Kind.Cancel, id, Position));
    public void Wheel(float steps) => events.Enqueue(new(Kind.Wheel, 0, new(0, steps)));
    public void KeyDown(Key key) { if (held.Add(key) || key is Key.Backspace or Key.Left or Key.Right) pressedNext.Add(key); }
    public void KeyUp(Key key) => held.Remove(key);
    public void Type(string text) { foreach (char c in text) typed.Enqueue(c); }

    public void FocusChanged(bool focused)
    {
        if (!focused)
        {
            // releases outside of the window never arrive
            foreach (long id in fingers) PointerCancel(id);
            held.Clear();
        }
        Events.Tell(OnFocus, heard => heard(focused), "the focus of the window");
    }

    public void Minimised(bool minimised)
    {
        if (IsMinimised == minimised) return;
        IsMinimised = minimised;
        Events.Tell(OnMinimised, heard => heard(minimised), "the putting away of the window");
    }

    // ---- for the game

    public bool IsMinimised { get; private set; }
    public event Action<bool>? OnFocus, OnMinimised;

    /// <summary>Off: no control and no thing hears a touch, for example behind a closed curtain.</summary>
    public bool Enabled = true;

    /// <summary>The finger that plays; null while nobody touches.</summary>
    public Touch? Touch { get; private set; }
    /// <summary>Where the finger or mouse is or was last, in pixels of the view.</summary>
    public Vector2 Position { get; private set; }
    public bool IsDown => Touch != null;
    /// <summary>Somebody points there now: a finger, or a mouse, which also rests there between two presses.</summary>
    public bool IsPointing => IsDown || isMouse;
    /// <summary>The finger only lies there, like a thumb on the edge of a tablet: it holds nothing, and has not moved for a second.</summary>
    public bool IsResting => Touch is { } touch && !Holds(touch) && Time.RealNow - touch.LiesSince > 1;
    public bool WasPressed { get; private set; }
    public bool WasReleased { get; private set; }
    public int Fingers => fingers.Count;
    /// <summary>The finger is, or at the press was, on a control.</summary>
    public bool IsOverControl { get; private set; }
    /// <summary>The last touch, or key, in real seconds of the game.</summary>
    public double LastTouched { get; private set; }

    public bool Pressed(Key key) => pressed.Contains(key);
    /// <summary>The next typed letter.</summary>
    public bool Typed(out char letter) => typed.TryDequeue(out letter);

    /// <summary>What a finger at this point would press, and whether it is a control.</summary>
    public Node? Under(Vector2 screen, out bool control) => Picking.Under(world, screen, null, out control);

    internal void Step()
    {
        WasPressed = WasReleased = false;
        pressed.Clear();
        foreach (var key in pressedNext) pressed.Add(key);
        pressedNext.Clear();
        if (pressed.Count + typed.Count > 0) LastTouched = Time.RealNow;
        while (events.TryPeek(out var e))
        {
            if (e.Kind == Kind.Down && Touch is { } resting && !fingers.Contains(e.Finger) && IsInView(e.Screen) && GivesWay(resting)) End(resting, isLost: true);
            if (e.Kind == Kind.Down && WasReleased) break;      // who looks once a frame must see one finger go before the next one comes
            events.Dequeue();
            if (e.Kind == Kind.Down) Down(e);
            else if (e.Kind == Kind.Wheel) Turn(e.Screen.Y);
            else if (e.Kind == Kind.Move) { if (fingers.Count == 0 || e.Finger == primary) Move(e.Screen); }
            else Up(e);
        }
    }

    /// <summary>Things may have moved by themselves: who touches whom now?</summary>
    internal void AfterUpdates()
    {
        world.Colliders.Check();
        typed.Clear();      // nobody was there to read
    }

    void Down(Event e)
    {
        if (!fingers.Add(e.Finger) || Touch != null || !IsInView(e.Screen)) return;
        primary = e.Finger;
        isMouse &= e.Screen == Position;        // a finger lands anywhere
        Position = e.Screen;
        WasPressed = true;
        LastTouched = Time.RealNow;
        var touch = Touch = new() { StartScreen = e.Screen, Screen = e.Screen, LiesAt = e.Screen, LiesSince = Time.RealNow };
        bool control = false;
        touch.Pressed = Enabled ? Picking.Under(world, e.Screen, null, out control) : null;
        IsOverControl = control;
        Tell<IPress>(touch.Pressed, p => p.OnPress(touch));
        if (touch.Pressed.Alive() && touch.Pressed.Get<IDrag>() == null) touch.Scroll = touch.Pressed.GetAbove<IScroll>();
        touch.Scroll?.OnGrab(touch);
    }

    /// <summary>A wide window has bars beside the view, and there things wait for their turn.</summary>
    bool IsInView(Vector2 place) => Area.Between(default, world.Screen.View.Size).Contains(place);

    /// <summary>To the next finger: it rests, or is free and has not moved at all.</summary>
    bool GivesWay(Touch touch) => IsResting || IsFree(touch) && touch.LiesAt == touch.StartScreen;

    /// <summary>It pressed nothing, or has only got a tool that any finger gets.</summary>
    static bool IsFree(Touch touch) => touch.Pressed == null || touch.Pressed.Get<Collider>() is { Reach: >= Collider.Anywhere };

    /// <summary>Who only lies on a thing, a button or somebody who laughs holds nothing.</summary>
    static bool Holds(Touch touch) =>
        !IsFree(touch) && (touch.Pressed!.Get<IHold>() is { Works: true } || touch.Pressed.Get<IDrag>() != null && touch.LiesAt != touch.StartScreen);

    /// <summary>
    /// A tool has come, and a finger lies there already: the tool hears a press, and all that follows. What the finger
    /// pressed before hears its release. A finger on a button stays there.
    /// </summary>
    public void HandOver(Node tool)
    {
        if (!Enabled || Touch is not { } touch || IsOverControl || touch.Pressed == tool) return;
        LetGo(touch, tool);
        Tell<IPress>(tool, p => p.OnPress(touch));
    }

    /// <summary>The finger is still there, but what it held is no longer its own, and goes home.</summary>
    static void LetGo(Touch touch, Node next)
    {
        var held = touch.Pressed;
        (touch.Pressed, touch.Lost) = (next, true);
        Tell<IRelease>(held, r => r.OnRelease(touch));
        Tell<IDrag>(held, d => d.OnDragEnd(touch));
        touch.Scroll?.OnLetGo(touch);
        (touch.Scroll, touch.Lost) = (null, false);
    }

    void Turn(float steps)
    {
        if (Enabled && Touch == null) Picking.Under(world, Position, null, out _)?.GetAbove<IScroll>()?.OnWheel(steps);
    }

    void Move(Vector2 to)
    {
        if (Touch is not { } touch)
        {
            (Position, isMouse) = (to, true);       // only a mouse moves without a press
            return;
        }
        // A quick finger jumps far between two frames. What it holds is led along the whole way, so that it also
        // meets what lies between.
        var from = touch.Screen;
        float way = Vector2.Distance(from, to), step = Math.Max(8, world.Screen.View.Height / 24);
        bool drags = touch.Pressed.Alive() && touch.Pressed.Get<IDrag>() != null;
        int steps = drags ? Math.Clamp((int)(way / step), 1, 24) : 1;
        for (int i = 1; i <= steps; i++)
        {
            Position = touch.Screen = Vector2.Lerp(from, to, i / (float)steps);
            if (Vector2.Distance(touch.Screen, touch.LiesAt) > 20) (touch.LiesAt, touch.LiesSince) = (touch.Screen, Time.RealNow);
            touch.Travelled += way / steps;
            touch.Scroll?.OnMove(touch);
            if (!drags) continue;
            Tell<IDrag>(touch.Pressed, d => d.OnDrag(touch));
            world.Colliders.Check();
        }
    }

    void Up(Event e)
    {
        fingers.Remove(e.Finger);
        if (Touch is not { } touch || e.Finger != primary) return;
        if (e.Kind == Kind.Up && e.Screen != touch.Screen) Move(e.Screen);
        End(touch, isLost: e.Kind == Kind.Cancel);
    }

    void End(Touch touch, bool isLost)
    {
        touch.Lost = isLost;
        Touch = null;
        WasReleased = true;
        LastTouched = Time.RealNow;
        world.Colliders.Check();
        Node? under = touch.Lost || !Enabled ? null : Picking.Under(world, touch.Screen, touch.Pressed, out _);
        Node? same = touch.Lost || !Enabled ? null : Picking.Under(world, touch.Screen, null, out _);
        Tell<IRelease>(touch.Pressed, r => r.OnRelease(touch));
        if (touch.IsTap && same != null && same == touch.Pressed) Tell<IClick>(same, c => c.OnClick(touch));
        if (under != null && touch.Pressed != null) Tell<IDrop>(under, d => d.OnDrop(touch));
        Tell<IDrag>(touch.Pressed, d => d.OnDragEnd(touch));
        touch.Scroll?.OnLetGo(touch);
    }

    static void Tell<T>(Node? node, Action<T> call) where T : class
    {
        if (!node.Alive()) return;
        // a copy: hearing it may add or remove components
        foreach (var c in node.Components.ToArray())
            if (c is T listener && c is { IsDestroyed: false, Enabled: true })
                try { call(listener); }
                catch (Exception e) { Log.Error($"{c} threw at a touch", e); }
    }
}
