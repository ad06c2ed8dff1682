namespace Airport.Classic.Customs;

/// <summary>What lies in bags: its name, which is also the key of its spoken name, and its pictures.</summary>
public sealed record CustomsThing(string Name, string File)
{
    const string art = "game/classic/customs/art/shadow_";

    public Picture Picture => "things/" + File;
    /// <summary>The dark place that waits for it.</summary>
    public Picture Shadow => new Picture(art + File).Tinted(new(0xFF7F89AD));
    /// <summary>On the screen of the machine.</summary>
    public Picture InXRay => Array.IndexOf(Common, this) < 0 ? Glowing : Glowing.With("x-ray");
    Picture Glowing => new Picture(art + File).Tinted(new(0xFFD6F9FF));

    /// <summary>May fly. Clock and car are written with a Cyrillic С, as in the voice bank.</summary>
    public static readonly CustomsThing[] Common =
    [
        new("alarmСlock", "alarm_clock"), new("ball", "ball"), new("bear", "teddy_bear"), new("binoculars", "binoculars"), new("camera", "camera"),
        new("markers", "coloured_pens"), new("dress", "dress"), new("hat", "straw_hat"), new("laptop", "laptop"), new("necklace", "necklace"),
        new("newspaper", "newspaper"), new("notebook", "notebook"), new("panama", "sun_hat"), new("passports", "passports"), new("phone", "phone"),
        new("rubberRing", "swimming_ring"), new("ship", "toy_ship"), new("shoes", "shoes"), new("shorts", "shorts"), new("shovel", "shovel"),
        new("suit", "suit"), new("sunglasses", "sunglasses"), new("swimsuit", "swimsuit"), new("towel", "towel"), new("toyСar", "toy_car"),
        new("umbrella", "umbrella"),
    ];

    /// <summary>Must not fly.</summary>
    public static readonly CustomsThing
        Lizard = new("lizard", "lizard"), Parrot = new("parrot", "parrot"), Sword = new("saberOfPirat", "pirate_sword"),
        Pistol = new("pistole", "water_pistol"), Bottle = new("bottleThree", "water_bottle");

    /// <summary>Their numbers are those that an x-ray screen knows.</summary>
    public static readonly CustomsThing[] All = [.. Common, Lizard, Parrot, Sword, Pistol, Bottle];
}
