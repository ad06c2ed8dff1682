using SkiaSharp;

namespace Airport.VehicleService;

/// <summary>
/// A car put together from one picture: each piece of its body sits on a slot, in a colour of its own, and the car moves
/// by name. Its wheels turn by themselves as far as it rolls.
/// </summary>
public sealed class CarSkeleton : Component
{
    /// <summary>How the body stands above the wheels: higher by so much, and turned; below 0 the nose dips.</summary>
    readonly record struct Pose(float Height, float Angle);

    static readonly IReadOnlyDictionary<string, (float Seconds, Func<float, Pose> At)> movements = new Dictionary<string, (float, Func<float, Pose>)>
    {
        ["Riding"] = (0.5f, Bounces),
        ["RidingBack"] = (0.5f, Bounces),
        ["Stopping"] = (0.6f, t => new(0, -3.5f * MathF.Sin(t * MathF.Tau) * (1 - t))),
        ["Stoping"] = (1, Shivers),
        ["Idle"] = (1, Shivers),
    };

    static Pose Bounces(float t) => new(0.05f * MathF.Abs(MathF.Sin(t * MathF.Tau)), 0.7f * MathF.Sin(t * MathF.Tau));
    static Pose Shivers(float t) => new(0.012f * MathF.Sin(t * 8 * MathF.Tau), 0.15f * MathF.Sin(t * 3 * MathF.Tau));

    public required Picture look;
    /// <summary>All that stands on the wheels.</summary>
    public required Node body;

    float time;
    bool loops;

    /// <summary>What it does; null: nothing.</summary>
    public string? Current { get; private set; }
    /// <summary>1: as it was drawn, 0: it stands still.</summary>
    public float Speed = 1;

    /// <summary>A movement has begun; is over, because it has come to its end or another took its place; has come to its end, in a loop every time.</summary>
    public readonly Signal<string> Started = new(), Ended = new(), Completed = new();

    /// <summary>Plays a movement from its beginning. An unknown one changes nothing.</summary>
    public void Play(string movement, bool loop)
    {
        if (!movements.ContainsKey(movement))
        {
            Log.Once($"cars have no movement \"{movement}\"");
            return;
        }
        Clear();
        (Current, loops, time) = (movement, loop, 0);
        Started.Raise(movement);
    }

    public void Clear()
    {
        if (Current is not { } last) return;
        Current = null;
        Show(default);
        Ended.Raise(last);
    }

    protected override void OnUpdate()
    {
        if (Current is not { } name) return;
        var (seconds, at) = movements[name];
        time += Time.Delta * Speed;
        bool isRound = time >= seconds;
        if (isRound && loops) time %= seconds;
        Show(at(Math.Min(1, time / seconds)));
        if (!isRound) return;
        Completed.Raise(name);
        if (!loops && Current == name) Clear();
    }

    void Show(Pose pose)
    {
        body.LocalPosition = new(0, pose.Height, 0);
        body.LocalAngle = pose.Angle;
    }

    // ---- looks

    /// <summary>Paints one piece.</summary>
    public void Paint(string slot, SKColor colour)
    {
        if (body.Find(slot)?.Get<Sprite>() is { } piece) piece.Picture = piece.Picture?.Tinted(colour);
    }

    /// <summary>Paints all of the body, dented pieces too.</summary>
    public void Paint(SKColor colour)
    {
        foreach (string slot in CarBase.WholeDetails.Concat(CarBase.BrokenDetails)) Paint(slot, colour);
    }

    /// <summary>Each slot has one picture, named like it; any other name empties the slot.</summary>
    public void Attach(string slot, string? attachment)
    {
        if (body.Find(slot) is { } piece) piece.On = attachment == slot;
    }

    /// <summary>"happy" or "sad".</summary>
    public void MakeFace(string face) => body.Find("face")!.Need<Sprite>().Picture = look.Only("face").With("face:" + face);
}
