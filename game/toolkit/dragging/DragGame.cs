using System.Collections;
using System.Numerics;
using Engine;

/// <summary>
/// The older drag-and-drop game: a child takes things and lets them go over their places. A right one counts, any other
/// flies back. Games derive from it, call <see cref="UpdateHard"/> in every frame and say what is right.
/// </summary>
public abstract class DragGame : Component
{
    /// <summary>The share of its way that a thing goes in a second.</summary>
    const float Pull = 5;
    const float Home = 0.05f, There = 0.005f;

    sealed class Events
    {
        public readonly Signal<(DragGame_Child Element, DragGame_Parent Parent)> OnDropCorrect = new();
        public readonly Signal<DragGame_Child> OnItemTaken = new();
        public readonly Signal OnGameFinished = new(), OnHelperFirst = new();
    }

    static readonly PerRun<Events> events = new(() => new());
    public static Signal<(DragGame_Child Element, DragGame_Parent Parent)> OnDropCorrect => events.Value.OnDropCorrect;
    public static Signal<DragGame_Child> OnItemTaken => events.Value.OnItemTaken;
    public static Signal OnGameFinished => events.Value.OnGameFinished;
    /// <summary>The child has placed nothing for a while.</summary>
    public static Signal OnHelperFirst => events.Value.OnHelperFirst;

    /// <summary>A level runs.</summary>
    protected bool game;
    /// <summary>What the finger holds.</summary>
    protected Node? hit;
    protected int partsLeft;
    /// <summary>Only things with this in their names can be taken; null: all.</summary>
    protected string? nameChild;
    byte helperDelay = 5;
    Routine? ieHelper;

    public virtual void OverrideLevelParams(int partsLeft, bool isGetByName, string nameChild) =>
        (this.partsLeft, this.nameChild) = (partsLeft, isGetByName ? nameChild : null);

    public virtual void StartGame()
    {
        game = true;
        RunHelper();
    }

    public virtual void UpdateHard()
    {
        if (!game) return;
        if (partsLeft <= 0)
        {
            game = false;
            OnGameFinished.Raise();
            return;
        }
        var input = World.Current.Input;
        if (input.WasPressed) Take(input.Touch?.Pressed?.Get<DragGame_Child>());
        if (!hit.Alive()) return;
        var finger = Camera.Main?.ToWorld(input.Position) ?? default;
        if (input.IsDown) Pulled(hit, finger);
        else LetGo(hit.Need<DragGame_Child>(), input.Under(input.Position, out _)?.Get<DragGame_Parent>());
    }

    void Take(DragGame_Child? child)
    {
        if (child == null || child.busyBack || child.isInMoveNow || child.placed || (nameChild != null && !child.Node.Name.Contains(nameChild))) return;
        hit = child.Node;
        Touchable(child, false);        // what lies below it must be found
        child.SetTemp__OrderInLayer();
        child.SetState(DragGame_Child_State.drag);
        OnItemTaken.Raise(child);
    }

    void LetGo(DragGame_Child child, DragGame_Parent? target)
    {
        hit = null;
        if (target != null && CheckIsDropCorrect(target, child.Node))
        {
            partsLeft--;
            child.placed = true;
            child.SetState(DragGame_Child_State.dropCorrect);
            OnDropCorrect.Raise((child, target));
            RunHelper();
            return;
        }
        child.SetState(DragGame_Child_State.dropWrong);
        Run(MoveBack(child.Node));
    }

    public virtual bool CheckIsDropCorrect(DragGame_Parent? hit2, Node? hit) => hit2 != null && hit?.Get<DragGame_Child>()?.type == hit2.type;

    public virtual IEnumerator MoveToCorrectPlace(Node from, Node to)
    {
        yield return Glide(from, () => to.Place, There);
        from.Get<DragGame_Child>()?.ReturnDefault__OrderInLayer();
    }

    public virtual IEnumerator MoveBack(Node item)
    {
        var child = item.Need<DragGame_Child>();
        (child.placed, child.busyBack) = (false, true);
        yield return Glide(item, () => child.defaultPosition, Home);
        child.busyBack = false;
        Touchable(child, true);
        child.ReturnDefault__OrderInLayer();
    }

    /// <summary>Fast at first, then slower and slower.</summary>
    protected static IEnumerator Glide(Node thing, Func<Vector2> goal, float near, float pull = Pull)
    {
        while (thing.Alive() && Vector2.Distance(thing.Place, goal()) > near)
        {
            Pulled(thing, goal(), pull);
            yield return null;
        }
    }

    static void Pulled(Node thing, Vector2 to, float pull = Pull) => thing.Place = Vector2.Lerp(thing.Place, to, Math.Min(1, pull * Time.Delta));

    static void Touchable(DragGame_Child child, bool on)
    {
        if (child.Get<Collider>() is { } collider) collider.Enabled = on;
    }

    // ---- help

    public virtual void OverrideHelperDelay(byte seconds) => helperDelay = seconds;

    public virtual void RunHelper()
    {
        ieHelper?.Stop();
        ieHelper = Run(Helper());
    }

    public virtual IEnumerator Helper()
    {
        while (game)
        {
            yield return (float)helperDelay;
            if (game) OnHelperFirst.Raise();
        }
    }
}
