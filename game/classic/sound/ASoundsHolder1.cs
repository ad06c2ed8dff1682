/*
 * Loads a scene's effects and voice lines into one table by short key and plays them, lines
 * through Player and effects through SoundPlayer. The constructor runs Load, which calls the
 * subclass's Loadsounds and then LoadVoices; these fill the table through AddSounds and AddVoices.
 * Playing goes through Find, which tries the bank's own table, then the shared lines, and logs a
 * key without a clip. ChangeLanguage empties the table and runs the same loading again.
 */
using ZUB.Audio;
using ZUB.Localization;

namespace Airport.Classic;

/// <summary>Base of the voice banks: a bank only lists its keys and their files.</summary>
public abstract class ASoundsHolder1 : ISoundInterface1
{
    /// <summary>The folder of a language's voices, and what their file names may end in.</summary>
    static (string Prefix, string Postfix)? FolderOf(Languages.Language language) => language switch
    {
        Languages.Language.Arabic => ("AR", "ar"),
        Languages.Language.Belarusian or Languages.Language.Russian or Languages.Language.Ukrainian => ("RUS", "ru"),
        Languages.Language.Chinese => ("CN", "cn"),
        Languages.Language.English => ("ENG", "en"),
        Languages.Language.French => ("FR", "fr"),
        Languages.Language.German => ("DE", "de"),
        Languages.Language.Italian => ("IT", "it"),
        Languages.Language.Polish => ("PL", "pl"),
        Languages.Language.Portuguese => ("PORT", "pt"),
        Languages.Language.Spanish => ("SP", "sp"),
        _ => null,
    };

    /// <summary>Lines that scenes ask for although their own bank has no such key.</summary>
    static readonly IReadOnlyDictionary<string, string> otherVoices = new Dictionary<string, string>
    {
        ["TryOnceMore"] = "/Game1/pp - Try once more - ",
        ["KeepGoing"] = "/Packing/pp - Keep going - ",
        ["LetSeeWhatInside"] = "/Packing/pp - Let see what inside - ",
        ["DragItemOnScanner"] = "/Packing/pp - Drag item on scanner - ",
        ["UseTheAsrrows"] = "/Packing/pp - Use the arrows - ",
        ["Well Done"] = "/Packing/pp - Well done - ",
        ["Excellent"] = "/Packing/pp - Excellent - ",
        ["AllThingsCollected"] = "/Packing/pp - All things collected 1 - ",
        ["AllThingsCollected2"] = "/Packing/pp - All things collected 2 - ",
        ["WaitingWonderfulHoliday"] = "/Packing/pp - Waiting wonderful holiday - ",
    };

    /// <summary>
    /// Effects and lines share this table, so a line listed under an effect's key replaces the
    /// effect. A null value means that no file was found, and Find treats it like a missing key.
    /// </summary>
    readonly Dictionary<string, Clip?> sounds = [];
    Languages.Language currentLanguage;
    string languagePrefix = "", languagePostfix = "";
    PlayingSound? phrase, effect;

    protected ASoundsHolder1()
    {
        currentLanguage = PlayerSettings1.GetLanguage();
        (Player, SoundPlayer) = (VoiceObjectCreator1.VoiseSource, SoundSourceCreator1.SoundSource);
        // Runs the subclass's overrides before the subclass's constructor body, so they must not
        // need anything set there. The language has to be read first, because loading depends on
        // it.
        Load();
    }

    public AudioSource Player { get; }
    public AudioSource SoundPlayer { get; }
    public Clip? Phrase { get; private set; }

    // ---- loading

    protected virtual void Loadsounds() { }
    /// <summary>
    /// Overrides give paths without the prefix, since AddVoices puts the folder in front itself.
    /// </summary>
    protected virtual void LoadVoices(string languagePrefix) { }

    void Load()
    {
        Loadsounds();
        // a language without a folder keeps the one before it
        if (FolderOf(currentLanguage) is { } folder) (languagePrefix, languagePostfix) = folder;
        // If the very first language has no folder, the prefix is still empty: "/Game1/hp-15" is
        // looked for as it stands, then as "ENG/Game1/hp-15".
        LoadVoices(languagePrefix);
    }

    /// <summary>For <see cref="Loadsounds"/>: effects by key and path.</summary>
    protected void AddSounds(params (string Key, string Path)[] effects)
    {
        foreach (var (key, path) in effects) sounds[key] = ClipStore.Find(path, currentLanguage);
    }

    /// <summary>For <see cref="LoadVoices"/>: lines by key and path below the language's folder. After a last "- " the language's letters follow.</summary>
    protected void AddVoices(params (string Key, string Path)[] voices)
    {
        foreach (var (key, path) in voices) sounds[key] = Voice(path);
    }

    // Whatever a language calls its folder, its recordings lie under the English names.
    Clip? Voice(string path) => At(languagePrefix, path, languagePostfix) ?? At("ENG", path, "en");
    /// <summary>
    /// In French "/Game1/pp - Ahoy - " becomes "FR/Game1/pp - Ahoy - fr", while "/Game1/hp-15"
    /// becomes "FR/Game1/hp-15" with no letters added.
    /// </summary>
    Clip? At(string prefix, string path, string postfix) => ClipStore.Find(prefix + path + (path.EndsWith("- ") ? postfix : ""), currentLanguage);

    // ---- playing

    Clip? Find(string name)
    {
        // The bank's own clip wins. A shared line is looked up anew each time and not stored, so
        // it follows the present language.
        var clip = sounds.GetValueOrDefault(name) ?? (otherVoices.TryGetValue(name, out var path) ? Voice(path) : null);
        if (clip == null) Log.Once($"{GetType().Name} has no sound for \"{name}\"");
        return clip;
    }

    public float Play(string name)
    {
        // The old line stops even when the new one is not found. SoundPlay does it the other way
        // round: a missing effect leaves the running one alone.
        phrase?.Stop();
        Phrase = Find(name);
        if (Phrase == null) return 0;
        phrase = AudioController.Play(Phrase).Group(StreamGroup.VOICE).Start(Player);
        return (float)Phrase.Length;
    }

    public float SoundPlay(string name)
    {
        if (Find(name) is not { } clip) return 0;
        effect?.Stop();
        effect = AudioController.Play(clip).Group(StreamGroup.FX).Start(SoundPlayer);
        return (float)clip.Length;
    }

    public void Play(string name, Vector2 place, float volume = 1)
    {
        // No handle is kept for this clip, so StopPhrase and Pause do not reach it, and Phrase
        // does not change.
        if (Find(name) is { } clip) AudioController.PlaySound(clip, StreamGroup.VOICE, volume);
    }

    public bool IsPlaying() => Player.IsPlaying;
    public bool IsSoundPlaying() => SoundPlayer.IsPlaying;
    public float GetLenthOfAudioFile(string name) => (float)(Find(name)?.Length ?? 0);
    public void StopPhrase() => phrase?.Stop();

    public void Pause(bool on)
    {
        phrase?.Pause(on);
        effect?.Pause(on);
    }

    public void ChangeLanguage(Languages.Language language)
    {
        currentLanguage = language;
        // Effects are loaded again as well, since ClipStore gets the language for them too. A line
        // that is already playing is not stopped here.
        sounds.Clear();
        Load();
    }

    public Languages.Language GetCurrentLanguage() => currentLanguage;
    /// <summary>
    /// This is the live table and not a copy: ChangeLanguage empties and refills it while a caller
    /// may still hold it.
    /// </summary>
    public IReadOnlyDictionary<string, Clip?> GetSounds() => sounds;
}
