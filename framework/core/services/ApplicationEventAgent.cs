namespace ZUB;

/// <summary>Tells the services that the program was put aside, lost the focus, or ends.</summary>
public sealed class ApplicationEventAgent : AgentObject<ApplicationEventAgent>
{
    static readonly PerRun<SafeEvent<Action<bool>>?> applicationPause = new(), applicationFocus = new();
    static readonly PerRun<SafeEvent<Action>?> applicationQuit = new();

    public static event Action<bool> OnPause
    {
        add { CheckAgent(); applicationPause.Value += value; }
        remove => applicationPause.Value -= value;
    }
    public static event Action<bool> OnFocus
    {
        add { CheckAgent(); applicationFocus.Value += value; }
        remove => applicationFocus.Value -= value;
    }
    public static event Action OnQuit
    {
        add { CheckAgent(); applicationQuit.Value += value; }
        remove => applicationQuit.Value -= value;
    }

    protected override void OnWake()
    {
        if (!BecomeAgent()) return;
        var world = World.Current;
        // a window that is put away, or lies behind another one, pauses the game
        world.Input.OnMinimised += paused => applicationPause.Value?.Invoke(paused);
        world.Input.OnFocus += focused => applicationFocus.Value?.Invoke(focused);
        world.Closing += () =>
        {
            applicationQuit.Value?.Invoke();
            world.Saved.Save();
        };
    }
}
