using AirportNew.AirportEnums.States;
using AirportNew.Character;
using AirportNew.SoundManager;

namespace AirportNew.CommonAbstractClasses;

/// <summary>Somebody says lines, one after another, and then stands still for a moment.</summary>
public abstract class ATalk : ADialog
{
    protected readonly ACharacter _speaker;
    protected readonly string[] lines;

    protected ATalk(ISoundManager soundManager, ACharacter speaker, float pause, params string[] lines) : base(soundManager)
    {
        (_speaker, this.lines) = (speaker, lines);
        _offset.SetOffset(pause);
        FillListOfDialogs();
    }

    public override float GetTimeOfDialog() => lines.Sum(_soundManager.GetLengthOfSoundItem) + _offset.GetOffset();

    protected override void FillListOfDialogs()
    {
        for (int i = 0; i < lines.Length; i++)
        {
            int line = i;       // it may still be exchanged
            AddFunction(() => Talk(lines[line]));
        }
        AddFunction(EndTalk);
    }

    /// <summary>A line that is just being said is not begun again.</summary>
    protected float Talk(string line)
    {
        _speaker.ChangeStateBehaviour(StateEnum.IDLE_TALK_STATE);
        return AudioController.IsSoundPlaying(line) ? AudioController.PlayVoice(line).TimeLeft() : _soundManager.PlayVoice(line);
    }

    protected float EndTalk()
    {
        _speaker.ChangeStateBehaviour(StateEnum.IDLE_STATE);
        return _offset.GetOffset();
    }
}
