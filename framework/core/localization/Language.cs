public static partial class Languages
{
    /// <summary>Every language the game can be told in. The numbers are kept in saved values.</summary>
    public enum Language
    {
        None, Arabic, Basque, Belarusian, Bulgarian, Catalan, Chinese, Czech, Danish, Dutch,
        English, Estonian, Faroese, Finnish, French, German, Greek, Hebrew, Hungarian, Icelandic,
        Indonesian, Italian, Japanese, Korean, Latvian, Lithuanian, Norwegian, Polish, Portuguese, Romanian,
        Russian, SerboCroatian, Slovak, Slovenian, Spanish, Swedish, Thai, Turkish, Ukrainian, Vietnamese,
        Hindi = 50, Filipino, Kazakh, Taiwanese,
    }
}
