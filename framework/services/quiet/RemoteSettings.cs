using Engine;

namespace ZUB;

/// <summary>Numbers that a service could change from afar. A desktop game asks nobody: its own numbers hold, unless a test or a developer sets others.</summary>
public static class RemoteSettings
{
    static readonly PerRun<Dictionary<string, float>> values = new(() => []);
    static readonly PerRun<SafeEvent<Action>?> updated = new();

    public static float GetFloat(string key, float otherwise) => values.Value.GetValueOrDefault(key, otherwise);
    public static int GetInt(string key, int otherwise) => (int)GetFloat(key, otherwise);

    public static void Set(string key, float value)
    {
        values.Value[key] = value;
        updated.Value?.Invoke();
    }

    public static event Action Updated
    {
        add => updated.Value += value;
        remove => updated.Value -= value;
    }
}
