/// <summary>
/// The older drag-and-drop game: a child takes things and lets them go over their places. A right one counts, any other
/// flies back. Games derive from it, call <see cref="UpdateHard"/> in every frame and say what is right.
/// </summary>
public abstract partial class DragGame : Component
{
    /// <summary>The share of its way that a thing goes in a second.</summary>
    const float Pull = 5;
    internal const float Home = 0.05f, There = 0.005f;

    protected sealed class Events
    {
        public readonly Signal<(DragGame_Child Element, DragGame_Parent Parent)> OnDropCorrect = new();
        public readonly Signal<DragGame_Child> OnItemTaken = new();
        public readonly Signal OnGameFinished = new(), OnHelperFirst = new(), OnDropWrongNoPar = new();
        public Func<DragGame_Child, bool>? OnTapCorrect;
    }

    static readonly PerRun<Events> events = new(() => new());
    /// <summary>Where this game tells what happens.</summary>
    protected virtual Events Told => events.Value;

    public static Signal<(DragGame_Child Element, DragGame_Parent Parent)> OnDropCorrect => events.Value.OnDropCorrect;
    public static Signal<DragGame_Child> OnItemTaken => events.Value.OnItemTaken;
    public static Signal OnGameFinished => events.Value.OnGameFinished;
    /// <summary>The child has placed nothing for a while, and holds nothing.</summary>
    public static Signal OnHelperFirst => events.Value.OnHelperFirst;
    /// <summary>Nowhere is a place for the thing that was tapped.</summary>
    public static Signal OnDropWrongNoPar => events.Value.OnDropWrongNoPar;

    /// <summary>At the passport desk a tap may be enough: the listener decides, and takes itself off when it ends.</summary>
    public static event Func<DragGame_Child, bool> OnTapCorrect
    {
        add => events.Value.OnTapCorrect += value;
        remove => events.Value.OnTapCorrect -= value;
    }

    /// <summary>A level runs.</summary>
    protected bool game;
    /// <summary>What the finger is on; it may hold it or not.</summary>
    protected Node? hit;
    /// <summary>The finger holds a thing.</summary>
    protected bool pressed;
    protected int partsLeft;
    /// <summary>Only things with this in their names can be taken; null: all.</summary>
    protected string? nameChild;
    /// <summary>Seconds that levels have run.</summary>
    protected float helperTimer;
    protected bool ShowHint;
    /// <summary>The finger that has pressed, until it lets go.</summary>
    Touch? touch;
    byte helperDelay = 5;
    Routine? ieHelper;

    public virtual void OverrideLevelParams(int partsLeft, bool isGetByName, string nameChild) =>
        (this.partsLeft, this.nameChild) = (partsLeft, isGetByName ? nameChild : null);

    public virtual void StartGame()
    {
        game = true;
        RunHelper();
    }

    /// <summary>False when no level runs, or when the last thing has found its place.</summary>
    bool GoesOn()
    {
        if (!game) return false;
        HelperUpdate();
        if (partsLeft > 0) return true;
        if (partsLeft < 0) return false;
        game = false;
        Told.OnGameFinished.Raise();
        return false;
    }

    // ---- things are dragged

    public virtual void UpdateHard()
    {
        if (!GoesOn()) return;
        var input = World.Current.Input;
        if (input.WasPressed) Take(input.Touch);
        if (!hit.Alive()) hit = null;
        if (input.IsDown) Hold(Finger);
        else if (input.WasReleased || hit != null) LetGo(input);
    }

    void Take(Touch? touch)
    {
        this.touch = touch;
        var child = touch?.Pressed?.Get<DragGame_Child>();
        hit = child?.Node;
        if (child == null || child.busyBack || !MayMove(child) || !IsWanted(child)) return;
        pressed = true;
        Touchable(child, false);        // what lies below it must be found
        child.SetTemp__OrderInLayer();
        if (IsIn(Scenes.Scene8)) child.SetTemp__OrderInLayer("UI");
        child.SetTemp__SortingLayer();
        child.SetState(DragGame_Child_State.drag);
        Told.OnItemTaken.Raise(child);
    }

    /// <summary>The finger may move it.</summary>
    protected virtual bool MayMove(DragGame_Child child) => !child.isInMoveNow;

    bool IsWanted(DragGame_Child child) => nameChild == null || child.Node.Name.Contains(nameChild);

    void Hold(Vector2 finger)
    {
        if (hit?.Get<DragGame_Child>() is { currentState: not DragGame_Child_State.defaultState } child && MayMove(child)) Pulled(hit, finger);
    }

