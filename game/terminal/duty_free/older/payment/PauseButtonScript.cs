namespace AirportNew.DutyFreeMiniGamesWithPayment;

/// <summary>The pause button at the till of the youngest. Its pause is that of the whole game.</summary>
public sealed class PauseButtonScript : ButtonClickHandler
{
    public static bool isPaused => PauseManager.IsPaused();

    public static bool Pause
    {
        get => isPaused;
        set { if (value != isPaused) PauseManager.SetPause(value); }
    }

    /// <summary>In the upper right corner, where all games have theirs.</summary>
    internal static void AddTo(Node screen)
    {
        var button = screen.AddButton("controls/button_pause", x: -78, y: -78, scale: 0.75f, name: "pause", anchor: new(1, 1)).Node;
        button.Add(new ButtonClickSound());
        button.Add(new PauseButtonScript());
    }

    protected override void OnButtonClick() => Pause = !Pause;
}
