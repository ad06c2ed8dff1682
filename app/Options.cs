using System.Globalization;

namespace Airport.App;

/// <summary>What the program was asked for when it was started.</summary>
public sealed record Options
{
    public const string Help = """
        Loffa's Airport. Started without options it is simply the game, in a window.

        --scene NAME          opens this scene at once; a name that does not exist lists all
        --set NAME            shows the older build of a scene: Story, Cabin, Classic
        --language ru         speaks and writes this language
        --packs FOLDER        takes more languages from there, or from an https address
        --size 1280x720       size of the window or of the pictures; else the window fills most of the screen
        --data FOLDER         keeps saved values there
        --phone               plays as on a phone, with advertisements of paper
        --seed N              makes all chance the same in every run

        For whoever works on the game. These need no window and run faster than the clock:
        --play SCRIPT         lets a finger play by itself, one command a line:
                              wait 2 · wait "red bag" · tap play · tap 640,360 · drag "red bag" belt · shot a.png
                              hold "red bag" 640,200 · release · type 1234 · press Enter
        --after SECONDS       plays on for so long, then ends
        --shot FILE.png       a picture of the end
        --film FOLDER         small pictures of the whole run, many on a sheet
        --every SECONDS       time between two pictures of the film: 1
        --window              shows all this in the window, at the speed of the game
        --figures             tells how fast it starts and runs, and what it needs
        --opengl              draws with OpenGL, even where no graphics card is found
        --make-packs FOLDER   packs the languages of --packs for a server, into this folder

        """;

    public string? Scene { get; init; }
    public ContentSet? Set { get; init; }
    public string? Language { get; init; }
    public string? Packs { get; init; }
    public string? MakePacks { get; init; }
    public (int Width, int Height)? Size { get; init; }
    public string? Data { get; init; }
    public bool Phone { get; init; }
    public int? Seed { get; init; }
    public string? Play { get; init; }
    public double? After { get; init; }
    public string? Shot { get; init; }
    public string? Film { get; init; }
    public double Every { get; init; } = 1;
    public bool Window { get; init; }
    public bool Figures { get; init; }
    public bool OpenGl { get; init; }
    public bool AsksForHelp { get; init; }

    /// <summary>The game is only watched by files: no display is needed, and nobody waits for the clock.</summary>
    public bool IsFast => !Window && (Play ?? Shot ?? Film) != null;

    /// <exception cref="WrongStart">The message is one line for the player.</exception>
    public static Options Read(string[] words)
    {
        var options = new Options();
        for (int i = 0; i < words.Length; i++)
        {
            string name = words[i];
            string Value() => ++i < words.Length && words[i] != "" ? words[i] : throw new WrongStart($"{name} needs a value after it. --help tells more.");
            options = name switch
            {
                "--scene" => options with { Scene = Value() },
                "--set" => options with { Set = ReadSet(Value()) },
                "--language" => options with { Language = Value().ToLowerInvariant() },
                "--packs" => options with { Packs = Value() is var packs && Platform.IsPage(packs) ? packs : Path.GetFullPath(packs) },
                "--make-packs" => options with { MakePacks = ReadFolder(name, Value()) },
                "--size" => ReadSize(options, Value()),
                "--data" => options with { Data = ReadFolder(name, Value()) },
                "--phone" => options with { Phone = true },
                "--seed" => options with { Seed = ReadSeed(Value()) },
                "--play" => options with { Play = Value() },
                "--after" => options with { After = ReadNumber(name, Value(), 0, 1e6) },
                "--shot" => options with { Shot = Value() },
                "--film" => options with { Film = ReadFolder(name, Value()) },
                "--every" => options with { Every = ReadNumber(name, Value(), 0.01, 1e6) },
                "--window" => options with { Window = true },
                "--figures" => options with { Figures = true },
                "--opengl" => options with { OpenGl = true },
                "--help" or "-h" => options with { AsksForHelp = true },
                _ => throw new WrongStart($"There is no option {name}. --help lists them."),
            };
        }
        return options;
    }

    static double ReadNumber(string name, string text, double least, double most) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out double number) && number >= least && number <= most
            ? number : throw new WrongStart($"{name} needs a number, not \"{text}\".");

    static int ReadSeed(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int seed) ? seed : throw new WrongStart($"--seed needs a whole number, not \"{text}\".");

    static string ReadFolder(string name, string text) =>
        !File.Exists(text) ? Path.GetFullPath(text) : throw new WrongStart($"{name} needs a folder, and {text} is a file.");

    // by name: the system would also take "3" or "Classic,Cabin"
    static ContentSet ReadSet(string text) => Enum.GetValues<ContentSet>().Where(s => s.ToString().Equals(text, StringComparison.OrdinalIgnoreCase)) is var found && found.Any()
        ? found.First() : throw new WrongStart($"--set needs one of {string.Join(", ", Enum.GetNames<ContentSet>())}, not \"{text}\".");

    static Options ReadSize(Options options, string text)
    {
        string[] sides = text.Split('x');
        return sides.Length == 2 && int.TryParse(sides[0], out int width) && int.TryParse(sides[1], out int height)
                && width is >= 16 and <= 16384 && height is >= 16 and <= 16384
            ? options with { Size = (width, height) }
            : throw new WrongStart($"--size needs something like 1280x720, not \"{text}\".");
    }
}
