using System.Globalization;
using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB;

/// <summary>
/// Base of work that a change of scene can wait for. It may begin at once, with the next change, or only with changes
/// to certain scenes; for those it stands among the offers.
/// </summary>
public abstract class LoadableObject(string identifier) : ILoadable, ISceneOffer
{
    bool loadPrepared;
    IReadOnlyCollection<string>? dependent_scenes;
    /// <summary>Size of a download in bytes; 0 until it is known.</summary>
    protected long content_length;

    public string identifier { get; protected set; } = identifier;
    public bool isDone { get; protected set; }
    public abstract float progress { get; }
    protected abstract IEnumerator GetInstruction();
    public virtual void Dispose()
    {
        isDone = true;
        GC.SuppressFinalize(this);
    }

    public LoadableObject LoadForNextScene()
    {
        if (isDone) ZUBDebug.SceneLoader.Error("LoadableObject already loaded, but you try call LoadForNextScene().");
        else SceneLoaderBase.AddLoadable(this);
        return this;
    }
    public LoadableObject Preload() => LoadForNextScene();
    public LoadableObject SetNecessaryAll() => LoadForNextScene();

    public LoadableObject LoadAsync()
    {
        if (isDone || loadPrepared) return this;
        RoutineHandler.Start(DefaultLoader());
        return this;
    }

    /// <summary>Begins with the first change of scene, or at once when that has passed.</summary>
    public LoadableObject LoadOnZeroScene()
    {
        if (isDone)
        {
            ZUBDebug.SceneLoader.Error("LoadableObject already loaded, but you try call LoadOnZeroScene().");
            return this;
        }
        if (!loadPrepared && SceneLoaderBase.GetCurrentSceneName() != SceneLoaderBase.zero_scene) LoadAsync();
        SceneLoaderBase.AddLoadable(this);
        return this;
    }

    /// <param name="necessary_for_scenes">Empty: for every scene.</param>
    public LoadableObject SetNecessaryFor(IReadOnlyCollection<string> necessary_for_scenes)
    {
        if (isDone) return this;
        bool wasOffer = dependent_scenes != null;
        if (SceneLoaderBase.GetTransitionHandler() is { } running && (necessary_for_scenes.Count == 0 || necessary_for_scenes.Contains(running.target_scene)))
        {
            SceneLoaderBase.AddLoadable(this);
            if (wasOffer) SceneLoaderBase.RemoveOffer(this);
        }
        else if (!wasOffer) SceneLoaderBase.AddOffer(this);
        dependent_scenes = necessary_for_scenes;
        return this;
    }

    public LoadableObject ClearNecessaryAll()
    {
        if (isDone) return this;
        SceneLoaderBase.RemoveOffer(this);
        SceneLoaderBase.RemoveLoadable(this);
        dependent_scenes = null;
        return this;
    }

    /// <summary>The work itself, or, when it runs already, the wait for its end.</summary>
    public IEnumerator GetEnumerator() => loadPrepared ? new WaitUntilDone(this) : DefaultLoader();

    IEnumerator DefaultLoader()
    {
        isDone = false;
        loadPrepared = true;
        try { yield return GetInstruction(); }
        finally { isDone = true; }      // also when it throws: nobody may wait for it any longer
    }

    /// <summary>It may be done once more.</summary>
    public void Reset() => isDone = loadPrepared = false;

    public string GetProgressBytesString() => content_length == 0 ? "" : BytesToString((long)(progress * content_length), content_length);

    public static string BytesToString(long current, long total)
    {
        string[] units = ["b", "Kb", "Mb", "Gb"];
        int e = total <= 0 ? 0 : Math.Clamp((int)Math.Log(total, 1024), 0, 3);
        string Number(long bytes) => Math.Round(bytes / Math.Pow(1024, e), 2).ToString(CultureInfo.InvariantCulture);
        return $"{Number(current)}/{Number(total)} {units[e]}";
    }

    public bool IsValidURL() => Uri.TryCreate(identifier, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps;

    // ---- as an offer

    int ISceneOffer.priority => 40;
    bool ISceneOffer.IsEmpty() => false;
    bool ISceneOffer.IsValid() => !isDone && dependent_scenes != null;
    string? ISceneOffer.OfferScene() => null;
    IReadOnlyCollection<string>? ISceneOffer.ScenesList() => dependent_scenes;
    OfferReply ISceneOffer.TryShow(string current_scene, string target_scene)
    {
        if (current_scene != target_scene && dependent_scenes != null && (dependent_scenes.Count == 0 || dependent_scenes.Contains(target_scene)))
            SceneLoaderBase.AddLoadable(this);
        return OfferReply.Skipped;
    }

    /// <summary>Any routine as such work. Its progress runs round and round.</summary>
    public sealed class LoadableEnumerator(IEnumerator routine, string identifier) : LoadableObject(identifier)
    {
        public override float progress => (float)(Time.Now * 0.3 % 1);
        protected override IEnumerator GetInstruction() => routine;
    }

    public sealed class WaitUntilDone(ILoadable loadable) : IEnumerator
    {
        public object? Current => null;
        public bool MoveNext() => !loadable.isDone;
        public void Reset() { }
    }
}
