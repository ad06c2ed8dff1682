using ZUB.Audio;

namespace Airport.Classic;

/// <summary>
/// What the classic scenes remember: whether sound and music were on, and how many bags are packed. The switches are those
/// of the whole game: what a family has switched off anywhere is off here, and the other way round.
/// </summary>
public sealed class PlayerSettings1
{
    const string firstKey = "WasFirstInit", effectsKey = "Sound", musicKey = "Music", languageKey = "Language", bagsKey = "CountOfBagsInGame2";
    const int fewestBags = 3, mostBags = 7;

    static readonly PerRun<PlayerSettings1?> instance = new();
    public static PlayerSettings1 Instance => instance.Value ??= new();

    PlayerSettings1()
    {
        if (!Saved.Has(firstKey))
        {
            Saved.Set(firstKey, 1);
            SetLanguage((int)Languages.Language.Russian);
            Saved.Set(effectsKey, 1);
            Saved.Set(musicKey, 1);
        }
        // older versions had a sound switch of their own: it counts until somebody uses that of the whole game
        if (Saved.GetInt(effectsKey) == 0 && !Saved.Has(AudioController.main_volume_settings_pref)) MuteSound();
        // the rest of the game forgets about the music when the program ends
        if (Saved.GetInt(musicKey) == 0) Music.Mute(true, save_prefs: false);
        Music.OnGroupMuted += isOff => Saved.Set(musicKey, isOff ? 0 : 1);
    }

    static SavedValues Saved => World.Current.Saved;
    static AudioStreamContainer Music => StreamGroup.MUSIC.Container();

    public bool IsSoundPlay() => !AudioController.IsMuted();
    public bool IsMusicPlay() => !Music.IsMuted();
    public void LetSoundsPlay() => SwitchSound(true);
    public void MuteSound() => SwitchSound(false);
    public void LetMusicPlay() => Music.Mute(false, save_prefs: false);
    public void MuteMusic() => Music.Mute(true, save_prefs: false);

    static void SwitchSound(bool on)
    {
        Saved.Set(effectsKey, on ? 1 : 0);
        AudioController.Mute(!on, save_prefs: true);
    }

    public void SetLanguage(int language) => Saved.Set(languageKey, language);
    /// <summary>The language of the whole game; what was set here lasts one scene.</summary>
    public static Languages.Language GetLanguage() => GameSettings.GetCurrentLang();

    /// <summary>How many bags the packing game brings: one more each time, then few again.</summary>
    public int GetCountOfPlayedGameInGame2()
    {
        if (!Saved.Has(bagsKey)) Saved.Set(bagsKey, fewestBags);
        return Saved.GetInt(bagsKey);
    }

    public void PlayedGameInGame2()
    {
        int next = Saved.GetInt(bagsKey, fewestBags - 1) + 1;
        Saved.Set(bagsKey, next > mostBags ? fewestBags : next);
    }

    /// <summary>Deletes everything that the whole game remembers. For developers: no button may do this.</summary>
    public void ClearSettings() => Saved.Clear();
    public void Dispose() => instance.Value = null;
}
