namespace Airport;

/// <summary>
/// Cards and trays that lie in the world, among people and things. One unit of the world is 100 of a control.
/// <code>tray.HoldControls(order: 50);   tray.AddPicture("wood", Art("tray"));</code>
/// </summary>
public static class WorldCards
{
    /// <summary>From now on controls can be added below this place.</summary>
    public static void HoldControls(this Node place, int order, string layer = "Default")
    {
        place.Add(new Canvas { InWorld = true });
        place.Add(new SortingGroup { Order = order, Layer = layer });
    }

    /// <summary>A picture in its own size. A finger reaches through it to what lies below.</summary>
    public static Image AddPicture(this Node card, string name, Picture picture, float x = 0, float y = 0, int order = 0) =>
        card.AddFrame(name, x: x, y: y).Add(new Image(picture) { OwnSize = true, Order = order, TakesTouch = false });
}
