namespace ZUB;

/// <summary>Pauses the game, or goes on.</summary>
public sealed class PauseButton : ButtonClickHandler
{
    public bool pause;
    protected override void OnButtonClick() => PauseManager.SetPause(pause);
}

public sealed class PauseToggleButton : ButtonClickHandler
{
    protected override void OnButtonClick() => PauseManager.TogglePause();
}
