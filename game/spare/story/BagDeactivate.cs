/// <summary>Lets a movement put a bag out of sight.</summary>
public sealed class BagDeactivate : Component
{
    public required Node bag;

    public void Deactivate() => bag.On = false;
}
