using AirportNew.DutyFreeGoToShop;
using AirportNew.ParametersBetweenScenesManager;

namespace Assets.Game._Airport_New.Scripts._Munto;

/// <summary>Whoever leaves the hub may go to the shop: Loffa is the first to come in there.</summary>
public sealed class Fleximo4ParametersBetweenScenes : Component
{
    IParametersBetweenScenesManager _parametersBetweenScenesManager = ParametersBetweenScenesManager.Instance;

    public void Constructor(IParametersBetweenScenesManager manager) => _parametersBetweenScenesManager = manager;

    protected override void OnDestroy() => SetExportParametersForNextScene();

    public void SetExportParametersForNextScene() => _parametersBetweenScenesManager.SerializeInMemory(ParametrsBetweenDutyFreeAndDutyFreeMiniGame.First());
}
