namespace Airport.Classic;

/// <summary>The door on the pause board lets a small one down: "Leave the game?" Time stands meanwhile.</summary>
public sealed class OnClickExit1 : Component
{
    public required Node panelWithButtons;
    static readonly Vector2 targetPosition = new(1.75f, -240.1f);

    public bool isClicked { get; internal set; }

    public void MovePanelDown()
    {
        isClicked = true;
        panelWithButtons.FrameTo(targetPosition, 0.5f).Real();
    }

    public void OnClickExitButton() => World.Current.Quit();
}

/// <summary>The board's yes and no.</summary>
public sealed class OnMenuExitButtonClick1 : Component
{
    public required Node panelWithButtons;
    public required OnClickExit1 onClickExit;
    Vector2 startPosition;

    protected override void OnWake() => startPosition = panelWithButtons.NeedFrame().Position;

    public void Exit() => World.Current.Quit();
    public void BackToGame() => panelWithButtons.FrameTo(startPosition, 0.5f).Real().OnDone(() => onClickExit.isClicked = false);
}
