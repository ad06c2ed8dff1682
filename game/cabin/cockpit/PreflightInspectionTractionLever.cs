namespace Airport.Cockpit;

/// <summary>The big red lever between the pilots: full power.</summary>
public sealed class PreflightInspectionTractionLever : CockpitPart
{
    public required Node lever, endPoint;

    protected override bool Use()
    {
        lever.MoveTo(endPoint.Place, 0.2f);
        AudioController.PlaySound("Shtyrval");
        return true;
    }
}
