using System.Numerics;
using Engine;

namespace Airport.Classic.Customs;

/// <summary>What the screen shows of a bag: its outline, and one or two things in it.</summary>
public sealed class SetBagInXRay1 : Component
{
    /// <param name="Bag">Sizes of the outline, and of the things on it.</param>
    /// <param name="First">The first thing lies under the top of the bag, a single one in its middle: its x, and how much lower.</param>
    /// <param name="Hat">Umbrellas and hats lean like this.</param>
    readonly record struct Layout(Vector2 Bag, Vector2 Thing, Vector2 First, Vector2 Second, float Hat);

    static readonly Dictionary<TypeOfBagsEnum1, Layout> layouts = new()
    {
        [TypeOfBagsEnum1.Large] = new(new(1), new(0.91f), new(-0.42f, 0.65f), new(0.02f, 0.82f), 12),
        [TypeOfBagsEnum1.Average] = new(new(1.64f, 1.34f), new(0.48f, 0.56f), new(-0.12f, 0.3f), new(-0.1f, 0.61f), 10),
        [TypeOfBagsEnum1.Normal] = new(new(1.5f, 1.59f), new(0.56f), new(-0.12f, 0.3f), new(0.08f, 0.46f), 10),
        [TypeOfBagsEnum1.Small] = new(new(1.5f), new(0.65f), new(0.06f, 0), default, 47),
        [TypeOfBagsEnum1.Smallest] = new(new(1.9f), new(0.48f), new(-0.09f, 0.1f), default, 4),
    };

    /// <summary>The outline, with the two things below it.</summary>
    public required Sprite Bag;
    public required Sprite[] things;

    public void SetBagAndItemsInsideScaner(BagOnTrack1 bag)
    {
        var layout = layouts[bag.typeOfBag];
        Bag.Picture = $"game/classic/art/{BagSprites1.Kinds[(int)bag.typeOfBag]}_outline";
        Bag.Node.Scale = layout.Bag;
        for (int i = 0; i < things.Length; i++)
        {
            var node = things[i].Node;
            node.On = i < bag.ImageIndexes.Length;
            if (!node.On) continue;
            var thing = CustomsThing.Common[bag.ImageIndexes[i]];
            things[i].Picture = thing.InXRay;
            node.Scale = layout.Thing;
            node.LocalAngle = AngleOf(thing.Name, bag.typeOfBag, layout.Hat);
        }
        float top = bag.ImageIndexes.Length > 1 ? Height(Bag) - Height(things[0]) / 2 : Height(Bag) / 2;
        (things[0].Node.LocalPosition, things[1].Node.LocalPosition) = (new(layout.First.X, top - layout.First.Y, 0), new(layout.Second, 0));
    }

    static float Height(Sprite sprite) => sprite.Bounds?.Height ?? 0;

    static float AngleOf(string thing, TypeOfBagsEnum1 size, float hat) => (thing, size) switch
    {
        ("umbrella" or "hat", _) => hat,
        ("swimsuit", TypeOfBagsEnum1.Normal) => 40,
        ("towel", TypeOfBagsEnum1.Normal) => 110,
        ("towel", TypeOfBagsEnum1.Smallest) => 310,
        _ => Chance.Range(-10, 11),
    };
}
