using Airport;
using Engine;
using ZUB;

namespace Assets.Game._Airport_New.Scripts._Munto;

/// <summary>Prepares what a game needs before the hub opens it: its second-visit flags are cleared.</summary>
public sealed class ParametersLoader : Component
{
    static readonly string[] secondVisits =
    [
        Fleximo4Parameters.SM_SCENE_ENTERED_SECOND_TIME, Fleximo4Parameters.PREFLIGHT_SCENE_ENTERED_SECOND_TIME,
        Fleximo4Parameters.IS_SECURITY_SECOND_SCENE, Fleximo4Parameters.IS_PREFLIGHT_INSPECTION_SECOND_SCENE,
    ];

    // whoever is on the field has left those games, perhaps by closing the window in the middle
    protected override void OnStart() { foreach (string key in secondVisits) World.Current.Saved.Set(key, 0); }

    public void SetParameters(Scenes scene)
    {
        foreach (string key in GameCard.Of(scene)?.FreshKeys ?? []) World.Current.Saved.Set(key, 0);
    }
}
