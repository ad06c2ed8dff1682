using ZUB.ADS.Core;

namespace ZUB;

/// <summary>Shows itself while the game is paused; Escape pauses and goes on.</summary>
public class PausePanel : DialoguePanel
{
    public bool show_on_esc = true, ignore_application_pause = true;
    bool? defaultKeepAwake;

    protected override void OnEnable()
    {
        base.OnEnable();
        OnPause(PauseManager.pauseState);
        PauseManager.OnPause += OnPause;
        if (show_on_esc) KeyListener.AddKey(Key.Escape, KeyListener_OnKeyPressed);
        World.Current.Input.OnMinimised += ApplicationPause;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        PauseManager.OnPause -= OnPause;
        if (PauseManager.IsPaused() && !World.Current.Input.IsMinimised) PauseManager.SetPause(false);
        if (show_on_esc) KeyListener.OnKeyPressed -= KeyListener_OnKeyPressed;
        World.Current.Input.OnMinimised -= ApplicationPause;
    }

    public void OnPause(bool pause)
    {
        if (!AdsInterop.isFullscreenAdVisible && pause != isVisible) ShowPannel(pause);
    }

    void KeyListener_OnKeyPressed(Key key) { if (key == Key.Escape) PauseManager.TogglePause(); }
    protected override void OnBlockerClick() => PauseManager.SetPause(false);
    public void IgnoreApplicationPause(bool param) => ignore_application_pause = param;
    void ApplicationPause(bool paused) { if (paused && !ignore_application_pause) PauseManager.SetPause(true); }

    public override void ShowPannel(bool param, bool use_tween = true)
    {
        base.ShowPannel(param, use_tween);
        // a paused game stays on the screen; afterwards the machine may sleep again as before
        var platform = World.Current.Options.Platform;
        defaultKeepAwake ??= platform.KeepAwake;
        if (defaultKeepAwake == false) platform.KeepAwake = param;
    }
}
