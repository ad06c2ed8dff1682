namespace Airport.VehicleService.Workshop;

public enum PipingType { pipe, triangle, angle, start_end, cross }

/// <summary>A piece of wire. It stands in its right place, but all except the ends are turned a quarter too far.</summary>
public sealed class PipingInfo : Component
{
    public required PipingType type;
    /// <summary>Quarter turns to the left at which it is right.</summary>
    public required int solved;

    int quarters;

    /// <summary>Different turns of a piece after which it looks the same again.</summary>
    int Looks => type switch { PipingType.pipe => 2, PipingType.cross or PipingType.start_end => 1, _ => 4 };

    public bool RightPosition => (quarters - solved) % Looks == 0;
    public float Angle => quarters * 90;

    protected override void OnWake()
    {
        quarters = type == PipingType.start_end ? solved : solved + 1;
        Node.LocalAngle = Angle;
    }

    public void Turn() => quarters++;

    /// <summary>Light runs through it.</summary>
    public void Shine(bool on)
    {
        var sprite = Node.Need<Sprite>();
        sprite.Picture = sprite.Picture!.With(on ? "wire:on" : "wire:off");
    }
}

/// <summary>The pieces of one level, and where its lamp stands.</summary>
public sealed class LevelInfo : Component
{
    public required PipingInfo[] pipingInfoList;
    public required System.Numerics.Vector2 lampPosition;
}
