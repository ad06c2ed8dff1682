using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonForDutyFreeAbstractClasses;
using AirportNew.SoundManager;

namespace AirportNew.DutyFreeCharacterBoughtItem;

public sealed class DutyFreeCharacterBoughtItemDialogController : ADialogController<DutyFreeCharacterBoughtItemEnum>
{
    public required ACharacter _loffa;

    protected override void SetDialogsInContainer() =>
        _dialogContainer[DutyFreeCharacterBoughtItemEnum.DIALOG_ABOUT_FLY_AT_PLANE] = new FinalDialogInDutyFree(_soundManager, _loffa);
}

/// <summary>The plane is announced, and Loffa knows that it is theirs.</summary>
public sealed class FinalDialogInDutyFree : ATalk
{
    const string announcement = "dsp-1", answer = "hp-44";

    public FinalDialogInDutyFree(ISoundManager soundManager, ACharacter loffa) : base(soundManager, loffa, 0.4f)
    {
        _time = soundManager.GetLengthOfSoundItem(announcement) + soundManager.GetLengthOfSoundItem(answer) + 2 * _offset.GetOffset();
        FillListOfDialogs();
    }

    protected override void FillListOfDialogs()
    {
        AddFunction(PlanePrepateToFly);
        AddFunction(ItOutPlaneLoffa);
        AddFunction(EndTalk);
    }

    float PlanePrepateToFly() => _soundManager.PlayVoice(announcement) + _offset.GetOffset();
    float ItOutPlaneLoffa() => Talk(answer);
}
