namespace Airport.VehicleService;

/// <summary>The plane that the field has sent to be looked after.</summary>
public static class SentPlane
{
    public const string Key = "PlaneId";

    /// <summary>0: none. The child came by a sign of the map, or because it waited.</summary>
    public static int Id
    {
        get => World.Current.Saved.GetInt(Key);
        set => World.Current.Saved.Set(Key, value);
    }

    /// <summary>Its look, or the first one if nobody knows the plane.</summary>
    public static Look Look
    {
        get
        {
            if (Look.Of(Id) is { } look) return look;
            Log.Once($"there is no plane {Id} to look after: it looks like the first one");
            return Look.All[0];
        }
    }
}
