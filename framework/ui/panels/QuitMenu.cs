namespace ZUB;

/// <summary>Escape closes the card that is open. Without one it asks whether to leave the game; a second Escape takes the question back.</summary>
public class QuitMenu : Component
{
    public string localizationKey = "quit_dialogue", defaultMessage = "Do you want to quit ?";
    WarningPanel? panel;

    protected override void OnEnable() => KeyListener.AddKey(Key.Escape, ShowQuitDialogue);
    protected override void OnDisable() => KeyListener.OnKeyPressed -= ShowQuitDialogue;

    void ShowQuitDialogue(Key key)
    {
        if (key != Key.Escape) return;
        var card = panel is { IsOpen: true } ? null : Node.Scene.All<DialoguePanel>().FirstOrDefault(p => p.isVisible);
        if (card != null) card.ShowPannel(false);
        else ShowQuitDialogue();
    }

    public void ShowQuitDialogue()
    {
        if (panel is { IsOpen: true })
        {
            HideDialogue();
            return;
        }
        panel = WarningPanel.Show(LocalizationManager.GetString(localizationKey, defaultMessage), false)
            .OnAccept(World.Current.Quit, false).OnCancel(null).OnFadeClick(null, true);
    }

    public void HideDialogue()
    {
        if (panel.Alive()) panel.HideMessage();
        panel = null;
    }
}
