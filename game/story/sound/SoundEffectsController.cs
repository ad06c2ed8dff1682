using ZUB.Localization;

/// <summary>
/// The voice of the story. Scenes ask for a line by its name or a piece of it, and in every frame whether it is still
/// heard. One line is heard at a time; one that comes meanwhile is lost, which <see cref="StoryLines"/> looks after.
/// </summary>
public sealed partial class SoundEffectsController : Component
{
    sealed class State
    {
        public readonly List<Clip> list_sound_effects = [], list_PlayQueue = [];
        public readonly List<SoundTrack> list_PlayQueue_SoundTrack = [];
        public SoundTrack? soundTrackNOW;
    }

    static readonly PerRun<State> state = new(() => new());
    static State Now => state.Value;

    /// <summary>All clips of the story; a set that comes later may replace them.</summary>
    public static List<Clip> list_sound_effects => Now.list_sound_effects;

    protected override void OnWake()
    {
        SwitchLanguage(Languages.GetLanguageName());
        LoadFromResources("CommonSounds");
    }

    protected override void OnUpdate()
    {
        if (World.Current.Input.Pressed(Key.Q)) StopAll();
    }

    // ---- which clips there are

    public static void SwitchLanguage(string language)
    {
        list_sound_effects.Clear();
        LoadFromResources(language switch
        {
            _ when ClipStore.IsInPack(language, "Story") => language,
            "Kazakh" or "Russian" or "Ukrainian" or "Belarusian" or "Turkmen" or "Karakalpak" or "Kirgisian" or "Uzbek" => "Russian",
            "Catalan" => "Spanish",
            "German" or "French" or "Chinese" or "Spanish" or "Polish" or "Arabic" or "Portuguese" or "Italian" => language,
            _ => "English",
        });
    }

    public static void LoadFromResources(string folder) =>
        list_sound_effects.AddRange(ClipStore.Folder("Sounds/" + folder).Where(c => !c.Name.Contains("music")));

    /// <summary>Speaks with other clips from now on; with none it goes on as before.</summary>
    public static void UseVoices(IEnumerable<Clip> voices)
    {
        Clip[] found = [.. voices];
        if (found.Length == 0) return;
        list_sound_effects.Clear();
        list_sound_effects.AddRange(found);
        LoadFromResources("CommonSounds");
    }

    // Whole names first: "hp-1" must not find "hp-17".
    static Clip? First(string name) => Called(name) ?? list_sound_effects.Find(c => c.Name.Contains(name));
    static Clip? Last(string name) => Called(name) ?? list_sound_effects.FindLast(c => c.Name.Contains(name));
    static Clip? Called(string name) => list_sound_effects.FindLast(c => c.Name == name);

    public static Clip? SelectSingle(string name) => First(name);
    public static Clip SelectRandom(string name) => Chance.Of(list_sound_effects.FindAll(c => c.Name.Contains(name)));

    // ---- playing; the answer is the clip that was chosen

    public static Clip? Play_By_Name_Delayed(string name) => Queue(Last(name));
    public static Clip? Play_By_Name_Delayed(string name, bool isStrongNameEqual) => Queue(First(name));
    public static Clip? Play_By_Name_Random(string[] names, bool flag) => Play_By_Name_Delayed(Chance.Of(names), flag);

    public static Clip? StopAnd_Play_By_Name_Random(string[] names, bool flag)
    {
        StopAll();
        return Play_By_Name_Random(names, flag);
    }

    public static Clip? StopAnd_Play_By_Name_Once(string name) => Once(Last(name));
    public static Clip? StopAnd_Play_By_Name_Once(string name, bool isStrongNameEqual) => Once(Called(name));

    static Clip? Once(Clip? clip)
    {
        StopAll();
        if (clip != null) StartNextSound(0, clip);
        return clip;
    }

    static Clip? Queue(Clip? clip)
    {
        if (clip == null) return null;
        if (Now.list_PlayQueue.Count == 0) StartNextSound(0, clip);
        Now.list_PlayQueue.Add(clip);
        return clip;
    }

    /// <param name="time">Begins so many seconds into the clip.</param>
    public static void StartNextSound(float time, Clip clip)
    {
        var now = Now;
        var track = now.soundTrackNOW = SoundTrack.PlaySound(clip, volume: 1, pitch: 1, loop_time: 0, delay_time: 0);
        now.list_PlayQueue_SoundTrack.Add(track);
        track.destroy_action += (ended, _, _, played) =>
        {
            now.list_PlayQueue.Remove(played);
            now.list_PlayQueue_SoundTrack.Remove(ended);
        };
        if (time > 0) track.setTimePosition(time);
    }

    /// <summary>Contrary to its name: whether the clip is what is heard right now.</summary>
    public static bool IsThisClipEnded(Clip? clip) => clip != null && Now.soundTrackNOW is { HasEnded: false } track && track.Clip == clip;

    /// <summary>Nothing is heard, and yet a line waits that nobody will ever begin.</summary>
    internal static bool IsBlocked => Now.list_PlayQueue.Count > 0 && Now.list_PlayQueue_SoundTrack.Count == 0;

    public static void StopAll()
    {
        foreach (var track in Now.list_PlayQueue_SoundTrack) track.AudioSrc.Stop();
        Now.list_PlayQueue_SoundTrack.Clear();
        Now.list_PlayQueue.Clear();
        Now.soundTrackNOW = null;
    }
}
