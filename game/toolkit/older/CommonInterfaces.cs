using AirportNew.AirportEnums;
using AirportNew.AirportEnums.States;
using AirportNew.CommonAbstractClasses;
using AirportNew.SoundManager;
using AirportNew.TypeOfDialogEnumContainer;

namespace AirportNew.TypeOfDialogEnumContainer
{
    /// <summary>Tells a dialog controller what to say: a small record of each game.</summary>
    public interface ITypeOfDialogEnumContainer;
}

namespace AirportNew.TypeOfActionsEnumContainer
{
    /// <summary>Names an action of an <see cref="AIntermediary"/>: a small record of each game.</summary>
    public interface ITypeOfActionsEnumContainer;
}

namespace AirportNew.CommonInterfaces
{
    // By these the controllers of a scene know each other.

    public interface IAwakable { void OnAwake(); }
    public interface IStartable { void OnStart(); }

    public interface ICloudController { void StartMoveClouds(); }
    public interface ILoadLevelController { void LoadNextLevel(); }
    public interface ITransitional { void MakeTransition(); }

    public interface IDialog { float GetTimeOfDialog(); void SetDialogToInitialState(); }
    public interface IDialogController { void SetSoundManager(ISoundManager soundManager); float StartDialog(ITypeOfDialogEnumContainer dialog); }

    public interface IInteractingElement { void SetCloudToHandle(AInteractingElement item); }
    public interface IPromptsHandler : IInteractingElement { void StartShowPrompts(); void StopShowPrompts(); }
    public interface IHinting { void StartShowPromptsInLevel(); void StopShowPromptsInLevel(); }

    public interface ITypeOfGameSettable { void SetIsTwoPlusChosen(bool detector); }
    public interface ISaveParamsHandler { void SaveBetweenScenesParams(); }
    public interface IColorSettable { void SetColor(ColorsEnum color); }
    public interface IColorReturnable { ColorsEnum GetColor(); }
    public interface ISettableItem { void SetItem(); }

    public interface IStateChangable { void ChangeStateBehaviour(StateEnum state); }
    public interface IMovable
    {
        void Move(float time, Vector3 target, Action? arrived = null);
        void MoveX(float time, float targetX, Action? arrived = null);
    }
}
