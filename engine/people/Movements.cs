using System.Text.Json;

namespace Engine;

/// <summary>
/// Everything that one kind of figure can do, by name. Names are case-sensitive: "Walk" and "walk" are two movements.
/// Read once; every thread may ask.
/// </summary>
public sealed class Movements
{
    /// <param name="Movement">null: a figure goes on with what it does.</param>
    sealed record Answer(Movement? Movement, float Seconds);

    static readonly Lazy<Movements> people = new(ReadPeople);

    readonly Dictionary<string, Answer> answers = new(StringComparer.Ordinal);
    readonly HashSet<string> calm = [];
    readonly string file;

    /// <summary>The movements that all people share.</summary>
    public static Movements People => people.Value;

    internal Movements(string file, JsonElement movements, JsonElement poses, ChannelNames names)
    {
        this.file = file;
        Names = names;
        var drafts = new Dictionary<string, MovementDraft>();
        foreach (var json in movements.EnumerateObject())
            try
            {
                var draft = drafts[json.Name] = new(json, poses, drafts);
                var movement = draft.Finish(json.Value, names);
                answers[json.Name] = new(movement, movement.Seconds);
            }
            catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException or ArgumentException)
            {
                Log.Once($"{file}: \"{json.Name}\" cannot be read: {e.Message}");
            }
    }

    internal ChannelNames Names { get; }
    internal Skeleton Skeleton { get; private init; } = null!;

    public IEnumerable<string> All => answers.Keys;

    /// <summary>Somebody just stands or sits there: a crowd must not do it in step.</summary>
    public bool IsCalm(string name) => calm.Contains(name);

    /// <summary>How long a movement takes once. One that nobody knows takes a second, so that no scene waits for ever.</summary>
    public float SecondsOf(string name) => Find(name, out _) ? answers[name].Seconds : 1;

    /// <summary>False: nobody knows the name. True without a movement: the figure goes on with what it does.</summary>
    internal bool Find(string name, out Movement? movement)
    {
        bool known = answers.TryGetValue(name, out var answer);
        movement = answer?.Movement;
        if (!known) Log.Once($"{file}: there is no movement \"{name}\"");
        return known;
    }

    static Movements ReadPeople()
    {
        using var json = Read("people/movements.json");
        var skeleton = new Skeleton(json.RootElement);
        var all = new Movements("movements.json", json.RootElement.GetProperty("movements"), json.RootElement.GetProperty("poses"), skeleton.Names) { Skeleton = skeleton };
        skeleton.FindReaches();
        using var names = Read("people/names.json");
        foreach (var name in names.RootElement.GetProperty("calm").EnumerateArray()) all.calm.Add(name.GetString()!);
        var reserved = names.RootElement.GetProperty("reserved");
        foreach (var name in reserved.EnumerateObject())
            all.answers.TryAdd(name.Name, new(all.StandIn(name.Name, reserved), name.Value.GetProperty("seconds").GetSingle()));
        return all;
    }

    /// <summary>What plays until somebody draws the movement of that name.</summary>
    Movement? StandIn(string name, JsonElement reserved)
    {
        while (reserved.TryGetProperty(name, out var entry))
        {
            if (!entry.TryGetProperty("play", out var other)) return null;
            name = other.GetString()!;
        }
        return answers[name].Movement;
    }

    internal static JsonDocument Read(string name) =>
        JsonDocument.Parse(File.ReadAllBytes(ContentFiles.Find(name) ?? throw new FileNotFoundException($"There is no {name}")));
}
