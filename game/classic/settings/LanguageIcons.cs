namespace Airport.Classic;

/// <summary>A flag on the pause board: this scene speaks that language until it ends.</summary>
public sealed class OnClickLanguageIcon1 : Component, IClick
{
    public required Languages.Language language;
    /// <summary>The tick on it.</summary>
    public required Node image;
    /// <summary>Its place among the flags.</summary>
    public required int index;
    public required CheckmarkContainer1 checkmarkContainer;

    protected override void OnWake() => image.On = language == PlayerSettings1.GetLanguage();

    public void OnClick(Touch touch)
    {
        PlayerSettings1.Instance.SetLanguage((int)language);
        checkmarkContainer.HideCheckmarks(index);
        SoundManager1.Instanse?.ChangeLanguage(language);
        image.On = true;
    }
}

public sealed class CheckmarkContainer1 : Component
{
    public required Node[] images;

    /// <summary>All but one.</summary>
    public void HideCheckmarks(int index)
    {
        for (int i = 0; i < images.Length; i++)
            if (i != index) images[i].On = false;
    }
}
