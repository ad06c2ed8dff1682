using ZUB.SceneManagement;

namespace ZUB;

/// <summary>
/// An invisible spot that leads to the developers' menu: six taps within eight seconds, or F1, and then the code of the
/// project's settings. Without a code the menu stays shut.
/// </summary>
public sealed class HiddenInformation : Component, IClick
{
    public const string MenuScene = "HiddenMenu";
    const int taps = 6;
    const float seconds = 8;

    static readonly PerRun<(string Scene, ContentSet Set)?> left = new();
    static readonly PerRun<bool> opened = new();
    static readonly PerRun<Action<Node>?> createGUI = new();
    static readonly PerRun<SafeEvent<Action>?> dataCleared = new();

    /// <summary>The menu was open at least once in this run.</summary>
    public static bool isOpened { get => opened.Value; internal set => opened.Value = value; }

    /// <summary>Adds lines to the values of the menu, for code that cannot mark a method.</summary>
    public static event Action<Node> onCreateGUI
    {
        add => createGUI.Value += value;
        remove => createGUI.Value -= value;
    }

    /// <summary>All saved values were cleared: what is kept in other places must go, too.</summary>
    public static event Action OnDataCleared
    {
        add => dataCleared.Value += value;
        remove => dataCleared.Value -= value;
    }

    /// <summary>Taps are ignored while it is off.</summary>
    public bool active = true;
    public int clicksInRow { get; private set; }

    /// <summary>Where the menu leads back to.</summary>
    internal static (string Scene, ContentSet Set) Left => left.Value ?? (SceneLoaderBase.first_scene, ContentSet.Newest);

    public void OnClick(Touch touch)
    {
        if (!active || SceneLoaderBase.IsLoadingLevel()) return;
        if (++clicksInRow == 1) After(seconds, ClearCountClicks, real: true);
        if (clicksInRow < taps) return;
        Cancel(ClearCountClicks);
        ClearCountClicks();
        ShowAccessWindow();
    }

    public void ClearCountClicks() => clicksInRow = 0;

    protected override void OnUpdate()
    {
        if (active && World.Current.Input.Pressed(Key.F1)) ShowAccessWindow();
    }

    internal static void AddLines(Node values)
    {
        try { createGUI.Value?.Invoke(values); }
        catch (Exception e) { Log.Error("Lines of the developers' menu", e); }
    }

    internal static void RaiseDataCleared() => dataCleared.Value?.Invoke();

    /// <summary>Leaves the scene and asks for the code.</summary>
    public static void ShowAccessWindow()
    {
        if (ZUBSettings.settings.hidden_menu_code == "" || SceneLoaderBase.IsLoadingLevel()) return;
        string scene = SceneLoaderBase.GetCurrentSceneName();
        if (scene != MenuScene) left.Value = (scene, SceneBook.CurrentSet);
        SceneLoaderBase.SwitchToScene(MenuScene, 0);
    }
}
