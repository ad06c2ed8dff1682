using Engine;

namespace Airport.Cabin;

/// <summary>Something on the trolley, or on the classic tray, that a passenger may wish for, and the child may tap.</summary>
public sealed class TrolleyThing : Component, IPress
{
    public readonly Signal<TrolleyThing> OnTap = new();

    public Picture Picture => Node.Need<Sprite>().Picture!;

    /// <summary>It can be tapped as soon as somebody wishes for something.</summary>
    public static TrolleyThing Add(Node place, string name, float size)
    {
        var thing = place.AddChild(name);
        thing.Size = size;
        thing.Add(new Sprite("things/" + name) { Order = 1 });
        thing.Add(new Collider { Enabled = false });
        return thing.Add(new TrolleyThing());
    }

    public void OnPress(Touch touch) => OnTap.Raise(this);
}
