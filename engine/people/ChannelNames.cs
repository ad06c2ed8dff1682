namespace Engine;

/// <summary>Numbers the channels of one file of movements, so that a moment of a movement is a plain array.</summary>
sealed class ChannelNames
{
    readonly Dictionary<string, int> numbers = [];
    readonly List<string> names = [];

    /// <param name="first">Channels whose numbers the code relies on.</param>
    public ChannelNames(IEnumerable<string> first)
    {
        foreach (string name in first) _ = this[name];
    }

    public int Count => names.Count;

    /// <summary>The number of a channel; a new name gets the next one.</summary>
    public int this[string name]
    {
        get
        {
            if (numbers.TryGetValue(name, out int number)) return number;
            names.Add(name);
            return numbers[name] = names.Count - 1;
        }
    }

    /// <summary>The number of a channel, or -1.</summary>
    public int Find(string name) => numbers.TryGetValue(name, out int number) ? number : -1;

    public string NameOf(int channel) => names[channel];

    /// <summary>A hand that reaches for a bone: "hand_near@jaw". Its first number is a weight.</summary>
    public static bool IsReach(string name) => name.Contains('@');
    public bool IsReach(int channel) => IsReach(names[channel]);
}
