using System.Text.Json;

namespace Engine;

/// <summary>
/// What the game remembers: numbers and texts by name, in one JSON file. Written beside and renamed, so a kill at
/// any moment leaves the old or the new file, never half of one. A broken file is kept aside, and play goes on from what
/// the last run found at its start. Virus scanners and backups hold a file for a moment: it is tried again then. What
/// could not be read at all is never written over.
/// </summary>
public sealed class SavedValues
{
    const int Patience = 1000, Pause = 100;      // milliseconds

    readonly string? file;
    readonly Dictionary<string, object> values = [];
    bool changed;
    Task<bool> writing = Task.FromResult(true);     // whether the file is safe now

    /// <param name="file">null: nothing is kept after the run.</param>
    public SavedValues(string? file)
    {
        this.file = file;
        if (file == null) return;
        byte[]? text = null;
        string? fault = Patiently(() => text = Bytes(file));
        IsLocked = fault != null;
        if (fault != null) Log.Warning($"saved values cannot be read, and nothing is written over them: {fault}");
        else if (text != null) Understand(file, text);
    }

    /// <summary>The file is there and cannot be read. This run keeps nothing, so that what was played before is not lost.</summary>
    public bool IsLocked { get; private set; }

    static byte[]? Bytes(string file)
    {
        try { return File.ReadAllBytes(file); }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { return null; }     // the first run
    }

    void Understand(string file, byte[] text)
    {
        string last = file + ".last";
        if (Read(text))
        {
            writing = WriteAside(last, text);
            return;
        }
        IsLocked = Patiently(() => File.Move(file, file + ".broken", true)) != null;
        changed = !IsLocked && Patiently(() => text = Bytes(last) ?? []) == null && Read(text);
        Log.Warning($"saved values are broken and are kept aside; play {(changed ? "goes on from what the last run found" : "starts afresh")}");
    }

    /// <returns>false: it is broken, and there are no values.</returns>
    bool Read(byte[] text)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            foreach (var p in json.RootElement.EnumerateObject())
                if (Read(p.Value) is { } value) values[p.Name] = value;
            return true;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            values.Clear();
            return false;
        }
    }

    /// <returns>What was in the way to the end; null if it went well.</returns>
    static string? Patiently(Action work)
    {
        for (int waited = 0; ; waited += Pause)
            try
            {
                work();
                return null;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                if (waited >= Patience) return e.Message;
                Thread.Sleep(Pause);
            }
    }

    static object? Read(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString(),
        // whole numbers are written without a point, all others with one
        JsonValueKind.Number when value.GetRawText().AsSpan().IndexOfAny('.', 'e', 'E') < 0 && value.TryGetInt32(out int i) => i,
        JsonValueKind.Number when value.GetSingle() is var f && float.IsFinite(f) => f,
        _ => null,
    };

    public bool Has(string key) => values.ContainsKey(key);
    public IEnumerable<string> Keys => values.Keys;

    /// <summary>A value of another kind counts as missing.</summary>
    public int GetInt(string key, int otherwise = 0) => values.GetValueOrDefault(key) is int i ? i : otherwise;
    public float GetFloat(string key, float otherwise = 0) => values.GetValueOrDefault(key) is float f ? f : otherwise;
    public string GetString(string key, string otherwise = "") => values.GetValueOrDefault(key) as string ?? otherwise;

    public void Set(string key, int value) => Put(key, value);
    public void Set(string key, float value) => Put(key, float.IsFinite(value) ? value : 0f);
    public void Set(string key, string value) => Put(key, value);

    public void Delete(string key) => changed |= values.Remove(key);
    public void Clear() { changed |= values.Count > 0; values.Clear(); }

    void Put(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        changed = true;
    }

    /// <summary>Writes what changed, and is back when the file is safe.</summary>
    /// <returns>false: it could not be written.</returns>
    public bool Save()
    {
        writing.Wait();     // older values must not land on newer ones
        SaveSoon();
        return writing.Result;
    }

    /// <summary>
    /// Called at the end of each frame. A slow disk does not hold the game up; what changes meanwhile, and what could not
    /// be written, waits for the next time.
    /// </summary>
    public void SaveSoon()
    {
        if (file == null || IsLocked || !writing.IsCompleted || (!changed && writing.Result)) return;
        changed = false;
        writing = WriteAside(file, ToJson());
    }

    // a method of its own: frames without anything to save would make its closure, too
    static Task<bool> WriteAside(string file, byte[] text) => Task.Run(() => Write(file, text));

    static bool Write(string file, byte[] text)
    {
        string? fault = Patiently(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            using (var stream = new FileStream(file + ".new", FileMode.Create))
            {
                stream.Write(text);
                stream.Flush(true);
            }
            File.Move(file + ".new", file, true);
        });
        if (fault != null) Log.Once($"saved values could not be written: {fault}");
        return fault == null;
    }

    byte[] ToJson()
    {
        var text = new MemoryStream();
        using (var json = new Utf8JsonWriter(text, new() { Indented = true }))
        {
            json.WriteStartObject();
            foreach (var (key, value) in values.OrderBy(v => v.Key, StringComparer.Ordinal)) Write(json, key, value);
            json.WriteEndObject();
        }
        return text.ToArray();
    }

    static void Write(Utf8JsonWriter json, string key, object value)
    {
        json.WritePropertyName(key);
        if (value is int i) json.WriteNumberValue(i);
        else if (value is float f) json.WriteRawValue(f.ToString(f == MathF.Floor(f) && Math.Abs(f) < 1e6 ? "0.0" : "R"));
        else json.WriteStringValue((string)value);
    }
}
