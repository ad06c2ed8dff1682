using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.Character;

namespace AirportNew.DutyFreeMiniGame;

public interface IFamilyCreate { ACharacter CreateCharacter(FamilyEnum type); }

/// <summary>Brings the family into the shop, each to a place.</summary>
public abstract class ALogicOfCreationCharactersHandler(Template<ACharacter>[] templatesOrFamily) : IFamilyCreate
{
    public abstract ACharacter CreateCharacter(FamilyEnum type);

    protected ACharacter LogicOfCreateCharacter(FamilyEnum type, Vector2 place)
    {
        var made = templatesOrFamily[(int)type].Copy();
        made.Node.Place = place;
        return made;
    }
}

/// <summary>Whoever is alone stands at the counter.</summary>
public sealed class LogicOfCreationCharactersWhenOnlyFirstEnterSceneHandler(Template<ACharacter>[] templatesOrFamily, Vector2 counter) : ALogicOfCreationCharactersHandler(templatesOrFamily)
{
    public override ACharacter CreateCharacter(FamilyEnum type) => LogicOfCreateCharacter(type, counter);
}

/// <summary>One comes in while the other leaves.</summary>
public sealed class LogicOfCreationCharactersWhenManyTimesEnterSceneHandler(Template<ACharacter>[] templatesOrFamily, Vector2 counter, FamilyEnum currentLevelChar)
    : ALogicOfCreationCharactersHandler(templatesOrFamily)
{
    const float entry = -13, beside = 2;

    public override ACharacter CreateCharacter(FamilyEnum type) =>
        LogicOfCreateCharacter(type, type == currentLevelChar ? counter with { X = entry } : counter + new Vector2(beside, 0));
}
