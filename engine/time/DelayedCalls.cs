/*
 * Keeps calls with the moment they are due, in scaled or real time, and runs them in the order
 * they were added. Step belongs in each frame once, because it shifts sleeping owners' calls by
 * one frame's delta. Cancelling only sets a mark; the list shrinks at the end of Step, so indices
 * hold while actions add or cancel calls.
 */
namespace Engine;

/// <summary>Calls that a component has asked for later. They belong to it and die with it.</summary>
sealed class DelayedCalls
{
    sealed class Call
    {
        public required Component Owner;
        public required Action Action;
        public required bool Real;
        public double Due;
        public float Every;
        public int Since;
        public bool Cancelled;
    }

    readonly List<Call> calls = [];

    public void Add(Component owner, Action action, float seconds, float every, bool real) => calls.Add(new()
    {
        Owner = owner, Action = action, Real = real, Every = every,
        Due = (real ? Time.RealNow : Time.Now) + Math.Max(0, seconds) - 1e-6, Since = Time.Frame,
    });

    public void Cancel(Component owner, Action? action = null)
    {
        foreach (var c in calls)
            if (c.Owner == owner && (action == null || c.Action.Equals(action))) c.Cancelled = true;
    }

    public void Step(Clock clock)
    {
        for (int i = 0, n = calls.Count; i < n; i++)
        {
            var c = calls[i];
            if (c.Owner is { Node: not null, IsAwake: false }) c.Due += c.Real ? clock.RealDelta : clock.Delta;     // its time has not begun
            // A call waits at least until the frame after it was added, even with a delay of 0.
            if (c.Cancelled || clock.Frame <= c.Since || (c.Real ? clock.RealNow : clock.Now) < c.Due) continue;
            // Counts on from the due moment, not from now, so late frames don't add up. A single
            // call is marked before it runs and isn't repeated if it throws.
            if (c.Every > 0) c.Due += c.Every;
            else c.Cancelled = true;
            if (!c.Owner.Alive()) { c.Cancelled = true; continue; }
            try { c.Action(); }
            catch (Exception e) { Log.Error($"a delayed call of {c.Owner} threw", e); }
        }
        calls.RemoveAll(static c => c.Cancelled);
    }
}
