namespace Airport.Classic;

/// <summary>
/// Speaks and plays every short key of a classic scene: <c>SoundManager1.Instanse?.Play("TodayWellFly")</c>.
/// </summary>
public sealed class SoundManager1 : Component, IStopsPhrase
{
    static readonly Living<SoundManager1> instanse = new();
    public static SoundManager1? Instanse => instanse.Value;

    /// <summary>Makes the bank of a scene that has none by its name.</summary>
    public Func<ISoundInterface1>? makesBank;

    ISoundInterface1? soundsAndMusicContainer;
    bool isLeft;

    public bool IsCanPlaySound => PlayerSettings1.Instance.IsSoundPlay();
    public bool IsCanMusicPlay => PlayerSettings1.Instance.IsMusicPlay();

    // before all who speak
    protected override int WakeOrder => -20;

    protected override void OnWake()
    {
        instanse.Value ??= this;
        soundsAndMusicContainer = SceneLoader.GetCurrentScene() switch
        {
            _ when makesBank != null => makesBank(),
            Scenes.Menu => new MenuSoundAndMusicContainer1(),
            Scenes.Game1Remade => new GameOneSoundAndMusicContainer1(),
            Scenes.XRay => new XRaySoundAndMusicContainer1(),
            _ => null,
        };
        GoToMenuController.OnGoToMenu.Add(this, FallSilent);
    }

    public void SoundSwithc(bool trigger) { if (trigger) PlayerSettings1.Instance.LetSoundsPlay(); else PlayerSettings1.Instance.MuteSound(); }
    public void MusicSwithc(bool trigger) { if (trigger) PlayerSettings1.Instance.LetMusicPlay(); else PlayerSettings1.Instance.MuteMusic(); }

    // ---- the scene's bank

    ISoundInterface1? Bank
    {
        get
        {
            if (soundsAndMusicContainer == null) Log.Once($"{Node.Scene} has no bank of sounds");
            return soundsAndMusicContainer;
        }
    }

    /// <returns>The seconds of the line; 0 when there is none, or when the child has left already.</returns>
    public float Play(string name) => isLeft ? 0 : Bank?.Play(name) ?? 0;
    public void Play(string name, Vector2 place, float volume = 1) => Bank?.Play(name, place, volume);
    public float SoundPlay(string name) => IsCanPlaySound ? Bank?.SoundPlay(name) ?? 0 : 0;
    public bool IsPlaying() => Bank?.IsPlaying() ?? false;
    public bool IsSoundPlaying() => Bank?.IsSoundPlaying() ?? false;
    public float GetLenthOfAudioFile(string name) => Bank?.GetLenthOfAudioFile(name) ?? 0;
    public void ChangeLanguage(Languages.Language language) => Bank?.ChangeLanguage(language);
    public void StopPhrase() => Bank?.StopPhrase();

    /// <summary>The child leaves: nobody begins another line while the curtain closes.</summary>
    public void FallSilent()
    {
        isLeft = true;
        StopPhrase();
    }

    public void Pause(bool on) => Bank?.Pause(on);

    public AudioSource? VoicePlayer => Bank?.Player;
    public AudioSource? SoundPlayer => Bank?.SoundPlayer;
    public IReadOnlyDictionary<string, Clip?>? Sounds => Bank?.GetSounds();
    public Languages.Language CurrentLanguage => Bank?.GetCurrentLanguage() ?? default;

    /// <summary>The line that was spoken last, also when it has ended.</summary>
    public Clip? Phrase => Bank?.Phrase;
    public bool HasSaid(params string[] words) => Phrase is { } said && words.Any(said.Name.Contains);
}
