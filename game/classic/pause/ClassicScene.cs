namespace Airport.Classic;

/// <summary>Base of the classic scenes: their pause button lets a wooden board down. Escape still shows the pause card.</summary>
abstract class ClassicScene : MiniGameScene
{
    /// <summary>A whole picture, a little larger than it was drawn: narrow windows look over its edges.</summary>
    protected Node Backdrop(string name, Picture picture, int order = 0)
    {
        var node = Picture(name, picture, order: order);
        node.Size = 1.025f;
        return node;
    }

    protected override void AddPause(Action goHome)
    {
        PauseBoard.Add(isTicketHall: this is TicketHallScene);
        PauseCard.Add(goHome);
    }
}
