namespace Engine;

/// <summary>Does something when it is tapped: <c>play.Add(new Button(StartGame))</c> on a node with an <see cref="Image"/>.</summary>
public sealed class Button : Control, IClick
{
    public readonly Signal Clicked = new();

    public Button() { }
    public Button(Action onClick) => Clicked.Add(this, onClick);

    /// <summary>It does the same.</summary>
    protected internal override Component Twin() => new Button(Clicked.Raise);

    public void OnClick(Touch touch) => Click();

    /// <summary>As if it was tapped.</summary>
    public void Click()
    {
        if (IsUsable) Clicked.Raise();
    }
}
