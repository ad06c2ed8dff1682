using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonForDutyFreeAbstractClasses;
using AirportNew.SoundManager;
using Engine;

namespace AirportNew.DutyFreeGoToShop;

public sealed class DutyFreeDialogController : ADialogController<DialogsDutyFreeEnum>
{
    public required ACharacter _loffa;
    public required EyesAdjuster LoffaAdjuster;

    protected override void SetDialogsInContainer() =>
        _dialogContainer[DialogsDutyFreeEnum.START_DIALOG_ABOUT_SOUVENIRS] = new LoffaStartDialog(_soundManager, _loffa, LoffaAdjuster);
}

/// <summary>Loffa tells the child about the shop. Its length is known as far as it has been said.</summary>
public sealed class LoffaStartDialog : ATalk
{
    readonly EyesAdjuster eyes;

    public LoffaStartDialog(ISoundManager soundManager, ACharacter loffa, EyesAdjuster eyes) : base(soundManager, loffa, 0.6f)
    {
        this.eyes = eyes;
        FillListOfDialogs();
    }

    protected override void FillListOfDialogs()
    {
        AddFunction(DutyFreeDescribe);
        AddFunction(EndOfLoffasSpeachAndChagneState);
    }

    float DutyFreeDescribe()
    {
        if (Camera.Main is { } child) eyes.SetTarget(child.Node);
        eyes.LookAtStart();
        float seconds = Talk("hp-10");
        _time += seconds;
        return seconds;
    }

    float EndOfLoffasSpeachAndChagneState()
    {
        _time += _offset.GetOffset();
        return EndTalk();
    }
}
