/// <inheritdoc cref="FP_EXIT"/>
public sealed class @tmp : Component
{
    /// <summary>
    /// Quits the running world at once, without asking or saving here.
    /// </summary>
    public void OnCkl() => World.Current.Quit();
}
