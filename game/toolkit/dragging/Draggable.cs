namespace Airport;

/// <summary>
/// A thing that belongs somewhere. Let go over one of its goals it snaps in, with a sound; anywhere else it floats home.
/// <code>apple.Add(new Draggable { Goals = [basket], Arrived = _ => Count() });</code>
/// </summary>
public class Draggable : SpriteTouchHandler
{
    /// <summary>A goal without a shape of its own is this large.</summary>
    const float GoalWidth = 1.2f;

    public required Node[] Goals;
    /// <summary>It lies on its goal, and no finger takes it away again.</summary>
    public Action<Node>? Arrived;
    public string Sound = "right";
    public bool IsThere { get; private set; }
    /// <summary>It glides onto this.</summary>
    Node? near;

    public Draggable()
    {
        dragOnTouch = turnBack = keepsGrip = true;
        Belongs = () => Nearest(_ => true)?.Place;
    }

    public override void TouchUp(Touch gesture)
    {
        var goal = follow && !turn_off && !gesture.Lost ? Nearest(Touches) : null;
        if (goal != null) turnBack = false;
        base.TouchUp(gesture);
        if (goal != null) GlideTo(goal);
    }

    void GlideTo(Node goal)
    {
        TurnOff(IsThere = true);
        near = goal;
        MoveTo(new Vector3(goal.Place, positionZ));
        _moveTween!.OnDone(Arrive);
    }

    void Arrive()
    {
        if (near is not { } goal) return;
        near = null;
        AudioController.PlaySound(Sound);
        Arrived?.Invoke(goal);
    }

    // one that is switched off on the last bit of its way has arrived all the same: a game may count it
    protected override void OnDisable()
    {
        base.OnDisable();
        if (near == null) return;
        Node.Place = near.Place;
        World.Current.NextFrame(() => { if (this.Alive()) Arrive(); });
    }

    Node? Nearest(Func<Node, bool> counts) => Goals.Where(g => g.Alive() && g.IsActive && counts(g)).MinBy(g => Vector2.Distance(g.Place, Node.Place));

    /// <summary>Be it with an edge: a small hand need not be exact.</summary>
    bool Touches(Node goal) =>
        Node.GetBelow<Collider>() is { } own && goal.GetBelow<Collider>() is { } its ? own.Touches(its) : Vector2.Distance(goal.Place, Node.Place) < GoalWidth;
}
