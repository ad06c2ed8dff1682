/// <summary>Shows one text to Russian children and one to all others.</summary>
public sealed class TextLoader : Component
{
    public string russianText = "", englishText = "";
    public required Label textFild;

    protected override void OnEnable() => SetText();

    public void SetText() => textFild.Text = IsRussian ? russianText : englishText;

    public void SetStrings(string english, string russian)
    {
        (englishText, russianText) = (english, russian);
        SetText();
    }

    internal static bool IsRussian => Languages.GetLanguage() == Languages.Language.Russian;
}

/// <summary>Shows one picture to Russian children and one to all others.</summary>
public sealed class ImageLoader : Component
{
    public required Picture enlishImage, russianImage;
    public required Image image;

    protected override void OnEnable() => SetImage();

    public void SetImage() => image.Picture = TextLoader.IsRussian ? russianImage : enlishImage;
}
