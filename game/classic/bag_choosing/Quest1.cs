using Assets._Scripts.All;

namespace Assets._Scripts.Game.G1ChooseBag;

public sealed record Bag(Colors Color, FormFactor FormFactor);

/// <summary>Some bags of one colour. The colour "none" stands for any.</summary>
public sealed class Quest1
{
    public required List<Bag> Bags { get; init; }
    public int Count => Bags.Count;
    public Colors Color => Bags[0].Color;

    public Quest1 Clone() => new() { Bags = [.. Bags] };

    /// <summary>Two to five bags of different sizes.</summary>
    public static Quest1 Draw()
    {
        int count = Chance.Range(2, 6);
        var color = (Colors)Chance.Below(5);
        var sizes = Enum.GetValues<FormFactor>();
        Chance.Shuffle(sizes);
        return new() { Bags = [.. sizes.Take(count).Select(size => new Bag(color, size))] };
    }
}

/// <summary>What the last game asked for, with the colours that were on the shelf; of its last quest, the bags that were chosen.</summary>
public static class CrossSettings1
{
    static readonly PerRun<List<Quest1>> quest = new(() => []);
    public static List<Quest1> Quest { get => quest.Value; set => quest.Value = value; }
}
