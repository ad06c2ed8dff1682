namespace Airport;

public enum PaymentType { Card, Cash }

/// <summary>How, and how much, is to be paid: written by the scene, read by the payment that it opens.</summary>
public sealed class PaymentInfo
{
    public PaymentType paymentType;
    public int cost;
}

/// <summary>The kind of payment that was chosen.</summary>
public static class TypeOfPaimentContainer
{
    static readonly Engine.PerRun<bool> money = new();
    public static bool isMoneyPayment { get => money.Value; set => money.Value = value; }
    public static void SetTypeOfPaiment(PaymentType type) => isMoneyPayment = type == PaymentType.Cash;
    public static bool IsMoneyChosen() => isMoneyPayment;
}
