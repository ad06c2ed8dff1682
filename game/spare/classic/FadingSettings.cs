/*
 * Fades controls of the settings strip when a named event arrives; both components subscribe in
 * OnWake. The first fades everything once and destroys its own node, while the second flips
 * between hidden and shown at each event.
 */
namespace Airport.Classic;

/// <summary>The strip of settings: gone for good when play begins.</summary>
public sealed class FadeSettingsAndlanguagesController1 : Component
{
    public required Image languages, settings, round, exit;
    public required Image[] languagesImages;

    protected override void OnWake() => EventsManager1.Instance.StartListening("FadeSettingsAndlanguagesController->FadeElements", FadeElements);

    public void FadeElements()
    {
        foreach (var image in languagesImages.Where(i => i.Node.IsActive).Concat([languages, round, exit])) image.FadeTo(0, 1);
        // All fades last equally long, so the end of this one can remove the whole node.
        settings.FadeTo(0, 1).OnDone(Node.Destroy);
    }
}

/// <summary>The two buttons for a child's age: hidden by one call, back with the next.</summary>
public sealed class FadeOutTypeOfPlayController1 : Component
{
    const float seconds = 0.2f;

    public required Image twoPlusImage, fivePlusImage;
    /// <summary>
    /// Both start equal: false while the buttons are shown, true while they are hidden.
    /// </summary>
    public bool isFade, isActive;

    protected override void OnWake() => EventsManager1.Instance.StartListening("FadeOutTypeOfPlayController->FadeTypeOfPlayImages", FadeTypeOfPlayImages);

    public void FadeTypeOfPlayImages()
    {
        float alpha = isFade ? 1 : 0;
        twoPlusImage.FadeTo(alpha, seconds).With(Eases.InOutQuad);
        var last = fivePlusImage.FadeTo(alpha, seconds).With(Eases.InOutQuad);
        // Nodes must be on before they fade in, but go off only after they have faded out, or the
        // fade would not be seen.
        if (isFade) Switch(); else last.OnDone(Switch);
        isFade = !isFade;
    }

    void Switch()
    {
        twoPlusImage.Node.On = fivePlusImage.Node.On = isActive;
        isActive = !isActive;
    }
}
