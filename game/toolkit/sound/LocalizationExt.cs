namespace Airport;

public static class LocalizationExt
{
    /// <summary>Seconds of a voice in the current language; 0 when there is none.</summary>
    public static float GetSoundLength(string snd_name) => (float)(LocalizationManager.GetSound(snd_name)?.Length ?? 0);
}
