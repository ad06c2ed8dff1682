using SkiaSharp;

namespace Airport.Classic;

/// <summary>A coin or a note of the drawer.</summary>
public sealed class Money1 : Component
{
    public required int moneyValue;
    /// <summary>It is counted.</summary>
    public bool isOnTable;
    /// <summary>Its place in the drawer.</summary>
    public Vector2 Home { get; private set; }

    protected override void OnStart() => Home = Node.Place;

    /// <param name="step">1: picked up, 2 or 3: put down.</param>
    public void PlaySound(int step) => SoundManager1.Instanse?.SoundPlay((moneyValue < 5 ? "CoinDrop-" : "BillCount-") + step);
}

/// <summary>The family has paid with a large note, and the child lays out the change. The board above tells how much is there.</summary>
public abstract class AMoneyPayment1 : APaymentInstrument1
{
    public required Label moneyText;
    public required Image MoneyTextPanel;
    /// <summary>The looks of the board.</summary>
    public required Picture white, green;
    public required Money1[] pieces;

    int ticketCosts, howManyPassengerPaid, howMuchWeGiven;
    protected int shortChange { get; private set; }
    protected bool isPaid { get; private set; }

    protected override void Listen() => EventsManager1.Instance.StartListening("SetPrice", SetHowPassengerPaid);

    public void SetHowPassengerPaid(string country)
    {
        howManyPassengerPaid = TicketPrices.PaidFor(country);
        ticketCosts = TicketPrices.Of(country, ticketCosts);
    }

    protected override void OnStart()
    {
        base.OnStart();
        shortChange = howManyPassengerPaid - ticketCosts;
        ChangeOddMoney(0);
    }

    /// <summary>Money was laid out, or taken back.</summary>
    protected void ChangeOddMoney(int count)
    {
        howMuchWeGiven += count;
        int missing = shortChange - howMuchWeGiven;
        moneyText.Text = $"{howMuchWeGiven} {(missing > 0 ? '<' : missing == 0 ? '=' : '>')} {shortChange}";
        MoneyTextPanel.Picture = missing == 0 ? green : white;
        MoneyTextPanel.Colour = missing < 0 ? red : SKColors.White;
        if (missing != 0 || isPaid) return;
        isPaid = true;
        Succeed();
    }
}

/// <summary>For the youngest: exactly the change lies in the drawer, and each piece hops onto its outline.</summary>
public sealed class MoneyPayment2plus1 : AMoneyPayment1
{
    const float hop = 0.3f;

    /// <summary>Named by the value that belongs there.</summary>
    public required Node[] outlines;
    ShowsNextStep help = null!;

    protected override void OnStart()
    {
        base.OnStart();
        int balance = shortChange;
        // ten is laid out as two fives: there is more to do
        if (balance > 10) balance -= 10 * LayOut(10, balance / 10);
        foreach (int value in new[] { 5, 2, 1 }) balance -= value * LayOut(value, balance / value);
        help = Node.Add(new ShowsNextStep { next = hand => hand.Tap(Array.Find(pieces, p => p.Node.On && !p.isOnTable)?.Node), patience = 5 });
    }

    /// <returns>How many pieces of a value there are now.</returns>
    int LayOut(int value, int count)
    {
        foreach (var outline in outlines.Where(o => o.Name == value.ToString()).Take(count)) outline.On = true;
        foreach (var piece in pieces.Where(p => p.moneyValue == value).Take(count))
        {
            piece.Node.On = true;
            piece.Node.Add(new TapsInWorld()).OnTap.Add(this, () => Take(piece));
        }
        return count;
    }

    void Take(Money1 piece)
    {
        if (isPaid || piece.isOnTable) return;
        piece.isOnTable = true;
        help.GotOn();
        piece.PlaySound(Chance.Range(1, 4));
        if (outlines.FirstOrDefault(o => o.On && o.Name == piece.moneyValue.ToString()) is { } place)
        {
            piece.Node.MoveTo(place.Place, hop).With(Eases.OutBack);
            place.On = false;
        }
        ChangeOddMoney(piece.moneyValue);
    }
}

/// <summary>For older children: they count themselves, and may take back what was too much.</summary>
public sealed class MoneyPayment1 : AMoneyPayment1
{
    /// <summary>The mat.</summary>
    public required Collider table;

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var piece in pieces)
        {
            var hand = piece.Node.Add(new SpriteTouchHandler { dragOnTouch = true, turnBack = true, takenSound = null });
            hand.ObjTouchStart = _ => piece.PlaySound(1);
            hand.ObjTouchUp = _ => PutDown(piece, hand);
            hand.Belongs = () => PlaceOf(piece);
        }
        Node.Add(new ShowsNextStep { next = hand => Next is { } next && PlaceOf(next) is { } place ? hand.Drag(next.Node, place) : null, patience = 8 });
    }

    /// <summary>It lies on the mat, or finds its way there alone.</summary>
    static bool IsGiven(Money1 piece) => piece.isOnTable != piece.Get<SpriteTouchHandler>()!.IsSent;
    int Missing => shortChange - pieces.Where(IsGiven).Sum(p => p.moneyValue);

    /// <summary>To lay out, or to take back; null: the last one is on its way.</summary>
    Money1? Next => ChangeHelp.Next(pieces, Missing, p => p.moneyValue, IsGiven);

    void PutDown(Money1 piece, SpriteTouchHandler hand)
    {
        bool isThere = table.Contains(piece.Node.Place);
        hand.turnBack = !isThere;       // else it flies home into the drawer
        piece.PlaySound(Chance.Range(2, 4));
        if (isThere == piece.isOnTable) return;
        piece.isOnTable = isThere;
        ChangeOddMoney(isThere ? piece.moneyValue : -piece.moneyValue);
        if (!isPaid) return;
        foreach (var other in pieces) other.Get<SpriteTouchHandler>()!.TurnOff(true);
    }

    /// <summary>On the mat, where each has a place of its own, or back in the drawer; null: it does not help.</summary>
    Vector2? PlaceOf(Money1 piece)
    {
        if (piece.isOnTable) return piece == Next ? piece.Home : null;
        int i = Array.IndexOf(pieces, piece);
        return piece.moneyValue <= Missing ? PointingHand.PlaceOf(table.Node) + new Vector2(0.7f * i - 4.4f, i % 2 == 0 ? 0.4f : -0.4f) : null;
    }
}
