namespace Brask.Extenders;

/// <summary>What all timed changes have in common.</summary>
static class OverTime
{
    /// <summary>
    /// Shows a change in every frame, from 0 to exactly 1. Without a time it is done at once; when its thing is gone,
    /// it ends.
    /// </summary>
    /// <param name="arrives">Off: it stops at the last frame before the end.</param>
    public static IEnumerator Show(Node owner, float seconds, Action<float> show, bool arrives = true)
    {
        for (double time = 0; time < seconds - 1e-6; time += Time.Delta)
        {
            if (!owner.Alive()) yield break;
            show((float)(time / seconds));
            yield return null;
        }
        if (arrives && owner.Alive()) show(1);
    }
}
