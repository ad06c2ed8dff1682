namespace ZUB.Audio;

/// <summary>A switch for sounds in a settings panel. Its tick means "off".</summary>
public sealed class AudioToggle : ToggleButton
{
    public enum Toggles { MusicDeprecated, Sounds, Vibro, FX, Music, Voice }

    public Toggles ToggleType;

    bool active;        // false while it shows a state itself

    protected override void OnWake()
    {
        if (ToggleType == Toggles.MusicDeprecated || ToggleType == Toggles.Vibro && !Vibration.IsAllowPlatform(Engine.World.Current.Options.Platform.System))
            Node.On = false;
        else
            base.OnWake();
    }

    protected override void OnEnable()
    {
        active = false;
        SetToggle(ToggleType switch
        {
            Toggles.Sounds => AudioControllerBase.IsMuted(),
            Toggles.Vibro => !Vibration.IsEnabled(),
            _ => Group is { } group && group.Container().IsMuted(),
        });
        active = true;
    }

    protected override void OnValueChanged(bool on)
    {
        if (!active) return;
        if (ToggleType == Toggles.Sounds) AudioControllerBase.Mute(on, true);
        else if (ToggleType == Toggles.Vibro) Vibration.SetEnabled(!on, true);
        else if (Group is { } group) group.Container().Mute(on, false);
    }

    StreamGroup? Group => ToggleType switch
    {
        Toggles.FX => StreamGroup.FX,
        Toggles.Music => StreamGroup.MUSIC,
        Toggles.Voice => StreamGroup.VOICE,
        _ => null,
    };
}
