/*
 * Shows the family and the logo, then runs a timed chain to the ticket hall. Logo1 polls
 * CharacterManager1 until the family is made, waits, darkens the screen and raises "LoadMenu".
 * ProgressBarForLoading1 listens for that event, fills its bar and opens the hall when it is full.
 * The two components know each other only through the event name, so it must stay the same in
 * both.
 */
using Airport.Title;
using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>The family under the name of the game. It darkens, then the loading bar leads to the ticket hall.</summary>
[SceneContent(Scenes.ClassicLogo, Set = ContentSet.Classic, Folder = "classic/trip_clips")]
sealed class LogoScene : ClassicScene
{
    protected override void BuildGame()
    {
        CharacterManager1.CreateAllFamily();        // a finished ticket hall has sent it away
        Picture("game/hub/title/art/hall");
        var logo = Place("logo", 0, 2.2f);
        logo.Size = 1.1f;
        var sheet = Place("name", parent: logo);
        sheet.Add(new Canvas { InWorld = true });
        // Order 31 puts the words just above the sign, which has 30.
        var words = sheet.AddFrame("words", 560, 210, 0, -5).Add(new Label("", new() { Size = 140, Title = true, BestFit = true, Colour = new(0xFFFF6B5E) }) { Order = 31 });
        logo.Add(new GameLogo { sign = logo.Add(new Sprite { Order = 30 }), words = words });
        ClassicPeople.Add<WumpoPapa1>(Place("WumpoPapa", -3.6f, -3.9f), "father", 20);
        ClassicPeople.Add<WumpoMama1>(Place("WumpoMama", -1.4f, -4), "mother", 21);
        ClassicPeople.Add<Loffa1>(Place("Loffa", 0.9f, -4.1f), "loffa", 22);
        ClassicPeople.Add<Kavuk1>(Place("Kavuk", 2.7f, -4.1f), "kavuk", 23);

        var screen = Screen();
        var shade = screen.AddFrame("shadingImage");
        shade.Frame!.Fill();
        var dots = screen.AddFrame("LoadingText", 300, 160);
        dots.Add(new Label("...", new() { Size = 160, Title = true }));
        Picture look = "framework/loading_bar";
        var bar = screen.AddPicture("ProgressBar", look.Only("track"), 0, -180).Node;
        bar.Size = 2;
        var content = bar.AddFrame("Content", 420, 18).Add(new Image(look.Only("bar")) { FillKind = FillKind.FromLeft, Fill = 0 });
        // The component sits on the screen and not on the bar, because it switches the bar's node
        // off itself while it waits.
        screen.Add(new ProgressBarForLoading1 { progressBar = bar, content = content });
        // The shade starts fully transparent and fills the screen, so it must not take touches.
        screen.Add(new Logo1 { shadingImage = shade.Add(new Image { Colour = new(0), TakesTouch = false }), loadingText = dots });
    }
}

/// <summary>Waits for the family, and two seconds more; then it gets dark within a second.</summary>
public sealed class Logo1 : Component
{
    public required Image shadingImage;
    public required Node loadingText;

    float time;
    /// <summary>
    /// The first flag starts the darkening. The second keeps the two-second timer from being set
    /// again in each frame after the family is ready.
    /// </summary>
    bool startShading, isTriggedInvokeShading;

    protected override void OnWake() => loadingText.On = false;

    protected override void OnUpdate()
    {
        if (!isTriggedInvokeShading && CharacterManager1.IsAllFamilyWasMade)
        {
            isTriggedInvokeShading = true;
            After(2, ShadeImage);
        }
        if (!startShading) return;
        time += Time.Delta;
        // After half a second alpha is 127. Math.Min holds it at 255 from one second on, where the
        // cast to byte would otherwise leave its range.
        shadingImage.Colour = new(0, 0, 0, (byte)(255 * Math.Min(1, time)));
    }

    void ShadeImage()
    {
        startShading = true;
        // The wait matches the second that alpha needs to reach 255; change both together.
        After(1, LoadScene);
    }

    void LoadScene()
    {
        Raise("DestroyInit");
        loadingText.On = true;
        Raise("LoadMenu");
    }
}

/// <summary>The bar under the dots shows when the loading begins. When it is full the ticket hall opens.</summary>
public sealed class ProgressBarForLoading1 : Component
{
    /// <summary>
    /// A fixed running time for the bar, which measures no actual loading.
    /// </summary>
    const float loading = 1.5f;

    public required Node progressBar;
    public required Image content;

    protected override void OnWake()
    {
        progressBar.On = false;
        Listen("LoadMenu", LoadingMenuInProcess, this);
    }

    void LoadingMenuInProcess()
    {
        progressBar.On = true;
        // The change of scene hangs on the end of the fill, so the bar is seen full before the
        // hall opens.
        content.FillTo(1, loading).OnDone(GoToTicketHall);
    }
}
