using Engine;
using ZUB.Utility;

namespace ZUB.Services;

/// <summary>Lets a grown-up rate the game: on the phone's own card, else on the store's page.</summary>
public static class InAppReview
{
    /// <summary>Whoever asked goes on in the frame after the card, also when there was none.</summary>
    public static void Launch(Action? callback = null)
    {
        void Done(bool wasShown) => NextFrameCall.Add(() =>
        {
            if (!wasShown) OpenBrowser();
            callback?.Invoke();
        });
        try { World.Current.Options.Platform.AskForRating(Done); }
        catch (Exception e)
        {
            ZUBDebug.SceneLoader.Exception("Launch In-App review failed", e);
            Done(false);
        }
    }

    /// <summary>Only a phone has a store.</summary>
    public static void OpenBrowser()
    {
        if (World.Current.Options.Platform.IsPhone) GrownUps.Open(ConstSettings.GetApplicationMarketURL());
    }
}