    void LetGo(Input input)
    {
        var child = hit?.Get<DragGame_Child>();
        var target = (child != null ? TargetOfTap(child) : null) ?? TargetAt(input);
        bool isTap = touch != null && target == null && IsIn(Scenes.Scene10);
        hit = null;
        touch = null;
        pressed = false;
        if (isTap) AudioController.PlaySound("Pasport");
        if (child == null) return;
        if (isTap)
        {
            bool right = Told.OnTapCorrect?.Invoke(child) == true;
            ShowHint = false;
            if (right) Count(child);
            else SendBack(child);
        }
        else if (target != null && CheckIsDropCorrect(target, child.Node)) Count(child, target);
        else
        {
            if (target != null) DropWrong();
            SendBack(child);
        }
    }

    /// <summary>Whoever only taps gets on, too: things go to their places by themselves.</summary>
    DragGame_Parent? TargetOfTap(DragGame_Child child) =>
        child.currentState == DragGame_Child_State.drag && touch != null && OnlyTaps.CountDrag(touch) ? PlaceOf(child) : null;

    /// <summary>Where a thing goes that was only tapped; null: it has to be dragged.</summary>
    protected virtual DragGame_Parent? PlaceOf(DragGame_Child thing) => null;

    static Vector2 Finger => Camera.Main?.ToWorld(World.Current.Input.Position) ?? default;

    /// <summary>It was let go over a place of something else.</summary>
    protected virtual void DropWrong() { }

    /// <summary>Other things may lie over a place: it takes what is let go all the same.</summary>
    protected virtual DragGame_Parent? TargetAt(Input input)
    {
        if (input.Under(input.Position, out _)?.Get<DragGame_Parent>() is { } hit) return hit;
        return TargetsAt().LastOrDefault();
    }

    protected static IEnumerable<DragGame_Parent> TargetsAt()
    {
        var point = Finger;
        return World.Current.Colliders.All.Where(c => c.Contains(point)).Select(c => c.Get<DragGame_Parent>()).OfType<DragGame_Parent>();
    }

    void Count(DragGame_Child child, DragGame_Parent? target = null)
    {
        partsLeft--;
        child.placed = true;
        child.SetState(DragGame_Child_State.dropCorrect);
        if (target != null) Told.OnDropCorrect.Raise((child, target));
        RunHelper();
        if (!child.placed) SendBack(child);     // the game thought better of it
    }

    void SendBack(DragGame_Child child)
    {
        child.SetState(DragGame_Child_State.dropWrong);
        Run(MoveBack(child.Node));
    }

    // ---- things are tapped, and the game itself brings them to their places

    public virtual void UpdateEasy()
    {
        if (!GoesOn() || !World.Current.Input.WasPressed) return;
        hit = World.Current.Input.Touch?.Pressed;
        if (hit?.Get<DragGame_Child>() is not { busyBack: false } child || !IsWanted(child)) return;
        if (Node.Scene.All<DragGame_Parent>().FirstOrDefault(p => CheckIsDropCorrect(p, hit)) is not { } target)
        {
            Told.OnDropWrongNoPar.Raise();
            return;
        }
        Touchable(child, false);
        child.SetTemp__OrderInLayer();
        child.SetTemp__SortingLayer();
        Count(child, target);
    }

    // ---- what games may say in other words

    public virtual bool CheckIsDropCorrect(DragGame_Parent? hit2, Node? hit) => hit2 != null && hit?.Get<DragGame_Child>()?.type == hit2.type;

    public virtual IEnumerator MoveToCorrectPlace(Node from, Node to)
    {
        yield return Glide(from, () => to.Place, There);
        from.Get<DragGame_Child>()?.Land();
    }

    public virtual IEnumerator MoveBack(Node item)
    {
        var child = item.Need<DragGame_Child>();
        Touchable(child, false);
        (child.placed, child.busyBack) = (false, true);
        yield return Glide(item, () => child.Home, Home);
        child.busyBack = false;
        Touchable(child, true);
        child.Land();
    }

    /// <summary>Fast at first, then slower and slower.</summary>
    internal static IEnumerator Glide(Node thing, Func<Vector2> goal, float near, float pull = Pull)
    {
        while (thing.Alive() && Vector2.Distance(thing.Place, goal()) > near)
        {
            Pulled(thing, goal(), pull);
            yield return null;
        }
    }

    static void Pulled(Node thing, Vector2 to, float pull = Pull) => thing.Place = Vector2.Lerp(thing.Place, to, Math.Min(1, pull * Time.Delta));

    protected static void Touchable(DragGame_Child child, bool on)
    {
        if (child.Get<Collider>() is { } collider) collider.Enabled = on;
    }

    /// <summary>Two scenes have rules of their own: suitcases pass before everybody, and passports may be tapped.</summary>
    static bool IsIn(Scenes scene) => World.Current.Scenes.Active.Name == scene.ToString();

    // ---- help

    public virtual void HelperUpdate() => helperTimer += Time.Delta;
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
            if (game && !hit.Alive()) Told.OnHelperFirst.Raise();
        }
    }
}
