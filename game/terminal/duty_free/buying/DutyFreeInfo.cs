namespace Korvo.DutyFree.Buying;

/// <summary>How far the family is in the shop. All scenes of a visit share it; nothing of it is saved.</summary>
public sealed class DutyFreeInfo
{
    static readonly PerRun<DutyFreeInfo> shared = new(() => new());
    public static DutyFreeInfo Shared => shared.Value;

    /// <summary>Whose turn it is; as many as the family has when all have paid.</summary>
    public int currentPersonIndex;
    /// <summary>What each of them wishes for.</summary>
    public ThingType[] wumpoFamilyWishThingTypes = [];

    /// <summary>The next visit starts with the first one again.</summary>
    public void StartAfresh() => currentPersonIndex = 0;

    /// <summary>For visits in which everybody wishes only when it is their turn.</summary>
    public void Remember(int person, ThingType wish) => wumpoFamilyWishThingTypes = [.. wumpoFamilyWishThingTypes.Take(person), wish];

    /// <summary>What somebody has bought; null when a scene was opened without a visit.</summary>
    public Picture? Bought(int person) => person >= 0 && person < wumpoFamilyWishThingTypes.Length ? wumpoFamilyWishThingTypes[person].Look() : null;
}
