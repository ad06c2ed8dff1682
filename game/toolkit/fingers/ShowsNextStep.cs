using Game.FingerTutorials;

namespace Airport;

/// <summary>
/// A child that does not get on sees the hand do what comes next. The game tells what that is now:
/// <code>Node.Add(new ShowsNextStep { next = hand => bag.IsThere ? null : hand.Tap(bag.Node) });</code>
/// To tap in vain is to wait: after the third such tap the hand comes at once, and goes on while the child taps.
/// </summary>
public sealed class ShowsNextStep : Component
{
    const int mostVainTaps = 3;
    /// <summary>What is longer is no tap: the child holds something.</summary>
    const float longestTap = 0.5f;

    /// <summary>null: there is nothing to do. Asked in every frame in which nobody touches anything.</summary>
    public required Func<FingerSkeleton, IEnumerator?> next;
    /// <summary>Seconds until the hand comes, and from one showing to the next.</summary>
    public float patience = 6, pause = 3;

    FingerSkeleton hand = null!;
    Routine? showing;
    float waited, touched;
    int vainTaps;
    /// <summary>What the hand would have shown as the finger came, and what that has pressed.</summary>
    Node? aim, pressed;

    protected override void OnWake() => hand = new Node("helping hand").Add(new FingerSkeleton());

    protected override void OnUpdate()
    {
        if (Time.Scale == 0) return;
        var input = World.Current.Input;
        if (input.WasPressed) (touched, aim) = (0, hand.Aim);
        if (input.Touch is { } touch && !input.IsResting)
        {
            pressed = touch.Pressed;
            touched += OnlyTaps.IsTap(touch) ? Time.Delta : longestTap;
            if (touched >= longestTap) GotOn();
            return;
        }
        var step = next(hand);
        if (input.WasReleased && touched < longestTap) vainTaps++;
        bool getsThere = pressed.Alive() && pressed.Get<SpriteTouchHandler>() is { IsSent: true };
        if (step == null || getsThere || vainTaps > 0 && hand.Aim != aim)
        {
            GotOn();
            return;
        }
        if (vainTaps >= mostVainTaps) ShowNow();
        if (showing is { IsRunning: true }) return;
        waited += Time.Delta;
        if (waited > patience) showing = Run(Show(step));
    }

    /// <summary>Does not wait any longer.</summary>
    public void ShowNow() => waited = patience;

    /// <summary>The child has done something useful that leaves the next step as it is: the hand waits anew.</summary>
    public void GotOn()
    {
        waited = vainTaps = 0;
        showing?.Stop();
        if (hand.Alive()) hand.Hide();
    }

    IEnumerator Show(IEnumerator step)
    {
        (waited, vainTaps) = (patience - pause, 0);
        hand.Node.Size = Camera.Main!.Size / 5;     // as large on the screen in a close view
        yield return step;
    }

    protected override void OnDisable() => GotOn();
}
