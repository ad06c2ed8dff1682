namespace Engine;

/// <summary>One movement of a people's or animals' file: numbers that flow, and faces that switch. It never changes.</summary>
public sealed class Movement
{
    internal sealed record Track(int Channel, ChannelKeys Keys);
    internal sealed record FaceKey(float Time, string Face);

    /// <summary>Somebody without any movement stands at rest.</summary>
    public static readonly Movement Rest = new() { Name = "", Seconds = 1, Loops = true };

    const float Blink = .12f;

    public required string Name { get; init; }
    public required float Seconds { get; init; }
    /// <summary>Made to be repeated: the end flows into the start.</summary>
    public bool Loops { get; init; }
    /// <summary>The feet go by the speed of the person.</summary>
    public bool Walks { get; init; }
    /// <summary>The bone that holds the thing, if there is one: "hand_near" or "hand_far".</summary>
    public string Hand { get; init; } = "hand_near";
    /// <summary>Named moments in seconds, such as "the bag leaves the hand".</summary>
    public Dictionary<string, float> Marks { get; init; } = [];

    internal float[] Blinks { get; init; } = [];
    internal Track[] Tracks { get; init; } = [];
    internal Dictionary<string, FaceKey[]> Faces { get; init; } = [];

    /// <summary>Writes the value of every channel that the movement knows.</summary>
    internal void Sample(float time, ChannelValue[] moment)
    {
        foreach (var track in Tracks) moment[track.Channel] = track.Keys.At(time);
    }

    /// <summary>The variant that a slot shows at a moment, or null for the one worn at rest.</summary>
    internal string? Face(string slot, float time)
    {
        if (slot == "lids")
            foreach (float b in Blinks)
                if (time >= b && time < b + Blink) return "closed";
        if (!Faces.TryGetValue(slot, out var keys)) return null;
        for (int i = keys.Length - 1; i >= 0; i--)
            if (keys[i].Time <= time) return keys[i].Face;
        return Loops ? keys[^1].Face : null;
    }
}
