namespace ZUB.Audio;

/// <summary>While it is switched on, the music (or all other sounds) are softer. Volumes and switches of the family stay as they are.</summary>
public sealed class Hush : Component
{
    public required bool music;
    /// <summary>How much is left of the volume.</summary>
    public required float share;

    protected override void OnEnable() => Lower(share);
    protected override void OnDisable() => Lower(1);

    void Lower(float to)
    {
        foreach (var group in AudioController.GetGroups(music_like: music)) group.Hushed = to;
    }
}
