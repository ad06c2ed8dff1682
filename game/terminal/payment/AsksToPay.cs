namespace Airport;

/// <summary>The seller says how to pay, and says it again to a child that waits. It belongs on the payment, and ends with it.</summary>
sealed class AsksToPay : Component
{
    public const string Card = "csh-5", Code = "csh-10", Outlines = "csh-11", Change = "csh-4";

    public required string line;

    protected override void OnStart()
    {
        After(0.5f, Ask);
        Run(AskingAgain.With(Ask));
    }

    void Ask() => AudioController.PlayVoice(line);

    /// <summary>All is paid: stars fly from there, and nobody asks any more.</summary>
    public static void Thank(Component payment, Node where)
    {
        payment.Get<AsksToPay>()?.Destroy();
        where.GoldStars().Play();
        AudioController.PlaySound("right");
    }
}
