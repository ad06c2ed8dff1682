using AirportNew.AirportEnums.DialogsDutyFreeEnum;

namespace AirportNew.Character;

/// <summary>Sells in the shop.</summary>
public sealed class PummaSeller : ACharacter;

static class Family
{
    /// <summary>Makes a node into one of the family.</summary>
    public static ACharacter AddMember(this Node node, FamilyEnum who, int order, float size = 1) => who switch
    {
        FamilyEnum.WUMPO_MAMA => PersonBase.Add<WumpoMama>(node, "mother", PersonType.Mama, order, size: size),
        FamilyEnum.WUMPO_PAPA => PersonBase.Add<WumpoPapa>(node, "father", PersonType.Papa, order, size: size),
        FamilyEnum.KAVUK => PersonBase.Add<Kavuk>(node, "kavuk", PersonType.Kavuk, order, size: size),
        _ => PersonBase.Add<Loffa>(node, "loffa", PersonType.Wumpo, order, size: size),
    };
}
