namespace Korvo.DutyFree;

/// <summary>The seller says how to pay, and says it again to a child that waits. It belongs on the payment, and ends with it.</summary>
sealed class AsksToPay : Component
{
    public const string ByCard = "csh-5", InCash = "csh-4", ByCode = "csh-10";

    public required string line;

    protected override void OnStart()
    {
        After(0.5f, Ask);
        Run(AskingAgain.With(Ask));
    }

    void Ask() => AudioController.PlayVoice(line);
}
