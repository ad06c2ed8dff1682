using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB.Services;

/// <summary>A phone's store is asked for a newer version at the start, and the first change of scene waits for its answer. A desktop has no store.</summary>
public static class InAppUpdate
{
    public interface IPlatform
    {
        void CheckForUpdates(InAppUpdateLoadable loadable);
    }

    [StartUp(StartPhase.BeforeFirstScene)]
    static void Init()
    {
        if (World.Current.Options.Platform.IsPhone) SceneLoaderBase.AddLoadable(new InAppUpdateLoadable(new StoreUpdate()));
    }

    /// <summary>Tells the waiting work what the store says.</summary>
    sealed class StoreUpdate : IPlatform, IAppUpdateListener
    {
        InAppUpdateLoadable loadable = null!;

        public void CheckForUpdates(InAppUpdateLoadable loadable)
        {
            this.loadable = loadable;
            World.Current.Options.Platform.CheckForUpdate(this);
        }

        public void onSkippedAppUpdate() => loadable.Dispose();
        public void onBeginLoadAppUpdate(long totalBytes) => loadable.Show(0, totalBytes);
        public void onLoadProgressAppUpdated(long loadedBytes) => loadable.Show(loadedBytes);
    }
}

/// <summary>The look for a newer version, as work that a change of scene waits for; when it does not move, the change goes on without it.</summary>
public sealed class InAppUpdateLoadable(InAppUpdate.IPlatform? platform) : ILoadable
{
    volatile InAppUpdate.IPlatform? platform = platform;
    volatile bool isUpdateInProgress = true;
    volatile float share;
    volatile string progressString = "...";
    long totalBytes;

    public string identifier => "Update application version";
    public bool isDone => !isUpdateInProgress;
    public float progress => share;
    public string GetProgressBytesString() => progressString;

    public IEnumerator GetEnumerator()
    {
        try { platform?.CheckForUpdates(this); }
        catch (Exception e)
        {
            ZUBDebug.SceneLoader.Exception("Check app version", e);
            Dispose();
        }
        while (isUpdateInProgress) yield return null;
    }

    internal void Show(long loadedBytes, long? total = null)
    {
        totalBytes = total ?? totalBytes;
        share = totalBytes > 0 ? Math.Clamp(loadedBytes / (float)totalBytes, 0, 1) : 0;
        progressString = LoadableObject.BytesToString(loadedBytes, totalBytes);
    }

    public void Dispose()
    {
        platform = null;
        isUpdateInProgress = false;
    }
}
