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
    const float checking = 2, patience = 8;

    public required Label pinOnTableText;
    /// <summary>On the keys, by their digits; then on the red one. The key that comes next swells for a child who waits.</summary>
    public required Hint[] keys;
    /// <summary>The code itself swells with it.</summary>
    public required Hint slip;
    public int pin { get; private set; }
    /// <summary>Three digits are being looked at; more keys only beep.</summary>
    public bool disabled { get; private set; }

    protected override void OnStart()
    {
        pin = Chance.Range(100, 999);
        pinOnTableText.Text = pin.ToString();
        Reset();
    }

    public void TerminalButton(int number)
    {
        PlayKey();
        if (disabled) return;
        Show(cardText.Text + number);
        Help();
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
        Help();
    }

    void Help()
    {
        foreach (var hint in keys.Append(slip)) hint.Hide();
        string code = pin.ToString(), typed = cardText.Text;
        if (typed.Length == code.Length) return;
        slip.DelayedShowAndRepeat(patience);
        (code.StartsWith(typed) ? keys[code[typed.Length] - '0'] : keys[^1]).DelayedShowAndRepeat(patience);
    }
}

/// <summary>For the youngest: the card onto the machine, then the green key.</summary>
public sealed class CardPayment2plus : ACardPayment
{
    const int patientTries = 3;
    static readonly int[] amounts = [9, 12, 10, 11, 13];

    int vainTries;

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

    /// <summary>The card was let go elsewhere. The smallest ones only tap it: after some tries it finds its way alone.</summary>
    public void MissMachine(Draggable card)
    {
        if (++vainTries >= patientTries) card.GlideTo(card.Goals[0]);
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
