/*
 * Reduces the chosen payment to a single flag: Cash sets it, and any other type clears it, so
 * other types cannot be told apart afterwards.
 */
namespace Airport;

/// <summary>The kind of payment that was chosen.</summary>
public static class TypeOfPaimentContainer
{
    static readonly Engine.PerRun<bool> money = new();
    public static bool isMoneyPayment { get => money.Value; set => money.Value = value; }
    public static void SetTypeOfPaiment(PaymentType type) => isMoneyPayment = type == PaymentType.Cash;
    public static bool IsMoneyChosen() => isMoneyPayment;
}
