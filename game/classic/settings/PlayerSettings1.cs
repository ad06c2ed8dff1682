namespace Airport.Classic;

/// <summary>What the classic scenes remember: their own switches for sound and music, and how many bags are packed.</summary>
public sealed class PlayerSettings1
{
    const string firstKey = "WasFirstInit", effectsKey = "Sound", musicKey = "Music", languageKey = "Language", bagsKey = "CountOfBagsInGame2";
    const int fewestBags = 3, mostBags = 7;

    static readonly PerRun<PlayerSettings1?> instance = new();
    public static PlayerSettings1 Instance => instance.Value ??= new();

    PlayerSettings1()
    {
        if (Saved.Has(firstKey)) return;
        Saved.Set(firstKey, 1);
        SetLanguage((int)Languages.Language.Russian);
        LetSoundsPlay();
        LetMusicPlay();
    }

    static SavedValues Saved => World.Current.Saved;

    public bool IsSoundPlay() => Saved.GetInt(effectsKey) != 0;
    public bool IsMusicPlay() => Saved.GetInt(musicKey) != 0;
    public void LetSoundsPlay() => Saved.Set(effectsKey, 1);
    public void MuteSound() => Saved.Set(effectsKey, 0);
    public void LetMusicPlay() => Saved.Set(musicKey, 1);
    public void MuteMusic() => Saved.Set(musicKey, 0);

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
