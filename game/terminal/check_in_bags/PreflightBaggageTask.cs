namespace Airport.CheckInBags;

/// <summary>So many bags of one colour, or of any.</summary>
public readonly record struct PreflightBaggageTask(BaggageColor TaskColor, int NumberOfBags)
{
    public const int Least = 2, Most = 4;

    /// <summary>Four colours, three numbers, and once whatever the child likes.</summary>
    public const int Different = 4 * (Most - Least + 1) + 1;

    public bool Accepts(BaggageColor colour) => TaskColor is BaggageColor.Different || TaskColor == colour;

    /// <summary>Draws a task that was not there before; any colour comes once in a visit at most.</summary>
    public static PreflightBaggageTask Draw(ICollection<PreflightBaggageTask> before)
    {
        bool wasAny = before.Any(t => t.TaskColor == BaggageColor.Different);
        var left = (from colour in Enum.GetValues<BaggageColor>()
                    where colour != BaggageColor.Different || !wasAny
                    from number in Enumerable.Range(Least, Most - Least + 1)
                    select new PreflightBaggageTask(colour, number)).Except(before).ToArray();
        return Chance.Of(left);
    }
}
