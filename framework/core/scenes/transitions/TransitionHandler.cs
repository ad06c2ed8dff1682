using SkiaSharp;
using ZUB.ADS.Core;
using ZUB.Utility;

namespace ZUB.SceneManagement;

/// <summary>
/// One change of scene, from the request to the open curtain. The caller may set it up in the frame of the request:
/// <c>SceneLoader.SwitchToScene(Scenes.MapNew)?.FadeColor(blue).AnimationDuration(3);</c>
/// </summary>
public abstract class TransitionHandler
{
    const byte loadStateAwake = 0, loadStateWaitOfPrepare = 1, loadStatePrepare = 2, loadStateStopped = 3;

    public float fade_out_duration, fade_in_duration, animation_duration;
    public bool visible_loading_ui = true, handle_loadables = true, allow_screen_obscured_event = true;
    /// <summary>Fully transparent: the curtain's own colour.</summary>
    public SKColor fade_color;
    public string target_scene;
    protected bool allow_done_transition = true;
    /// <summary>The scene on its way; ending the change early also ends this.</summary>
    protected SceneLoad? operation;
    byte loadState = loadStateAwake;
    Routine? loadAction;

    protected TransitionHandler(string scene, float duration)
    {
        target_scene = scene;
        fade_in_duration = fade_out_duration = OrDefault(duration);
    }

    static float OrDefault(float duration) => duration < 0 ? SceneLoaderBase.transition_duration : duration;

    // ---- set-up

    public TransitionHandler FadeOutDuration(float out_fade) { fade_out_duration = OrDefault(out_fade); return this; }
    public TransitionHandler FadeInDuration(float in_fade) { fade_in_duration = OrDefault(in_fade); return this; }
    public TransitionHandler VisibleLoading(bool visible_loading_ui) { this.visible_loading_ui = visible_loading_ui; return this; }
    /// <summary>The old scene stays in sight until the new one stands there: for one that begins with the very same picture.</summary>
    public TransitionHandler WithoutCurtain() => FadeInDuration(0).FadeOutDuration(0).VisibleLoading(false).FadeColor(new(0, 0, 0, 1));
    public TransitionHandler FadeColor(SKColor fade_color) { this.fade_color = fade_color; return this; }
    public TransitionHandler HandleILoadable(bool handle_all_resources) { handle_loadables = handle_all_resources; return this; }
    public TransitionHandler AnimationDuration(float duration) { animation_duration = duration; return this; }
    public TransitionHandler AllowScreenObscuredEvent(bool allow) { allow_screen_obscured_event = allow; return this; }

    /// <summary>Off: the new scene waits behind the curtain until it is allowed to play.</summary>
    public virtual TransitionHandler AllowSceneActivation(bool allow)
    {
        ZUBDebug.SceneLoader.Log("Allow scene activation state changed to " + allow);
        allow_done_transition = allow;
        if (operation != null) operation.AllowActivation = allow;
        return this;
    }
    public virtual TransitionHandler AllowSceneActivation() => AllowSceneActivation(true);
    public bool IsSceneActivationAllowed() => allow_done_transition;

    // ---- the way of every change

    public bool IsValid()
    {
        if (string.IsNullOrEmpty(target_scene) || target_scene == SceneLoaderBase.none_scene)
        {
            ZUBDebug.SceneLoader.Error("Switch to Null scene is impossible!");
            return false;
        }
        if (loadAction != null)
        {
            ZUBDebug.SceneLoader.Error("The current transition is considered completed and cannot be reused.");
            return false;
        }
        loadState = loadStateWaitOfPrepare;
        NextFrameCall.Add(NextFrameInit);
        return true;
    }

    public void NextFrameInit()
    {
        if (loadState != loadStateWaitOfPrepare)
        {
            ZUBDebug.SceneLoader.Log("The call init the scene transition, was ignored since init already started.");
            return;
        }
        loadState = loadStatePrepare;
        PrepareTransition();
    }

    protected abstract void PrepareTransition();
    public virtual void CompleteOffer(ISceneOffer sceneOffer) { }
    protected abstract IEnumerator LoadAction();

    /// <summary>Closes the curtain, then goes on unless the change was broken off meanwhile.</summary>
    protected void Cover(Action covered) =>
        ServiceFade.FadeScreen(1, fade_in_duration, () => { if (loadState != loadStateStopped) covered(); }, fade_color);

    /// <summary>A stop that nobody can end any more would hold the next scene, too: a pause, or one that a scene made itself.</summary>
    protected static void EndPause() => PauseManager.EndAllStops();

    public void ScreenObscured()
    {
        if (allow_screen_obscured_event) SceneLoaderBase.ScreenObscured();
    }

    public OfferReply CheckAllOffers(string current_scene)
    {
        var reply = SceneLoaderBase.CheckAllOffers(current_scene, target_scene);
        if (reply == OfferReply.ShowWithAds) AdsInterop.OnFullscreenAdVisibilityChanged += ContinueLoadAfterAdsOfferDone;
        else ContinueLoad();
        return reply;
    }

