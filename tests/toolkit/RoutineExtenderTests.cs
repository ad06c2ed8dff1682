/*
 * Checks the extension methods that build one routine out of others, and the tracker that keeps a
 * routine's result. Building must not run anything: a test makes the routine, hands it to the host
 * and lets the Finger advance the world. What happened is kept in "heard" with its time, so one
 * string tells both order and delays.
 */
using Brask.Extenders;

namespace Tests;

/// <summary>Routines that are made of other ones.</summary>
public class RoutineExtenderTests
{
    sealed class Host : Component;

    /// <summary>
    /// Fields are set from top to bottom, so the world is there before the host's node is made.
    /// </summary>
    readonly World world = new(new() { Draws = false });
    readonly Host host = new Node("host").Add<Host>();
    readonly List<string> heard = [];

    void Note(string what) => heard.Add(FormattableString.Invariant($"{what} {Time.Now:0.0}"));

    IEnumerator Story(string name)
    {
        Note(name);
        yield return Wait.Seconds(1);
    }

    /// <summary>It becomes true after 2 s.</summary>
    static bool Late => Time.Now > 2;

    /// <summary>
    /// The rows are static and made without a test object, so each one takes it as a parameter. A
    /// story lasts 1 s: after "a" comes "b" at 1 and "c" at 2, and the null between them is skipped
    /// without costing time. AppendDelay(2) gives 1 + 2 = 3. Late is false at first, so waiting for
    /// it to become false starts at once.
    /// </summary>
    public static TheoryData<Func<RoutineExtenderTests, IEnumerator>, string> Made => new()
    {
        { t => t.Story("a").Append(t.Story("b"), null, t.Story("c")), "a 0.0, b 1.0, c 2.0" },
        { t => t.Story("a").Append(() => t.Note("end")), "a 0.0, end 1.0" },
        { t => t.Story("a").Append("end", t.Note), "a 0.0, end 1.0" },
        { t => t.Story("a").AppendDelay(2).Append(() => t.Note("end")), "a 0.0, end 3.0" },
        { t => IEnumeratorExtender.RunWithDelay(2, t.Story("a")), "a 2.0" },
        { t => IEnumeratorExtender.RunWithDelay(2, () => t.Note("end")), "end 2.0" },
        { t => t.Story("a").RunWhenConditionBecomeTrue(() => Late), "a 2.0" },
        { t => t.Story("a").RunWhenConditionBecomeFalse(() => Late), "a 0.0" },
        { t => ((Action)(() => t.Note("end"))).RunWhenConditionBecomeFalse(() => !Late), "end 2.0" },
    };

    [Theory, MemberData(nameof(Made))]
    public void Steps_follow_each_other(Func<RoutineExtenderTests, IEnumerator> make, string expected)
    {
        var story = make(this);
        Assert.Empty(heard);        // it is only made
        host.Run(story);
        new Finger(world).Wait(5);
        Assert.Equal(expected, string.Join(", ", heard));
    }

    /// <summary>
    /// The value yielded last is what the tracker takes as the result.
    /// </summary>
    static IEnumerator Counts(object? last)
    {
        yield return Wait.Seconds(1);
        yield return last;
    }

    [Fact]
    public void A_tracker_tells_how_far_a_routine_is_and_how_it_ended()
    {
        var finger = new Finger(world);
        var tracker = Counts(5).GetTrack<int>();
        Assert.Equal(RoutineState.NotStarted, tracker.State);
        // The wrapped routine has to be run, since the tracker learns state and result from it.
        host.Run(tracker.RoutineTarget!);
        Assert.Equal(RoutineState.Working, tracker.State);
        Assert.Equal("Coroutine is not finished yet.", Assert.Throws<InvalidOperationException>(() => tracker.Result).Message);
        finger.Wait(5.5);
        // The result is yielded to the host as well, which waits that long: 1 + 5 = 6 s, so the
        // routine is still working at 5.5.
        Assert.Equal(RoutineState.Working, tracker.State);      // 5 are seconds, too
        finger.Wait(1);
        Assert.Equal((true, 5), (tracker.IsRoutineFinished, tracker.Result));

        // Null is no int. The tracker logs an error and does not count as finished.
        var wrong = Counts(null).GetTrack<int>();
        using var log = new HeardLog();
        host.Run(wrong.RoutineTarget!);
        finger.Wait(1.5);
        Assert.Contains(log.Errors, e => e.Contains("Return value is not type of Int32"));
        Assert.Equal(RoutineState.Working, wrong.State);
    }
}
