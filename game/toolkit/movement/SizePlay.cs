namespace Airport;

/// <summary>
/// Swells, wobbles and pulses of one node. One plays at a time, and whoever is stopped in the middle of a swell gets
/// its own size back: otherwise a button would grow each time that it is closed and opened again.
/// </summary>
public sealed class SizePlay(Node node)
{
    Tween? running;
    Vector2 own;

    public void Start(Func<Tween> play)
    {
        Stop();
        own = node.Scale;
        running = play();
    }

    public void Stop()
    {
        if (running is not { IsActive: true }) return;
        running.Kill();
        node.Scale = own;
    }
}
