namespace AirPortNew.DeveloperScene;

/// <summary>How the older boarding shows which seat is meant: the cloud swells, the ticket in it, or the ticket goes round in an eight.</summary>
public enum TypeOfPrompt { CLOUD_SCALE, TICKET_SCALE, TICKET_PATH }

/// <summary>Opens the older boarding to try out its hints.</summary>
public sealed class ForTovikLoader : Component
{
    static readonly PerRun<TypeOfPrompt> prompt = new();
    public static TypeOfPrompt CRUTCH_TMP => prompt.Value;

    public required Dropdown drop;

    protected override void OnWake()
    {
        drop.Options = ["Облако скейл", "Билет скейл", "Белет восьмерка"];
        drop.Value = (int)CRUTCH_TMP;
        drop.Changed.Add(this, chosen => prompt.Value = (TypeOfPrompt)chosen);
    }

    public void ClickTwoPlus()
    {
        SceneBook.Choose(nameof(Scenes.PassengerSeatingMiniGame), ContentSet.Cabin);
        SceneLoader.SwitchToScene(Scenes.PassengerSeatingMiniGame);
        Node.On = false;
    }

    public void Exit() => World.Current.Quit();
}
