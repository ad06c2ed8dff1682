namespace Airport;

/// <summary>For a child that gives change out of a till with more money than it needs.</summary>
static class ChangeHelp
{
    /// <summary>
    /// What leads to the right sum: the largest piece that fits, if the till can make up all the rest. Else one goes back,
    /// the nearest to what is too much.
    /// </summary>
    /// <param name="missing">Below 0: there is too much.</param>
    /// <returns>null: nothing is missing.</returns>
    public static T? Next<T>(T[] pieces, int missing, Func<T, int> value, Func<T, bool> isGiven) where T : class
    {
        if (missing == 0) return null;
        T? next = null;
        int rest = missing;
        // of equal ones the last: it lies on top, and is what a finger takes there
        foreach (var piece in pieces.Where(p => !isGiven(p)).Reverse().OrderByDescending(value))
        {
            if (value(piece) > rest) continue;
            next ??= piece;
            rest -= value(piece);
        }
        return rest == 0 ? next : pieces.Where(isGiven).MinBy(p => Math.Abs(value(p) + missing));
    }
}
