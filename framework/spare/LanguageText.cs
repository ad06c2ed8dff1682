namespace ZUB.Localization;

/// <summary>One of the texts that have names of their own.</summary>
public sealed class LanguageText : ALanguageText
{
    public enum AliasNames { play_btn }
    public AliasNames alias;

    protected override string Find() => LocalizationManager.GetString(alias.ToString());
}
