/*
 * Puts up a message card made from a template and lets callers fill it in a chain, since its
 * setters hand the card back. Show drops the current agent, has a new card made and may register
 * it with OrderedViewsManager; OnVisibilityChanged later switches a card off or on and makes the
 * shown one current again. Buttons and taps beside the card run stored actions, with HideMessage
 * among them when the tap should also close. HideMessage marks the card disposed, gives up the
 * agent and removes the node once the closing animation has had its time. OnUpdate counts down to
 * a delayed close.
 */
using static Languages;

namespace ZUB;

/// <summary>
/// The one card for questions and notices. Every setter gives the card back:
/// <c>WarningPanel.Show("Do you want to quit?", false).OnAccept(Quit).OnCancel(null);</c>
/// </summary>
public class WarningPanel : AgentObject<WarningPanel>, IOrderedView, IClick
{
    const string template_path = "WarningPanel";
    /// <summary>
    /// OnUpdate takes -10 and below as no countdown, so noDelay has to stay under that.
    /// </summary>
    const float noDelay = -20, hideTime = 0.5f;

    // parts of the template; all but the card itself are saved switched off
    public Animator? animator;
    public Frame? panel;
    public Label? tigle_text, warning_text, toggle_text;
    public Toggle? toggle;
    public Image? image, process_indicator;
    public Button? accept_button, cancel_button;

    readonly List<Action> click_on_fade = [];
    bool is_empty_template, endless_process_enabled, disposed;
    float close_delay = noDelay;
    Routine? indicator, blinking;

    // ---- showing

    public static bool IsShown => Instance != null;
    /// <summary>Nobody has closed this card yet, though another one may lie over it.</summary>
    public bool IsOpen => !disposed;

    /// <param name="layer_above_fade">Also seen while the curtain is closed; such a card never joins the other views.</param>
    public static WarningPanel Show(bool layer_above_fade, bool isOrderedView = true)
    {
        agent = null;       // the last card stays on the screen, but is no longer the current one
        if (!CheckUIAgent(template_path, !layer_above_fade))
        {
            // Without the template a bare card stands in, so callers can still chain: the setters
            // skip parts that are null. It joins no ordered views, and HideMessage destroys it at
            // once.
            CheckAgent();
            Instance!.is_empty_template = true;
            return Instance;
        }
        if (!layer_above_fade && isOrderedView) OrderedViewsManager.AddView(Instance);
        Instance!.animator?.Trigger("Show");
        return Instance;
    }

    public static WarningPanel Show(string message, bool layer_above_fade, bool isOrderedView = true) => Show(layer_above_fade, isOrderedView).SetMessage(message);

    /// <summary>For the few texts that are needed before the table of words is there.</summary>
    public static string InRussianOr(string english, string russian) => GetLanguage() == Language.Russian ? russian : english;

    public static WarningPanel ShowUpdateApplication()
    {
        var card = Show(InRussianOr("Please update!", "Пожалуйста, обновите игру!"), true)
            .SetTitle(InRussianOr("Update is available!", "Вышло важное обновление!"));
        // The click must not close the card by itself, because OnAcceptUpdate decides that: on
        // Android the card stays open.
        return card.OnAccept(card.OnAcceptUpdate, false);
    }

    /// <summary>
    /// If a card is current already, it is returned untouched and this text is not shown, so a
    /// notice does not cover an open question.
    /// </summary>
    public static WarningPanel ShowWarningTryLater(bool layer_above_fade = true, bool isOrderedView = true) => Instance ??
        Show(InRussianOr("Oh, something broken. Please try again later.", "Ой, что-то сломалось. Пожалуйста, повторите попытку позже."), layer_above_fade, isOrderedView)
            .OnFadeClick(null, true);

    /// <summary>
    /// externalLink is handed on as isOrderedView, so it only matters when layer_above_fade is
    /// false. A tap beside the card closes it.
    /// </summary>
    public static WarningPanel ShowPleaseWait(bool layer_above_fade = true, bool externalLink = true) =>
        Show(PleaseWait(GetLanguage()), layer_above_fade, externalLink).SetEndlessProgress(true).OnFadeClick(null, true);

