/*
 * Tests the event bus, the service registry, the order of service tasks, values that take turns in
 * the saved game, and the record handed from one scene to the next. Each test first makes the
 * state it needs, with a bare world, a full game run or a fresh holder, and then calls in a fixed
 * order, because most results depend on the calls before them. Four collects the results of such
 * repeated calls.
 */
using AirportNew.AirportEnums;
using AirportNew.GamesInsidePlane.SecurityMeasures;
using AirportNew.ParametersBetweenScenesManager;
using ServiceLocator;

namespace Tests;

/// <summary>The events by name, the services by type, and what the service games remember.</summary>
public class BusAndSettingsTests
{
    sealed class Listener : Component
    {
        /// <summary>
        /// Hear and the test's own lambda write to the same list, so the order of entries shows who
        /// was reached.
        /// </summary>
        public static readonly PerRun<List<string>> Heard = new(() => []);
        public void Hear() => Heard.Value.Add("plain");
    }

    [Fact]
    public void The_bus_reaches_each_kind_of_listener_while_it_lives()
    {
        var world = new World(new() { Draws = false });
        var heard = Listener.Heard.Value;
        var bus = EventsManager1.Instance;
        Assert.False(bus.TriggerEvent("X"));
        var listener = new Node("listener").Add<Listener>();
        bus.StartListening("X", listener.Hear);
        bus.StartListening("X", listener.Hear);
        // A lambda that belongs to no component is refused; the next line registers the same
        // lambda with listener as its owner and succeeds.
        Assert.Throws<ArgumentException>(() => bus.StartListening("X", (string text) => heard.Add(text)));
        bus.StartListening("X", (string text) => heard.Add(text), listener);
        Assert.True(bus.TriggerEvent("X") && bus.TriggerEvent("X", "text"));
        // No listener takes a number, so the result is false and the list below has gained nothing
        // from it.
        Assert.False(bus.TriggerEvent("X", 1));
        Assert.Equal(["plain", "plain", "text"], heard);
        bus.StopListening("X", listener.Hear);
        // Hear is removed and the text listener is not called without a text, yet the bus still
        // answers true; the count of 3 below shows that nothing was heard.
        Assert.True(bus.TriggerEvent("X"));
        bus.StartListening("X", listener.Hear);
        listener.Node.Destroy();
        world.Frame();
        Assert.True(bus.TriggerEvent("X"));     // its component is gone
        Assert.Equal(3, heard.Count);
        bus.Dispose();
        // After Dispose the name is unknown again, unlike after the listener's death, when the
        // answer was still true.
        Assert.False(EventsManager1.Instance.TriggerEvent("X"));
    }

    interface IBelt : IService1;
    sealed class Belt : IBelt;
    sealed class Lift : IService1;

    [Fact]
    public void Services_are_found_by_type_or_complain()
    {
        _ = new World(new() { Draws = false });
        var services = Services1.Instanсe;
        // Lift is a service but no IBelt. The compiler accepts it, so the check happens at run
        // time and the message names the interface.
        Assert.EndsWith("have not implemented interface: " + typeof(IBelt) + " !", Assert.Throws<ArgumentException>(() => services.Add<IBelt>(new Lift())).Message);
        var belt = new Belt();
        services.Add<IBelt>(belt);
        Assert.Same(belt, services.Get<IBelt>());
        // A type holds one service at a time: even another Belt is refused until the first is
        // removed.
        Assert.Throws<ArgumentException>(() => services.Add<IBelt>(new Belt()));
        services.Remove<IBelt>();
        Assert.Equal($"Service <{typeof(IBelt)}> is not registered !", Assert.Throws<InvalidOperationException>(() => services.Get<IBelt>()).Message);
    }

    [Fact]
    public void Service_tasks_come_one_after_the_other_and_end()
    {
        _ = GameRun.Start(new() { Draws = false });
        Assert.Equal(Scenes.Refill, GameSettings.GetCurrentTask());
        var rated = new List<int>();
        // The run starts at task 0, so after i completions the current task must be tasks[i], up
        // to tasks[17].
        for (int i = 1; i < 18; i++)
        {
            GameSettings.TaskIsComplete();
            Assert.Equal(GameSettings.tasks[i], GameSettings.GetCurrentTask());
            if (GameSettings.GetRateModuleState()) rated.Add(i);
        }
        // The rating state is on after the third and the seventh completion and off after the
        // others.
        Assert.Equal([3, 7], rated);
        GameSettings.TaskIsComplete();
        // This completion comes when the list may already be at its end; the current task must
        // then be null, not an exception.
        GameSettings.TaskIsComplete();
        Assert.Null(GameSettings.GetCurrentTask());
        // Given a number, the call leaves the ended state and there is a current task again.
        GameSettings.TaskIsComplete(17);
        Assert.Equal(Scenes.Workshop, GameSettings.GetCurrentTask());
    }

    /// <summary>
    /// The rows are an untouched save, numbers too high, negative and at the top of int, and texts
    /// that are unknown, empty or in the wrong case. Each must give the same sequences from their
    /// first value.
    /// </summary>
    [Theory]
    [InlineData(null, null), InlineData(40, "wheel"), InlineData(-3, ""), InlineData(int.MaxValue, "MOTOR")]
    public void What_takes_turns_begins_again_after_damage(int? number, string? text)
    {
        var saved = GameRun.Start(new() { Draws = false }).Saved;
        if (number is { } n)
            foreach (string key in new[] { "CurrentTask", "CurrentTaskTireService", "own" }) saved.Set(key, n);
        if (text != null)
            foreach (string key in new[] { "BrokenEngineDetail", "RefillTask" }) saved.Set(key, text);
        Assert.Equal(Scenes.Refill, GameSettings.GetCurrentTask());
        Assert.Equal([0, 1, 2, 0], Four(GameSettings.GetNewTaskTireService));
        // A length of -2 works like two turns: 0, 1, 0, 1.
        Assert.Equal([0, 1, 0, 1], Four(() => GameSettings.GetVariableInQueue("own", -2)));
        Assert.Equal(["motor", "battery", "filter1", "filter2"], Four(GameSettings.GetBrokenEngineDetail));
        Assert.Equal(["checkBox", "terminal", "checkBox", "terminal"], Four(GameSettings.TaskForRefill));
    }

    [Fact]
    public void The_next_scene_gets_a_record_that_the_last_one_cannot_change()
    {
        var names = new List<string> { "Fox" };
        var hand = new ParametersBetweenScenesManager();
        hand.SerializeInMemory(new ParamsBetween_PassSeat_And_SecMeas([ColorsEnum.GREEN], names, true));
        // The list is emptied after it was stored; Fox must still come out below, so the memory
        // holds its own copy.
        names.Clear();
        var first = Assert.IsType<ParamsBetween_PassSeat_And_SecMeas>(hand.DeSerializeFromMemory());
        // Emptying what was read must not reach the memory either: the second read still finds
        // GREEN.
        first.GetColors().Clear();
        var second = (ParamsBetween_PassSeat_And_SecMeas)hand.DeSerializeFromMemory()!;
        Assert.Equal(("Fox", ColorsEnum.GREEN, true), (second.GetNames().Single(), second.GetColors().Single(), second.IsTwoPlusChosen()));
        hand.ClearMemory();
        Assert.Null(hand.DeSerializeFromMemory());
    }

    /// <summary>
    /// The elements are evaluated from left to right, so the array holds four successive turns.
    /// </summary>
    static T[] Four<T>(Func<T> next) => [next(), next(), next(), next()];
}
