namespace Airport;

/// <summary>The cover of a lock, for fields that have one. All games are open, so it goes at once.</summary>
public sealed partial class ServiceController
{
    public bool premium;
    public Node? block;

    protected override void OnStart() { if (premium && block != null) block.On = false; }

    public void PlayPremiumGame() => PlayGames();
}
