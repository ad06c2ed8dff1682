namespace ZUB.Audio;

/// <summary>Lets a slider set the volume of a group, or of everything.</summary>
public sealed class GroupVolume : Component
{
    /// <summary>None: everything.</summary>
    public StreamGroup? group;

    protected override void OnWake() => Node.Need<Slider>().Changed.Add(this, Change);

    // others may change it too
    protected override void OnUpdate() => Node.Need<Slider>().Set(group is { } g ? AudioController.GetGroupVolume(g) : AudioController.GetVolume());

    void Change(float volume)
    {
        if (group is { } g) AudioController.SetStreamsVolume(g, volume); else AudioController.SetVolume(volume);
    }
}
