namespace ZUB;

/// <summary>
/// A card that swells from nothing and shrinks away, also during a pause, with a blocker behind it that closes it.
/// The component sits on a node that stays on; <see cref="pannel"/> and <see cref="blocker"/> hang below.
/// </summary>
public class DialoguePanel : Component, IOrderedView
{
    public readonly Signal<bool> OnVisibleChanged = new();
    public required Node pannel;
    public Node? blocker;
    public float anim_duration = 0.2f;
    /// <summary>The card joins the stack of views while it is shown.</summary>
    public bool contains_external_links;
    /// <summary>A card that comes over it closes it for good; off: it comes back afterwards.</summary>
    public bool disable_on_overlap_view = true;
    public int order_of_view;

    bool pannelVisible, asked;
    PointerClickHandler? blocker_handler;
    double timeAllowBlocker;
    Routine? showRoutine;

    public bool isVisible => pannelVisible;

    protected override void OnWake()
    {
        if (blocker != null) blocker_handler = blocker.Get<PointerClickHandler>() ?? blocker.Add(new PointerClickHandler());
    }

    protected override void OnEnable() { if (blocker_handler != null) blocker_handler.click += BlockerClick; }
    protected override void OnDisable()
    {
        if (blocker_handler != null) blocker_handler.click -= BlockerClick;
        DestroyLink();
    }

    // hidden at first, unless somebody has asked for it already
    protected override void OnStart()
    {
        if (!asked) ShowPannel(false, false);
    }

    public void TogglePannel() => ShowPannel(!pannelVisible);
    public void OpenSettingsPannel() => TogglePannel();

    public virtual void ShowPannel(bool param, bool use_tween = true)
    {
        asked |= param;
        pannelVisible = param;
        timeAllowBlocker = Time.RealNow + anim_duration + Time.RealDelta;
        showRoutine?.Stop();
        if (!use_tween) NoTweenAction(param);
        else if (param)
        {
            ActivateView();
            TweenAnimation(true, null);
        }
        else TweenAnimation(false, DeactivateView);
    }

    protected virtual void TweenAnimation(bool show, Action? complete)
    {
        if (!IsActive)
        {
            pannel.Size = show ? 1 : 0;
            complete?.Invoke();
            return;
        }
        IEnumerator Swell()
        {
            float from = pannel.Size, to = show ? 1 : 0;
            double start = Time.RealNow;
            for (float t = 0; t < 1;)
            {
                yield return null;
                t = Math.Min(1, (float)(Time.RealNow - start) / anim_duration);
                pannel.Size = from + (to - from) * (show ? Eases.OutBack(t) : t);       // a small overshoot, never a jump
            }
            complete?.Invoke();
        }
        showRoutine = Run(Swell());
    }

    protected virtual void NoTweenAction(bool show)
    {
        pannel.Size = show ? 1 : 0;
        if (show) ActivateView();
        else DeactivateView();
    }

    public void ActivateView()
    {
        CreateLink();
        ActivatePanelObjects(true);
    }
    public void DeactivateView()
    {
        DestroyLink();
        ActivatePanelObjects(false);
    }

    protected virtual void ActivatePanelObjects(bool param)
    {
        pannel.On = param;
        if (blocker != null) blocker.On = param;
        OnVisibleChanged.Raise(param);
    }

    public void CreateLink() { if (contains_external_links) OrderedViewsManager.AddView(this, order_of_view); }
    public void DestroyLink() { if (contains_external_links) OrderedViewsManager.RemoveView(this); }

    public void BlockerClick(Touch data) { if (Time.RealNow > timeAllowBlocker) OnBlockerClick(); }
    protected virtual void OnBlockerClick() => ShowPannel(false);

    public virtual void OnVisibilityChanged(bool visible)
    {
        if (!disable_on_overlap_view) ActivatePanelObjects(visible);
        else if (!visible) ShowPannel(false);
    }
}

/// <summary>The panel with the settings.</summary>
public class SettingsPanel : DialoguePanel
{
    public Signal<bool> OnSettingsShown => OnVisibleChanged;
}
