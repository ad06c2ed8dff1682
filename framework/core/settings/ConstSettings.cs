namespace ZUB;

/// <summary>Facts about the program, and the pages where a store shows it.</summary>
public static class ConstSettings
{
    public const string version = "7.9.9", cacheIconsFolder = "ZUBPromo";

    static Platform Platform => World.Current.Options.Platform;

    public static string GetApplicationAlias() => GetApplicationAlias(Platform.System);
    // the store's own number for an iPhone game comes from that store; here nothing supplies it
    public static string GetApplicationAlias(SystemKind platform) => platform == SystemKind.IPhone ? "" : Platform.Identifier;

    /// <summary>The store's page of a game, below the store's address in the settings; a desktop has no store.</summary>
    public static string GetMarketURL(string app_alias)
    {
        if (app_alias is not { Length: >= 2 })
        {
            Log.Error("ConstSettings: GetMarketURL( app_alias ) is empty");
            return "";
        }
        string store = Platform.System switch
        {
            SystemKind.Android => ZUBSettings.settings.android_store_url,
            SystemKind.IPhone => ZUBSettings.settings.ios_store_url,
            _ => "",
        };
        return store == "" ? "" : store + app_alias;
    }

    /// <summary>The store's page with a note of where the visitor comes from.</summary>
    public static string GetUTMLink(string app_alias, string utm_source, string utm_medium, string utm_campaign, string bundleName)
    {
        string page = GetMarketURL(app_alias);
        if (page.Length == 0 || Platform.System != SystemKind.Android || string.IsNullOrEmpty(utm_source)) return page;
        string link = page + "&referrer=utm_source%3D" + utm_source;
        if (!string.IsNullOrEmpty(utm_medium)) link += "%26utm_medium%3D" + utm_medium;
        if (!string.IsNullOrEmpty(utm_campaign)) link += "%26utm_campaign%3D" + utm_campaign;
        return link;
    }

    public static string GetApplicationMarketURL() => GetUTMLink(GetApplicationAlias(), "OpenSelf", "zub_referral", "", "");

    public static uint GetVersionNumber() => GetVersionNumber(Platform.Version);

    /// <summary>The digits of a version as one number: 1.2.3 gives 123. Without digits: 1.</summary>
    public static uint GetVersionNumber(string version_str) =>
        uint.TryParse(string.Concat(version_str.Where(char.IsAsciiDigit)), out uint number) ? number : 1;

    internal static string? IconFolder => Platform.DataFolder is { } data ? Path.Combine(Path.GetFullPath(data), cacheIconsFolder) : null;

    /// <summary>Where the icon of a game is kept; null without a name or a folder.</summary>
    public static string? GetStorageIconPath(string alias)
    {
        if (string.IsNullOrEmpty(alias) || IconFolder is not { } folder) return null;
        string name = alias.Split('/')[0];
        // the name comes from outside: it must not lead out of the folder
        if (name.Length == 0 || name.StartsWith("..") || !name.All(c => char.IsAsciiLetterOrDigit(c) || c is '.' or '-' or '_')) return null;
        try { return Path.Combine(Directory.CreateDirectory(folder).FullName, name + ".png"); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Utils.LogException(e, "Create storage icon");
            return null;
        }
    }
}
