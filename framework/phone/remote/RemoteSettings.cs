using System.Globalization;

namespace ZUB;

/// <summary>
/// Numbers of the game, such as prices, that a phone's system can change from afar. On a desktop the game's own hold.
/// So they do for a value that is no number.
/// </summary>
public static class RemoteSettings
{
    static readonly PerRun<Dictionary<string, float>> chosen = new(() => []);
    static readonly PerRun<SafeEvent<Action>?> updated = new();

    static IRemoteValues? Service => World.Current.Options.Platform is { IsPhone: true } phone ? phone.SystemValues : null;

    public static event Action Updated
    {
        add => updated.Value += value;
        remove => updated.Value -= value;
    }

    public static float GetFloat(string key, float otherwise) => (float)Get(key, otherwise);

    public static int GetInt(string key, int otherwise) => Get(key, otherwise) is >= int.MinValue and <= int.MaxValue and var number ? (int)number : otherwise;

    static double Get(string key, double otherwise)
    {
        if (chosen.Value.TryGetValue(key, out float own)) return own;
        return double.TryParse(Service?.Get(key), CultureInfo.InvariantCulture, out double number) && double.IsFinite(number) ? number : otherwise;
    }

    /// <summary>A developer's or a test's own number, for this run.</summary>
    public static void Set(string key, float value)
    {
        chosen.Value[key] = value;
        updated.Value?.Invoke();
    }

    [StartUp(StartPhase.BeforeFirstScene)]
    static void Fetch()
    {
        var nextFrame = NextFrameCall.ForThisGame();
        Service?.Fetch(() => nextFrame(() => updated.Value?.Invoke()));
    }
}
