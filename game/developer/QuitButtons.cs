// Buttons of early trial scenes. They are called by these names there.

/// <summary>Ends the program.</summary>
public sealed class FP_EXIT : Component
{
    public void OnClikck() => World.Current.Quit();
}

/// <inheritdoc cref="FP_EXIT"/>
public sealed class @tmp : Component
{
    public void OnCkl() => World.Current.Quit();
}
