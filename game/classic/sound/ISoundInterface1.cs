namespace Airport.Classic;

/// <summary>
/// The lines and effects of a scene by short keys. Whoever plays one learns its seconds, and times the next step by
/// them. What is missing takes no time, so no story waits for a silence.
/// </summary>
public interface ISoundInterface1
{
    /// <summary>Speaks.</summary>
    AudioSource Player { get; }
    /// <summary>Plays the effects.</summary>
    AudioSource SoundPlayer { get; }
    /// <summary>The line that was spoken last, also when it has ended.</summary>
    Clip? Phrase { get; }

    float Play(string name);
    void Play(string name, Vector2 place, float volume = 1);
    float SoundPlay(string name);
    bool IsPlaying();
    bool IsSoundPlaying();
    float GetLenthOfAudioFile(string name);
    void ChangeLanguage(Languages.Language language);
    Languages.Language GetCurrentLanguage();
    IReadOnlyDictionary<string, Clip?> GetSounds();

    void StopPhrase();
    /// <summary>Line and effect stand still, or go on.</summary>
    void Pause(bool on);
}
