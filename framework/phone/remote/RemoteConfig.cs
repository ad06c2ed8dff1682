using ZUB.CloudServices;
using ZUB.SceneManagement;

namespace ZUB.Services;

/// <summary>
/// Values of any kind that the game's own service on the internet keeps. Every question comes with an answer that holds
/// on a desktop, without a network, and in place of a value of the wrong kind:
/// <c>RemoteConfig.GetInt("gifts", 3);</c>
/// </summary>
public static class RemoteConfig
{
    public interface IService : ILoadable
    {
        /// <summary>Raised once, when the values are as fresh as they get.</summary>
        event Action OnUpdated;

        // each throws when it has no answer
        string GetString(string key);
        int GetInt(string key);
        bool GetBool(string key);
        Dictionary<string, object?>? GetDictionary(string key);
    }

    static readonly PerRun<IService?> service = new();

    public static IService GetService() => service.Value ??= Create();
    public static bool IsUpdated => service.Value is { isDone: true };

    static IService Create()
    {
        if (World.Current.Options.Platform is { IsPhone: true, CloudValues: { } values })
            try { return new ConfigService(values); }
            catch (Exception e) { Log.Error("The remote values cannot be asked for", e); }
        return new InvalidService();
    }

    /// <summary>Calls back when the values are as fresh as they get: at once, if they are already.</summary>
    public static void Update(Action? callback)
    {
        if (GetService().isDone) callback?.Invoke();
        else if (callback != null) GetService().OnUpdated += callback;
    }

    /// <summary>The next change of scene waits for the values.</summary>
    public static void UpdateWhileSceneLoading() => SceneLoaderBase.AddLoadable(GetService());

    public static string GetString(string key, string defaultValue = "", bool throwOnNotFound = false) => Ask(s => s.GetString(key), defaultValue, throwOnNotFound);
    public static int GetInt(string key, int defaultValue = 0, bool throwOnNotFound = false) => Ask(s => s.GetInt(key), defaultValue, throwOnNotFound);
    public static bool GetBool(string key, bool defaultValue = false, bool throwOnNotFound = false) => Ask(s => s.GetBool(key), defaultValue, throwOnNotFound);
    public static Dictionary<string, object?>? GetDictionary(string key, Dictionary<string, object?>? defaultValue = null, bool throwOnNotFound = false) =>
        Ask(s => s.GetDictionary(key), defaultValue, throwOnNotFound);

    static T Ask<T>(Func<IService, T> question, T otherwise, bool throws)
    {
        try { return question(GetService()); }
        catch (Exception) when (!throws) { return otherwise; }
    }

    /// <summary>Where there is no service: it never keeps anybody waiting, and has no answers.</summary>
    public sealed class InvalidService : IService
    {
        public string identifier => "RemoteConfig update";
        public bool isDone => true;
        public float progress => 1;
        public string GetProgressBytesString() => "";
        public IEnumerator GetEnumerator() => Array.Empty<object>().GetEnumerator();
        public void Dispose() { }
        public event Action OnUpdated { add { } remove { } }

        public string GetString(string key) => throw Missing(key);
        public int GetInt(string key) => throw Missing(key);
        public bool GetBool(string key) => throw Missing(key);
        public Dictionary<string, object?>? GetDictionary(string key) => throw Missing(key);
    }

    internal static KeyNotFoundException Missing(string key) => new($"there is no remote value {key}");
}
