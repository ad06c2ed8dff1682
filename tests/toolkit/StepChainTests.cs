/*
 * Checks AChainOfFunctions, a list of functions that each do something and return the seconds
 * until the next one, and the strips of land that move in a circle. Play gives a routine that the
 * host runs, while the Finger advances time. The tests note when steps began and where things
 * stood, so a step that comes early, late or after the end of the story is seen.
 */
using Airport.Cabin;
using AirportNew.CommonAbstractClasses;

namespace Tests;

/// <summary>Stories that are told as lists of steps.</summary>
public class StepChainTests
{
    sealed class Host : Component;

    readonly World world = new(new() { Draws = false });
    readonly Host host = new Node("host").Add<Host>();

    /// <summary>
    /// After the waits come the moment at which something happens, what happens, and the expected
    /// beginnings. Waits of 1, 0 and 2 begin at 0, 1 and 1; the last wait delays only the end.
    /// Negative waits count as none. Stopping at 1.5 leaves the beginnings at 0 and 1.
    /// </summary>
    public static TheoryData<string, float[], double, Action<Component, Routine>?, double[]> Chains => new()
    {
        { "no step", [], 1, null, [] },
        { "some waits", [1, 0, 2], 5, null, [0, 1, 1] },
        { "waits below 0", [-3, -1, 0], 1, null, [0, 0, 0] },
        { "cut off", [1, 1, 1], 1.5, (_, story) => story.Stop(), [0, 1] },
        { "scene left", [1, 1, 1], 0.5, (host, _) => host.Node.Destroy(), [0] },
        { "time stands still", [1, 1, 1], 0.5, (_, _) => Time.Scale = 0, [0] },
    };

    /// <param name="until">Then something happens, and nothing more may follow that should not.</param>
    /// <param name="expected">When the steps began.</param>
    [Theory, MemberData(nameof(Chains))]
    public void Each_step_waits_for_the_one_before(string name, float[] waits, double until, Action<Component, Routine>? happens, double[] expected)
    {
        var began = new List<double>();
        double start = Time.Now;
        // Rounding to tenths hides the length of a frame.
        var chain = new AChainOfFunctions([.. waits.Select(seconds => (Func<float>)(() => { began.Add(Math.Round(Time.Now - start, 1)); return seconds; }))]);
        var story = host.Run(chain.Play());
        // Checked before any frame has passed; an empty chain has begun nothing.
        Assert.Equal(Math.Min(1, waits.Length), began.Count);       // the first one begins at once
        var finger = new Finger(world);
        finger.Wait(until);
        happens?.Invoke(host, story);
        finger.Wait(5);
        Assert.Equal(expected, began);
        // A stopped routine is over, and so is one whose host is destroyed. With time standing
        // still it is merely waiting.
        Assert.Equal(name != "time stands still", story.IsOver);
    }

    [Fact]
    public void What_a_step_has_moved_arrives_before_the_next_one()
    {
        var places = new List<float>();
        float Walk(float seconds)
        {
            // The place is noted before the next movement starts, so whole numbers mean that the
            // one before had fully arrived. Times such as 1/3 or 0.01 s need not end on a frame,
            // which is where a last bit could be missing.
            places.Add(host.Node.Place.X);
            host.Node.MoveXTo(places.Count, seconds);
            return seconds;
        }
        host.After(0, () => host.Run(new AChainOfFunctions(() => Walk(0.5f), () => Walk(1 / 3f), () => Walk(0.01f), () => Walk(0)).Play()));
        new Finger(world).Wait(2);
        Assert.Equal([0, 1, 2, 3], places);
    }

    [Fact]
    public void A_chain_can_be_played_again()
    {
        int steps = 0;
        // The steps return their own count as seconds: 1 + 2 in the first round and 3 + 4 in the
        // second, 10 s in all. A chain that was used up by its first playing would stop at 2.
        var chain = new AChainOfFunctions(() => ++steps, () => ++steps);
        host.Run(Twice(chain));
        new Finger(world).Wait(20);
        Assert.Equal(4, steps);

        static IEnumerator Twice(AChainOfFunctions chain)
        {
            yield return chain.Play();
            yield return chain.Play();
        }
    }

    [Fact]
    public void Strips_of_land_go_by_without_a_gap()
    {
        Node[] strips = [.. Enumerable.Range(0, 3).Select(i => new Node("strip") { Place = new(12 * (i - 1), 0) })];
        // Three strips at distances of 12 make 36, so one that reaches -18 goes on at 18, right
        // behind the last. A different lap would open a gap or overlap.
        foreach (var strip in strips) strip.Add(new BackgroundEarthElement { _speedOfMove = 3, _endOfMove = -18, _lap = 36 });
        var finger = new Finger(world);
        for (int i = 0; i < 40; i++)
        {
            finger.Wait(1);
            float[] x = [.. strips.Select(s => s.Place.X).Order()];
            // At 3 units a second, 40 s are 120 units, so every strip jumps back several times.
            Assert.InRange(x[0], -18, -6);
            Assert.True(Math.Abs(x[1] - x[0] - 12) < 0.01f && Math.Abs(x[2] - x[1] - 12) < 0.01f);
        }
    }
}
