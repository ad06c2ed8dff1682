using Game.Hints;

namespace AirportNew.DutyFreeMiniGamesWithPayment;

/// <summary>Pretend payment at the card machine.</summary>
public abstract class ACardPayment : APaymentInstrument
{
    public required Label cardText;
    public required Image cardTextBg;

    /// <param name="screen">"idle", "good" or "bad".</param>
    protected void Show(string text, string screen = "idle")
    {
        cardText.Text = text;
        cardTextBg.Picture = new Picture(cardTextBg.Picture!.File).Only("screen:" + screen);
    }

    protected void PlayKey() => _soundManager.PlaySound("terminal_button");
}

/// <summary>For bigger children: the digits on the slip are typed. They are drawn anew each time and mean nothing.</summary>
public sealed class CardPayment : ACardPayment
{
    const float checking = 2;
    /// <summary>Who has pressed so many wrong keys need not wait for the hand any more.</summary>
    const int patientTries = 3;

    public required Label pinOnTableText;
    /// <summary>By their digits; then the red one.</summary>
    public required Button[] keys;
    ShowsNextStep help = null!;
    int wrongKeys;
    public int pin { get; private set; }
    /// <summary>Three digits are being looked at; more keys only beep.</summary>
    public bool disabled { get; private set; }

    /// <summary>The next digit, or the red key if a wrong one stands there.</summary>
    Button Next => pin.ToString() is var code && code.StartsWith(cardText.Text) ? keys[code[cardText.Text.Length] - '0'] : keys[^1];

    protected override void OnStart()
    {
        pin = Chance.Range(100, 999);
        pinOnTableText.Text = pin.ToString();
        help = Node.Add(new ShowsNextStep { next = hand => disabled ? null : hand.Tap(Next.Node), patience = 8 });
        Reset();
    }

    public void TerminalButton(int number)
    {
        PlayKey();
        if (disabled) return;
        if (keys[number] == Next) help.GotOn();     // the same key may come again
        else if (++wrongKeys == patientTries) help.patience = 0;
        Show(cardText.Text + number);
        if (cardText.Text.Length < 3) return;
        disabled = true;
        if (cardText.Text == pin.ToString())
        {
            Show(cardText.Text, "good");
            Finish(checking, cardText.Node);
            return;
        }
        Show("error", "bad");
        AudioController.PlaySound("wrong");
        After(checking, Reset);
    }

    /// <summary>The red key.</summary>
    public void Clear()
    {
        PlayKey();
        if (!disabled) Reset();
    }

    public void Reset()
    {
        Show("");
        disabled = false;
    }
}

/// <summary>For the youngest: the card onto the machine, then the green key.</summary>
public sealed class CardPayment2plus : ACardPayment
{
    static readonly int[] amounts = [9, 12, 10, 11, 13];

    /// <summary>Rocks the green key when it is its turn.</summary>
    public required Hint ok_anim;
    public bool canPressOk { get; private set; }
    /// <summary>What is to be paid.</summary>
    public int shortChange { get; private set; }

    protected override void OnStart()
    {
        shortChange = Chance.Of(amounts);
        Show("");
    }

    /// <summary>The card lies on the machine; it goes back to where it was.</summary>
    public void TakeCard(Node card, System.Numerics.Vector2 home)
    {
        card.MoveTo(home, 0.4f);
        PlayKey();
        Show(shortChange + "$");
        canPressOk = true;
        ok_anim.DelayedShowAndRepeat(0.3f);
    }

    public void OkButton()
    {
        PlayKey();
        if (!canPressOk || isPaid) return;
        ok_anim.Hide();
        Show("OK", "good");
        Finish(1, cardText.Node);
    }

    public void TerminalButton() => PlayKey();
}
