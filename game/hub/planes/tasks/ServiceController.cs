using Airport.VehicleService;

namespace Airport;

/// <summary>A button of a plane that opens a game in which the child looks after this plane.</summary>
public sealed partial class ServiceController : Component
{
    /// <summary>These ask for new paint where the others ask for a repair.</summary>
    static readonly int[] repainted = [3, 7, 9];

    public required Scenes GoToScenes;

    PlaneMap plane => Node.GetAbove<PlaneMap>()!;

    public bool IsOffered => SceneBook.IsBuilt(GoToScenes) && GoToScenes switch
    {
        Scenes.Painting => repainted.Contains(plane.idPlane),
        Scenes.Workshop => !repainted.Contains(plane.idPlane),
        _ => true,
    };

    protected override void OnEnable() => Node.Need<UIPlaneButton>().OnClick.Add(this, PlayGames);
    protected override void OnDisable() => Node.Need<UIPlaneButton>().OnClick.Remove(PlayGames);

    public void PlayGames()
    {
        if (SceneLoader.IsLoadingLevel()) return;
        SentPlane.Id = plane.idPlane;      // the game reads it, and marks this plane as served
        PlaneManager.instance?.SavePlanes();
        SceneLoader.SwitchToScene(GoToScenes);
    }
}
