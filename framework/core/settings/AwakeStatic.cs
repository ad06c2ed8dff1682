using System.Reflection;

namespace ZUB;

public enum StartPhase { BeforeFirstScene, AfterFirstScene }

/// <summary>Marks a static method that the program calls once at its start.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class StartUpAttribute(StartPhase phase) : Attribute
{
    public StartPhase Phase => phase;
}

/// <summary>Lets the settings switch the framework's start-up hooks off.</summary>
public static class AwakeStatic
{
    static readonly PerRun<bool> isEnabled = new(() => true);
    public static bool enabled { get => isEnabled.Value; set => isEnabled.Value = value; }

    /// <summary>First line of a guarded hook: ends it when the settings say so.</summary>
    public static void Done(Type type)
    {
        if (!enabled) throw new SkipAwakeStatic();
    }

    /// <summary>Runs the hooks of a phase. One that fails does not stop the others.</summary>
    public static void Run(StartPhase phase)
    {
        // by now at the latest it must be known whether the settings switch hooks off
        if (phase == StartPhase.AfterFirstScene) _ = ZUBSettings.settings;
        foreach (var (hook, mark) in hooks.Value.Where(h => h.Mark.Phase == phase))
            try { hook.Invoke(null, null); }
            catch (TargetInvocationException e) when (e.InnerException is SkipAwakeStatic skip) { Log.Info($"{hook.DeclaringType!.Name} is skipped {skip.Message}"); }
            catch (TargetInvocationException e) { Utils.LogException(e.InnerException!, hook.DeclaringType!.Name); }
    }

    static readonly Lazy<(MethodInfo, StartUpAttribute Mark)[]> hooks = new(() => [.. OwnTypes.Methods<StartUpAttribute>()]);

    public sealed class SkipAwakeStatic() : Exception("by ZUB Settings.")
    {
        public override string StackTrace => "";
        public override string? Source { get => ""; set { } }
        public override string? HelpLink { get => ""; set { } }
    }
}
