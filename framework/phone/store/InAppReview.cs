using ZUB.Utility;

namespace ZUB.Services;

/// <summary>Lets a grown-up rate the game: on the phone's own card, else on the store's page.</summary>
public static class InAppReview
{
    /// <summary>Whoever asked goes on in the frame after the card, also when there was none, or when nobody waits for it any longer.</summary>
    public static void Launch(Action? callback = null)
    {
        var platform = World.Current.Options.Platform;
        var nextFrame = NextFrameCall.ForThisGame();
        var wait = platform.IsPhone ? WarningPanel.ShowPleaseWait() : null;
        bool isOver = false;

        void End(bool wasShown)
        {
            if (isOver) return;
            isOver = true;
            wait?.HideMessage();
            if (!wasShown) OpenBrowser();
            callback?.Invoke();
        }

        wait?.OnFadeClick(() => End(true), true);
        void Done(bool wasShown) => nextFrame(() => End(wasShown));
        try { platform.AskForRating(Done); }
        catch (Exception e)
        {
            ZUBDebug.SceneLoader.Exception("Launch In-App review failed", e);
            Done(false);
        }
    }

    /// <summary>Only a phone has a store.</summary>
    public static void OpenBrowser()
    {
        if (World.Current.Options.Platform.IsPhone && ConstSettings.GetApplicationMarketURL() is { Length: > 1 } page) GrownUps.Open(page);
    }
}
