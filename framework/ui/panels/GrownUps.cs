namespace ZUB;

/// <summary>Web pages are no place for small children: a little sum keeps them in the game.</summary>
public static class GrownUps
{
    /// <summary>Opens a page for whoever can solve the sum. An address that is none of a safe page does nothing.</summary>
    /// <param name="aboveEverything">The sum is asked over an advertisement, too.</param>
    public static void Open(string address, bool aboveEverything = false)
    {
        void Go() => World.Current.Options.Platform.OpenAddress(address);
        if (Platform.IsPage(address)) Ask(Go, aboveEverything);
        else Go();      // which refuses it and says so
    }

    public static void Ask(Action right, bool aboveEverything = false)
    {
        int a = Chance.Range(3, 10), b = Chance.Range(3, 10);
        var card = WarningPanel.Show($"{a} × {b} = ?", aboveEverything)
            .SetTitle(LocalizationManager.GetString("grown_ups", "For grown-ups")).OnFadeClick(null, true);
        if (card.Node.Find("panel") is not { } paper) return;
        int[] numbers = [a * b, a * b + a, a * b - 1];
        Chance.Shuffle(numbers);
        for (int i = 0; i < numbers.Length; i++)
        {
            int number = numbers[i];
            var button = paper.AddButton("controls/button_wide", () =>
            {
                card.HideMessage();
                if (number == a * b) right();
            }, (i - 1) * 160, -70, 0.33f, number.ToString());
            button.Node.Add(new ButtonClickSound());
            var text = button.Node.AddText(number.ToString(), new() { Size = 28, Bold = true, Colour = new(0xFF2F4B8F) });
            text.Node.NeedFrame().Position = new(0, 2);       // the middle of the face
        }
    }
}
