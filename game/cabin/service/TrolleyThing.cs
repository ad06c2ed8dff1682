using Engine;

namespace Airport.Cabin;

/// <summary>Something on the trolley that a passenger may wish for, and the child may tap.</summary>
public sealed class TrolleyThing : Component, IPress
{
    public readonly Signal<TrolleyThing> OnTap = new();

    public Picture Picture => Node.Need<Sprite>().Picture!;

    public void OnPress(Touch touch) => OnTap.Raise(this);
}
