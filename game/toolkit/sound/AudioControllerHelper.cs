namespace Airport;

/// <summary>The melodies behind the games, and questions about who speaks.</summary>
public static class AudioControllerHelper
{
    static readonly string[] BACKMUSIC_ARRAY =
        ["Kid_Lounge_1_Loop", "Kid_Melody_1_Loop", "Kid_Melody_2_Loop", "Kid_Melody_4_Loop", "Kid_Melody_11_Loop", "Kid_Melody_15_Loop"];

    public static void PlayRandomMainTheme(float volume) => AudioController.PlayMusic(Chance.Of(BACKMUSIC_ARRAY), volume, true);

    public static void StopAllVoicesIfAnySpeaking()
    {
        if (IsVoiceSpeaking()) AudioController.GetGroup(StreamGroup.VOICE).StopSounds(0);
    }

    public static bool IsVoiceSpeaking() => AudioController.GetGroup(StreamGroup.VOICE).IsSoundPlayingAny();
    public static bool IsSpecificAudioVoicePlaying(string snd_name) => AudioController.IsSoundPlaying(snd_name, StreamGroup.VOICE);
}
