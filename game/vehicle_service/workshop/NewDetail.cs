using Engine;

namespace Airport.VehicleService.Workshop;

/// <summary>The new part that a finger carries from the tray to the engine.</summary>
public sealed class NewDetail : SpriteTouchHandler
{
    public required IReadOnlyDictionary<string, Picture> looks;

    public string CurrentDetailName { get; private set; } = "";

    public void ChooseNewDetail(string name)
    {
        if (!looks.TryGetValue(name, out var look)) return;
        CurrentDetailName = name;
        Node.Need<Sprite>().Picture = look;
        Node.On = true;
        StartFollowFinger();
    }

    public void StopDrag()
    {
        StopFollowFinger();
        Node.On = false;
    }
}
