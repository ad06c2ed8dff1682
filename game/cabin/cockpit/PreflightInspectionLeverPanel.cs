using Engine;
using ZUB;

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

    int indexOfCurrentLever;

    protected override Node Next => levers[indexOfCurrentLever];

    /// <summary>As the panel looks when it was checked before.</summary>
    public void ShowChecked()
    {
        foreach (var lever in levers)
        {
            Move(indexOfCurrentLever).Kill(complete: true);
            Light();
        }
    }

    protected override bool Use()
    {
        Move(indexOfCurrentLever);
        AudioController.PlaySound("Richagi");
        Light();
        return indexOfCurrentLever == levers.Length;
    }

    void Light()
    {
        var lamp = lamps[indexOfCurrentLever];
        lamp.Picture = lamp.Picture!.With("lamp:green");
        levels[indexOfCurrentLever++].On = true;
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