    public void ContinueLoadAfterAdsOfferDone(bool adsVisible)
    {
        if (adsVisible) return;
        AdsInterop.OnFullscreenAdVisibilityChanged -= ContinueLoadAfterAdsOfferDone;
        ZUBDebug.SceneLoader.Log("Continue transition after all offers done");
        ContinueLoad();
    }

    public void ContinueLoad()
    {
        if (loadState == loadStateStopped) return;
        if (loadAction != null)
        {
            ZUBDebug.SceneLoader.Log("The call to continue loading the scene, after processing the Scene Offers, was ignored since the load already started.");
            return;
        }
        loadAction = RoutineHandler.Start(LoadAction());
    }

    protected void ForgetLoadAction() => loadAction = null;

    public virtual void Complete()
    {
        Uncover();
        SceneLoaderBase.CompleteTransition();
    }

    void Uncover()
    {
        CanvasConstructor.CreateEventSystemIfNotExist();
        if (visible_loading_ui) ServiceFade.HideLoadingUI();
        ServiceFade.FadeScreen(0, fade_out_duration, null, fade_color);
    }

    /// <summary>Completes, and tells whoever changes the picture behind the curtain.</summary>
    protected void Complete(Action? screen_changed)
    {
        // with no time to fade, the curtain would be gone before the picture has changed
        if (fade_out_duration > 0) Complete(); else SceneLoaderBase.CompleteTransition();
        try { screen_changed?.Invoke(); }
        catch (Exception e) { ZUBDebug.SceneLoader.Exception("On Screen Changed", e); }
        if (fade_out_duration <= 0) Uncover();
    }

    /// <summary>Breaks the running change off: the curtain is gone at once, the scene that is there plays on.</summary>
    public static void Stop()
    {
        if (SceneLoaderBase.GetTransitionHandler() is not { } running) return;
        ZUBDebug.SceneLoader.Log("Stop transition action");
        running.loadAction?.Stop();
        running.operation?.Cancel();
        running.loadState = loadStateStopped;
        AdsInterop.OnFullscreenAdVisibilityChanged -= running.ContinueLoadAfterAdsOfferDone;
        running.fade_out_duration = 0;
        running.Complete();
        if (SceneLoaderBase.GetCurrentSceneName() == SceneLoaderBase.none_scene) SceneLoaderBase.SwithToFirstScene();
    }

    // ---- pieces that the kinds put together

    /// <summary>Does the waiting work; one frame when there is none.</summary>
    protected static IEnumerator Loadables() => SceneLoaderBase.LoadResourcesAction() ?? OneFrame();
    static IEnumerator OneFrame() { yield return null; }

    /// <summary>Waits until so much real time has passed since the loading began.</summary>
    protected IEnumerator LeastTime(double start)
    {
        double left = start + animation_duration - Time.RealNow;
        if (animation_duration > 0 && left > 0) yield return Wait.RealSeconds((float)left);
    }

    /// <summary>
    /// Loads the target and waits until it plays. A scene that is missing or broken gives way to the first one. With
    /// no scene left a card offers to try again, and closing it goes back to what was there.
    /// </summary>
    protected IEnumerator LoadTarget(double start, Func<float, float> progress)
    {
        ZUBDebug.SceneLoader.Log("Load target scene: " + target_scene);
        string first = SceneLoaderBase.first_scene;
        string[] wanted = SceneLoaderBase.Same(target_scene, first) ? [first] : [target_scene, first];
        yield return LoadOneOf(wanted, start, progress);
        for (bool again = true; again && operation!.Failed;)
        {
            ZUBDebug.SceneLoader.Error($"First scene {target_scene} are not found.");
            ServiceFade.HideLoadingUI();
            again = false;
            var card = NetworkCards.Offline(() => again = true, isOrderedView: false);
            yield return Wait.Until(() => !card.IsOpen);
            if (again) yield return LoadOneOf(wanted, start, progress);
        }
        // an emptied stage is nothing to go back to: any scene is better
        if (operation!.Failed && SceneLoaderBase.GetCurrentSceneName() == SceneLoaderBase.none_scene)
        {
            yield return LoadOneOf(SceneBook.Playable.Where(s => s != SceneLoaderBase.zero_scene), start, progress);
            if (operation.Failed) World.Current.Quit();
        }
        Complete();
    }

    /// <summary>The first of these scenes that can be built plays; when none can, the load has failed.</summary>
    IEnumerator LoadOneOf(IEnumerable<string> scenes, double start, Func<float, float> progress)
    {
        foreach (string scene in scenes)
        {
            target_scene = scene;
            operation = World.Current.Scenes.Load(scene);
            operation.AllowActivation = false;
            yield return null;
            yield return LeastTime(start);
            operation.AllowActivation = allow_done_transition;
            while (!operation.IsDone)
            {
                SceneLoaderBase.ChangeLoadProgress(Math.Min(1, progress(operation.Progress)));
                yield return null;
            }
            if (operation.Failed) continue;
            SceneLoaderBase.ChangeLoadProgress(1);
            while (!allow_done_transition || !SceneLoaderBase.IsSceneActive(scene)) yield return null;
            yield break;
        }
    }
}
