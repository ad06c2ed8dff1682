using System.Numerics;
using Engine;

namespace Airport.Classic.Customs;

/// <summary>The screen of the customs. Its bags have handles, under which things lie, and narrow ones hold towels and swimsuits lengthwise.</summary>
public sealed class SetBagInXRay1(Sprite bag, Sprite[] things) :
    QuestMaker1(bag.Node, bag, things, [.. BagSprites1.Kinds.Select(k => new Picture($"game/classic/art/{k}_outline"))], [.. CustomsThing.Common.Select(t => t.InXRay)])
{
    protected override Vector2 First(TypeOfBagsEnum1 type) => base.First(type) - new Vector2(0, type == TypeOfBagsEnum1.Large ? 0.15f : 0);
    protected override Vector2 Second(TypeOfBagsEnum1 type) => type == TypeOfBagsEnum1.Large ? new(0.02f, 0.82f) : new(0.05f, 0.44f);

    protected override float AngleOf(int thing, TypeOfBagsEnum1 bag, float slant) => (CustomsThing.Common[thing].Name, bag) switch
    {
        ("umbrella" or "hat", _) => slant,
        ("swimsuit", TypeOfBagsEnum1.Normal) => 40,
        ("towel", TypeOfBagsEnum1.Normal) => 110,
        ("towel", TypeOfBagsEnum1.Smallest) => 310,
        _ => Chance.Range(-10, 11),
    };
}
