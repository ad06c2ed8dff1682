namespace Airport;

/// <summary>The controls of the hub: hidden while the game is paused.</summary>
public sealed class UIController : Component
{
    static readonly Living<UIController> living = new();
    static readonly PerRun<Signal> onShowShop = new(() => new()), onHideShop = new(() => new());

    public static UIController? instance => living.Value;
    /// <summary>The plane album opens, closes.</summary>
    public static Signal OnShowPanelShop => onShowShop.Value;
    public static Signal OnHidePanelShop => onHideShop.Value;

    public required Node panelLevel, coinsPanel;
    /// <summary>While it is up, the controls stay away.</summary>
    public Node? _rewardedCoinsPanel;

    bool wasShown;

    public Node PanelLevel => panelLevel;
    bool IsRewarding => _rewardedCoinsPanel is { IsActive: true };

    protected override void OnWake() => living.Value = this;
    protected override void OnEnable() => PauseManager.OnPause += HideInPause;
    protected override void OnDisable() => PauseManager.OnPause -= HideInPause;

    // what was hidden before the pause stays hidden after it
    void HideInPause(bool paused)
    {
        if (paused) wasShown |= panelLevel.On;
        else if (!wasShown) return;
        panelLevel.On = !paused;
        wasShown &= paused;
    }

    public void OnLevelPanel()
    {
        if (IsRewarding) return;
        panelLevel.On = true;
        MinigamesLoader.Instance?.ActivateLevelButtons();
        coinsPanel.On = true;
    }
    public void OffLevelPanel() => panelLevel.On = false;
    public void OnRewardedPanel()
    {
        if (!IsRewarding) panelLevel.On = coinsPanel.On = true;
    }
    public void OffRewardedPanel() => panelLevel.On = false;
}
