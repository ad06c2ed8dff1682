namespace ZUB;

/// <summary>Three levels of picture quality: pictures are drawn at 50, 75 or 100 % of their size on the screen.</summary>
public static class Quality
{
    public static readonly string[] Names = ["Low", "Medium", "High"];
    static readonly float[] shares = [0.5f, 0.75f, 1];
    static readonly PerRun<int> level = new(() => Names.Length - 1);

    public static int Level
    {
        get => level.Value;
        set
        {
            level.Value = Math.Clamp(value, 0, Names.Length - 1);
            World.Current.PictureQuality = shares[level.Value];
        }
    }

    /// <summary>The level that was chosen in an earlier run.</summary>
    [StartUp(StartPhase.BeforeFirstScene)]
    public static void Restore() => Level = World.Current.Saved.GetInt(QualitySettingsMenu.settingLevelPref, Level);
}
