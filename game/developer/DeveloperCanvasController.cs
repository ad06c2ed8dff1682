using AirportNew.GamesInsidePlane.SecurityMeasures;
using Manager = AirportNew.ParametersBetweenScenesManager.ParametersBetweenScenesManager;

namespace AirPortNew.DeveloperScene;

/// <summary>Opens any scene by its name, without a curtain and whatever else comes with it.</summary>
public sealed class DeveloperCanvasController : Component
{
    public required Dropdown drop;

    protected override void OnWake()
    {
        drop.Options = [.. Enum.GetNames<Scenes>()];
        drop.Value = 0;
    }

    public void ClickCommonSceneButton()
    {
        string scene = drop.Options[drop.Value];
        if (scene == nameof(Scenes.PassengerSeatingMiniGame)) Manager.Instance.SerializeInMemory(new ParamsBetween_PassSeat_And_SecMeas([], [], isTwoPlusChosen: true));
        World.Current.Scenes.Load(scene);
    }
}
