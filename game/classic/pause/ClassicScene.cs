namespace Airport.Classic;

/// <summary>Base of the classic scenes: their pause button lets a wooden board down. Escape still shows the pause card.</summary>
abstract class ClassicScene : MiniGameScene
{
    protected override void AddPause(Action goHome)
    {
        PauseBoard.Add(isTicketHall: this is TicketHallScene);
        PauseCard.Add(goHome);
    }
}
