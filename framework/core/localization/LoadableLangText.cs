/*
 * Brings in the table of words for one language and hands it to the callback given at
 * construction. GetInstruction picks the source: an identifier that is not an https address is
 * read from the content files, otherwise the cached copy is tried first and the web after it. Each
 * source goes through Parse, which fills the shared result field, and Done then reports it. File
 * work and parsing run inside Try, which turns an exception into a log entry and false.
 */
using ZUB.Utility;

namespace ZUB.Localization;

/// <summary>
/// Fetches the words of one language: from the game's own files, or from a secure web address, of which a copy is
/// kept for the next time.
/// </summary>
public sealed class LoadableLangText : LoadableObject
{
    const string cacheFolder = "CachedText";

    public delegate void LoadResult(LocalizationText? result, bool successfully, Languages.Language lang);

    readonly TextFormat format;
    readonly Languages.Language targetLang;
    readonly LoadResult? onDone;
    LocalizationText? result;

    public LoadableLangText(PathInfo path, TextFormat format, LoadResult onDone, Languages.Language targetLang)
        : base(path.PathResource(targetLang, true, false))
    {
        // Returning here leaves onDone null, so GetInstruction ends at once: an unsupported format
        // is logged but not reported to the callback.
        if (format is TextFormat.none or TextFormat.Obsolete)
        {
            ZUBDebug.Localization.Error("LoadableLangText are not supported text format " + format);
            return;
        }
        this.format = format;
        this.onDone = onDone;
        this.targetLang = targetLang;
    }

    /// <summary>Nobody knows how long it takes: a bar that fills once a second.</summary>
    public override float progress => (float)(Time.Now % 1);

    protected override IEnumerator GetInstruction()
    {
        if (onDone == null) yield break;
        if (!IsValidURL())
        {
            Done(LoadFromResources());
            yield break;
        }
        if (LoadFromCache(out string? cachedPath))
        {
            Done(true);
            yield break;
        }

        var download = SafeWeb.Client.GetStringAsync(identifier + LocalizationManager.FileExtension(format));
        while (!download.IsCompleted) yield return null;
        // Reading Result of a failed task throws, so success is checked first and Parse is skipped
        // without it.
        bool arrived = download.IsCompletedSuccessfully && Parse(download.Result, "");
        if (!download.IsCompletedSuccessfully) ZUBDebug.Localization.Warning($"{identifier} cannot be loaded: {download.Exception?.InnerException?.Message ?? "no answer"}");
        Done(arrived);
        // Only text that parsed goes on to be cached, and the callback has its words a frame
        // before the disk is touched.
        if (!arrived) yield break;
        yield return null;
        if (cachedPath != null) Try("Write cache error:", () => File.WriteAllText(cachedPath, download.Result));
    }

    void Done(bool successfully) => onDone!(successfully ? result : null, successfully, targetLang);

    public bool LoadFromResources()
    {
        string? file = ContentFiles.Find(identifier + LocalizationManager.FileExtension(format));
        string text = "";
        return file != null && Try("Read error:", () => text = File.ReadAllText(file)) && Parse(text, $"could not read resources {identifier}\n");
    }

    public bool LoadFromCache(out string? cachedPath)
    {
        // The path goes out even when no copy exists yet, because GetInstruction writes the
        // download there. Null means that the folder could not be made, and then nothing is kept.
        string? file = cachedPath = GetCachePath(identifier);
        if (file == null || !File.Exists(file)) return false;
        string text = "";
        Try("Read cache error:", () => text = File.ReadAllText(file));
        if (text != "" && Parse(text, "Read cache error:")) return true;
        // A copy that is empty, unreadable or does not parse is removed, and the false sends
        // GetInstruction to the web.
        Try("Delete cache error:", () => File.Delete(file));
        return false;
    }

    /// <summary>Where the copy of a table lies. A new version of the game fetches its tables anew.</summary>
    public static string? GetCachePath(string url)
    {
        string folder = Path.Combine(Path.GetTempPath(), World.Current.Options.Platform.Identifier, cacheFolder);
        if (!Try("", () => Directory.CreateDirectory(folder))) return null;
        // An address ending in "/words" gives "words1.2.t" for version 1.2, so a copy made by
        // version 1.1 is not found.
        return Path.Combine(folder, Path.GetFileName(url[(url.LastIndexOf('/') + 1)..]) + World.Current.Options.Platform.Version + ".t");
    }

    bool Parse(string text, string complaint)
    {
        bool parsed = false;
        // whatever a broken table makes its reader throw, the game goes on
        Try(complaint, () => parsed = LocalizationText.TryParse(text, format, out result, targetLang.ToString()));
        return parsed;
    }

    static bool Try(string complaint, Action call)
    {
        try { call(); return true; }
        catch (Exception e)
        {
            Utils.LogException(e, "LoadableLangText: " + complaint);
            return false;
        }
    }
}
