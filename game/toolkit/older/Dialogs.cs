using AirportNew.CommonInterfaces;
using AirportNew.PrimitiveTypesInWrappers.Airport;
using AirportNew.SoundManager;
using AirportNew.TypeOfDialogEnumContainer;

namespace AirportNew.CommonAbstractClasses;

/// <summary>What somebody says, as a chain: each link says a line and answers how long it takes.</summary>
public abstract class ADialog(ISoundManager soundManager) : AChainOfFunctions, IDialog
{
    protected readonly ISoundManager _soundManager = soundManager;
    /// <summary>The silence after the last line.</summary>
    protected readonly Offset _offset = new();
    protected float _time;

    public virtual float GetTimeOfDialog() => _time;
    protected abstract void FillListOfDialogs();
    public virtual void SetDialogToInitialState() => SetLinkOfChainToStart();
}

/// <summary>Plays the dialogs of a scene, one at a time: a new one cuts off the one before.</summary>
public abstract class ADialogController : ABaseController, IDialogController
{
    protected ISoundManager _soundManager = SoundManager.SoundManager.Instance;
    protected ADialog? _dialog;
    bool hasDialogs;

    public void SetSoundManager(ISoundManager soundManager) => _soundManager = soundManager;
    /// <summary>Somebody speaks, or takes breath between two lines.</summary>
    public bool IsTalking => _dialog != null;

    /// <summary>Before the first one is played: by then everybody knows who speaks, and of what.</summary>
    protected abstract void SetDialogsInContainer();
    protected abstract ADialog GetDialog(ITypeOfDialogEnumContainer dialog);

    /// <returns>Its seconds.</returns>
    public virtual float StartDialog(ITypeOfDialogEnumContainer dialog)
    {
        StopRoutines();
        if (!hasDialogs) SetDialogsInContainer();
        hasDialogs = true;
        var begun = _dialog = GetDialog(dialog);
        Run(DialogRoutine(begun));
        return begun.GetTimeOfDialog();
    }

    IEnumerator DialogRoutine(ADialog dialog)
    {
        yield return dialog.Play();
        dialog.SetDialogToInitialState();
        _dialog = null;
    }
}
