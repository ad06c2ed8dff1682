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

    /// <summary>What flies over to the passenger only looks like it.</summary>
    public Tween FlyTo(WishingPassenger passenger, Sprite copy, float seconds)
    {
        copy.Picture = Picture;
        (copy.Node.Place, copy.Node.Size) = (Node.Place, Node.Size);
        return copy.Node.MoveTo(passenger.Node.Place + new Vector2(0.3f, 1.6f), seconds);
    }

    public void OnPress(Touch touch) => OnTap.Raise(this);
}
