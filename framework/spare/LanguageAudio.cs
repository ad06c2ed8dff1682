namespace ZUB.Audio;

public static class LanguageAudio
{
    /// <summary>A voice or an effect by name; whether it has words makes no difference.</summary>
    public static Clip? GetSoundByName(string name, bool multilanguage = true) => LocalizationManager.GetSound(name);
}
