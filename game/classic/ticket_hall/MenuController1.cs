using Airport.Classic;
using Brask.Extenders;
using static Airport.Classic.Cues;

namespace Assets._Scripts.Menu;

/// <summary>
/// Opens the ticket hall: the view flies through its window, the family runs in. From then on people give each other
/// their cues; docs/classic.md has them in a table.
/// </summary>
public sealed class MenuController1 : Component
{
    /// <summary>The newest ticket office in an older form: it counts for less.</summary>
    public static readonly GameCard Card = TicketOfficeScene.Card with { Finger = FingerRule.Stays, SetsHint = false, AtFinish = null };

    const float flightSpeed = 2, fadeSpeed = 3, windowSpeed = 0.2f, zoomSpeed = 0.5f, lastZoomSpeed = 0.06f;
    /// <summary>How much the hall still has to grow (in width and height together) when the family comes, and when the last slow bit begins.</summary>
    const float familyComes = 0.21f, lastZoom = 0.1f;

    static readonly Living<MenuController1> instance = new();
    public static MenuController1? Instance => instance.Value;

    public required Character1 Loffa, Kavuk, WumpoMama, WumpoPapa;
    /// <summary>The way out; it comes when the flight is over.</summary>
    public required Node goToMenu;
    public required Node plate, screen, rack, clouds, fonMenu;
    public required AudioSource AudioSource;
    public required Clip? InHallAudioClip;
    public required AudioStepsCrutch Steps;
    public required Node Camera, Window, Background;
    public required EnterRoom1 EnterRoom;
    public required PlaneController1 planeController;

    readonly PaymentInstrumentController1 paymenController = new();
    bool isCliked, isFamilyMove;

    (string Name, Character1 Member)[] Family => [("WumpoMama", WumpoMama), ("Kavuk", Kavuk), ("Loffa", Loffa), ("WumpoPapa", WumpoPapa)];

    protected override void OnWake()
    {
        GameProgress.Begin(Card);
        if (World.Current.Saved.GetInt("FirstGame") == 0) World.Current.Saved.Set("FirstGame", 1);
        instance.Value ??= this;
        GameOneServiceContainer1.Nullable();
        foreach (var (name, member) in Family) PersContainer1.Instanse.Add(name, member);
        FamilyChangeStatus(false);
        goToMenu.On = false;

        var events = EventsManager1.Instance;
        events.StartListening("DogChangeStatus", ShowCounter);
        events.StartListening("InteriorChangeStatus", (bool on) => plate.On = screen.On = on, this);
        events.StartListening("TerminalChangeStatus", paymenController.ChangeState, this);
        events.StartListening("DestroyPlane", planeController.Dispose, this);
    }

    protected override void OnStart()
    {
        (DogTalkIdleBehaviour1.crutch, DogTalkIdleBehaviour1.crutchIndex) = (false, 0);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        AdsManager.HideSmallBanner();
        ChosenCountryAndGameModeContainer1.UseSavedMode();
        PlayButton_Click(ChosenCountryAndGameModeContainer1.IsTwoPlusChosen ? 0 : 1);
    }

    protected override void OnUpdate() => planeController.FlyExecute();

    public void FamilyChangeStatus(bool switcher)
    {
        foreach (var (_, member) in Family) member.Node.On = switcher;
    }

    void ShowCounter(bool on) => rack.On = rack.Children[0].On = on;

    // ---- the opening

    /// <summary>Begins the play, once.</summary>
    /// <param name="choose">0: payments for the youngest.</param>
    public void PlayButton_Click(int choose)
    {
        if (isCliked) return;
        isCliked = true;
        Raise("FadeSettingsAndlanguagesController->FadeElements");
        Run(FlyToWindow());
        Run(Enter());
        Run(LightUp());
        var sounds = SoundManager1.Instanse;
        sounds?.SoundPlay("Start");
        if (sounds is { IsCanMusicPlay: true }) Speak("CameraZoom");
        paymenController.SetPayment(EnterRoom.Node, choose);
    }

    IEnumerator FlyToWindow()
    {
        var goal = Window.Place;
        while (Vector2.Distance(Camera.Place, goal) > 0.001f)
        {
            Camera.Place = Vector2.Lerp(Camera.Place, goal, Math.Min(1, flightSpeed * Time.Delta));
            yield return null;
        }
        Camera.Place = goal;
    }

    /// <summary>The hall lights up, and the glass before it fades.</summary>
    IEnumerator LightUp()
    {
        var glass = Window.Need<Sprite>();
        float hall = 0, window = 1;
        while (Window.On)
        {
            hall = hall < 0.99f ? float.Lerp(hall, 1, Math.Min(1, fadeSpeed * Time.Delta)) : 1;
            window = float.Lerp(window, 0, windowSpeed * Time.Delta);
            EnterRoom.SetAlpha(hall);
            glass.Alpha = window;
            yield return null;
        }
    }

    /// <summary>The hall grows out of its window, and takes the house along.</summary>
    IEnumerator Enter()
    {
        var room = EnterRoom.Node;
        room.SetParent(null);
        var house = Background.Scale;
        Background.SetParent(room);
        Background.Scale = new(house.X / room.Scale.X, house.Y / room.Scale.Y + 1);
        yield return null;

        float Missing() => Vector2.Distance(room.Scale, Vector2.One);
        while (Missing() > lastZoom)
        {
            room.Scale = Vector2.Lerp(room.Scale, Vector2.One, Math.Min(1, zoomSpeed * Time.Delta));
            if (!isFamilyMove && Missing() < familyComes) LetFamilyIn();
            yield return null;
        }
        while (room.Size < 1)
        {
            room.Size = Math.Min(1, room.Size + lastZoomSpeed * Time.Delta);
            yield return null;
        }
        Arrive();
    }

    void Arrive()
    {
        Window.On = false;
        EnterRoom.SetAlpha(1);
        AudioController.PlaySound(InHallAudioClip, AudioSource, StreamGroup.FX, loop: true);
        clouds.Destroy();
        fonMenu.Destroy();
        Background.Destroy();
        var exit = goToMenu.Need<Image>();
        exit.Alpha = 0;
        goToMenu.On = true;
        exit.FadeTo(1, 0.5f);
        if (MapController1.Instanse is not { IsActive: true }) AdsManager.ShowSmallBanner();
    }

    // ---- the family

    void LetFamilyIn()
    {
        isFamilyMove = true;
        FamilyChangeStatus(true);
        rack.Tag = "rack";
        rack.Add(new Collider());
        Loffa.Node.AddComponentIfNotExist<OnColisionHandler1>();
        Steps.Play("hp-7", 2, 7.85f);      // until the father stands
        After(1.1f, () =>
        {
            Loffa.ChangeStateBehaviour("JoyRunState");
            planeController.LetFly(10);
        });
    }
}
