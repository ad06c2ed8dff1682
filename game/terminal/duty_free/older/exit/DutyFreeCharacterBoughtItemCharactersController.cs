using System.Collections;
using Airport;
using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.AirportEnums.States;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.DutyFreeGoToShop;
using Korvo.DutyFree;
using ZUB;

namespace AirportNew.DutyFreeCharacterBoughtItem;

/// <summary>The family with its bags, and two who chat on the bench. Each of the steps lets one of the family go.</summary>
public sealed class DutyFreeCharacterBoughtItemCharactersController : ABaseController, ICharacterController
{
    const string Steps = "shagi";

    /// <summary>By their numbers in <see cref="FamilyEnum"/>.</summary>
    public required ACharacter[] _listOfFamily;
    public required ACharacter[] _listOfPassers;
    /// <summary>The widest windows see nobody there.</summary>
    public float pointOfFamilyDestanation = 12.5f;

    protected override void OnStart() => Run(ProcessOfTalkingLeoAndGiraffe());

    public ACharacter GetCharacter(FamilyEnum type) => _listOfFamily[(int)type];

    /// <summary>Not all of them breathe alike.</summary>
    public IEnumerator AsyncCharactersAnimationSetter()
    {
        foreach (var member in _listOfFamily)
        {
            member.ChangeStateBehaviour(StateEnum.IDLE_STATE);
            yield return 0.2f;
        }
    }

    public IEnumerator ProcessOfTalkingLeoAndGiraffe() => HallFilm.ChatRoutine(_listOfPassers, AnimatorState.idel_sit_talk, AnimatorState.idel_sit, 5, 5);

    public float MoveLoffaToTheEndOnHall()
    {
        AudioController.PlaySound(Steps, loop: true);
        return Walk(FamilyEnum.LOFFA, 2, 0.4f);
    }

    public float MoveKavukToTheEndOnHall() => Walk(FamilyEnum.KAVUK, 2, 0.3f);
    public float MoveMamaToTheEndOnHall() => Walk(FamilyEnum.WUMPO_MAMA, 3, 0.3f);
    public float MovePapaToTheEndOnHall() => Walk(FamilyEnum.WUMPO_PAPA, 3.2f, 3.2f);

    float Walk(FamilyEnum who, float seconds, float next)
    {
        GetCharacter(who).ChangeStateBehaviour(StateEnum.MOVE_STATE);
        GetCharacter(who).MoveX(seconds, pointOfFamilyDestanation);
        return next;
    }

    public void StopSteps() => AudioController.StopSound(Steps);
}
