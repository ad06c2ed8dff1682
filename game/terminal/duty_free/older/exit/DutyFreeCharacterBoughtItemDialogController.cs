using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.SoundManager;

namespace AirportNew.DutyFreeCharacterBoughtItem;

public sealed class DutyFreeCharacterBoughtItemDialogController : ADialogController<DutyFreeCharacterBoughtItemEnum>
{
    public required ACharacter _loffa;

    protected override void SetDialogsInContainer() =>
        _dialogContainer[DutyFreeCharacterBoughtItemEnum.DIALOG_ABOUT_FLY_AT_PLANE] = new FinalDialogInDutyFree(_soundManager, _loffa);
}

/// <summary>The plane is announced, and Loffa knows that it is theirs.</summary>
public sealed class FinalDialogInDutyFree(ISoundManager soundManager, ACharacter loffa) : ATalk(soundManager, loffa, 0.4f, "dsp-1", "hp-44")
{
    public override float GetTimeOfDialog() => base.GetTimeOfDialog() + _offset.GetOffset();

    protected override void FillListOfDialogs()
    {
        AddFunction(PlanePrepateToFly);
        AddFunction(ItOutPlaneLoffa);
        AddFunction(EndTalk);
    }

    float PlanePrepateToFly() => _soundManager.PlayVoice(lines[0]) + _offset.GetOffset();
    float ItOutPlaneLoffa() => Talk(lines[1]);
}
