using SkiaSharp;
using ZUB.Utility;

namespace ZUB;

/// <summary>Hears when the curtain begins to close and when it is fully open again.</summary>
public interface IFadeCallbackReceiver
{
    void OnScreenBecameFullyVisible();
    void OnScreenBeganToGetDark();
}

/// <summary>
/// The curtain over the whole screen. It is made from the template "FadeScreen" on first use and fades on real time.
/// Without the template a fade is only its callbacks.
/// </summary>
public class ServiceFade : AgentObject<ServiceFade>
{
    const string template = "FadeScreen";

    static readonly PerRun<List<IFadeCallbackReceiver>> fade_receivers = new(() => []);
    static readonly PerRun<FadeJob?> fadeJob = new();

    AlphaGroup fade_group = null!;
    Node[] children = [];
    Image background = null!;
    SKColor default_color;

    protected override void OnWake()
    {
        if (!BecomeAgent()) return;
        children = [.. Node.Children];
        fade_group = Node.Need<AlphaGroup>();
        background = Node.Need<Image>();
        default_color = background.Colour;
        Node.On = false;
    }

    // ---- fading

    public static Routine? FadeScreen(float target_alpha, float duration, Action? callback = null) => FadeScreen(target_alpha, duration, callback, default);

    /// <param name="background_color">Fully transparent: the curtain's own colour.</param>
    public static Routine? FadeScreen(float target_alpha, float duration, Action? callback, SKColor background_color)
    {
        if (CheckUIAgent(template, true)) return Instance!.Fade(target_alpha, duration, callback, background_color);
        if (target_alpha > 0.99f) CallEventBeganToGetDark();
        else if (target_alpha < 0.1f) CallEventBecameFullyVisible();
        callback?.Invoke();
        return null;
    }

    Routine? Fade(float target_alpha, float duration, Action? callback, SKColor colour)
    {
        if (fadeJob.Value is { } running)
        {
            ZUBDebug.SceneLoader.Warning("ServieFade ► The current dimming operation is interrupted to start a new one.");
            running.Interrupt();
        }
        background.Colour = colour.Alpha == 0 ? default_color : colour;
        if (target_alpha > 0.9f)
        {
            CallEventBeganToGetDark();
            Node.On = true;
        }
        if (duration > 0)
        {
            var job = fadeJob.Value = new(fade_group, target_alpha, duration, callback);
            job.job = RoutineHandler.Start(job.Run());
            return job.job is { IsRunning: true } ? job.job : null;
        }
        fade_group.Alpha = target_alpha;
        if (target_alpha < 0.01f) Clear();
        callback?.Invoke();
        return null;
    }

    void Clear()
    {
        Node.On = false;
        CallEventBecameFullyVisible();
    }

    /// <summary>At once, without telling anybody.</summary>
    public static void SetAlpha(float target_alpha)
    {
        if (!CheckUIAgent(template, true)) return;
        fadeJob.Value?.Interrupt();
        Instance!.fade_group.Alpha = target_alpha;
    }

    public static void SceneTransition(bool open, Action? callback, float fade_time) => FadeScreen(open ? 0 : 1, fade_time, callback);

    public static void ShowLoadingUI() => SwitchLoadingUI(true);
    public static void HideLoadingUI() => SwitchLoadingUI(false);
    static void SwitchLoadingUI(bool on)
    {
        foreach (var child in Instance?.children ?? []) child.On = on;
    }

    sealed class FadeJob(AlphaGroup target, float alpha, float duration, Action? callback)
    {
        float multiplier = Math.Abs(Math.Clamp(alpha, 0, 1) - target.Alpha) / duration;
        readonly float alpha = Math.Clamp(alpha, 0, 1);
        public Routine? job;

        public IEnumerator Run()
        {
            while (multiplier > 0 && target.Alpha != alpha)
            {
                target.Alpha = Utils.MoveTowards(target.Alpha, alpha, Time.RealDelta * multiplier);
                if (target.Alpha != alpha) yield return null;
            }
            fadeJob.Value = null;
            if (alpha < 0.01f) Instance!.Clear();
            callback?.Invoke();
        }

        /// <summary>Stops where it is; the next fade goes on from there.</summary>
        public void Interrupt()
        {
            multiplier = 0;
            fadeJob.Value = null;
            job?.Stop();
            try { callback?.Invoke(); }
            catch (Exception e) { Utils.LogException(e, "Service Fade Callback"); }
        }
    }

    // ---- who wants to know

    public static void AddReceiver(IFadeCallbackReceiver receiver)
    {
        if (!fade_receivers.Value.Contains(receiver)) fade_receivers.Value.Add(receiver);
    }
    public static void RemoveReceiver(IFadeCallbackReceiver receiver) => fade_receivers.Value.Remove(receiver);
    public static void RemoveReceiver<T>() => fade_receivers.Value.RemoveAll(r => r is T);
    public static T? FindReceiver<T>() where T : class => fade_receivers.Value.OfType<T>().FirstOrDefault();
    public static void CallEventBeganToGetDark() => Call(r => r.OnScreenBeganToGetDark());
    public static void CallEventBecameFullyVisible() => Call(r => r.OnScreenBecameFullyVisible());

    static void Call(Action<IFadeCallbackReceiver> call)
    {
        foreach (var r in fade_receivers.Value.ToArray())
            try { call(r); }
            catch (Exception e) { Utils.LogException(e, "ServiceFade"); }
    }
}
