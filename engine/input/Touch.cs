namespace Engine;

/// <summary>A finger, or the mouse, from press to release.</summary>
public sealed class Touch
{
    /// <summary>The node that was pressed; it stays the same until the release.</summary>
    public Node? Pressed { get; internal set; }
    /// <summary>Pixels of the view, y upwards.</summary>
    public Vector2 Screen { get; internal set; }
    public Vector2 StartScreen { get; internal init; }
    /// <summary>The way it has come, in pixels; also there and back counts.</summary>
    public float Travelled { get; internal set; }
    /// <summary>The window lost the finger: what was held goes home, nothing counts as tapped.</summary>
    public bool Lost { get; internal set; }

    /// <summary>Still counts as a tap. A scroll view takes that away when the finger moves it.</summary>
    public bool IsTap { get; internal set; } = true;

    /// <summary>Where it has stayed (a trembling hand counts as still), and since when, in real seconds.</summary>
    internal Vector2 LiesAt;
    internal double LiesSince;

    /// <summary>The scroll view that follows the finger.</summary>
    internal IScroll? Scroll;

    /// <summary>Where it is in the world.</summary>
    public Vector2 World => Camera.Main?.ToWorld(Screen) ?? Screen;
    public Vector2 StartWorld => Camera.Main?.ToWorld(StartScreen) ?? StartScreen;
}

/// <summary>Hears the press.</summary>
public interface IPress { void OnPress(Touch touch); }

/// <summary>Was pressed and hears the release, wherever that happens.</summary>
public interface IRelease { void OnRelease(Touch touch); }

/// <summary>Works as long as a finger is on it, however long that is: no other finger takes its place.</summary>
public interface IHold : IRelease
{
    /// <summary>Off: the finger only lies on it, perhaps beside its buttons.</summary>
    bool Works => true;
}

/// <summary>Pressed and released on the same thing.</summary>
public interface IClick { void OnClick(Touch touch); }

/// <summary>Was pressed and follows the finger.</summary>
public interface IDrag
{
    void OnDrag(Touch touch);
    /// <summary>After the drop was told to the thing below.</summary>
    void OnDragEnd(Touch touch) { }
}

/// <summary>
/// Is moved by a finger that pressed it or something below it: a scroll view. A thing that follows the finger itself
/// (<see cref="IDrag"/>) keeps it.
/// </summary>
public interface IScroll
{
    void OnGrab(Touch touch);
    void OnMove(Touch touch);
    void OnLetGo(Touch touch);
    /// <summary>The mouse wheel; above 0 is up.</summary>
    void OnWheel(float steps);
}

/// <summary>Something that was held is let go over this.</summary>
public interface IDrop { void OnDrop(Touch touch); }

/// <summary>Hears which colliders touch its own; also when one is switched on while they overlap.</summary>
public interface ITrigger
{
    void OnEnter(Collider other);
    void OnExit(Collider other) { }
}