    public static WarningPanel ShowNoConnection(bool layer_above_fade = true, bool isOrderedView = true) =>
        NetworkCards.Offline(null, layer_above_fade, isOrderedView);

    /// <summary>
    /// Reaches only the current card; older ones that Show has let go of stay open.
    /// </summary>
    public static void Hide() => Instance?.HideMessage();

    static string PleaseWait(Language language) => language switch
    {
        Language.Arabic => "ارجوك انتظر",
        Language.Chinese => "请耐心等待",
        Language.French => "S'il vous plaît, attendez",
        Language.German => "Warten Sie mal",
        Language.Italian => "Attendere prego",
        Language.Polish => "Proszę czekać",
        Language.Portuguese => "Por favor aguarde",
        Language.Russian => "Пожалуйста, подождите",
        Language.Spanish => "Por favor espera",
        _ => "Please wait",
    };

    // ---- filling the card

    public WarningPanel SetTitle(string text) => Write(tigle_text, text);
    public WarningPanel SetMessage(string text) => Write(warning_text, text);

    WarningPanel Write(Label? label, string text)
    {
        if (label == null) return this;
        // The labels are saved switched off, so writing a text is also what makes one visible.
        label.Node.On = true;
        label.Text = text;
        return this;
    }

    /// <summary>An empty label hides the tick box.</summary>
    public WarningPanel SetToggle(string toggle_message, Action<bool>? on_toggle = null, bool def_value = true)
    {
        if (toggle == null) return this;
        toggle.Node.On = toggle_message.Length > 0;
        if (!toggle.Node.On) return this;
        toggle_text!.Text = toggle_message;
        // Old listeners go before the value is set and the new one comes after it, so that nobody
        // hears the default as if the player had chosen it.
        toggle.Changed.Clear();
        toggle.Set(def_value);
        if (on_toggle != null) toggle.Changed.Add(this, on_toggle);
        return this;
    }

    /// <summary>
    /// Returns false, with value false, only when the card has no toggle. A toggle hidden by an
    /// empty label still returns true.
    /// </summary>
    public bool TryGetToggleValue(out bool value)
    {
        value = toggle is { IsOn: true };
        return toggle != null;
    }

    /// <summary>A tap on the picture means yes.</summary>
    public WarningPanel SetImage(Picture sprite, bool isBlinking = false)
    {
        if (image == null) return this;
        image.Picture = sprite;
        image.Node.On = true;
        (image.Get<PointerClickHandler>() ?? image.Node.Add(new PointerClickHandler())).OnClick(_ => accept_button?.Clicked.Raise());
        if (isBlinking) Blink();
        return this;
    }

    void Blink() =>
        blinking = Run(new DoSmoothInstruction(image!.Alpha, image.Alpha == 1 ? 0.25f : 1, 1, alpha => image.Alpha = alpha).SetUnscaleTime(true).SetLoop(-1, true));

    public WarningPanel OnAccept(Action? on_accept, bool close_on_accept = true) => Attach(accept_button, on_accept, close_on_accept);
    public WarningPanel OnCancel(Action? on_cancel, bool cloase_on_cancel = true) => Attach(cancel_button, on_cancel, cloase_on_cancel);

    WarningPanel Attach(Button? button, Action? action, bool close)
    {
        if (button == null) return this;
        button.Node.On = true;
        // Actions add up: a second OnAccept keeps the first one's action.
        if (action != null) button.Clicked.Add(this, action);
        if (!close) return this;
        // Taking HideMessage off first keeps it from being registered twice. With close false this
        // is not reached, so a closing set earlier stays.
        button.Clicked.Remove(HideMessage);
        button.Clicked.Add(this, HideMessage);
        return this;
    }

    /// <summary>A tap beside the card.</summary>
    public WarningPanel OnFadeClick(Action? on_fade_click, bool close_on_click)
    {
        // Each call decides anew whether a tap closes: OnFadeClick(null, true) followed by
        // OnFadeClick(a, false) leaves only a. HideMessage is added last, so it runs after the
        // actions stored so far.
        click_on_fade.Remove(HideMessage);
        if (on_fade_click != null) click_on_fade.Add(on_fade_click);
        if (close_on_click) click_on_fade.Add(HideMessage);
        return this;
    }

