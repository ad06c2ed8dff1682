using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace ZUB;

/// <summary>Small helpers that the framework and the game share.</summary>
public static partial class Utils
{
    static SavedValues Saved => World.Current.Saved;

    public static bool RandomBool() => Chance.Value > 0.5f;

    /// <summary>The name of this installation, made once and kept.</summary>
    public static string GetUID()
    {
        if (Saved.Has("UID")) return Saved.GetString("UID");
        string id = Guid.NewGuid().ToString();
        Saved.Set("UID", id);
        NextFrameCall.SavePrefs();
        return id;
    }

    public static string Md5Sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    public static void SetCurrentTimeToPref(string prefKey)
    {
        Saved.Set(prefKey, Time.OnTheWall.ToBinary().ToString(CultureInfo.InvariantCulture));
        NextFrameCall.SavePrefs();
    }

    public static bool HasTimePassed(string prefKey, double days, bool defVal = true) => HasTimePassed(prefKey, TimeSpan.FromDays(days), defVal);

    /// <summary>Whether more than a delay has passed since the time kept under a key. A time that is still to come means that the clock was set back: it counts as long ago.</summary>
    public static bool HasTimePassed(string prefKey, TimeSpan delay, bool defVal = true)
    {
        if (!long.TryParse(Saved.GetString(prefKey), CultureInfo.InvariantCulture, out long ticks)) return defVal;
        try
        {
            DateTime now = Time.OnTheWall, then = DateTime.FromBinary(ticks);
            return now < then || now > then + delay;
        }
        catch (ArgumentException) { return defVal; }
    }

    public static void Add(this ISet<string> set, Enum value) => set.Add(value.ToString());

    /// <summary>Where the screen's shape lies between two: 0 at the narrower, 1 at the wider.</summary>
    public static float GetAspectDelta(float min_aspect = 4 / 3f, float max_aspect = 16 / 9f)
    {
        float lo = Math.Min(min_aspect, max_aspect), hi = Math.Max(min_aspect, max_aspect);
        if (Camera.Main is not { } camera || lo == hi) return 0;
        return (Math.Clamp(camera.Aspect, lo, hi) / hi - lo / hi) / (1 - lo / hi);
    }

    public static float GetClipLength(Animator animator, string clipName)
    {
        if (animator.States.ContainsKey(clipName)) return animator.LengthOf(clipName);
        Log.Error($"Animator [{animator.Node.Name}] have no clip with name: {clipName}");
        return 0;
    }

    /// <summary>Fades a group on real time. A group that becomes clear is switched off, one that appears is switched on first.</summary>
    public static IEnumerator FadeAction(AlphaGroup group, float target, float duration, Action? callback, bool toggle_object = true)
    {
        target = Math.Clamp(target, 0, 1);
        if (toggle_object && target > 0.99f) group.Node.On = true;
        float speed = duration > 0 ? Math.Abs(target - group.Alpha) / duration : 0;
        while (duration > 0 && group.Alpha != target)
        {
            group.Alpha = MoveTowards(group.Alpha, target, Time.RealDelta * speed);
            if (group.Alpha != target) yield return null;
        }
        group.Alpha = target;
        if (toggle_object && target < 0.01f) group.Node.On = false;
        callback?.Invoke();
    }

    /// <summary>The speed that covers a way in a time; 0 for no time.</summary>
    public static float CalcMultiplier(float current, float target, float duration) => duration == 0 ? 0 : Math.Abs(target - current) / duration;
    public static float CalcMultiplier(System.Numerics.Vector3 current, System.Numerics.Vector3 target, float duration) =>
        duration == 0 ? 0 : System.Numerics.Vector3.Distance(current, target) / duration;

    internal static float MoveTowards(float from, float to, float by) => Math.Abs(to - from) <= by ? to : from + Math.Sign(to - from) * by;

    /// <summary>Takes every "&amp;#…;" out of a text; one that never ends stays.</summary>
    public static string UnencodeHtml(string text)
    {
        for (int start = 0; (start = text.IndexOf("&#", start, StringComparison.Ordinal)) >= 0;)
        {
            int end = text.IndexOf(';', start);
            if (end < 0) break;
            text = text.Remove(start, end + 1 - start);
        }
        return text;
    }

    /// <summary>Writes an exception that was caught; the prefix tells who caught it.</summary>
    public static void LogException(Exception exception, string prefix = "") => CatchedException.Log(prefix, exception);

    public static T? TryReplaceScriptLinkInAsset<T>(string path, string scriptInfo) where T : class => Utility.EditorBridge.TryReplaceScriptLinkInAsset<T>(path, scriptInfo);
    public static bool isEditor => false;
    public static SystemKind GetTargetPlatform() => World.Current.Options.Platform.System;
    public static string GetApplicationBundle(SystemKind platform) => World.Current.Options.Platform.Identifier;
}
