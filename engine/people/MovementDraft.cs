using System.Text.Json;

namespace Engine;

/// <summary>A movement as the artists wrote it, with all its keys. Others can be built upon it.</summary>
sealed class MovementDraft
{
    readonly string name;
    readonly float seconds;
    readonly bool loops, walks;
    readonly Dictionary<string, List<ChannelKey>> tracks = [];
    readonly Dictionary<string, List<Movement.FaceKey>> faces = [];
    /// <summary>Taken over from another movement; an own key replaces all of them.</summary>
    readonly HashSet<string> inherited = [];

    public MovementDraft(JsonProperty json, JsonElement poses, Dictionary<string, MovementDraft> known)
    {
        name = json.Name;
        seconds = json.Value.GetProperty("seconds").GetSingle();
        loops = Flag("loop");
        walks = Flag("walk");
        if (json.Value.TryGetProperty("from", out var from)) TakeOver(known[from.GetString()!]);
        foreach (var key in json.Value.GetProperty("keys").EnumerateArray())
        {
            float time = key.GetProperty("t").GetSingle();
            var flow = key.TryGetProperty("ease", out var ease) ? Enum.Parse<Flow>(ease.GetString()!, ignoreCase: true) : Flow.Soft;
            if (key.TryGetProperty("pose", out var names))
                foreach (string pose in names.GetString()!.Split(' '))
                    foreach (var channel in poses.GetProperty(pose).EnumerateObject()) Add(channel, time, flow);
            foreach (var channel in key.EnumerateObject())
                if (channel.Name is not ("t" or "ease" or "pose")) Add(channel, time, flow);
        }
        if (walks) MirrorSteps();
        foreach (var track in tracks.Values) track.Sort((a, b) => a.Time.CompareTo(b.Time));
        foreach (var face in faces.Values) face.Sort((a, b) => a.Time.CompareTo(b.Time));

        bool Flag(string what) => json.Value.TryGetProperty(what, out var flag) && flag.GetBoolean();
    }

    /// <summary>Everything of another movement, stretched to this length. Longer steps take longer.</summary>
    void TakeOver(MovementDraft old)
    {
        float k = seconds / old.seconds;
        foreach (var (channel, keys) in old.tracks)
        {
            float longer = old.walks && channel.StartsWith("foot") ? k : 1;
            tracks[channel] = [.. keys.Select(key => key with { Time = key.Time * k, Value = key.Value with { X = key.Value.X * longer } })];
            inherited.Add(channel);
        }
        foreach (var (slot, keys) in old.faces)
        {
            faces[slot] = [.. keys.Select(key => key with { Time = key.Time * k })];
            inherited.Add(slot);
        }
    }

    void Add(JsonProperty channel, float time, Flow flow)
    {
        if (inherited.Remove(channel.Name))
        {
            tracks.Remove(channel.Name);
            faces.Remove(channel.Name);
        }
        if (channel.Value.ValueKind == JsonValueKind.String)
        {
            if (!faces.TryGetValue(channel.Name, out var face)) faces[channel.Name] = face = [];
            face.RemoveAll(f => f.Time == time);
            face.Add(new(time, channel.Value.GetString()!));
            return;
        }
        var value = channel.Value.ValueKind == JsonValueKind.Array
            ? new ChannelValue(channel.Value[0].GetSingle(), channel.Value[1].GetSingle(), channel.Value[2].GetSingle())
            : new(channel.Value.GetSingle());
        if (!tracks.TryGetValue(channel.Name, out var track)) tracks[channel.Name] = track = [];
        track.RemoveAll(k => k.Time == time);
        track.Add(new(time, value, flow));
    }

    /// <summary>Walks are written for the near side. The far side does the same half a round later, unless it has keys of its own.</summary>
    void MirrorSteps()
    {
        foreach (string near in tracks.Keys.Where(k => k.Contains("_near") && !inherited.Contains(k)).ToList())
        {
            string far = near.Replace("_near", "_far");
            if (tracks.ContainsKey(far) && !inherited.Contains(far)) continue;
            tracks[far] = [.. tracks[near].Select(k => k with { Time = (k.Time + seconds / 2) % seconds })];
        }
    }

    public Movement Finish(JsonElement json, ChannelNames names)
    {
        var hand = json.TryGetProperty("hand", out var side) ? "hand_" + side.GetString() : "hand_near";
        var marks = new Dictionary<string, float>();
        if (json.TryGetProperty("marks", out var moments))
            foreach (var mark in moments.EnumerateObject()) marks[mark.Name] = mark.Value.GetSingle();
        float[] blinks = [];
        if (json.TryGetProperty("blinks", out var shut))
        {
            blinks = new float[shut.GetArrayLength()];
            for (int i = 0; i < blinks.Length; i++) blinks[i] = shut[i].GetSingle();
        }
        return new()
        {
            Name = name,
            Seconds = seconds,
            Loops = loops,
            Walks = walks,
            Hand = hand,
            Marks = marks,
            Blinks = blinks,
            Tracks = [.. tracks.Keys.Select(channel => new Movement.Track(names[channel], new(Complete(channel, tracks[channel]), seconds, loops)))],
            Faces = faces.Keys.ToDictionary(slot => slot, slot => faces[slot].ToArray()),
        };
    }

    List<ChannelKey> Complete(string channel, List<ChannelKey> keys)
    {
        var all = new List<ChannelKey>(keys);
        if (!loops)     // played once: begins and ends at rest, unless a key says otherwise
        {
            if (all[0].Time > 0) all.Insert(0, new(0, default));
            if (all[^1].Time < seconds) all.Add(new(seconds, default));
        }
        if (ChannelNames.IsReach(channel))      // a hand on its way from or to nowhere keeps to the place it comes from or goes to
            for (int i = 0; i < all.Count; i++)
                if (all[i].Value.Turn == 0)
                {
                    int other = all.FindIndex(i, k => k.Value.Turn != 0);
                    if (other < 0) other = all.FindLastIndex(i, k => k.Value.Turn != 0);
                    if (other >= 0) all[i] = all[i] with { Value = all[other].Value with { Turn = 0 } };
                }
        return all;
    }
}
