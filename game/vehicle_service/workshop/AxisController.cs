using SkiaSharp;

namespace Airport.VehicleService.Workshop;

/// <summary>A pin of the board. It takes one gear, of its own colour; until then it glows.</summary>
public sealed class AxisController : Component
{
    public required SKColor colour;
    /// <summary>The gear that belongs here, off until the child brings it.</summary>
    public required TorqueScript gear;
    /// <summary>What calls for it: a light, and its pale shape.</summary>
    public required Node glow, shape;
    /// <summary>A motor turns it.</summary>
    public required bool mainAxis;

    public TorqueScript? ActiveCogwheel => gear.Node.On ? gear : null;

    protected override void OnStart() => glow.SizeTo(1.2f, 2).Loop(-1, LoopKind.BackAndForth);

    public void Mount()
    {
        gear.Node.On = true;
        glow.On = shape.On = false;
        gear.Node.PunchSize(0.08f, 0.4f, swings: 3);
    }
}

/// <summary>The pins of one level.</summary>
public sealed class LevelInfoCogwheel : Component
{
    const int mostTeeth = 18;

    public required AxisController[] axis;

    /// <summary>A level that could never be won is a mistake of ours, and says so when it is loaded.</summary>
    protected override void OnWake()
    {
        if (axis.Length < 2) Log.Error($"{Node} has fewer than two pins");
        if (axis.Count(a => a.mainAxis) != 1) Log.Error($"{Node} needs one pin that the motor turns");
        foreach (var pin in axis)
            if (pin.gear.CogQuantity is var teeth && (teeth <= 0 || pin.mainAxis && teeth > mostTeeth)) Log.Error($"{pin.Node} of {Node} cannot turn with {teeth} teeth");
    }
}
