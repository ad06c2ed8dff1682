using SkiaSharp;

namespace Airport;

/// <summary>
/// Pretend payment by card: the card is dragged onto the machine, the green key is pressed, "OK". The scene writes the
/// amount, switches the node on, and goes on when it has switched itself off.
/// </summary>
public sealed class TerminalController : Component
{
    static readonly Living<TerminalController> living = new();
    static readonly PerRun<Signal> accepted = new(() => new()), finished = new(() => new());
    static readonly SKColor green = new(0xFF6CC35B);

    public static TerminalController? Instance => living.Value;
    /// <summary>The card was accepted; the key was pressed after that.</summary>
    public static Signal OnCardSucces => accepted.Value;
    public static Signal OnFinishPayment => finished.Value;

    public required UIElementDragger cardUiDragger;
    public required Node terminal, _cardHint;
    public required Label terminalText;
    public required Image terminalScreen;
    public required Button cancelButton;
    public required PaymentInfo paymentInfo;
    public readonly Signal onSuccesivePayment = new();

    const int PatientTries = 3;

    bool paid;
    int vainTries, wrongKeys;
    public bool cardSuccess { get; private set; }

    protected override void OnWake() => living.Value = this;

    protected override void OnEnable()
    {
        cardUiDragger.dropEvent.Add(this, CheckCardPayment);
        terminalScreen.Colour = SKColors.White;
    }
    protected override void OnDisable() => cardUiDragger.dropEvent.Remove(CheckCardPayment);

    /// <summary>The card was let go. Between the left and the right edge of the machine counts, at any height.</summary>
    public void CheckCardPayment()
    {
        var machine = terminal.Frame!.Area.Transformed(terminal.Matrix);
        float card = cardUiDragger.Node.Place.X;
        if (cardSuccess) return;
        if (card <= machine.Left || card >= machine.Right)
        {
            if (++vainTries >= PatientTries) CarryCardOver();
            return;
        }
        _cardHint.On = false;
        OnCardSucces.Raise();
        terminalText.Text = paymentInfo.cost + "$";
        cardSuccess = true;
        PlayButtonPressSound();
        cardUiDragger.DropElement(true);
        cancelButton.Interactable = true;
    }

    /// <summary>The smallest ones only tap: after some tries the card finds its way alone.</summary>
    void CarryCardOver()
    {
        Tween.Kill(cardUiDragger.Node);     // it was on its way home
        cardUiDragger.Node.MoveTo(terminal.Place, 0.5f).OnDone(CheckCardPayment);
    }

    /// <summary>The green key: pays once, and only after the card.</summary>
    public void CheckOnPay()
    {
        if (!cardSuccess || paid) return;
        paid = true;
        Run(SuccessRoutine());
        OnFinishPayment.Raise();
    }

    /// <summary>Any other key. Who has pressed some of them in vain pays with the next one, whichever it is.</summary>
    public void PressOtherKey()
    {
        PlayButtonPressSound();
        if (cardSuccess && ++wrongKeys > PatientTries) CheckOnPay();
    }

    IEnumerator SuccessRoutine()
    {
        terminalScreen.ColourTo(green, 0.2f);
        terminalText.Text = "OK";
        AsksToPay.Thank(this, terminalText.Node);
        yield return 0.5f;
        onSuccesivePayment.Raise();
        yield return 0.5f;
        Node.On = false;
    }

    public void PlayButtonPressSound() => AudioController.PlaySound("terminal_button");
}
