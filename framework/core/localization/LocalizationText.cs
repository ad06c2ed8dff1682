using System.Text.Json;
using System.Xml;
using System.Xml.Linq;
using ZUB.Utility;

namespace ZUB.Localization;

/// <summary>All texts of one language.</summary>
public sealed class LocalizationText
{
    /// <summary>Stands where a text is missing.</summary>
    public const string empty = "####";

    public LocalTextData[] data { get; init; } = [];
    public Languages.Language loaded_lang { get; internal set; }

    /// <summary>The text of a key; the first one if there are several.</summary>
    public string this[string key, string defVal]
    {
        get
        {
            foreach (var entry in data)
                if (entry.key == key) return entry.text;
            if (!string.IsNullOrEmpty(defVal)) return defVal;
            ZUBDebug.Localization.Error($"Text with key '{key}'  does not exist .");
            return empty;
        }
    }

    /// <summary>Reads a table. <paramref name="lang_key"/> is the language's name, which only the oldest format needs.</summary>
    public static bool TryParse(string content, TextFormat format, out LocalizationText? result, string lang_key)
    {
        var entries = format switch
        {
            TextFormat.JsonSingleRoot or TextFormat.JsonSeveralRoot => ReadJson(content),
            TextFormat.XmlSingleRoot or TextFormat.XmlSeveralRoot => ReadXml(content),
            TextFormat.Obsolete => ReadCsv(content, lang_key),
            _ => null,
        };
        result = entries == null ? null : new() { data = [.. entries] };
        return result != null;
    }

    // {"data":[{"key":"play_btn","text":"Play"}]}
    static IEnumerable<LocalTextData> ReadJson(string content)
    {
        using var json = JsonDocument.Parse(content);
        if (!json.RootElement.TryGetProperty("data", out var data)) return [];
        return data.EnumerateArray().Select(e => new LocalTextData(Member(e, "key"), Member(e, "text"))).ToArray();

        static string Member(JsonElement entry, string name) => entry.TryGetProperty(name, out var value) ? value.GetString() ?? "" : "";
    }

    // <LocalizationText><data><String key="play_btn" text="Play"/></data></LocalizationText>
    static IEnumerable<LocalTextData> ReadXml(string content)
    {
        // a table comes from outside: nothing in it may make the reader open other files or grow without end
        using var reader = XmlReader.Create(new StringReader(content), new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null });
        var root = XDocument.Load(reader).Root!;
        if (root.Name != nameof(LocalizationText)) throw new XmlException($"the root is {root.Name}");
        return from entry in root.Elements("data").Elements("String")
               select new LocalTextData((string?)entry.Attribute("key") ?? "", (string?)entry.Attribute("text") ?? "");
    }

    static IEnumerable<LocalTextData>? ReadCsv(string content, string lang_key)
    {
        var rows = CSVReader.Read(content);
        if (rows.Count == 0 || !rows[0].ContainsKey(lang_key)) return null;
        return from row in rows
               where row.ContainsKey("Keys") && row.ContainsKey(lang_key)
               select new LocalTextData(CSVReader.Text(row["Keys"]).Trim(), CSVReader.Text(row[lang_key]).Trim());
    }
}
