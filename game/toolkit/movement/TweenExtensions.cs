namespace timBOtak.Extensions;

public static class TweenExtensions
{
    /// <summary>Ends a tween if there is one and it still runs; reaches its goal only if asked for.</summary>
    public static void KillAndClear(this Tween? t, bool complete = false) => t?.Kill(complete);
}
