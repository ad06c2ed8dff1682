using System.Globalization;

namespace Airport.App;

/// <summary>
/// What a finger does by itself, one command a line:
/// <code>
/// # from the hall to the map
/// wait 2                      seconds of the game
/// wait play                   until there is such a thing
/// tap play                    a thing by name, or a point such as 640,360 (pixels from the upper left)
/// drag "red bag" belt
/// hold "red bag" 640,200      the same without letting go, until "release"
/// type 1234                   on the keyboard
/// press Enter
/// shot map.png
/// </code>
/// </summary>
public sealed class Script
{
    readonly record struct Line(int Number, string Command, string[] Words);

    readonly string name;
    readonly List<Line> lines = [];

    /// <exception cref="WrongStart">A line cannot be understood.</exception>
    public Script(string name, IEnumerable<string> text)
    {
        this.name = name;
        int number = 0;
        foreach (string line in text)
        {
            number++;
            string[] words = Split(line);
            if (words.Length == 0) continue;
            int wanted = words[0] switch
            {
                "wait" or "tap" or "shot" or "type" => 1,
                "press" when words.Length < 2 || Enum.IsDefined(typeof(Key), words[1]) => 1,
                "drag" or "hold" => 2,
                "release" => 0,
                _ => throw new WrongStart($"{name}, line {number}: there is no command \"{words[0]}\"."),
            };
            if (words.Length != wanted + 1)
                throw new WrongStart($"{name}, line {number}: \"{words[0]}\" needs {wanted} {(wanted == 1 ? "word" : "words")} after it, names of several words in quotes.");
            lines.Add(new(number, words[0], words[1..]));
        }
    }

    public static Script Read(string file)
    {
        try { return new(Path.GetFileName(file), File.ReadLines(file)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw new WrongStart($"The script {file} cannot be read."); }
    }

    /// <param name="shoot">Makes a picture of the game as it is now.</param>
    public void Play(World world, Finger finger, Action<string> shoot)
    {
        foreach (var (number, command, words) in lines)
            try
            {
                switch (command)
                {
                    case "wait" when Number(words[0]) is { } seconds: finger.Wait(seconds); break;
                    case "wait": finger.Find(words[0]); break;
                    case "shot": shoot(words[0]); break;
                    case "tap" when Point(world, words[0]) is { } point: finger.TapAt(point); break;
                    case "tap": finger.Tap(words[0]); break;
                    case "release": finger.Release(); break;
                    case "type": world.Input.Type(words[0]); break;
                    case "press": finger.Press(Enum.Parse<Key>(words[0])); break;
                    case "drag" or "hold":
                        var goal = Point(world, words[1]) ?? finger.PointOf(finger.Find(words[1]));
                        finger.Press(Point(world, words[0]) ?? finger.PointOf(finger.FindTouchable(words[0])));
                        finger.MoveTo(goal, 0.5);
                        if (command == "drag") finger.Release();
                        break;
                }
            }
            catch (InvalidOperationException e) { throw new WrongStart($"{name}, line {number}: {e.Message}"); }
    }

    static double? Number(string word) => double.TryParse(word, CultureInfo.InvariantCulture, out double number) ? number : null;

    // People count a picture's pixels from the upper left, the game counts the view's from the lower left.
    static Vector2? Point(World world, string word) =>
        word.Split(',') is [var x, var y] && Number(x) is { } right && Number(y) is { } down
            ? new Vector2((float)right - world.Screen.View.X, world.Screen.WindowHeight - world.Screen.View.Y - (float)down) : null;

    static string[] Split(string line)
    {
        var words = new List<string>();
        for (int i = 0; i < line.Length;)
        {
            if (char.IsWhiteSpace(line[i])) { i++; continue; }
            if (line[i] == '#') break;
            bool quoted = line[i] == '"';
            int from = quoted ? i + 1 : i;
            int to = quoted ? line.IndexOf('"', from) : line.IndexOfAny([' ', '\t'], from);
            if (to < 0) to = line.Length;
            words.Add(line[from..to]);
            i = to + 1;
        }
        return [.. words];
    }
}
