using AirportNew.AirportEnums.States;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.SoundManager;

namespace AirportNew.CommonForDutyFreeAbstractClasses;

/// <summary>A dialog in which somebody talks and then stands still for a moment.</summary>
public abstract class ATalk : ADialog
{
    protected readonly ACharacter _speaker;

    protected ATalk(ISoundManager soundManager, ACharacter speaker, float pause) : base(soundManager)
    {
        _speaker = speaker;
        _offset.SetOffset(pause);
    }

    protected float Talk(string line)
    {
        _speaker.ChangeStateBehaviour(StateEnum.IDLE_TALK_STATE);
        return _soundManager.PlayVoice(line);
    }

    protected float EndTalk()
    {
        _speaker.ChangeStateBehaviour(StateEnum.IDLE_STATE);
        return _offset.GetOffset();
    }
}
