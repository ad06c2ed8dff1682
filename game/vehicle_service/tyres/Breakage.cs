namespace Game.TireService;

public enum WheelType { FrontLeft, FrontRight, RearLeft, RearRight }
public enum WheelCondition { Normal, MissingBolts, BentDamaged }
public enum TireInflationStatus { Normal, Underinflated, Overinflated }

/// <summary>What is wrong with a plane: something about its wheel, and something about the air in the tyre.</summary>
public struct Breakage
{
    public WheelType WheelType;
    public WheelCondition WheelCondition;
    public TireInflationStatus TireInflation;
    public int MissingBoltCount, BoltCount;

    /// <param name="random">Off: nothing is wrong.</param>
    public Breakage(int boltCount, bool random)
    {
        BoltCount = boltCount;
        if (!random) return;
        this = Generate() with { BoltCount = boltCount };
        if (WheelCondition == WheelCondition.MissingBolts) MissingBoltCount = 1 + Chance.Below(BoltCount - 1);
    }

    public static Breakage Generate() => new()
    {
        WheelType = (WheelType)Chance.Below(4),
        WheelCondition = Chance.Value > 0.5f ? WheelCondition.MissingBolts : WheelCondition.BentDamaged,
        TireInflation = Chance.Value > 0.5f ? TireInflationStatus.Underinflated : TireInflationStatus.Overinflated,
    };
}
