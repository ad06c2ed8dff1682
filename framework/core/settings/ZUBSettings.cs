using System.Text.Json;

namespace ZUB;

/// <summary>Holds the settings of the project for the whole run.</summary>
public static class ZUBSettings
{
    // the program's languages may be replaced while it runs, so each run has a record of its own
    static readonly PerRun<ZUBSettingsData> data = new(Load);

    public static ZUBSettingsData settings => data.Value;

    public static bool AllowedAssetBundles() => settings.asset_bundle_storage_enabled;

    static ZUBSettingsData Load()
    {
        var read = ContentFiles.Find("ProjectSettings.json") is { } file ? Parse<ZUBSettingsData>(File.ReadAllBytes(file)) : new();
        AwakeStatic.enabled = read.static_awake_initialization;
        return read;
    }

    /// <summary>What is missing or wrong has its default.</summary>
    public static T Parse<T>(ReadOnlyMemory<byte> text) where T : new()
    {
        try
        {
            using var json = JsonDocument.Parse(text, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
            return (T)Read(typeof(T), json.RootElement);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            Log.Once($"settings could not be read, the defaults hold: {e.Message}");
            return new();
        }
    }

    /// <summary>By hand, since the serializer needs a tenth of a second to get going, and everybody waits for the settings.</summary>
    static object Read(Type type, JsonElement json)
    {
        if (type == typeof(string)) return json.GetString() ?? "";
        if (type == typeof(bool)) return json.GetBoolean();
        if (type == typeof(int)) return json.GetInt32();
        if (type == typeof(uint)) return json.GetUInt32();
        if (type == typeof(float)) return json.GetSingle();
        if (type.IsEnum) return Enum.Parse(type, json.GetString() ?? "");
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, json.GetArrayLength());
            for (int i = 0; i < array.Length; i++) array.SetValue(Read(type.GetElementType()!, json[i]), i);
            return array;
        }
        object record = Activator.CreateInstance(type)!;
        foreach (var value in json.EnumerateObject())
            try
            {
                if (type.GetField(value.Name) is { IsLiteral: false } field) field.SetValue(record, Read(field.FieldType, value.Value));
                else Log.Once($"there is no setting {value.Name}");
            }
            catch (Exception e) when (e is InvalidOperationException or FormatException or ArgumentException)
            {
                Log.Once($"the setting {value.Name} cannot be {value.Value}, its default holds");
            }
        return record;
    }
}
