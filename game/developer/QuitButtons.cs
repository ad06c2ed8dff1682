/// <summary>Ends the program. Early trial scenes call it by this name.</summary>
public sealed class FP_EXIT : Component
{
    public void OnClikck() => World.Current.Quit();
}
