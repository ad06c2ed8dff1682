using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;
using AirportNew.ParametersBetweenScenesManager;

namespace AirportNew.CommonForDutyFreeAbstractClasses
{
    /// <summary>Leads a scene of the older visit: its story is a chain of steps, and what people say are dialogs.</summary>
    public abstract class ADutyFreeLevelController : ABaseLevelController
    {
        protected AChainOfFunctions? _chainOfFunct;
        public required IDialogController _dialogController;

        protected IEnumerator StartLevelActions()
        {
            yield return _chainOfFunct?.Play();
            _chainOfFunct = null;
        }
    }
}

namespace AirportNew.DutyFreeGoToShop
{
    static class Visit
    {
        /// <summary>Whose turn it is. A shop that was opened without a visit begins one.</summary>
        public static ParametrsBetweenDutyFreeAndDutyFreeMiniGame GetVisit(this IParametersBetweenScenesManager manager) =>
            manager.DeSerializeFromMemory() as ParametrsBetweenDutyFreeAndDutyFreeMiniGame ?? ParametrsBetweenDutyFreeAndDutyFreeMiniGame.First();
    }
}
