/*
 * Compares the window's width and height in each update and raises an event when the orientation
 * differs from the stored one. Subscribing on a phone makes sure of the agent and enables it; when
 * the last listener leaves, it is disabled and the polling stops. Elsewhere subscribing does
 * nothing.
 */
namespace ZUB;

/// <summary>Tells when the screen turns between lying and standing. Only a phone's can; a window counts as lying.</summary>
public sealed class OrientationMonitor : AgentObject<OrientationMonitor>
{
    static readonly PerRun<SafeEvent<Action>?> changed = new();
    bool landscape;

    public static event Action OnOrientationChanged
    {
        add
        {
            if (!World.Current.Options.Platform.IsPhone) return;
            CheckAgent();
            Instance!.Enabled = true;
            changed.Value += value;
        }
        remove
        {
            if (changed.Value == null) return;
            changed.Value -= value;
            if (!changed.Value && Instance is { } agent) agent.Enabled = false;
        }
    }

    /// <summary>
    /// A square window counts as lying: 800 by 800 gives true.
    /// </summary>
    public static bool CheckLandscapeOrientation() =>
        !World.Current.Options.Platform.IsPhone || World.Current.Screen.WindowWidth >= World.Current.Screen.WindowHeight;

    public static bool IsLandscape()
    {
        CheckAgent();
        return Instance!.landscape;
    }

    protected override void OnWake()
    {
        if (BecomeAgent()) landscape = CheckLandscapeOrientation();
    }

    protected override void OnUpdate()
    {
        if (!changed.Value || CheckLandscapeOrientation() == landscape) return;
        // Flipped before the event is raised, so a handler that asks IsLandscape gets the new
        // answer.
        landscape = !landscape;
        changed.Value!.Invoke();
    }
}
