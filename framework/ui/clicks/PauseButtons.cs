namespace ZUB;

/// <summary>Pauses the game, or goes on.</summary>
public sealed class PauseButton : ButtonClickHandler
{
    public bool pause;
    protected override void OnButtonClick() => PauseManager.SetPause(pause);
}
