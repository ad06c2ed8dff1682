using System.Diagnostics;
using ZUB.SceneManagement;

namespace Airport.App;

/// <summary>How long the curtain stays closed between two scenes, and how evenly it moves.</summary>
sealed class CurtainFigures : IFadeCallbackReceiver
{
    bool isUp, isNew;
    long closed;
    double frame, longest, longestMoving, behind;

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
        // between closing and opening it stands still, and nobody sees a frame that takes longer
        bool moves = isUp && (closed == 0 || !SceneLoaderBase.IsLoadingLevel());
        if (moves) longestMoving = Math.Max(longestMoving, frame);
        frame = 0;
    }

    public void OnScreenBeganToGetDark() => (isUp, closed, longest, longestMoving) = (true, 0, 0, 0);

    public void OnScreenBecameFullyVisible()
    {
        isUp = false;
        Drawn();        // a change without a curtain ends before the first picture
        Log.Info(FormattableString.Invariant($"to {SceneLoaderBase.GetCurrentSceneName()}: {behind:0.00} s behind the closed curtain, longest frame {longest:0} ms, while the curtain moved {longestMoving:0} ms"));
    }
}
