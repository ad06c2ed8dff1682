/*
 * Passes the sound, music, vibration and language settings on to the classes that hold them.
 * Sounds and music share one mute switch, but their volumes go separately to the FX and MUSIC
 * stream groups. The mute, volume and vibration setters also ask for the new value to be saved.
 */
using ZUB.Audio;

// One switch for all sounds: the older scenes know no other.
public static partial class GameSettings
{
    static AudioStreamContainer Sounds => StreamGroup.FX.Container();
    static AudioStreamContainer Music => StreamGroup.MUSIC.Container();

    /// <summary>
    /// Only the FX group is asked, and its answer serves for music too, because EnableSounds mutes
    /// or unmutes all streams together.
    /// </summary>
    public static bool IsSoundsEnabled() => !Sounds.IsMuted();
    public static bool IsMusicEnabled() => IsSoundsEnabled();
    public static void EnableSounds(bool enable) => AudioController.MuteAllStreams(!enable, save_prefs: true);
    public static void EnableMusic(bool enable) => EnableSounds(enable);

    public static float GetSoundsVol() => Sounds.Volume;
    public static float GetMusicVol() => Music.Volume;
    public static void SetSoundsVol(float volume) => Sounds.SetVolume(volume, save_prefs: true);
    public static void SetMusicVol(float volume) => Music.SetVolume(volume, save_prefs: true);

    /// <summary>
    /// The handler goes straight to the FX container, so nothing is kept here.
    /// </summary>
    public static event Action<float> OnSoundsVolumeChanged { add => Sounds.OnGroupVolumeChanged += value; remove => Sounds.OnGroupVolumeChanged -= value; }
    public static event Action<float> OnMusicVolumeChanged { add => Music.OnGroupVolumeChanged += value; remove => Music.OnGroupVolumeChanged -= value; }

    public static bool IsVibroEnabled() => Vibration.IsEnabled();
    public static void EnableVibro(bool enable) => Vibration.SetEnabled(enable, save_settings: true);
    public static event Action<bool> OnVibroEnabled { add => Vibration.OnVibroEnabled += value; remove => Vibration.OnVibroEnabled -= value; }

    public static Languages.Language GetCurrentLang() => Languages.GetLanguage();

    // Old scenes still say these; sounds and language take care of themselves today.
    public static event Action<bool> OnSoundsEnabled { add { } remove { } }
    /// <summary>
    /// A handler given here is not stored, so it is never called.
    /// </summary>
    public static event Action<bool> OnMusicEnabled { add { } remove { } }
    public static void SetCurrentLang(Languages.Language lang) { }
    public static void RefreshVolume() { }
}
