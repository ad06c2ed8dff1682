namespace Airport.FamilyXray;

/// <summary>Begins the visit: a melody, and after a moment Loffa explains.</summary>
public sealed class XrayController : Component
{
    protected override void OnStart()
    {
        GameProgress.Begin(FamilyXrayScene.Card);
        var saved = World.Current.Saved;
        if (saved.GetInt("FirstGame") == 1) saved.Set("FirstGame", 2);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        After(1, () => PersonController.instance?.WumpoStartTalke());
    }
}
