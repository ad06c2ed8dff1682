using SkiaSharp;

namespace Airport.Classic;

public enum ColorEnums1
{
    Yellow, Red, Green, Blue,
    /// <summary>Any colour will do.</summary>
    Different,
}

/// <summary>The kinds of bags, from the trunk to the handbag.</summary>
public enum TypeOfBagsEnum1 { Large, Average, Normal, Small, Smallest }

/// <summary>How the twenty bags of the classic check-in look: four colours of five sizes.</summary>
public static class BagSprites1
{
    public static readonly string[] Kinds = ["trunk", "suitcase", "trolley", "rucksack", "handbag"];
    public static readonly SKColor[] Colours = [new(0xFFFFC93C), new(0xFFE8443A), new(0xFF6CC35B), new(0xFF3E9BEA)];

    public static Picture GetSprite(ColorEnums1 color, TypeOfBagsEnum1 typeOfBags) =>
        new Picture("game/classic/art/" + Kinds[(int)typeOfBags]).Tinted(Colours[(int)color]);
}
