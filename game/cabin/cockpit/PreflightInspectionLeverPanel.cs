namespace Airport.Cockpit;

/// <summary>An overhead panel: each tap, wherever it hits, moves the next lever and turns its lamp green.</summary>
public abstract class PreflightInspectionLeverPanel : CockpitPart
{
    protected const float moving = 0.2f;

    public required Node[] levers;
    /// <summary>Over the levers, in their order.</summary>
    public required Sprite[] lamps;
    /// <summary>Shown one after another: what is checked here gets full.</summary>
    public required Node[] levels;

    /// <summary>From the tap to the green lamp.</summary>
    public float secondsToLight;

    int indexOfCurrentLever;

    public override Node Next => levers[indexOfCurrentLever];

    /// <summary>As the panel looks when it was checked before.</summary>
    public void ShowChecked()
    {
        for (int i = 0; i < levers.Length; i++)
        {
            Move(i).Kill(complete: true);
            Light(i);
        }
    }

    protected override bool Use()
    {
        int lever = indexOfCurrentLever++;
        Move(lever);
        AudioController.PlaySound("Richagi");
        After(secondsToLight, () => Light(lever));
        return indexOfCurrentLever == levers.Length;
    }

    void Light(int lever)
    {
        lamps[lever].Picture = lamps[lever].Picture!.With("lamp:green");
        levels[lever].On = true;
    }

    protected abstract Tween Move(int lever);
}

public sealed class PreflightInspectionMovingLeverPanel : PreflightInspectionLeverPanel
{
    public required Node[] endPoints;

    protected override Tween Move(int lever) => levers[lever].MoveTo(endPoints[lever].Place, moving);
}

public sealed class PreflightInspectionRotatingLeverPanel : PreflightInspectionLeverPanel
{
    public float leverRotationDegree = -90;

    protected override Tween Move(int lever) => levers[lever].AngleTo(leverRotationDegree, moving);
}
