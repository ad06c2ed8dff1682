namespace Airport;

/// <summary>A thing of the world that is tapped like a button: <c>pin.Add(new TapsInWorld()).OnTap.Add(game, game.Choose)</c>.</summary>
public sealed class TapsInWorld : Component, IClick
{
    public readonly Signal OnTap = new();

    public void OnClick(Touch touch) => OnTap.Raise();
}
