namespace Engine;

/// <summary>
/// What a figure does, and for a short while still a rest of what it did before. Asked again for what it is doing,
/// it simply goes on; a movement played once that has ended starts anew.
/// </summary>
public sealed class MovementTrack(Movements movements)
{
    /// <summary>Old and new movement are mixed for so long.</summary>
    public const float Mix = 0.15f;
    /// <summary>How far back in time ears and tails look.</summary>
    internal const float Lag = 0.09f;

    readonly List<Played> played = [];      // the last one is current
    readonly ChannelValue[] other = new ChannelValue[movements.Names.Count];
    readonly int spin = movements.Names.Find("spin");

    public Movements Movements => movements;
    public Played? Current { get; private set; }

    /// <summary>A movement began; came to its end, in a loop every time; was replaced; passed one of its marks.</summary>
    public event Action<Played>? Started, Ended, Replaced;
    /// <inheritdoc cref="Started"/>
    public event Action<Played, string>? Marked;

    /// <summary>
    /// Plays a movement. An empty name ends whatever is played, an unknown one changes nothing. Answers what is
    /// played now.
    /// </summary>
    public Played? Play(string? name, bool loop = true)
    {
        if (string.IsNullOrEmpty(name)) { Clear(); return null; }
        if (Current != null && Current.Name == name && Current.Loop == loop && (loop || !Current.HasEnded)) return Current;
        return Restart(name, loop);
    }

    /// <summary>Plays a movement from its beginning, even if it is being played.</summary>
    public Played? Restart(string name, bool loop = true)
    {
        if (!movements.Find(name, out var movement) || movement == null) return Current;
        var next = new Played(movement, name, loop);
        Put(next);
        Started?.Invoke(next);
        return Current;
    }

    /// <summary>Back to rest.</summary>
    public void Clear(bool atOnce = false)
    {
        if (Current != null) Put(null);
        if (atOnce) played.Clear();
    }

    void Put(Played? next)
    {
        var last = Current;
        // what nobody has seen yet needs no soft end
        if (played.Count > 0 && played[^1].Age == 0) played.RemoveAt(played.Count - 1);
        if (next != null || played.Count > 0) played.Add(next ?? new(Movement.Rest, "", true));
        if (played.Count > 4) played.RemoveAt(0);
        Current = next;
        if (last == null) return;
        last.IsReplaced = true;
        Replaced?.Invoke(last);
    }

    /// <summary>Time passes.</summary>
    /// <param name="pace">How fast a walk goes; null: as it was drawn.</param>
    public void Advance(float seconds, float? pace = null)
    {
        if (seconds <= 0) return;
        for (int i = 0; i < played.Count; i++)
        {
            var p = played[i];
            p.Age += seconds;
            // whoever stands still again takes no more steps while the walk fades out
            p.Pace = !p.Movement.Walks ? p.TimeScale : pace ?? (p == Current ? p.TimeScale : 0);
        }
        int done = played.FindLastIndex(p => p.Age >= Mix + Lag);
        if (done > 0) played.RemoveRange(0, done);
        foreach (var p in played)
            if (p != Current) p.Time += seconds * p.Pace;
        if (Current is { } now) Advance(now, seconds * now.Pace);
    }

    void Advance(Played p, float seconds)
    {
        float before = p.Time, after = before + seconds;
        bool finished = p is { Loop: false, HasEnded: false } && after >= p.Seconds;
        int rounds = p.Loop ? (int)(after / p.Seconds) : 0;
        p.Time = after;
        if (Marked != null)
            for (int round = 0; round <= rounds; round++)
                foreach (var (name, at) in p.Movement.Marks)
                {
                    float moment = at + round * p.Seconds;
                    if (moment >= before && (moment < after || (finished && at >= p.Seconds)) && !(p.HasEnded && !p.Loop)) Marked(p, name);
                    if (p != Current) return;
                }
        if (!finished && rounds == 0) return;
        p.HasEnded = true;
        Ended?.Invoke(p);
    }

    /// <summary>The variant a slot shows. Faces switch at once.</summary>
    internal string? Face(string slot) => Current?.Movement.Face(slot, Current.Time);

    /// <summary>All channels some seconds ago.</summary>
    /// <param name="own">Finishes the values with what only their movement knows, before they are mixed.</param>
    internal void Sample(float ago, ChannelValue[] moment, Action<Movement, ChannelValue[]>? own = null)
    {
        Array.Clear(moment);
        // the last one that is fully there; a search with a closure would take memory for every person in every frame
        int first = Math.Max(played.Count - 1, 0);
        while (first > 0 && played[first].Age - ago < Mix) first--;
        for (int i = first; i < played.Count; i++)
        {
            var p = played[i];
            float share = i == first ? 1 : Math.Clamp((p.Age - ago) / Mix, 0, 1);
            if (share <= 0) break;
            var values = share >= 1 ? moment : other;
            if (share < 1) Array.Clear(other);
            p.Movement.Sample(p.TimeBefore(ago), values);
            own?.Invoke(p.Movement, values);
            if (share < 1) MixInto(moment, other, share * share * (3 - 2 * share));
        }
    }

    void MixInto(ChannelValue[] old, ChannelValue[] now, float share)
    {
        for (int c = 0; c < old.Length; c++)
        {
            if (old[c] == now[c]) continue;
            ChannelValue a = old[c], b = now[c];
            if (c == spin) a = a with { Turn = b.Turn + (a.Turn - b.Turn) % 360 };     // a full turn is no turn
            if (movements.Names.IsReach(c))     // a hand that reaches for nothing takes the other's goal
            {
                if (a.Turn == 0) a = b with { Turn = 0 };
                if (b.Turn == 0) b = a with { Turn = 0 };
            }
            old[c] = ChannelValue.Between(a, b, share);
        }
    }
}
