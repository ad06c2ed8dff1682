/*
 * Shows a task card: InitPanel fills in the colour and the number of bags, and ShowTaskPanel then
 * runs a timed routine that fades the card in and hides it after four seconds. A tap ends that
 * routine early. Both ways go through HideTaskPanel, which switches the card off and raises
 * onTaskPanelHiding only when the fade is over.
 */
namespace Airport.CheckInBags;

/// <summary>The card that shows how many bags of which colour are wanted. While it is up, the shelf hears no tap.</summary>
public sealed class PreflightBaggageUIController : Component
{
    public required Picture[] blueBaggageSprites, greenBaggageSprites, redBaggageSprites, yellowBaggageSprites;
    public required Image[] bagsForTask;
    public required Image taskPanelBackground, numberOfBagsBackground;
    public required Label numberOfBagsText;
    public required AlphaGroup taskPanel;
    public required Collider confirmationButton;
    public readonly Signal onTaskPanelHiding = new(), onTaskPanelShowing = new();

    public BaggageColor taskColor { get; private set; }
    public int numberOfBags { get; private set; }

    /// <summary>Half a unit more than a bag is wide.</summary>
    const float gap = 180;
    Routine? showing;
    bool isHiding;

    public void InitPanel(BaggageColor baggageColor, int numOfBags)
    {
        (taskColor, numberOfBags) = (baggageColor, numOfBags);
        numberOfBagsText.Text = numOfBags.ToString();
        Picture[][] looks = [blueBaggageSprites, greenBaggageSprites, redBaggageSprites, yellowBaggageSprites];
        for (int k = 0; k < bagsForTask.Length; k++)
        {
            bagsForTask[k].Node.On = k < numOfBags;
            // With Different, image k takes picture k of colour k, so there may be four images at
            // most. Otherwise the enum's number picks the row, so its order must be blue, green,
            // red, yellow.
            bagsForTask[k].Picture = (taskColor == BaggageColor.Different ? looks[k] : looks[(int)taskColor])[k];
            // Centres the row: three bags stand at -180, 0 and 180, two at -90 and 90.
            bagsForTask[k].Node.NeedFrame().Position = new((k - (numOfBags - 1) / 2f) * gap, bagsForTask[k].Node.NeedFrame().Position.Y);
        }
    }

    public void ShowTaskPanel() => showing = Run(ShowPanelRoutine());

    IEnumerator ShowPanelRoutine()
    {
        isHiding = false;
        onTaskPanelShowing.Raise();
        AudioController.PlaySound("Bahaji2");
        yield return 0.8f;
        AudioController.PlaySound("bormot");
        taskPanel.Alpha = 0;
        taskPanel.Node.On = true;
        taskPanel.FadeTo(1, 0.5f).With(Eases.Linear);
        yield return 4f;
        HideTaskPanel(0.5f);
    }

    /// <summary>A tap: the child has seen enough.</summary>
    public void ClickOnPanel()
    {
        if (isHiding) return;       // more taps would only hold it up
        // Otherwise the routine would wake up later and start a second fade.
        showing?.Stop();
        AudioController.PlaySound("other_button");
        HideTaskPanel(1);
    }

    public void HideTaskPanel(float seconds = 0)
    {
        isHiding = true;
        // A fade-in that still runs would work against the fade-out.
        Tween.Kill(taskPanel.Node);
        taskPanel.FadeTo(0, seconds).With(Eases.Linear).OnDone(() =>
        {
            taskPanel.Node.On = false;
            onTaskPanelHiding.Raise();
        });
    }

    public void EnableConfirmationButton(bool interactable) => confirmationButton.Enabled = interactable;
}
