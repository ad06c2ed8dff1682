using SkiaSharp;

namespace Airport.Classic;

/// <summary>A card terminal with a face; while it has something to say, its display shows that.</summary>
public abstract class ACardPayment1 : APaymentInstrument1
{
    public required Label cardText;
    public required Image cardTextBg;
    /// <summary>The looks of the display; "good" says OK by itself.</summary>
    public required Picture idle, sum, good;

    protected void Display(string text, Picture look, SKColor? tint = null)
    {
        cardText.Text = text;
        (cardTextBg.Picture, cardTextBg.Colour) = (look, tint ?? SKColors.White);
    }

    protected static void Beep() => SoundManager1.Instanse?.SoundPlay("ButtonTerminal");
}

/// <summary>For the youngest: the card goes onto the terminal, then the green key wobbles and is pressed.</summary>
public sealed class CardPayment2plus1 : ACardPayment1
{
    public required Draggable card;
    public required Node okKey;
    int shortChange;
    bool canPressOk, isPaid;
    System.Numerics.Vector2 cardHome;

    protected override void Listen() => EventsManager1.Instance.StartListening("SetShortChange", SetShortChange);
    public void SetShortChange(string country) => shortChange = TicketPrices.Of(country, shortChange);

    protected override void OnStart()
    {
        base.OnStart();
        cardHome = card.Node.Place;
        card.Arrived = _ => TakeCard();
        Node.Add(new ShowsNextStep { next = hand => isPaid ? null : canPressOk ? hand.Tap(okKey) : hand.DragNext(card), patience = 5 });
    }

    void TakeCard()
    {
        canPressOk = true;
        card.TurnOff(true);
        card.Node.MoveTo(cardHome, 0.4f).After(0.3f);
        Beep();
        Display(shortChange + "$", sum);
        okKey.Add(new Game.Hints.Hint { _duration = 0.3f, _period = 1.2f }).DelayedShowAndRepeat(0.1f);
    }

    /// <summary>A digit only clicks.</summary>
    public void TerminalButton() => Beep();

    public void OkButton()
    {
        Beep();
        if (!canPressOk || isPaid) return;
        isPaid = true;
        okKey.Get<Game.Hints.Hint>()?.Hide();
        Display("", good);
        Succeed(pause: 1);
    }
}

/// <summary>For older children: the three digits of the note.</summary>
public sealed class CardPayment1 : ACardPayment1
{
    /// <summary>Who has pressed so many wrong keys need not wait for the hand any more.</summary>
    const int patientTries = 3;

    /// <summary>One for each digit.</summary>
    public required Label[] pinOnTableText;
    public required Node note;
    /// <summary>From 0 to 9.</summary>
    public required Node[] keys;
    ShowsNextStep help = null!;
    int pin, wrongKeys;
    bool disabled;

    bool IsWrong => !pin.ToString().StartsWith(cardText.Text);
    Node Next => keys[pin.ToString()[IsWrong ? 0 : cardText.Text.Length] - '0'];

    protected override void OnStart()
    {
        base.OnStart();
        pin = Chance.Range(100, 999);
        for (int i = 0; i < pinOnTableText.Length; i++) pinOnTableText[i].Text = pin.ToString()[i].ToString();
        note.Add(new Game.Hints.Hint()).DelayedShowAndRepeat(6);
        help = Node.Add(new ShowsNextStep { next = hand => disabled ? null : Show(hand.Tap(Next)), patience = 8 });
        Clear();
    }

    /// <summary>Wrong digits make way for the hand: it begins anew.</summary>
    IEnumerator Show(IEnumerator tap)
    {
        if (IsWrong)
        {
            yield return 0.5f;
            Clear();
        }
        yield return tap;
    }

    void Clear()
    {
        Display("", idle);
        disabled = false;
    }

    public void TerminalButton(int number)
    {
        Beep();
        if (disabled) return;
        if (keys[number] == Next) help.GotOn();     // the same key may come again
        else if (++wrongKeys == patientTries) help.patience = 0;
        Display(cardText.Text + number, sum);
        if (cardText.Text.Length < 3) return;
        disabled = true;
        if (cardText.Text == pin.ToString())
        {
            Display("", good);
            Succeed();
            return;
        }
        Display("error", sum, red);
        After(2, Clear);
    }
}
