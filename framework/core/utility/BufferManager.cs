namespace ZUB;

/// <summary>What the games keep in the <see cref="BufferManager"/>.</summary>
public enum BufferVars { Scores, HighScore, PlumberLevelsList, NewUpdate, FuelCost, SuccessfulLevels }

/// <summary>A table for handing values from one place to another; it forgets everything with the run.</summary>
public static class BufferManager
{
    static readonly PerRun<Dictionary<object, object?>> buffer = new(() => []);

    public static void SetVar(object key, object? value) => buffer.Value[key] = value;
    public static void RemoveVar(object key) => buffer.Value.Remove(key);

    public static T? GetVar<T>(object key) => GetVar<T?>(key, default);
    public static T GetVar<T>(object key, T defVar) => buffer.Value.TryGetValue(key, out var value) && value is T found ? found : defVar;
}
