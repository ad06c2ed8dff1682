/*
 * Steps through the quality levels with two buttons and shows the choice as a name and a bar.
 * SetLevel saves each step at once, but Quality.Level is written only when the menu is disabled.
 */
namespace ZUB;

/// <summary>Chooses how sharp the pictures are.</summary>
public class QualitySettingsMenu : Component
{
    public const string settingLevelPref = "QualitySettingsLevel";

    public required Label levelName;
    public required Frame fillProgress;
    public required PointerClickHandler increaseLevel, decreaseLevel;

    public int targetLevel { get; private set; }
    int levelCount;

    protected override void OnWake()
    {
        Quality.Restore();
        // The highest index, not the number of names: three names give 2, so level 1 fills half
        // the bar.
        levelCount = Quality.Names.Length - 1;
        increaseLevel.OnClick(IncreaseLevel);
        decreaseLevel.OnClick(DecreseLevel);
    }

    protected override void OnEnable() => SetLevel(Quality.Level);
    protected override void OnDisable() => Quality.Level = targetLevel;

    public void SetLevel(int level)
    {
        targetLevel = level;
        // A single level would divide by zero, so it fills the bar.
        fillProgress.AnchorMax = new(levelCount == 0 ? 1 : level / (float)levelCount, 1);
        levelName.Text = GetLevelName(level);
        World.Current.Saved.Set(settingLevelPref, level);
    }

    public virtual string GetLevelName(int level) => Quality.Names[level];
    public void IncreaseLevel(Touch data) { if (targetLevel < levelCount) SetLevel(targetLevel + 1); }
    public void DecreseLevel(Touch data) { if (targetLevel > 0) SetLevel(targetLevel - 1); }
}
