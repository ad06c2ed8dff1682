using AirportNew.SoundManager;

namespace AirportNew.DutyFreeMiniGamesWithPayment;

/// <summary>A way to pay at the older till.</summary>
public abstract class APaymentInstrument : Component
{
    protected ISoundManager _soundManager = SoundManager.SoundManager.Instance;
    Action? _methodToInvokeWhenGameEnd;

    /// <summary>All is paid, and no finger changes it any more.</summary>
    public bool isPaid { get; private set; }

    public void SetSoundManager(ISoundManager manager) => _soundManager = manager;
    public void SetMethodToInvokeWhenGameEnd(Action method) => _methodToInvokeWhenGameEnd = method;

    /// <param name="where">Stars fly from there.</param>
    protected void Finish(float delay, Node where)
    {
        isPaid = true;
        AsksToPay.Thank(this, where);
        After(delay, ClosePanel);
    }

    public void ClosePanel() => _methodToInvokeWhenGameEnd?.Invoke();
}
