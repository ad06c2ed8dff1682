using Airport.Cabin;

namespace Airport.DemandingPassenger;

static class CallLamp
{
    /// <summary>The hidden lamp over a seat. While it is shown it swings and glows.</summary>
    /// <param name="faces">Lamps of the picture that may hang here; at first one sees the first.</param>
    public static (Node Lamp, Node[] Faces) Add(CabinSet cabin, float x, float y, params string[] faces)
    {
        var look = new Picture("game/cabin/demanding_passenger/art/call_lamp");
        var lamp = new Node("call lamp", cabin.Root, on: false) { LocalPosition = new(x, y, 0) };
        var glow = lamp.AddChild("glow");
        glow.Add(new Sprite(look.Only("glow")) { Order = 5 });
        var bell = lamp.AddChild("bell");
        foreach (string face in faces) bell.AddChild(face, on: face == faces[0]).Add(new Sprite(look.Without("glow").With(face)) { Order = 6 });
        void Ring(float t) => (bell.LocalAngle, glow.Size) = (14 * MathF.Sin(2 * t * MathF.Tau), 1.1f + 0.25f * MathF.Sin(t * MathF.Tau));
        lamp.Add(new Animator { First = "rings", States = new() { ["rings"] = new() { Seconds = 0.85f, Loop = true, Show = Ring } } });
        return (lamp, [.. bell.Children]);
    }
}
