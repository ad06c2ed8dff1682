namespace Airport.Classic.Customs;

/// <summary>The table with the open suitcase. Strips with shadows slide in around it.</summary>
public sealed class XRayCanvasController1 : Component
{
    const float slide = 2.5f;

    public required Node gameWithItems;
    /// <summary>Each with the place to which it slides.</summary>
    public required (Node Node, Vector2 Here)[] strips;
    Vector2[] away = [];

    protected override void OnWake() => away = [.. strips.Select(s => s.Node.NeedFrame().Position)];

    public IEnumerator Open()
    {
        AdsManager.HideSmallBanner();       // it would lie on the lowest shadows
        foreach (var (strip, here) in strips) strip.FrameTo(here, slide).With(Eases.InOutBack);
        yield return 1f;
        gameWithItems.On = true;
        AudioController.PlaySound("Ramka i karta");
    }

    public void Close()
    {
        gameWithItems.On = false;
        AdsManager.ShowSmallBanner();
        for (int i = 0; i < strips.Length; i++) strips[i].Node.NeedFrame().Position = away[i];
    }
}
