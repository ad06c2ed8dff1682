using AlbumPanel = timBOtak.Components.Panel;

namespace Airport;

/// <summary>
/// Everything that flies, rolls and drives on the airfield, the album of planes, and the view that a finger pulls.
/// The hub places it with one call.
/// </summary>
static class PlanesPart
{
    /// <summary>Planes cross the sky from right to left. The first routes are far; the last one is near, and its planes land by themselves.</summary>
    static readonly (Vector2 Start, Vector2 End)[] routes = [(new(19, 7.7f), new(-24, 6.7f)), (new(21, 7.75f), new(-24, 6.75f)), (new(30, 7.4f), new(-26, 7))];

    /// <param name="controls">The hub's controls, for the button of the album.</param>
    public static (PlaneManager Planes, AlbumPanel Album, Node AlbumButton, AwardController Chest) Build(Camera camera, Node controls)
    {
        var tracks = TracksPart.Build();
        VehiclesPart.Build(tracks);

        // both sleep until the field opens
        var (album, book, albumButton, cards) = Album.Build(controls);
        var (present, coins) = ChestPart.BuildPresent();
        var store = new Node("Store").Add(new StoreController { storePlanes = cards, panelBonus = present, coinIcon = coins, Enabled = false });
        var chest = ChestPart.Build(store, album, book);
        var field = new Node("Planes");
        var planes = field.Add(new PlaneManager
        {
            Enabled = false, _storeController = store, planesEntities = PlaneEntity.All, planeTemplate = PlaneTemplate.Plane,
            startFlightPoint_list = Points("flight start", [.. routes.Select(r => r.Start)]),
            finalFlightPoint_list = Points("flight end", [.. routes.Select(r => r.End)]),
            finalFlightPoint = Points("take-off", new Vector2(-27, 10.5f))[0],
        });

        camera.Node.Add(new NewCameraObserve());
        return (planes, album, albumButton, chest);
    }

    internal static Node[] Points(string name, params Vector2[] places) => [.. places.Select((p, i) => Point($"{name} {i}", p))];
    internal static Node Point(string name, Vector2 place, Node? parent = null) => new(name, parent) { LocalPosition = new(place, 0) };
    internal static Picture Art(string name) => "game/hub/airfield/art/" + name;
}
