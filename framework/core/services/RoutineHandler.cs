using System.Runtime.CompilerServices;

namespace ZUB;

/// <summary>Two hosts for routines that belong to no component: one lives as long as the program, one as long as the scene.</summary>
public sealed class RoutineHandler : AgentObject<RoutineHandler>
{
    sealed class ForThisScene : Component;

    static readonly PerRun<ForThisScene?> routinesOnScene = new();
    static readonly PerRun<ConditionalWeakTable<IEnumerator, Routine>> started = new(() => []);

    static Component Host(bool bindOnScene)
    {
        if (!bindOnScene)
        {
            CheckAgent();
            return Instance!;
        }
        if (routinesOnScene.Value is not { } host || !host.Alive() || !host.IsActive)
            host = routinesOnScene.Value = new Node("CoroutineOnScene").Add<ForThisScene>();
        return host;
    }

    public static Routine? Start(IEnumerator? routine, bool bindOnScene = false)
    {
        if (routine == null) return null;
        var running = Host(bindOnScene).Run(routine);
        started.Value.AddOrUpdate(routine, running);
        return running;
    }

    /// <summary>Calls back when an instruction (anything a routine can wait for) is over.</summary>
    public static Routine Start(object? instruction, Action callback, bool bindOnScene = true, bool repeating = false) =>
        Host(bindOnScene).Run(new Wait(instruction, callback, repeating));

    public static Routine? StartOnScene(IEnumerator routine) => Start(routine, true);
    public static void Stop(Routine? handle) => handle?.Stop();
    /// <summary>Stops what was started here with this very routine.</summary>
    public static void Stop(IEnumerator? routine) { if (routine != null && started.Value.TryGetValue(routine, out var running)) running.Stop(); }

    public static void StopAllOnScene()
    {
        if (routinesOnScene.Value.Alive()) routinesOnScene.Value.StopRoutines();
    }

    public static IEnumerator InstructionCallback(object? instruction, Action callback, bool repeating) => new Wait(instruction, callback, repeating);

    /// <summary>Waits, calls back, and begins again if it repeats.</summary>
    public sealed class Wait(object? instruction, Action? callback, bool repeating) : IEnumerator
    {
        bool callAction;

        public Wait(float delay, Action? callback, bool repeating, bool realtime)
            : this(realtime ? new WaitRealtime(delay) : Engine.Wait.Seconds(delay), callback, repeating) { }

        public object? Current => instruction;

        public bool MoveNext()
        {
            if (!callAction) return callAction = true;
            try { callback?.Invoke(); }
            catch (Exception e) { Utils.LogException(e, nameof(RoutineHandler)); }
            if (!repeating) return false;
            // an iterator made by the compiler cannot begin again: it then counts as over in every frame
            try { (instruction as IEnumerator)?.Reset(); }
            catch (NotSupportedException) { }
            return true;
        }

        public void Reset() => callAction = false;
    }

    public sealed class WaitRealtime : IEnumerator
    {
        readonly float delay;
        double waitTime;

        public WaitRealtime(float delay)
        {
            this.delay = delay;
            Reset();
        }

        public object? Current => null;
        public bool MoveNext() => Time.RealNow < waitTime - 1e-6;
        public void Reset() => waitTime = Time.RealNow + delay;
    }
}
