/*
 * Lets a developer call up the framework's cards by hand. A table pairs a caption with the action
 * that shows the card, and a loop makes a button for each entry, so a new card needs just a new
 * entry. The pause and settings cards stand outside the table, because they are added to the scene
 * at once.
 */
namespace Airport;

/// <summary>Shows every card and panel of the framework, one after another, by a row of buttons.</summary>
[SceneContent("Cards", Set = ContentSet.Developer)]
sealed class CardsRoom : SceneBuilder
{
    protected override void Build()
    {
        Camera(5);
        Picture("places/ticket_hall");
        PauseCard.Add(Scenes.MapNew, new Vector2(-80, 80));
        SettingsCard.Add(new Vector2(80, 220));
        var screen = Screen();
        (string Name, Action Show)[] cards =
        [
            ("quit", () => WarningPanel.Show(LocalizationManager.GetString("quit_dialogue"), false).OnAccept(null).OnCancel(null).OnFadeClick(null, true)),
            ("wait", () => WarningPanel.ShowPleaseWait(false)),
            ("network", () => WarningPanel.ShowNoConnection(false)),
            ("later", () => WarningPanel.ShowWarningTryLater(false)),
            ("update", () => WarningPanel.ShowUpdateApplication()),
            ("plug", () => NetworkCards.Waiting()),
            ("box", () => NetworkCards.WiFiOnly(only => WaitAllowInternet.isUseWiFiOnly = only)),
            ("page", () => GrownUps.Open("https://example.org/")),
            ("line", () => ServiceMessage.Show("1.5/3 Mb Please wait, the update is downloading.", 3).SetPosition(TextAnchor.LowerCenter)),
        ];
        for (int i = 0; i < cards.Length; i++)
        {
            // Four buttons make a row, counted upwards from the lower left corner. Entry 5,
            // "plug", gets column 1 and row 1, so x is 450 and y is 280.
            var button = screen.AddButton("controls/button_wide", cards[i].Show, 200 + i % 4 * 250, 150 + i / 4 * 130, 0.5f, cards[i].Name, Vector2.Zero);
            button.Node.AddText(cards[i].Name, new() { Size = 40, Colour = SkiaSharp.SKColors.White });
        }
    }
}
