using Game.FingerTutorials;

namespace Airport;

/// <summary>
/// Lets the hand show a gesture, now or later, once or again and again. The first touch ends what it is showing; if it
/// was to be repeated, it comes back after its time.
/// </summary>
public abstract class HandTutorial : Component
{
    const float Patience = 0.5f;

    /// <summary>null: a hand of its own.</summary>
    public FingerSkeleton? _finger;
    /// <summary>null: the own node.</summary>
    public Node? _target;
    public float _scale = 1, _speed = 1;
    /// <summary>Gestures in one showing.</summary>
    public int _loops = 2;
    /// <summary>Seconds from one showing to the next. Two drags take 4 s: let them have 6.</summary>
    public float _period = 3;

    Routine? _routine;
    bool repeats;

    public bool IsShowing => _routine is { IsRunning: true };

    protected FingerSkeleton Finger => _finger ??= new Node("hand").Add(new FingerSkeleton());

    protected override void OnWake() => _target ??= Node;

    /// <summary>A gesture with places taken now; null: there is nothing to show.</summary>
    protected abstract Func<IEnumerator>? Aim();
    /// <summary>A showing has ended, by itself or by a touch.</summary>
    protected virtual void Ended() { }

    protected void Plan(float delay, bool repeat)
    {
        repeats = repeat;
        if (repeat) Every(delay, _period, Begin);
        else After(delay, Begin);
    }

    protected void Begin()
    {
        if (IsShowing) return;      // one hand shows one thing at a time
        if (!HasTarget)
        {
            if (repeats && _target.Alive()) return;
            Hide();
            Ended();        // whoever waits to show the next thing goes on
            return;
        }
        if (World.Current.Input is { IsDown: true, IsResting: false })
        {
            After(Patience, Begin);     // the child is busy itself
            return;
        }
        if (!Finger.Alive() || Aim() is not { } gesture) return;
        Finger.Node.Size = _scale;
        _routine = Run(Show(gesture));
    }

    IEnumerator Show(Func<IEnumerator> gesture)
    {
        for (int i = 0; i < _loops; i++) yield return gesture();
        Ended();
    }

    // nobody is sent to a thing that is gone or hidden
    bool HasTarget => _target.Alive() && _target.IsActive;

    protected override void OnUpdate()
    {
        if (!IsShowing || HasTarget && !World.Current.Input.WasPressed) return;
        StopShowing();
        if (repeats)
        {
            Cancel(Begin);
            Plan(_period, true);
        }
        Ended();
    }

    public virtual void Hide()
    {
        Cancel(Begin);
        StopShowing();
    }

    protected override void OnDisable() => Hide();

    void StopShowing()
    {
        if (!IsShowing) return;
        _routine!.Stop();
        if (Finger.Alive()) Finger.Hide();
    }

    public void SetTarget(Node target)
    {
        ArgumentNullException.ThrowIfNull(target);
        _target = target;
    }
}
