using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;

namespace ZUB;

/// <summary>Holds the settings of the project for the whole run.</summary>
public static class ZUBSettings
{
    static readonly JsonSerializerOptions form = new()
    {
        IncludeFields = true,
        Converters = { new JsonStringEnumConverter() },
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    // the program's languages may be replaced while it runs, so each run has a record of its own
    static readonly PerRun<ZUBSettingsData> data = new(Load);

    public static ZUBSettingsData settings => data.Value;

    public static bool AllowedAssetBundles() => settings.asset_bundle_storage_enabled;

    static ZUBSettingsData Load()
    {
        var read = Read();
        AwakeStatic.enabled = read.static_awake_initialization;
        return read;
    }

    static ZUBSettingsData Read()
    {
        if (ContentFiles.Find("ProjectSettings.json") is not { } file) return new();
        try { return JsonSerializer.Deserialize<ZUBSettingsData>(File.ReadAllBytes(file), form) ?? new(); }
        catch (Exception e) when (e is JsonException or IOException)
        {
            Log.Once($"the project settings could not be read, the defaults hold: {e.Message}");
            return new();
        }
    }
}
