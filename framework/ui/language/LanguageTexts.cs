namespace ZUB.Localization;

/// <summary>Marks a member that holds the key of a text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LocalizedTextKeyAttribute : Attribute;

/// <summary>Keeps the label on the same node in the language of the game.</summary>
public abstract class ALanguageText : Component
{
    protected abstract string Find();

    protected override void OnEnable()
    {
        Refresh(default);
        LocalizationManager.OnLanguageLoaded += Refresh;
        LocalizationManager.OnTextLoaded += Refresh;        // the words may come later than the language
    }

    protected override void OnDisable()
    {
        LocalizationManager.OnLanguageLoaded -= Refresh;
        LocalizationManager.OnTextLoaded -= Refresh;
    }

    public void Refresh(Languages.Language any_lang) => Node.Need<Label>().Text = Find();
}

/// <summary>A text by its key. What the label said at first is shown when the key is missing.</summary>
public class LanguageTextKey : ALanguageText
{
    [LocalizedTextKey] public string text_key = "";
    public string defaultValue = "";

    protected override string Find()
    {
        if (defaultValue.Length == 0) defaultValue = Node.Need<Label>().Text;
        return LocalizationManager.GetString(text_key, defaultValue);
    }
}
