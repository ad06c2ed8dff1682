namespace Airport.Classic.Customs;

/// <summary>A pale cell with the shadow of a thing, which waits for it.</summary>
public sealed class SlotMiniGameXRay1 : Component
{
    /// <summary>Cells are 100 apart; a small hand need not be exact.</summary>
    const float reach = 70;

    public required Image shadow;
    public CustomsThing Thing { get; private set; } = CustomsThing.Bottle;

    public void WaitFor(CustomsThing thing, float size)
    {
        Thing = thing;
        shadow.Picture = thing.Shadow;
        (shadow.Node.Size, shadow.Node.On) = (size, true);
    }

    /// <summary>Whether finger or thing are over it.</summary>
    /// <param name="held">From the finger to the middle of the thing.</param>
    public bool Catches(Touch touch, Vector2 held)
    {
        var finger = Control.PointOn(Node, touch.Screen);
        return Math.Min(finger.Length(), (finger + held).Length()) < reach;
    }
}
