namespace ZUB;

/// <summary>Shakes the phone. A desktop has nothing to shake, but the switch is remembered all the same.</summary>
public static class Vibration
{
    public const string settings_enabled = "vibroEnabled";
    const int code_unknown = -1, code_disabled = 0, code_enabled = 1, code_invalid = -5;

    sealed class State
    {
        public int valid_state = code_unknown;
        public Func<IVibrator?> find = () => null;
        public IVibrator? vibrator;
        public Action<bool>? OnVibroEnabled;
    }

    static readonly PerRun<State> state = new(() => new());

    public static event Action<bool> OnVibroEnabled
    {
        add => state.Value.OnVibroEnabled += value;
        remove => state.Value.OnVibroEnabled -= value;
    }

    /// <summary>How the phone's vibrator is found, when it is needed for the first time.</summary>
    public static void UseVibrator(Func<IVibrator?> find) => state.Value.find = find;

    public static bool IsAllowPlatform(SystemKind platform) => platform == SystemKind.Android;

    public static bool IsEnabled()
    {
        var s = state.Value;
        if (s.valid_state == code_unknown) s.valid_state = World.Current.Saved.GetInt(settings_enabled, code_enabled);
        return s.valid_state == code_enabled;
    }

    public static void SetEnabled(bool enabled, bool save_settings)
    {
        var s = state.Value;
        int code = enabled ? code_enabled : code_disabled;
        if (save_settings) World.Current.Saved.Set(settings_enabled, code);
        if (s.valid_state != code_invalid) s.valid_state = code;
        try { s.OnVibroEnabled?.Invoke(enabled); }
        catch (Exception e) { Utils.LogException(e, "Vibration"); }
    }

    public static void Vibrate(long milliseconds) => Send(v => v.Vibrate(milliseconds));
    public static void VibratePattern(long[] pattern) => Send(v => v.VibratePattern(pattern));
    public static void Cancel() => Send(v => v.Stop());

    static void Send(Action<IVibrator> command)
    {
        if (!IsAllowPlatform(World.Current.Options.Platform.System) || !IsEnabled()) return;
        var s = state.Value;
        try
        {
            s.vibrator ??= s.find();
            if (s.vibrator == null) s.valid_state = code_invalid;
            else command(s.vibrator);
        }
        catch (Exception e)
        {
            Log.Error("Vibration: the phone's vibrator does not answer", e);
            s.valid_state = code_invalid;
        }
    }
}
