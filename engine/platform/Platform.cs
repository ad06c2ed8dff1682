namespace Engine;

public enum SystemKind { Desktop, Android, IPhone }

/// <summary>How the internet can be reached; the numbers are kept in saved values.</summary>
public enum Network { None = 0, Carrier = 1, Local = 2 }

/// <summary>What notches and round corners take from each side of the window, in pixels.</summary>
public readonly record struct Margins(float Left, float Top, float Right, float Bottom);

/// <summary>
/// All that the game may ask of the machine it runs on. Nothing else asks the system, so a test can pretend to be
/// a phone without a network. As it stands here it answers quietly and touches nothing: that is what runs without
/// a window use. The program's window fills in the real answers.
/// </summary>
public class Platform
{
    public SystemKind System { get; init; } = SystemKind.Desktop;
    public bool IsPhone => System != SystemKind.Desktop;

    public string Identifier { get; init; } = "loffas-airport";
    public string Version { get; init; } = "1.0.0";

    /// <summary>The two letters of the language the machine speaks, such as "en" or "ru".</summary>
    public string Language { get; init; } = "en";
    /// <summary>What its player also understands, the best one first.</summary>
    public IReadOnlyList<string> OtherLanguages { get; init; } = [];

    /// <summary>What the clock on the wall shows. The game asks for it through <see cref="Time.OnTheWall"/>.</summary>
    public Func<DateTime> Clock { get; init; } = () => DateTime.Now;

    /// <summary>Where saved values go. None: the run remembers nothing.</summary>
    public string? DataFolder { get; init; }

    public virtual Network Network { get; set; } = Network.Local;
    public virtual Margins SafeMargins { get; set; }

    /// <summary>True: the screen doesn't go dark while nobody touches it.</summary>
    public virtual bool KeepAwake { get; set; }

    public virtual string Clipboard { get; set; } = "";

    /// <summary>Shows the system's own card for rating the game, and tells when it is over whether there was one. A desktop has none.</summary>
    public virtual void AskForRating(Action<bool> done) => done(false);

    /// <summary>Asks the store for a newer version of the game. A desktop has no store.</summary>
    public virtual void CheckForUpdate(IAppUpdateListener listener) => listener.onSkippedAppUpdate();

    /// <summary>Plays a film before the game begins: it fills the screen, on white, with nothing to press. False: nothing here plays films, as on a desktop.</summary>
    public virtual bool PlayFilm(string file) => false;

    /// <summary>Where a phone's game counts its events: at a service of its own, and at the one of its system. Nothing is ever sent from a desktop.</summary>
    public IEventCounter? CloudCounter { get; init; }
    public IEventCounter? SystemCounter { get; init; }

    /// <summary>What the same two services may change from afar. On a desktop the game's own numbers hold.</summary>
    public IRemoteValues? CloudValues { get; init; }
    public IRemoteValues? SystemValues { get; init; }

    /// <summary>Shows reminders. A desktop has none, and stays quiet.</summary>
    public INoticePlugin? Notices { get; init; }

    /// <summary>The addresses that the game asked to open, the last one at the end.</summary>
    public List<string> OpenedAddresses { get; } = [];

    /// <summary>Opens a web page in the program that the machine has for it.</summary>
    public void OpenAddress(string address)
    {
        if (!IsPage(address))
        {
            Log.Warning($"not the address of a safe page: {address}");
            return;
        }
        OpenedAddresses.Add(address);
        Show(new(address));
    }

    /// <summary>An address can come from downloaded settings, and a file or a program must never be started that way.</summary>
    public static bool IsPage(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps;

    protected virtual void Show(Uri address) { }
}
