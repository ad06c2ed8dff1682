namespace Engine;

/// <summary>What a channel of a movement holds at one moment: a turn in degrees (or a weight) and a shift in units, y up.</summary>
readonly record struct ChannelValue(float Turn, float X = 0, float Y = 0)
{
    public static ChannelValue operator +(ChannelValue a, ChannelValue b) => new(a.Turn + b.Turn, a.X + b.X, a.Y + b.Y);
    public static ChannelValue operator -(ChannelValue a, ChannelValue b) => new(a.Turn - b.Turn, a.X - b.X, a.Y - b.Y);
    public static ChannelValue operator *(ChannelValue a, float k) => new(a.Turn * k, a.X * k, a.Y * k);

    public static ChannelValue Between(ChannelValue a, ChannelValue b, float share) => a + (b - a) * share;
}
