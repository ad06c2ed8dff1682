namespace Engine;

/// <summary>
/// Lets others find the one component of a kind that the scene has. Gone with its scene, it is null again.
/// <code>
/// static readonly Living&lt;CoinBurst&gt; living = new();
/// public static CoinBurst? Instance => living.Value;
/// protected override void OnWake() => living.Value = this;
/// </code>
/// </summary>
public sealed class Living<T> where T : Component
{
    readonly PerRun<T?> latest = new();

    public T? Value
    {
        get => latest.Value.Alive() ? latest.Value : null;
        set => latest.Value = value;
    }
}
