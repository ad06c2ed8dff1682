namespace ZUB.SceneManagement;

/// <summary>The usual change: behind the closed curtain the new scene takes the place of the old one.</summary>
public sealed class TransitionHandlerMain(string scene, float duration) : TransitionHandler(scene, duration)
{
    protected override void PrepareTransition()
    {
        SceneBook.ReadAhead(target_scene);
        Cover(ChangeScene);
    }

    void ChangeScene()
    {
        EndPause();
        ScreenObscured();
        CheckAllOffers(SceneLoaderBase.GetCurrentSceneName());
    }

    protected override IEnumerator LoadAction()
    {
        if (visible_loading_ui) ServiceFade.ShowLoadingUI();
        SceneLoaderBase.ChangeLoadProgress(0.01f);
        double start = Time.RealNow;
        if (handle_loadables) yield return Loadables();
        yield return LoadTarget(start, p => p + 0.05f);
    }
}
