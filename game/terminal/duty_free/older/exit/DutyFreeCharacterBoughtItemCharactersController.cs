using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.AirportEnums.States;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.DutyFreeGoToShop;
using Korvo.DutyFree;

namespace AirportNew.DutyFreeCharacterBoughtItem;

/// <summary>The family with its bags, and two who chat on the bench. Each of the steps lets one of the family go.</summary>
public sealed class DutyFreeCharacterBoughtItemCharactersController : ABaseController, ICharacterController
{
    const string Steps = "shagi";

    /// <summary>By their numbers in <see cref="FamilyEnum"/>.</summary>
    public required ACharacter[] _listOfFamily;
    public required ACharacter[] _listOfPassers;
    public required Node plane;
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

    /// <summary>
    /// They wave to the plane in the left window and turn after it. The little brother races it to the right window, and
    /// when it comes out from behind the shop they jump for joy.
    /// </summary>
    public void WatchPlane()
    {
        foreach (var member in _listOfFamily) Run(WatchPlane(member));
    }

    IEnumerator WatchPlane(ACharacter who)
    {
        const float leftWindow = -10.5f, rightWindow = 5;
        who.Node.Turn = 180;
        yield return Wait.Until(() => plane.Place.X > leftWindow);
        yield return Chance.Range(0, 0.4f);
        yield return who.Do(AnimatorState.hi);
        who.Play(AnimatorState.Idle1);
        yield return Wait.Until(() => plane.Place.X > who.Node.Place.X);
        who.Node.Turn = 0;
        if (who is Loffa) yield break;      // she tells whose plane it is
        if (who is Kavuk)
        {
            who.ChangeStateBehaviour(StateEnum.JOY_RUN_STATE);
            who.MoveX(1.2f, rightWindow);
        }
        yield return Wait.Until(() => plane.Place.X > rightWindow);
        who.Play(who.GetHappyAnimatorState());
    }

    public IEnumerator ProcessOfTalkingLeoAndGiraffe() => HallFilm.ChatRoutine(_listOfPassers, AnimatorState.idel_sit_talk, AnimatorState.idel_sit, 5, 5);

    public float MoveLoffaToTheEndOnHall()
    {
        AudioController.PlaySound(Steps, loop: true);
        foreach (var child in new[] { FamilyEnum.LOFFA, FamilyEnum.KAVUK }) Run(GetCharacter(child).PlayLaughRoutine(Chance.Range(0, 0.5f)));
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
