namespace Airport.VehicleService;

/// <summary>
/// Shows the picture of its node once more on a screen of its own: what a finger takes from a tray lies in the world, and
/// would be hidden behind that tray.
/// </summary>
public sealed class AboveTrays : Component
{
    const int Order = 10;

    Sprite picture = null!;
    Node screen = null!;
    Image look = null!;

    protected override void OnWake()
    {
        picture = Node.Need<Sprite>();
        screen = Node.AddChild("above the trays");
        screen.Add(new Canvas { Order = Order });
        look = screen.AddFrame("look").Add(new Image { OwnSize = true, TakesTouch = false });
    }

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera) return;
        Vector2 place = camera.ToScreen(Node.Place), beside = camera.ToScreen(Node.Place + Vector2.UnitX);
        look.Picture = picture.Picture;
        look.Node.Frame!.Position = Control.PointOn(screen, place);
        look.Node.Size = Node.WorldScale.X * (beside.X - place.X) / (screen.Need<Canvas>().Scale * World.PixelsPerUnit);
    }
}
