using AirportNew.CommonInterfaces;
using AirportNew.ParametersBetweenScenesManager;
using AirportNew.SoundManager;
using AirportNew.TypeOfActionsEnumContainer;

namespace AirportNew.CommonAbstractClasses;

/// <summary>Leads one thing of a scene: its people, its seats, its clouds. What it needs is <c>required</c>, so nothing is left to check.</summary>
public abstract class ABaseController : Component;

/// <summary>Leads the whole scene: wires the other controllers and plays the level as chains.</summary>
public abstract class ABaseLevelController : Component
{
    protected readonly ISoundManager _soundManager = SoundManager.SoundManager.Instance;
    protected readonly IParametersBetweenScenesManager _parametersBetweenScenesManager = ParametersBetweenScenesManager.ParametersBetweenScenesManager.Instance;
    /// <summary>Leads on when the level is over.</summary>
    public ILoadLevelController? _loadLevelController;

    protected override void OnWake() => ExtractInputBetweenScenesParams();

    /// <summary>Takes what the scene before has told. Nobody after this scene finds it any more.</summary>
    protected virtual void ExtractInputBetweenScenesParams() => _parametersBetweenScenesManager.ClearMemory();
}

/// <summary>Ends a scene: a chain that is played once, and leads on.</summary>
public abstract class ABaseLoadNextLevelController : ABaseController, ILoadLevelController
{
    protected bool _isTwoPlusChosen;
    protected ITransitional? _transitional;
    protected AChainOfFunctions? _chainOfFunct;

    protected override void OnWake() => InitAndFillChainOfFunctions();
    protected virtual void InitAndFillChainOfFunctions() => _chainOfFunct = new(LoadingNextLevelLogic);

    /// <summary>Switches the scene.</summary>
    protected abstract float LoadingNextLevelLogic();

    public void SetTypeOfGame(bool detector) => _isTwoPlusChosen = detector;

    /// <summary>Whoever asks again changes nothing.</summary>
    public virtual void LoadNextLevel()
    {
        if (_chainOfFunct is not { } chain) return;
        _chainOfFunct = null;
        Run(chain.Play());
    }
}

public abstract class ABaseCloudController : ABaseController, ICloudController
{
    public required Node[] _listOfClouds;
    protected Vector3 _targetPositionOfCloud;

    public abstract void StartMoveClouds();
}

public abstract class ABasePromptsController : ABaseController, ITypeOfGameSettable
{
    protected bool _isTwoPlusChosen;
    public virtual void SetIsTwoPlusChosen(bool detector) => _isTwoPlusChosen = detector;
}

/// <summary>Lets one thing pulse between its own size and another one.</summary>
public abstract class ABasePromptsHandler : IPromptsHandler
{
    protected AInteractingElement? _item;
    protected Tween? _tweener;
    protected Vector2 _originalScale, endScaleValue;

    public virtual void SetCloudToHandle(AInteractingElement item) => (_item, _originalScale) = (item, item.Node.Scale);
    public abstract void StartShowPrompts();
    public abstract void StopShowPrompts();
}

/// <summary>Lets controllers do things of each other that they do not know.</summary>
public class AIntermediary
{
    readonly Dictionary<ITypeOfActionsEnumContainer, Action> _actionsContainer = [];

    public void SetAction(ITypeOfActionsEnumContainer name, Action action) => _actionsContainer.Add(name, action);
    public void InvokeLoadLevelAndOtherActions(ITypeOfActionsEnumContainer name) => _actionsContainer[name]();
}

/// <summary>Hands something on to the next scene.</summary>
public abstract class ASaveParamsHandler(IParametersBetweenScenesManager saveManager, bool isTwoPlusChosen) : ISaveParamsHandler
{
    protected readonly IParametersBetweenScenesManager _saveManager = saveManager;
    protected readonly bool _isTwoPlusChosen = isTwoPlusChosen;

    public abstract void SaveBetweenScenesParams();
}
