using System.Text.Json;
using System.Text.Json.Nodes;

namespace Airport;

/// <summary>Keeps the busy planes among the saved values, as a JSON text that the service games change, too.</summary>
public static class JSONSerializator
{
    const string key = "PlanesData", takenOver = "PlanesTakenOver";

    public static void SavePlanes(List<PlaneData> planesData) => World.Current.Saved.Set(key, new JsonObject
    {
        ["Planes"] = new JsonArray([.. planesData.Select(p => new JsonObject
        {
            ["planeId"] = p.planeId, ["runwayId"] = p.runwayId, ["leftRefulingTime"] = float.IsFinite(p.leftRefulingTime) ? p.leftRefulingTime : 0,
            ["planeState"] = p.planeState, ["globalCurentTime"] = p.globalCurentTime,
        })]),
    }.ToJsonString(new() { WriteIndented = true }));

    /// <summary>New records at every call. Whatever cannot be read is left out.</summary>
    public static List<PlaneData> GetSavedPlanes()
    {
        TakeOverOldFile();
        return Read(World.Current.Saved.GetString(key)) ?? [];
    }

    static List<PlaneData>? Read(string text)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            return json.RootElement.TryGetProperty("Planes", out var planes) ? [.. planes.EnumerateArray().Select(Record).OfType<PlaneData>()] : null;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException) { return null; }
    }

    static PlaneData? Record(JsonElement p)
    {
        if (p.ValueKind != JsonValueKind.Object) return null;
        double? Number(string name) => p.TryGetProperty(name, out var v) && v.ValueKind == JsonValueKind.Number && v.TryGetDouble(out double d) && Math.Abs(d) < 1e15 ? d : null;
        return (Number("planeId"), Number("runwayId"), Number("leftRefulingTime"), Number("planeState"), Number("globalCurentTime")) is
            ({ } id, { } track, { } left, { } state, { } time) ? new((int)id, (int)track, (float)left, (int)state, (long)time) : null;
    }

    // earlier versions kept the same text in a file; it counts once, and only if it can be read
    static void TakeOverOldFile()
    {
        var saved = World.Current.Saved;
        if (World.Current.Options.Platform.DataFolder is not { } folder || saved.GetInt(takenOver) == 1) return;
        string file = Path.Combine(folder, "Planes.json");
        if (!File.Exists(file)) return;
        try
        {
            string text = File.ReadAllText(file);
            if (Read(text) != null) saved.Set(key, text);
            saved.Set(takenOver, 1);        // the file may refuse to go
            File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Once("the older file of planes cannot be taken over: " + e.Message); }
    }
}
