namespace Engine;

/// <summary>Does something when it is tapped: <c>play.Add(new Button(StartGame))</c> on a node with an <see cref="Image"/>.</summary>
public sealed class Button : Control, IClick
{
    public readonly Signal Clicked = new();

    public Button() { }
    public Button(Action onClick) => Clicked.Add(this, onClick);

    public void OnClick(Touch touch) => Click();

    /// <summary>As if it was tapped.</summary>
    public void Click()
    {
        if (IsUsable) Clicked.Raise();
    }
}
