using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.SoundManager;

namespace AirportNew.DutyFreeGoToShop;

public sealed class DutyFreeDialogController : ADialogController<DialogsDutyFreeEnum>
{
    public required ACharacter _loffa;
    public required EyesAdjuster LoffaAdjuster;

    protected override void SetDialogsInContainer() =>
        _dialogContainer[DialogsDutyFreeEnum.START_DIALOG_ABOUT_SOUVENIRS] = new LoffaStartDialog(_soundManager, _loffa, LoffaAdjuster);
}

/// <summary>Loffa tells the child about the shop.</summary>
public sealed class LoffaStartDialog(ISoundManager soundManager, ACharacter loffa, EyesAdjuster eyes) : ATalk(soundManager, loffa, 0.6f, "hp-10")
{
    /// <summary>As long as she is heard: then the shop may open.</summary>
    public override float GetTimeOfDialog() => _soundManager.GetLengthOfSoundItem(lines[0]);

    protected override void FillListOfDialogs()
    {
        AddFunction(DutyFreeDescribe);
        AddFunction(EndTalk);
    }

    float DutyFreeDescribe()
    {
        if (Camera.Main is { } child) eyes.SetTarget(child.Node);
        eyes.LookAtStart();
        return Talk(lines[0]);
    }
}
