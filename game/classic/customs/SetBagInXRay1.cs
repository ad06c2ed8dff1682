namespace Airport.Classic.Customs;

/// <summary>The screen of the customs. Narrow bags hold towels and swimsuits lengthwise.</summary>
public sealed class SetBagInXRay1(Sprite bag, Sprite[] things) : QuestMaker1(bag.Node, bag, things, Outlines, Insides, LongThings)
{
    static IReadOnlyList<Picture> Outlines => [.. BagSprites1.Kinds.Select(k => new Picture($"game/classic/art/{k}_outline"))];
    static IReadOnlyList<Picture> Insides => [.. CustomsThing.All.Select(t => t.InXRay)];
    static int[] LongThings => [.. new[] { "hat", "umbrella" }.Select(name => Array.FindIndex(CustomsThing.Common, t => t.Name == name))];

    /// <summary>The older layout, as the packing game has it.</summary>
    public static QuestMaker1 Older(Sprite bag, Sprite[] things) => new(bag.Node, bag, things, Outlines, Insides, LongThings);

    protected override Look LookOf(TypeOfBagsEnum1 type) => type switch
    {
        TypeOfBagsEnum1.Large => base.LookOf(type) with { Drop = 0.7f },        // below its handle
        TypeOfBagsEnum1.Normal => base.LookOf(type) with { Thing = new(0.56f), Drop = 0.2f },
        TypeOfBagsEnum1.Small => base.LookOf(type) with { X = 0.06f },
        TypeOfBagsEnum1.Smallest => base.LookOf(type) with { Thing = new(0.48f) },
        _ => base.LookOf(type),
    };

    protected override Vector2 Second(TypeOfBagsEnum1 type) => type switch
    {
        TypeOfBagsEnum1.Large => new(0.02f, 0.82f),
        TypeOfBagsEnum1.Average => new(-0.1f, 0.61f),
        _ => new(0.05f, 0.54f),
    };

    protected override float AngleOf(int thing, TypeOfBagsEnum1 bag, float slant) => (CustomsThing.All[thing].Name, bag) switch
    {
        ("swimsuit", TypeOfBagsEnum1.Normal) => 40,
        ("towel", TypeOfBagsEnum1.Normal) => 110,
        ("towel", TypeOfBagsEnum1.Smallest) => 310,
        _ => base.AngleOf(thing, bag, slant),
    };
}
