namespace XXX;

/// <summary>The dust over a picture that is rubbed clean.</summary>
public sealed class MaskCamera : ScratchReveal
{
    /// <summary>The one in the scene, wherever it is.</summary>
    public static MaskCamera? Instance => World.Current.Scenes.Active.All<MaskCamera>(alsoInactive: true).FirstOrDefault();
}

/// <summary>A dusty picture: the child rubs until it shines. Beside it an <see cref="InputManager"/> and the dust are all it takes.</summary>
public sealed class Cleaning : Component
{
    const float clean = 0.95f;

    static readonly PerRun<int> partForLoad = new();

    /// <summary>It shines; what follows may begin.</summary>
    public bool finish { get; private set; }

    /// <summary>The next picture counts so many more levels as open.</summary>
    public static void f_SetLoadParams(int n) => partForLoad.Value = n;

    protected override void OnStart()
    {
        InputManager.Instance!.Init();
        Init();
    }

    public void Init()
    {
        var mask = MaskCamera.Instance!;
        mask.Init();
        mask.SetPercentToShow(clean);
        mask.isCleared = finish = false;
        if (partForLoad.Value == 0) return;
        var saved = World.Current.Saved;
        saved.Set("CleaningLevelsOpen", saved.GetInt("CleaningLevelsOpen") + partForLoad.Value);
        partForLoad.Value = 0;
    }

    protected override void OnUpdate()
    {
        if (World.Current.Input.Pressed(Key.Escape)) SceneLoader.SwitchToScene(Scenes.MainMenu);
        InputManager.Instance!.Process();
        if (finish) return;
        var mask = MaskCamera.Instance!;
        if (mask.IsImageShown) Animating();
        else mask.Process();
    }

    /// <summary>A movement may end the rubbing, too.</summary>
    public void Animating() => finish = true;
    public void Release() => MaskCamera.Instance?.Release();
}
