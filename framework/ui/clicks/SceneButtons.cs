namespace ZUB.SceneManagement;

/// <summary>A tap opens a scene.</summary>
public class GoToSceneButton : PointerClickBase
{
    [SceneName] public string safeTarget = "";
    public bool resetGameMode;
    public Scenes target;

    public override void Click(Touch eventData)
    {
        if (SceneLoaderBase.IsLoadingLevel()) return;       // two clicks can come within one frame
        if (resetGameMode) AnalyticsManager.game_mode = 0;
        SceneLoaderBase.SwitchToScene(safeTarget.Length > 0 ? safeTarget : target.ToString());
    }
}

/// <summary>Escape, or a button, goes back to a scene. While a card is open Escape belongs to the card.</summary>
public sealed class SwitchBackToScene : Component
{
    [SceneName] public string sceneName = "";
    public Scenes target_scene;

    protected override void OnEnable() => KeyListener.AddKey(Key.Escape, ProcessKey);
    protected override void OnDisable() => KeyListener.OnKeyPressed -= ProcessKey;

    public void ProcessKey(Key key)
    {
        if (key == Key.Escape && !WarningPanel.IsShown && !OrderedViewsManager.IsCardSeen) Action();
    }

    public void Action() => SceneLoaderBase.SwitchToScene(sceneName.Length > 0 ? sceneName : target_scene.ToString());
}
