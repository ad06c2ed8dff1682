/*
 * Keeps, for each pack name, the length and SHA-256 that its file must have. Read takes such a
 * list from JSON and refuses it whole if one entry is bad, while Of falls back to the bare folders
 * when there is no list. Write makes the JSON from finished pack files, and Entry.Check later
 * holds a file against its entry.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;

namespace ZUB.AssetBundles;

/// <summary>The list of all packs of a server, and what each of them must be: <c>{"german.locale":{"length":5031,"sha256":"9f…"}}</c></summary>
public sealed class BundleManifest
{
    public const string asset = "AssetBundleManifest";
    /// <summary>
    /// 268,435,456 bytes. A pack of just this length is still accepted.
    /// </summary>
    const long longestPack = 256 << 20;

    /// <summary>
    /// Hash takes the first 32 hex digits, which fill its 128 bits. It throws on a shorter or
    /// unreadable sha256, which Read lets through in no entry.
    /// </summary>
    public readonly record struct Entry(long length, string sha256)
    {
        /// <summary>What tells two versions of a pack apart.</summary>
        public UInt128 Hash => UInt128.Parse(sha256.AsSpan(0, 32), NumberStyles.HexNumber, CultureInfo.InvariantCulture);

        public void Check(string file)
        {
            using var stream = File.OpenRead(file);
            // The length is compared first, so a file of the wrong size is not hashed at all. Case
            // is ignored because Of writes small letters and ToHexString gives capitals.
            if (stream.Length != length || !Convert.ToHexString(SHA256.HashData(stream)).Equals(sha256, StringComparison.OrdinalIgnoreCase))
                throw new InvalidDataException("it is not what the manifest promises");
        }

        public static Entry Of(string file)
        {
            using var stream = File.OpenRead(file);
            return new(stream.Length, Convert.ToHexStringLower(SHA256.HashData(stream)));
        }
    }

    /// <summary>
    /// A null entry marks a pack that lies there as a folder, with nothing to check it against.
    /// </summary>
    readonly SortedDictionary<string, Entry?> entries = new(StringComparer.Ordinal);

    public string[] GetAllAssetBundles() => [.. entries.Keys];
    /// <summary>
    /// null means either an unknown name or a folder without an entry; only GetAllAssetBundles
    /// tells the two apart.
    /// </summary>
    public Entry? Find(string name) => entries.GetValueOrDefault(name);

    /// <summary>A folder that somebody filled by hand needs no list: every folder in it is a pack, and is used as it lies there.</summary>
    public static BundleManifest Of(string folder)
    {
        if (File.Exists(Path.Combine(folder, asset))) return Read(Path.Combine(folder, asset));
        var found = new BundleManifest();
        foreach (string pack in Directory.EnumerateDirectories(folder)) found.entries[Path.GetFileName(pack)] = null;
        return found;
    }

    /// <exception cref="InvalidDataException">Something in it is wrong, so nothing of it is believed.</exception>
    public static BundleManifest Read(string file)
    {
        var read = new BundleManifest();
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(file));
            foreach (var pack in json.RootElement.EnumerateObject())
            {
                var entry = new Entry(pack.Value.GetProperty("length").GetInt64(), pack.Value.GetProperty("sha256").GetString() ?? "");
                // Names such as "..", "a/b" or "c:d" could lead elsewhere once they are part of a
                // path. This exception is not among those caught below, so its message arrives
                // unchanged.
                if (pack.Name is "" or "." or ".." || pack.Name.AsSpan().ContainsAny('/', '\\', ':')) throw new InvalidDataException($"{pack.Name} is no name of a pack");
                // A sha256 that is null became "" above and fails here by its length.
                if (entry.length is <= 0 or > longestPack || entry.sha256.Length != 64 || !entry.sha256.All(char.IsAsciiHexDigit))
                    throw new InvalidDataException($"nobody can check {pack.Name}");
                // If a name stands in the JSON twice, the later entry wins.
                read.entries[pack.Name] = entry;
            }
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            throw new InvalidDataException("the manifest cannot be read: " + e.Message, e);
        }
        return read;
    }

    /// <summary>Writes the list for the packs of a folder.</summary>
    public static void Write(string folder, string file)
    {
        using var stream = File.Create(file);
        // Disposed before the stream, as the later of the two, so its last bytes still reach the
        // open file.
        using var json = new Utf8JsonWriter(stream, new() { Indented = true });
        json.WriteStartObject();
        // The list may lie in the same folder and already exists by now, so it must be left out.
        // The paths are compared as plain text: folder and file have to be spelled alike.
        foreach (string pack in Directory.EnumerateFiles(folder).Where(f => f != file).Order(StringComparer.Ordinal))
        {
            var entry = Entry.Of(pack);
            json.WriteStartObject(Path.GetFileName(pack));
            json.WriteNumber("length", entry.length);
            json.WriteString("sha256", entry.sha256);
            json.WriteEndObject();
        }
        json.WriteEndObject();
    }
}
