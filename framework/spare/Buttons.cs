namespace ZUB;

/// <summary>Opens a web page.</summary>
public sealed class OpenURL : PointerClickBase
{
    public string URL = "", overrideForIOS = "";

    public override void Click(Touch eventData) =>
        GrownUps.Open(Utils.GetTargetPlatform() == SystemKind.IPhone && overrideForIOS.Length > 0 ? overrideForIOS : URL);
}

/// <summary>Updates come with a new version of the program, so its button is never seen.</summary>
public sealed class UpdateAppButton : Component
{
    protected override void OnWake() => Node.On = false;
}

public sealed class PauseToggleButton : ButtonClickHandler
{
    protected override void OnButtonClick() => PauseManager.TogglePause();
}
