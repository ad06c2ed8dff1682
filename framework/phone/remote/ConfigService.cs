using System.Globalization;
using System.Text.Json;
using ZUB.Services;

namespace ZUB.CloudServices;

/// <summary>
/// The values of a phone's game: those of the last run hold at once, fresh ones as soon as they are fetched. When that
/// fails, the old ones stay. The service answers on threads of its own; everybody else hears of it on the game's.
/// </summary>
public sealed class ConfigService : RemoteConfig.IService, IEnumerator
{
    readonly IRemoteValues remote;
    readonly Action<Action> nextFrame = NextFrameCall.ForThisGame();
    readonly Lock gate = new();
    Action? waiting;

    public string identifier => "Remote Config update";
    public bool isDone { get; private set; }
    public float progress => isDone ? 1 : 0;
    public string GetProgressBytesString() => "";

    public ConfigService(IRemoteValues remote)
    {
        this.remote = remote;
        remote.Activate(() => remote.Fetch(Finish));
    }

    /// <summary>Whoever comes while the service finishes is called as well.</summary>
    public event Action OnUpdated
    {
        add
        {
            lock (gate)
                if (isDone) nextFrame(value);
                else waiting += value;
        }
        remove { lock (gate) waiting -= value; }
    }

    void Finish()
    {
        lock (gate)
        {
            foreach (var call in Delegate.EnumerateInvocationList(waiting)) nextFrame(call);
            waiting = null;
            isDone = true;      // last: whoever sees it can rely on the calls
        }
    }

    public IEnumerator GetEnumerator() => this;
    public object? Current => null;
    public bool MoveNext() => !isDone;
    public void Reset() { }
    public void Dispose() { }

    public string GetString(string key) => remote.Get(key) ?? throw RemoteConfig.Missing(key);
    public int GetInt(string key) => checked((int)long.Parse(GetString(key), CultureInfo.InvariantCulture));
    public bool GetBool(string key) => GetString(key).ToLowerInvariant() switch
    {
        "true" or "1" or "yes" or "on" => true,
        "false" or "0" or "no" or "off" => false,
        var other => throw new FormatException($"{key} is neither yes nor no: {other}"),
    };

    public Dictionary<string, object?>? GetDictionary(string key)
    {
        string text = GetString(key);
        if (text == "") return null;
        using var json = JsonDocument.Parse(text);
        return (Dictionary<string, object?>)Read(json.RootElement)!;
    }

    static object? Read(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Object => json.EnumerateObject().DistinctBy(p => p.Name).ToDictionary(p => p.Name, p => Read(p.Value)),
        JsonValueKind.Array => json.EnumerateArray().Select(Read).ToList(),
        JsonValueKind.Number => json.TryGetInt64(out long whole) ? (object)whole : json.GetDouble(),
        JsonValueKind.String => json.GetString(),
        JsonValueKind.True or JsonValueKind.False => json.GetBoolean(),
        _ => null,
    };
}
