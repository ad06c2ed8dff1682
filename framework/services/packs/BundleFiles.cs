using System.IO.Compression;

namespace ZUB.AssetBundles;

/// <summary>A pack as one file. It holds sounds, pictures and words, and nothing that could run.</summary>
static class BundleFiles
{
    const long mostBytes = 1 << 30;
    static readonly string[] kinds = [".ogg", ".svg", ".json"];
    // an unchanged pack must stay the same to the last bit, or everybody would fetch it again
    static readonly DateTimeOffset noTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static void Pack(string folder, string file)
    {
        using var zip = ZipFile.Open(file, ZipArchiveMode.Create);
        var parts = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(IsAllowed)
            .Select(f => Path.GetRelativePath(folder, f).Replace('\\', '/')).Order(StringComparer.Ordinal);
        foreach (string name in parts)
        {
            var entry = zip.CreateEntry(name, name.EndsWith(".ogg") ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
            entry.LastWriteTime = noTime;
            using var from = File.OpenRead(Path.Combine(folder, name));
            using var to = entry.Open();
            from.CopyTo(to);
        }
    }

    /// <exception cref="InvalidDataException">It holds what no pack may hold.</exception>
    public static void Unpack(string file, string folder)
    {
        string inside = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        long left = mostBytes;
        using var zip = ZipFile.OpenRead(file);
        foreach (var entry in zip.Entries.Where(e => e.Name != ""))
        {
            string target = Path.GetFullPath(Path.Combine(inside, entry.FullName));
            if (!target.StartsWith(inside, StringComparison.Ordinal) || entry.FullName.AsSpan().ContainsAny(':', '\\'))
                throw new InvalidDataException($"{entry.FullName} leads out of the pack");
            if (!IsAllowed(target)) throw new InvalidDataException($"{entry.FullName} is neither sound, picture nor words");
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            using var from = entry.Open();
            using var to = new FileStream(target, FileMode.CreateNew);
            left -= Copy(from, to, left);
        }
    }

    static bool IsAllowed(string file) => kinds.Contains(Path.GetExtension(file));

    /// <summary>What a file says about its size may be a lie, so the bytes themselves are counted.</summary>
    static long Copy(Stream from, Stream to, long most)
    {
        var buffer = new byte[1 << 16];
        long all = 0;
        for (int n; (n = from.Read(buffer)) > 0; to.Write(buffer, 0, n))
            if ((all += n) > most) throw new InvalidDataException("the pack is too large");
        return all;
    }
}
