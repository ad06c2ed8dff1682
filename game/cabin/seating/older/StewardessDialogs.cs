using Airport.Cabin;
using AirportNew.AirportEnums;
using AirportNew.AirportEnums.States;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.SoundManager;

namespace Airport.Seating;

/// <summary>Lines of the stewardess, one after another. She talks with her hands as long as she is heard.</summary>
public abstract class AStewardessDialog : ADialog
{
    readonly ACharacter _stewardess;
    protected readonly string[] lines;

    protected AStewardessDialog(ISoundManager soundManager, ACharacter stewardess, params string[] lines) : base(soundManager)
    {
        (_stewardess, this.lines) = (stewardess, lines);
        _offset.SetOffset(0.5f);
        FillListOfDialogs();
    }

    public sealed override float GetTimeOfDialog() => lines.Sum(_soundManager.GetLengthOfSoundItem) + _offset.GetOffset();

    protected sealed override void FillListOfDialogs()
    {
        for (int i = 0; i < lines.Length; i++)
        {
            int line = i;
            AddFunction(() => Say(lines[line]));
        }
        AddFunction(EndOfStewardessSpeachAndChagneState);
    }

    float Say(string line)
    {
        _stewardess.ChangeStateBehaviour(StateEnum.IDLE_TALK_STATE);
        return _soundManager.PlayVoice(line);
    }

    float EndOfStewardessSpeachAndChagneState()
    {
        _stewardess.ChangeStateBehaviour(StateEnum.IDLE_STATE);
        return _offset.GetOffset();
    }
}

/// <summary>For all who board.</summary>
public sealed class StewardessGoAndTakePlaceDialogFull(ISoundManager soundManager, ACharacter stewardess) : AStewardessDialog(soundManager, stewardess, "sds-1");

/// <summary>For the one at the door: names the colour of the ticket.</summary>
public sealed class StewardessGoAndTakePlaceDialogShort(ISoundManager soundManager, ACharacter stewardess) : AStewardessDialog(soundManager, stewardess, "sds-2", "sds-4")
{
    public void SetInfoAboutTicketColor(ColorsEnum color) => lines[1] = color switch
    {
        ColorsEnum.BLACK => "sds-10",
        ColorsEnum.GRAY => "sds-12",
        _ => color.Seen().Line(),
    };
}

public sealed class StewardessNotYourPlaceDialog(ISoundManager soundManager, ACharacter stewardess) : AStewardessDialog(soundManager, stewardess, "sds-13");
public sealed class StewardessCameToCabinDialog(ISoundManager soundManager, ACharacter stewardess) : AStewardessDialog(soundManager, stewardess, "sds-14");
public sealed class StewardessAllPassengersOnPlaceDialog(ISoundManager soundManager, ACharacter stewardess) : AStewardessDialog(soundManager, stewardess, "sds-15");
public sealed class StewardessBagsNotAllrightDialog(ISoundManager soundManager, ACharacter stewardess) : AStewardessDialog(soundManager, stewardess, "sds-16");
