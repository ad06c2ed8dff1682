namespace Engine;

/// <summary>Hears how a phone's store looks for a newer version of the game. The store calls on threads of its own.</summary>
public interface IAppUpdateListener
{
    /// <summary>There is none, or the player does not want it now.</summary>
    void onSkippedAppUpdate();
    void onBeginLoadAppUpdate(long totalBytes);
    void onLoadProgressAppUpdated(long loadedBytes);
}
