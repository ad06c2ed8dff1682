namespace Airport.Title;

/// <summary>The name of the game in the language of the player. Two are drawn; others are written on the empty sign.</summary>
sealed class GameLogo : Component
{
    public required Sprite sign;
    public required Label words;

    protected override void OnEnable()
    {
        Show(default);
        LocalizationManager.OnLanguageLoaded += Show;
        LocalizationManager.OnTextLoaded += Show;
    }

    protected override void OnDisable()
    {
        LocalizationManager.OnLanguageLoaded -= Show;
        LocalizationManager.OnTextLoaded -= Show;
    }

    void Show(Languages.Language loaded)
    {
        string? drawn = Languages.GetLanguage() switch { Languages.Language.English => "logo_en", Languages.Language.Russian => "logo_ru", _ => null };
        sign.Picture = "game/hub/title/art/" + (drawn ?? "logo_board");
        words.Text = drawn == null ? LocalizationManager.GetString("game_name", AirportGame.Title) : "";
    }
}
