namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>What a sign of the ring opens.</summary>
public sealed class MiniGamesCrossOptions : Component, IPress, IClick
{
    public Scenes Scene;
    /// <summary>Only the sign's place in the ring, from 0, kept with its state. It opens nothing: all games are open.</summary>
    public int CompleteToOpen;
    /// <summary>A tap opens the game.</summary>
    public new bool IsActive;
    public bool isRandomLevel;

    public bool IsRandomLevel => isRandomLevel;
    /// <summary>The sign that was tapped last.</summary>
    public bool OnceTapped { get; set; }

    float view;

    public void OnPress(Touch touch) => view = Camera.Main!.Node.Place.X;
    public void OnClick(Touch touch) => Main.Instance?.Tap(this, Math.Abs(Camera.Main!.Node.Place.X - view));
}
