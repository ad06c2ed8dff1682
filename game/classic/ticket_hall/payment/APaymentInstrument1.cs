using Assets._Scripts.Menu;
using SkiaSharp;
using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>Base of the four ways to pay. While one lies on the counter nobody stands there.</summary>
public abstract class APaymentInstrument1 : Component
{
    static readonly SKColor col = HexColorSetter1.HexToColor("FFCC99FF");
    protected static readonly SKColor red = new(255, 90, 80);

    /// <summary>The wood.</summary>
    public required Sprite sprite;
    bool hasWoken;

    protected override void OnWake()
    {
        Listen();
        Node.On = false;
        hasWoken = true;
    }

    /// <summary>Hears what the tickets cost.</summary>
    protected virtual void Listen() { }

    protected override void OnEnable()
    {
        if (!hasWoken) return;
        sprite.Colour = col;
        Raise("DestroyPlane");
    }

    protected override void OnStart() => ShowCounter(false);

    static void ShowCounter(bool on)
    {
        Raise("DogChangeStatus", on);
        Raise("InteriorChangeStatus", on);
    }

    /// <summary>It is paid, also for a child that leaves now: the family comes back one by one, and the dog has the tickets.</summary>
    /// <param name="pause">Seconds until they set off.</param>
    protected void Succeed(float pause = 0)
    {
        if (MenuController1.Instance is { } hall) hall.goToMenu.Need<GoToMenuController>().finish = () => GameProgress.Finish(MenuController1.Card);
        Run(LetFamilyReturn(pause));
        After(pause + 2, Close);
    }

    static IEnumerator LetFamilyReturn(float pause)
    {
        yield return pause + 0.7f;
        Show("Kavuk");
        yield return 0.3f;
        Show("WumpoMama");
        yield return 0.3f;
        Show("WumpoPapa");
    }

    static void Show(string member) { if (PersContainer1.Instanse.Extract(member) is { } who) who.Node.On = true; }

    void Close()
    {
        ShowCounter(true);
        Show("Loffa");
        Speak("YourTickets");
        Raise("DogChangeState", "IdleTalkState");
        AdsManager.ShowSmallBanner();
        Node.Destroy();
    }
}
