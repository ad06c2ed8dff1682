using System.Diagnostics;
using Engine;
using ZUB;
using ZUB.SceneManagement;

namespace Airport.App;

/// <summary>How long the curtain stays closed between two scenes, and how evenly it moves.</summary>
sealed class CurtainFigures : IFadeCallbackReceiver
{
    bool isUp, isNew;
    long closed;
    double frame, longest, behind;

    public CurtainFigures()
    {
        ServiceFade.AddReceiver(this);
        SceneLoaderBase.OnScreenObscured += () => closed = Stopwatch.GetTimestamp();
        SceneLoader.OnSceneLoaded += (_, _) => isNew = true;
    }

    /// <summary>The game thought or drew for so many milliseconds of this frame.</summary>
    public void Worked(double milliseconds) => frame += milliseconds;

    public void Drawn()
    {
        if (!isNew) return;
        isNew = false;
        behind = Stopwatch.GetElapsedTime(closed).TotalSeconds;
    }

    public void FrameEnds()
    {
        if (isUp) longest = Math.Max(longest, frame);
        frame = 0;
    }

    public void OnScreenBeganToGetDark() => (isUp, longest) = (true, 0);

    public void OnScreenBecameFullyVisible()
    {
        isUp = false;
        Log.Info(FormattableString.Invariant($"to {SceneLoaderBase.GetCurrentSceneName()}: {behind:0.00} s behind the closed curtain, longest frame until it was open {longest:0} ms"));
    }
}
