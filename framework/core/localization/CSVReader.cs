/*
 * Turns a text table into one dictionary a row, keyed by the header line: cut into lines, then at
 * commas outside quotes, each field becoming an int, a float or a string.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace ZUB.Localization;

/// <summary>Reads the oldest form of text tables: one column a language.</summary>
public static partial class CSVReader
{
    public const string LINE_SPLIT_RE = @"\r\n|\n\r|\n|\r";
    /// <summary>Commas outside of quotes.</summary>
    public const string SPLIT_RE = ",(?=(?:[^\"]*\"[^\"]*\")*(?![^\"]*\"))";

    [GeneratedRegex(LINE_SPLIT_RE)] private static partial Regex Lines { get; }
    [GeneratedRegex(SPLIT_RE)] private static partial Regex Fields { get; }

    public static List<Dictionary<string, object>> Read(string data)
    {
        var rows = new List<Dictionary<string, object>>();
        string[] lines = Lines.Split(data), header = Fields.Split(lines[0]);
        foreach (string line in lines.Skip(1))
        {
            string[] fields = Fields.Split(line);
            // Drops lines with an empty first field, such as the one after a final line break.
            if (fields[0] == "") continue;
            var row = new Dictionary<string, object>();
            // A short line leaves its last columns without keys; fields beyond the header are
            // ignored.
            for (int i = 0; i < Math.Min(header.Length, fields.Length); i++) row[header[i]] = Value(fields[i]);
            rows.Add(row);
        }
        return rows;
    }

    static object Value(string field)
    {
        field = field.Trim('"').Replace("\\", "");
        // Whole numbers go first, as float would take them too: "12" stays an int, "1.5" becomes a
        // float.
        if (int.TryParse(field, CultureInfo.InvariantCulture, out int whole)) return whole;
        return float.TryParse(field, CultureInfo.InvariantCulture, out float number) ? number : field;
    }

    internal static string Text(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
