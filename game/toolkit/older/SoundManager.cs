using ZUB.Audio;

namespace AirportNew.SoundManager;

public interface ISoundManager
{
    float PlaySound(string name);
    float PlayMusic(string name);
    float PlayVoice(string name);
    float GetLengthOfSoundItem(string name);
    void StopSound();
    void StopVoice();
    void StopMusic();
    void PauseSound();
    void PauseVoice();
    void PauseMusic();
    void RestorePlayingSound();
    void RestorePlayingVoice();
    void RestorePlayingMusic();
    void LoopSound();
    void LoopMusic();
    void SetSoundVolume(float volume);
    void SetMusicVolume(float volume);
    bool IsPlayingSound();
    bool IsPlayingVoice();
    bool IsPlayingMusic();
}

/// <summary>
/// The sounds of the older games on board: one effect, one voice and one melody at a time, each ending the one before.
/// They go through the groups of the <see cref="AudioController"/>, so the volumes and switches of the family hold.
/// Whatever plays answers its seconds. Sounds are found by their names; nobody has to load them before.
/// </summary>
public sealed class SoundManager : ISoundManager
{
    /// <summary>Hummed in place of a line that nobody has recorded.</summary>
    const string hum = "hm_hm";

    static readonly PerRun<SoundManager> instance = new(() => new());
    public static ISoundManager Instance => instance.Value;

    readonly Player _soundPlayer = new(StreamGroup.FX), _voicePlayer = new(StreamGroup.VOICE), _musicPlayer = new(StreamGroup.MUSIC);

    public float PlaySound(string name) => _soundPlayer.Play(name);
    public float PlayVoice(string name) => _voicePlayer.Play(Heard(name));
    public float PlayMusic(string name) => _musicPlayer.Play(name);
    public float GetLengthOfSoundItem(string name) => LocalizationExt.GetSoundLength(Heard(name));
    static string Heard(string name) => AudioController.GetSound(name) == null ? hum : name;

    public void StopSound() => _soundPlayer.Playing?.Stop();
    public void StopVoice() => _voicePlayer.Playing?.Stop();
    public void StopMusic() => _musicPlayer.Playing?.Stop();
    public void PauseSound() => _soundPlayer.Pause(true);
    public void PauseVoice() => _voicePlayer.Pause(true);
    public void PauseMusic() => _musicPlayer.Pause(true);
    public void RestorePlayingSound() => _soundPlayer.Pause(false);
    public void RestorePlayingVoice() => _voicePlayer.Pause(false);
    public void RestorePlayingMusic() => _musicPlayer.Pause(false);
    public void LoopSound() => _soundPlayer.Loop();
    public void LoopMusic() => _musicPlayer.Loop();
    public void SetSoundVolume(float volume) => _soundPlayer.SetVolume(volume);
    public void SetMusicVolume(float volume) => _musicPlayer.SetVolume(volume);
    public bool IsPlayingSound() => _soundPlayer.IsPlaying;
    public bool IsPlayingVoice() => _voicePlayer.IsPlaying;
    public bool IsPlayingMusic() => _musicPlayer.IsPlaying;

    /// <summary>Remembers how loud it is, and whether it begins again, also for what it plays next.</summary>
    sealed class Player(StreamGroup group)
    {
        float volume = 1;
        bool loops;

        public PlayingSound? Playing { get; private set; }
        public bool IsPlaying => Playing != null && Playing.IsPlaying() && !Playing.IsPaused();

        public float Play(string name)
        {
            Playing?.Stop();
            Playing = AudioController.PlaySound(name, group, volume, loops);
            return LocalizationExt.GetSoundLength(name);
        }

        public void Pause(bool pause) { if (Playing != null && Playing.IsPlaying()) Playing.Pause(pause); }

        public void Loop()
        {
            loops = true;
            if (Playing != null && Playing.IsPlaying()) Playing.Loop(true);
        }

        public void SetVolume(float value)
        {
            volume = value;
            if (Playing != null && Playing.IsPlaying()) Playing.Volume(value);
        }
    }
}
