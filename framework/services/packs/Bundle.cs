namespace ZUB.AssetBundles;

/// <summary>An opened pack: a folder with the sounds, words and pictures that somebody added to the game.</summary>
public sealed class Bundle(string name, string folder)
{
    readonly Lazy<ClipIndex> clips = new(() => ClipIndex.Measure(folder));

    public string Folder => folder;

    /// <summary>Its sounds. Who asks before they are measured has to wait.</summary>
    public ClipIndex Clips => clips.Value;

    public bool IsMeasured => clips.IsValueCreated;

    /// <summary>Measures the sounds in the background.</summary>
    public IEnumerator Measure()
    {
        var measured = World.Current.Background.Add(Task.Run(() => Clips));
        while (!measured.IsCompleted) yield return null;
        if (measured.Exception?.InnerException is { } fault) Log.Warning($"The sounds of {name} cannot be read: {fault.Message}");
    }

    /// <summary>A <see cref="Picture"/> or a <see cref="Clip"/> by its path in the pack, without its ending.</summary>
    public T? Find<T>(string asset) where T : class
    {
        if (typeof(T) == typeof(Clip)) return Clips.Find(asset) as T;
        Picture picture = Path.Combine(folder, asset);
        return typeof(T) == typeof(Picture) && Pictures.Exists(picture) ? picture as T : null;
    }

    public override string ToString() => name;
}
