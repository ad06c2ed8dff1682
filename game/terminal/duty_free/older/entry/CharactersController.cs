using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.AirportEnums.States;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;

namespace AirportNew.DutyFreeGoToShop;

/// <summary>Everybody in the hall. Each of the first five steps lets one of them walk.</summary>
public sealed class CharactersController : ABaseController, ICharacterController
{
    const float next = 0.3f;

    /// <summary>By their numbers in <see cref="FamilyEnum"/>.</summary>
    public required ACharacter[] _familyCharacters;
    /// <summary>The fox.</summary>
    public required ACharacter[] _passers;
    /// <summary>They sit and wait.</summary>
    public required ACharacter[] _expectants;

    public ACharacter GetCharacter(FamilyEnum type) => _familyCharacters[(int)type];

    public void EnableIdleSittingAnimationsToExpectants() => Run(SitOneAfterAnother());

    /// <summary>Not all of them move alike.</summary>
    IEnumerator SitOneAfterAnother()
    {
        foreach (var expectant in _expectants)
        {
            expectant.ChangeStateBehaviour(StateEnum.IDLE_SEAT_STATE);
            yield return 0.2f;
        }
    }

    public float MoveLoffaToTheDutyFree() => Walk(FamilyEnum.LOFFA, -0.3f);
    public float MoveKavukToTheDutyFree() => Walk(FamilyEnum.KAVUK, -1.57f);
    public float MoveWumpoMamaToTheDutyFree() => Walk(FamilyEnum.WUMPO_MAMA, -3.03f);
    public float MoveWumpoPapaToTheDutyFree() => Walk(FamilyEnum.WUMPO_PAPA, -5.26f) + 5.5f;      // until he has come, too

    public float MoveFoxAcrossTheHallToLeft()
    {
        _passers[0].ChangeStateBehaviour(StateEnum.MOVE_STATE);
        _passers[0].MoveX(6, -12.97f);
        return 0.2f;
    }

    float Walk(FamilyEnum who, float x)
    {
        var person = GetCharacter(who);
        person.ChangeStateBehaviour(StateEnum.MOVE_STATE);
        person.MoveX(5, x, () => person.ChangeStateBehaviour(StateEnum.IDLE_STATE));
        return next;
    }
}
