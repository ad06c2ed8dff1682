namespace Airport.Classic;

/// <summary>Whether the family pays with money or with a card.</summary>
public static class TypeOfPaimentContainer1
{
    static readonly PerRun<bool> isMoneyPayment = new();

    /// <param name="type">0 is the card.</param>
    public static void SetTypeOfPaiment(int type) => isMoneyPayment.Value = type != 0;
    public static bool IsMoneyChosen() => isMoneyPayment.Value;
}
