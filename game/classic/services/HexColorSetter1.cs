using AirportNew.СolorСonvertor;
using Brask.Extenders;
using SkiaSharp;

namespace Airport.Classic;

/// <summary>Keeps the colour of a mouth that is a picture of its own. Most people have none: then it does nothing.</summary>
public sealed class HexColorSetter1 : Component
{
    const string grey = "686666", blue = "80B4D3FF", pink = "DC79B6FF";

    /// <summary>Loffa's.</summary>
    public Node? Mouth;
    Sprite? spr;
    SKColor col;

    protected override void OnWake()
    {
        var (mouth, colour) = Node.Name switch
        {
            "rack" => (SceneObjectExtender.FindActive("mouth 1"), grey),
            "WumpoMama" => (SceneObjectExtender.FindTagged("mouthM"), blue),
            "WumpoPapa" => (SceneObjectExtender.FindTagged("mouthP"), blue),
            "Loffa" => (Mouth, pink),
            "Kavuk" => (SceneObjectExtender.FindTagged("mouthG"), pink),
            _ => (null, grey),
        };
        (spr, col) = (mouth?.Get<Sprite>(), HexToColor(colour));
    }

    protected override void OnUpdate() { if (spr.Alive()) spr.Colour = col; }

    public static SKColor HexToColor(string hex) => HexColorToColor32Converter.HexToColor(hex);
}
