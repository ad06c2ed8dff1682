using System.Globalization;
using ZUB.Utility;

namespace ZUB;

/// <summary>The fields of an event as a text, and back.</summary>
public static partial class AnalyticsManager
{
    public const char field_separator = ';', value_separator = ':';
    public const string default_field_name = "message";

    /// <summary>What has no name is the "message"; digits become numbers.</summary>
    public static Dictionary<string, object?> ConvertStringToFieldss(string message)
    {
        var fields = new Dictionary<string, object?>();
        foreach (string part in message.Split(field_separator, StringSplitOptions.RemoveEmptyEntries))
        {
            string[] pieces = part.Split(value_separator, StringSplitOptions.RemoveEmptyEntries);
            if (pieces.Length == 1) fields[default_field_name] = pieces[0];
            else if (pieces.Length > 1) fields[pieces[0]] = ToValue(pieces[1].Trim());
        }
        return fields;
    }

    static object ToValue(string text)
    {
        if (!text.All(c => char.IsAsciiDigit(c) || c == '.')) return text;
        if (!text.Contains('.')) return int.TryParse(text, CultureInfo.InvariantCulture, out int whole) ? whole : text;
        return float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : text;
    }

    public static string ConvertFieldsToString(IReadOnlyDictionary<string, object?>? fields) =>
        fields == null ? "" : string.Join(field_separator, fields.Select(f => $"{f.Key}{value_separator}{ToText(f.Value)}"));

    internal static string ToText(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>The services refuse names with other signs, so developers hear of them before a phone does.</summary>
    public static bool validateParam(string name)
    {
        if (name.IndexOfAny([' ', ':', '.']) < 0) return true;
        ZUBDebug.Analytics.Error("Invalid parameter name: Param names may only contain alphanumeric characters and underscores '_', and must start with an alphabetic character.\nName: " + name);
        return false;
    }
}
