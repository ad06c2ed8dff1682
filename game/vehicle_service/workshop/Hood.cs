namespace Airport.VehicleService.Workshop;

/// <summary>The lid over the engine. It hangs at its upper edge, and open it has no height.</summary>
public sealed class Hood : Component
{
    const float Seconds = 0.8f;

    public void Open()
    {
        AudioController.PlaySound("OpenOldBrokenHood");
        Node.ScaleTo(new(1, 0), Seconds).With(Eases.InOutSine);
    }

    public void Close()
    {
        AudioController.PlaySound("CloseHood");
        Node.ScaleTo(new(1, 1), Seconds).With(Eases.OutBounce);
    }
}
