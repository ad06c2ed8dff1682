namespace Korvo.DutyFree.Buying;

/// <summary>All that the shop sells.</summary>
public enum ThingType
{
    Alarm, Ball, Bear, Binoculars, Camera, Dress, Hat, Laptop, Markers, Necklace, Newspaper, Notebook, Panama,
    Passports, Phone, RubberRing, Ship, Shoes, Shorts, Shovel, Suit, Sunglasses, Swimsuit, Towel, ToyCar, Umbrella,
}

/// <summary>How the goods look and what they are called, in the order of their types.</summary>
public static class Goods
{
    static readonly (string Picture, string Word)[] all =
    [
        ("alarm_clock", "pp - alarm clock"), ("ball", "ball"), ("teddy_bear", "bear"), ("binoculars", "binoculars"), ("camera", "camera"),
        ("dress", "dress"), ("straw_hat", "hat"), ("laptop", "laptop"), ("coloured_pens", "markers"), ("necklace", "necklace"),
        ("newspaper", "newspaper"), ("notebook", "notebook"), ("sun_hat", "panama"), ("passports", "passports"), ("phone", "phone"),
        ("swimming_ring", "rubberRing"), ("toy_ship", "ship"), ("shoes", "shoes"), ("shorts", "shorts"), ("shovel", "shovel"),
        ("suit", "suit"), ("sunglasses", "sunglasses"), ("swimsuit", "swimsuit"), ("towel", "towel"), ("toy_car", "toyCar"), ("umbrella", "umbrella"),
    ];

    public static Picture Look(this ThingType type) => "things/" + all[(int)type].Picture;

    /// <summary>The clip that names it.</summary>
    public static string Word(this ThingType type) => all[(int)type].Word;

    /// <summary>It hangs on the rail; everything else stands on the shelves.</summary>
    public static bool IsClothing(this ThingType type) => type is ThingType.Dress or ThingType.Shorts or ThingType.Suit or ThingType.Swimsuit;
}
