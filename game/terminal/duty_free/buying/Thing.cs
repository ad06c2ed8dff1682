namespace Korvo.DutyFree.Buying;

/// <summary>Tells which of the goods was tapped.</summary>
public sealed class ThingEvent : Signal<Thing>;

/// <summary>One of the goods. Its first child is its picture.</summary>
public sealed class Thing : Component, IClick
{
    public required ThingType Type;
    public readonly ThingEvent onThingClicked = new();

    public Picture Sprite { get; private set; } = null!;

    protected override void OnWake() => Sprite = Node.Children[0].Need<Sprite>().Picture!;

    public void OnClick(Touch touch)
    {
        AudioController.PlaySound("Syvenir");
        Node.Need<Animator>().Trigger("Shrinking Blink");
        onThingClicked.Raise(this);
    }

    /// <summary>"It is me!"</summary>
    public void PlayHint() => Node.Need<Animator>().Trigger("Blink");

    /// <summary>Flies from the shelf to the till, where it stands a little smaller.</summary>
    public void BringTo(Vector2 counter)
    {
        const float size = 0.75f, seconds = 0.55f;
        var picture = Node.Children[0].Need<Sprite>();
        picture.Order += 2;         // over the other goods
        float below = Node.Place.Y - picture.WorldBounds.Bottom;        // clothes hang from their place
        Node.MoveTo(counter + new Vector2(0, below * size), seconds).With(Eases.InOutQuad);
        Node.SizeTo(size, seconds);
    }

    public void EnableCollider(bool enabled) => Node.Need<Collider>().Enabled = enabled;
}
