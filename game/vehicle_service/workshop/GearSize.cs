namespace Airport.VehicleService.Workshop;

/// <summary>How large a gear is: where its teeth meet those of a neighbour, and how far they reach.</summary>
public readonly record struct GearSize(float RadiusJoin, float RadiusCogwheel)
{
    /// <summary>The number after the line in a gear's name is its place here.</summary>
    static readonly IReadOnlyList<GearSize> sizes = [new(2.2f, 2.4f), new(1.7f, 1.95f), new(1.2f, 1.3f), new(0.9f, 1.05f)];

    /// <summary>"red_1" has size 1.</summary>
    public static GearSize Of(string gear) =>
        gear.Split('_') is [_, var number] && int.TryParse(number, out int size) && size >= 0 && size < sizes.Count ? sizes[size]
            : throw new ArgumentException($"the gear \"{gear}\" tells no size", nameof(gear));
}
