namespace Airport;

public enum PaymentType { Card, Cash }

/// <summary>How, and how much, is to be paid: written by the scene, read by the payment that it opens.</summary>
public sealed class PaymentInfo
{
    public PaymentType paymentType;
    public int cost;
}
