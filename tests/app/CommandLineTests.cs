/*
 * Checks how a start is told what to do: words of a command line become an Options value, and
 * lines of a script become steps that a Finger plays in a World. Both kinds of mistake arrive as
 * WrongStart, whose message the tests compare by its beginning. The script test builds its own
 * small world, where Hears components and the picture callback write into one shared list, so that
 * list also proves the order of the steps.
 */
using Airport.App;

namespace Tests;

public class CommandLineTests
{
    [Fact]
    public void Options_are_read()
    {
        Assert.Equal(new Options(), Options.Read([]));
        // Names are matched without regard to case: "classic" gives ContentSet.Classic and "RU" is
        // kept as "ru". The -7 after --seed is read as its value, although it begins with a dash.
        Assert.Equal(
            new Options { Scene = "MapNew", Set = ContentSet.Classic, Language = "ru", Size = (800, 600), Seed = -7, After = 2.5, Figures = true },
            Options.Read(["--scene", "MapNew", "--set", "classic", "--language", "RU", "--size", "800x600", "--seed", "-7", "--after", "2.5", "--figures"]));
    }

    /// <summary>
    /// A set must be given by one name: "3" and "Classic,Cabin" are refused too, which plain enum
    /// parsing would accept. The last case splits into "--data" and an empty word, which counts as
    /// no value.
    /// </summary>
    [Theory]
    [InlineData("--loud", "There is no option --loud")]
    [InlineData("MapNew", "There is no option MapNew")]
    [InlineData("--scene", "--scene needs a value")]
    [InlineData("--after soon", "--after needs a number")]
    [InlineData("--after -1", "--after needs a number")]
    [InlineData("--after NaN", "--after needs a number")]
    [InlineData("--every 0", "--every needs a number")]
    [InlineData("--seed 99999999999", "--seed needs a whole number")]
    [InlineData("--seed 1.5", "--seed needs a whole number")]
    [InlineData("--size 1280", "--size needs something like")]
    [InlineData("--size 0x0", "--size needs something like")]
    [InlineData("--size -800x600", "--size needs something like")]
    [InlineData("--set 3", "--set needs one of")]
    [InlineData("--set Golden", "--set needs one of")]
    [InlineData("--set Classic,Cabin", "--set needs one of")]
    [InlineData("--data Tests.dll", "--data needs a folder")]
    [InlineData("--data ", "--data needs a value")]
    public void Wrong_options_are_told_in_one_line(string line, string message)
    {
        string said = Assert.Throws<WrongStart>(() => Options.Read(line.Split(' '))).Message;
        Assert.StartsWith(message, said);
        Assert.DoesNotContain('\n', said);
    }

    /// <summary>
    /// The bad line comes third, after a good and an empty one, so empty lines count in the number
    /// told. The constructor alone must throw, before any step runs.
    /// </summary>
    [Theory]
    [InlineData("jump play", "a.txt, line 3: there is no command \"jump\"")]
    [InlineData("drag bag", "a.txt, line 3: \"drag\" needs 2 words")]
    [InlineData("tap red bag", "a.txt, line 3: \"tap\" needs 1 word ")]
    public void Wrong_lines_of_a_script_are_told_before_it_plays(string line, string message) =>
        Assert.StartsWith(message, Assert.Throws<WrongStart>(() => new Script("a.txt", ["wait 1", "", line])).Message);

    sealed class Hears(List<string> heard) : Component, IClick, IDrag, IDrop
    {
        public void OnClick(Touch touch) => heard.Add("tapped " + Node.Name);
        public void OnDrag(Touch touch) { }
        public void OnDragEnd(Touch touch) { }
        /// <summary>
        /// The component sits on the node that is dropped on, and touch.Pressed is the thing that
        /// was dragged.
        /// </summary>
        public void OnDrop(Touch touch) => heard.Add($"{touch.Pressed} on {Node.Name}");
    }

    [Fact]
    public void A_script_plays_with_things_and_points()
    {
        // A wide window has bars at its sides: points are counted from the window's corner, not from the picture's.
        var world = new World(new() { Draws = false, Width = 2000, Height = 800 });
        // With size 4 the 800 pixels of height show 8 units, 100 pixels each. So 1300,400 lies
        // (1300 - 1000) / 100 = 3 units right of the middle, on the belt.
        new Node("Main Camera").Add(new Camera { Size = 4 });
        var heard = new List<string>();
        foreach (var (name, x) in new[] { ("red bag", -3f), ("belt", 3f) })
        {
            var node = new Node(name) { Position = new(x, 0, 0) };
            node.Add(new Collider { Size = new(1) });
            node.Add(new Hears(heard));
        }
        var script = new Script("a.txt",
        [
            "# the suitcase goes onto the belt",
            "wait 0.5", "tap \"red bag\"", "tap 1300,400   # 3 units right of the middle", "drag \"red bag\" belt", "shot end.png",
        ]);
        script.Play(world, new Finger(world), file => heard.Add(file));
        Assert.Equal(["tapped red bag", "tapped belt", "red bag on belt", "end.png"], heard);

        // A missing thing is found only in Play, since the constructor knows no world.
        var lost = new Script("a.txt", ["tap \"blue bag\""]);
        Assert.StartsWith("a.txt, line 1: there is no \"blue bag\"", Assert.Throws<WrongStart>(() => lost.Play(world, new Finger(world), _ => { })).Message);
    }
}
