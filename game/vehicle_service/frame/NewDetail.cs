namespace Airport.VehicleService;

/// <summary>The new part that a finger carries from a tray to its place.</summary>
public sealed class NewDetail : SpriteTouchHandler
{
    /// <summary>Lies so that the finger holds the middle of whatever it shows.</summary>
    public required Sprite picture;

    public string CurrentDetailName { get; private set; } = "";

    protected override void OnWake()
    {
        base.OnWake();
        Node.Need<Collider>().Enabled = false;      // a finger takes it from the tray, and not out of the air
    }

    public void Take(ChooseDetail button)
    {
        CurrentDetailName = button.DetailID;
        button.given = this;
        picture.Picture = button.look;
        var shape = Pictures.Bounds(button.look);
        picture.Node.LocalPosition = new(-shape.MidX / World.PixelsPerUnit, shape.MidY / World.PixelsPerUnit, 0);
        Node.On = true;
        StartFollowFinger();
    }

    public void StopDrag()
    {
        StopFollowFinger();
        Node.On = false;
    }
}
