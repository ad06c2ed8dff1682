namespace Airport;

/// <summary>A line that can be said in several ways, never twice running in the same: <c>loffa.Say(Wording.Of("hp-1", "hp-2"))</c>.</summary>
public static class Wording
{
    // by the first of them: a child may hear the others on its next visit
    static readonly PerRun<Dictionary<string, string>> last = new(() => []);

    public static string Of(params string[] lines)
    {
        string[] others = [.. lines.Where(line => line != last.Value.GetValueOrDefault(lines[0]))];
        return last.Value[lines[0]] = others.Length > 0 ? Chance.Of(others) : lines[0];
    }
}
