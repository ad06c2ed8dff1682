namespace ZUB.SceneManagement;

/// <summary>First takes the old scene away, then loads the new one: for scenes that are too big to meet.</summary>
public sealed class TransitionViaEmpty(string scene, float duration) : TransitionHandler(scene, duration)
{
    string current_scene = "";

    protected override void PrepareTransition()
    {
        Cover(() =>
        {
            EndPause();
            ScreenObscured();
            if (visible_loading_ui) ServiceFade.ShowLoadingUI();
            SceneLoaderBase.ChangeLoadProgress(0.01f);
            current_scene = SceneLoaderBase.GetCurrentSceneName();
            RoutineHandler.Start(LoadEmpty());
        });
    }

    IEnumerator LoadEmpty()
    {
        var scenes = World.Current.Scenes;
        var old = scenes.Active;
        scenes.SetActive(scenes.CreateEmpty(SceneLoaderBase.none_scene));
        scenes.Unload(old);
        yield return Wait.Until(() => !old.IsLoaded);
        SceneLoaderBase.ChangeLoadProgress(0.5f);
        // an ad is shown over the empty scene
        if (CheckAllOffers(current_scene) == OfferReply.ShowWithAds) ServiceFade.SetAlpha(0);
    }

    protected override IEnumerator LoadAction()
    {
        ServiceFade.SetAlpha(1);
        double start = Time.RealNow;
        if (handle_loadables) yield return Loadables();
        yield return LoadTarget(start, p => p * 0.5f + 0.6f);
    }
}
