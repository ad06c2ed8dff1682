using Game.FingerTutorials;

namespace Airport;

/// <summary>
/// While a child touches nothing though there is something to do, the hand shows it. The game tells what that is now:
/// <code>Node.Add(new ShowsNextStep { next = hand => bag.IsThere ? null : hand.Tap(bag.Node) });</code>
/// </summary>
public sealed class ShowsNextStep : Component
{
    /// <summary>null: there is nothing to do. Asked in every frame in which nobody touches anything.</summary>
    public required Func<FingerSkeleton, IEnumerator?> next;
    /// <summary>Seconds until the hand comes, and from one showing to the next.</summary>
    public float patience = 6, pause = 3;

    FingerSkeleton hand = null!;
    Routine? showing;
    float waited;

    protected override void OnWake() => hand = new Node("helping hand").Add(new FingerSkeleton());

    protected override void OnUpdate()
    {
        if (World.Current.Input.IsDown) Rest();
        else if (showing is not { IsRunning: true })
        {
            var step = next(hand);
            waited = step == null ? 0 : waited + Time.Delta;
            if (waited > patience) showing = Run(Show(step!));
        }
    }

    IEnumerator Show(IEnumerator step)
    {
        waited = patience - pause;
        hand.Node.Size = Camera.Main!.Size / 5;     // as large on the screen in a close view
        yield return step;
    }

    void Rest()
    {
        waited = 0;
        showing?.Stop();
        if (hand.Alive()) hand.Hide();
    }

    protected override void OnDisable() => Rest();
}
