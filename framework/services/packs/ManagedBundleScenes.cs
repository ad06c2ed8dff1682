/*
 * Joins a pack to the changes of scene: InitDependentLogic loads it if all scenes need it, or else
 * enters it among the offers, and TryShow then loads or unloads it by the target scene.
 */
using ZUB.SceneManagement;

namespace ZUB.AssetBundles;

/// <summary>A pack that certain scenes need comes and goes with them. It stands among the offers, but shows nothing.</summary>
public sealed partial class ManagedBundle : ISceneOffer
{
    public int priority => 500;
    public bool IsValid() => true;
    public bool IsEmpty() => dependentAllScenes || dependentScenesArray.Length == 0;
    public IReadOnlyCollection<string> ScenesList() => dependentScenesArray;
    public string OfferScene() => name;

    public OfferReply TryShow(string current_scene, string target_scene)
    {
        if (current_scene == target_scene) return OfferReply.Skipped;
        bool needed = dependentScenesArray.Contains(target_scene);
        if (isLoaded && unloadOnOtherScenes && !needed) Unload();
        else if (!isLoaded && needed) LoadForNextScene();
        return OfferReply.Skipped;
    }

    internal void InitDependentLogic()
    {
        if (dependentAllScenes) LoadForNextScene();
        else if (!IsEmpty())
        {
            SceneLoaderBase.AddOffer(this);
            if (dependentScenesArray.Contains(SceneLoaderBase.GetTargetSceneName())) LoadForNextScene();
        }
    }

    /// <summary>
    /// A pack that leaves with its scenes needs only to lie in the cache, so once cached it is not
    /// prepared; one that stays is prepared until it is loaded.
    /// </summary>
    internal bool IsNeedPrepareLoad() =>
        !dependentAllScenes && awakePrepare && !isLoaded && (!unloadOnOtherScenes || IsEmpty() || !IsCached());
}