    void IClick.OnClick(Touch touch) => OnPointerClick(touch);

    public virtual void OnPointerClick(Touch eventData)
    {
        // Loops over a copy, since an action may call OnFadeClick, and changing the list during
        // the loop would throw.
        foreach (var action in click_on_fade.ToArray()) action();
    }

    // ---- the ring that shows that something goes on

    public WarningPanel SetEndlessProgress(bool with_rotation = true)
    {
        // A second call must not start another routine that drives the same ring.
        if (endless_process_enabled || process_indicator == null) return this;
        endless_process_enabled = true;
        process_indicator.Node.On = true;
        if (with_rotation) process_indicator.Node.Add(new EndlessRotation());
        indicator = Run(EndlessIndicator());
        return this;
    }

    // fills and empties within two seconds, and changes its direction at both ends
    IEnumerator EndlessIndicator()
    {
        while (true)
        {
            float t = (float)(Time.RealNow % 2);
            // Rises for one second and falls for the next: t = 0.25 gives 0.25, t = 1.75 gives
            // 0.25 again.
            process_indicator!.Fill = t < 1 ? t : 2 - t;
            if (process_indicator.Fill is < 0.01f or > 0.99f) process_indicator.Node.Scale = new(-process_indicator.Node.Scale.X, 1);
            yield return null;
        }
    }

    public WarningPanel SetProgress(float percent)
    {
        if (process_indicator == null) return this;
        // The endless routine has to stop first, or it would overwrite Fill in the next frame.
        // percent goes into Fill unscaled, where the routine uses 0 to 1.
        EndEndless();
        process_indicator.Node.On = true;
        process_indicator.Fill = percent;
        return this;
    }

    public WarningPanel HideProgressIndicator()
    {
        if (process_indicator == null) return this;
        EndEndless();
        process_indicator.Node.On = false;
        return this;
    }

    /// <summary>
    /// Callers must have checked process_indicator for null. Ends the blinking of the picture too;
    /// the cleared flag and the null blinking keep OnVisibilityChanged from starting either again.
    /// </summary>
    void EndEndless()
    {
        endless_process_enabled = false;
        process_indicator!.Get<EndlessRotation>()?.Destroy();
        indicator?.Stop();
        blinking?.Stop();
        blinking = null;
    }

    // ---- going away

    /// <summary>Closes by itself after real seconds.</summary>
    public void HideMessage(float delay) => close_delay = delay;

    public void HideMessage()
    {
        // Buttons, taps and the countdown may all call this; only the first call counts.
        if (disposed) return;
        disposed = true;
        // A newer card may be the current one by now, and it must stay so.
        if (agent == this) agent = null;
        if (is_empty_template)
        {
            OrderedViewsManager.RemoveView(this);
            Destroy();
            return;
        }
        animator?.Trigger("Hide");
        DelayedCallHandler.DelayedCall(() =>
        {
            // The view is given up only after the animation. The node may have been destroyed
            // meanwhile, hence the check.
            OrderedViewsManager.RemoveView(this);
            if (Node.Alive()) Node.Destroy();
        }, hideTime);
    }

    protected override void OnUpdate()
    {
        if (close_delay <= -10) return;
        // After HideMessage(2) the value falls below zero in about two real seconds and the card
        // closes. It may sink on towards -10, where further calls do nothing because the card is
        // disposed.
        if (close_delay < 0) HideMessage();
        close_delay -= Time.RealDelta;
    }

    public void OnVisibilityChanged(bool visible)
    {
        if (visible && disposed) return;        // it was closed below another card
        bool was = Node.On;
        Node.On = visible;
        if (!visible) return;
        agent = this;
        // A card that was on already needs no second "Show" and no second set of routines.
        if (was) return;
        animator?.Trigger("Show");
        if (endless_process_enabled) indicator = Run(EndlessIndicator());
        if (blinking != null) Blink();
    }

    public void OnAcceptUpdate()
    {
        if (Utils.GetTargetPlatform() == SystemKind.Android) GrownUps.Open(ConstSettings.GetApplicationMarketURL());
        else HideMessage();
    }
}
