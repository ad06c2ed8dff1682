namespace Engine;

/// <summary>Sounds that share one more volume.</summary>
public sealed class MixerGroup(string name)
{
    public string Name => name;
    public float Volume { get; set; } = 1;
}
