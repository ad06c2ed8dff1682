using SkiaSharp;

namespace Airport;

/// <summary>
/// Bursts for a good moment, a second and a half long, above everything around them.
/// <code>var stars = basket.GoldStars();   stars.Play();</code>
/// </summary>
public static class Celebration
{
    static readonly Picture[] streamers = [.. new uint[] { 0xFFFF6B5E, 0xFF3E9BEA, 0xFF6CC35B, 0xFFFFC93C, 0xFFB79CED }.Select(c => new Picture("controls/paper_streamer").Tinted(new SKColor(c)))];

    public static Particles GoldStars(this Node node) => Burst(node, "stars", ["framework/little_star"], size: 0.45f, speed: 6, fall: 7);
    public static Particles Streamers(this Node node) => Burst(node, "streamers", streamers, size: 0.6f, speed: 8, fall: 9);

    /// <summary>Paper rains softly from a line above a card on the screen, as long as the card is up.</summary>
    public static Particles Confetti(this Node card, float width) => card.AddFrame("confetti", y: 560).Add(new Particles
    {
        Pictures = streamers, Rate = 16, Burst = 10, From = new(width, 200), Life = (5, 6), Size = (30, 48), Spin = (-160, 160),
        Direction = 270, Spread = 30, Speed = (90, 200), Gravity = new(0, -30), FadeAfter = 0.85f,
    });

    static Particles Burst(Node node, string name, Picture[] pictures, float size, float speed, float fall)
    {
        // on the screen a unit of the world is 100 of a control; a card that stands in the world is part of it
        float unit = node.GetAbove<Canvas>() is { InWorld: false } ? World.PixelsPerUnit : 1;
        return new Node(name, node).Add(new Particles
        {
            Layer = "Interface", Pictures = pictures, Burst = 24, Life = (1, 1.5f), Spin = (-300, 300),
            Size = (0.6f * size * unit, size * unit), Speed = (0.4f * speed * unit, speed * unit), Direction = 90, Spread = 200, Gravity = new(0, -fall * unit),
        });
    }
}
