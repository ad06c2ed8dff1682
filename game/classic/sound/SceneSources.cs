namespace Airport.Classic;

/// <summary>The voice of a scene: one source for all who speak. It goes with its scene, and the next one gets its own.</summary>
public static class VoiceObjectCreator1
{
    static readonly Living<AudioSource> voiceSource = new();

    public static AudioSource VoiseSource => SceneSource.Of(voiceSource, "VoiceSourceObject");
    public static void ClearContent() => voiceSource.Value = null;
}

/// <summary>The same for short effects.</summary>
public static class SoundSourceCreator1
{
    static readonly Living<AudioSource> soundSource = new();

    public static AudioSource SoundSource => SceneSource.Of(soundSource, "SoundSourceObject");
    public static void ClearContent() => soundSource.Value = null;
}

static class SceneSource
{
    public static AudioSource Of(Living<AudioSource> known, string name)
    {
        var source = known.Value ??= new Node(name).Add(new AudioSource());
        source.Mute = !GameSettings.IsSoundsEnabled();
        return source;
    }
}
