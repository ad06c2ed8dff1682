using Game.FingerTutorials;

namespace AirportNew.DutyFreeMiniGamesWithPayment;

/// <summary>The child sells: somebody has paid with 20 and gets change.</summary>
public abstract class AMoneyPayment : APaymentInstrument
{
    public const int howManyPassengerPaid = 20;
    /// <summary>In each of the ten countries things cost something else.</summary>
    static readonly int[] prices = [9, 16, 7, 11, 6, 12, 10, 11, 15, 14];

    public required Label moneyText;
    public required Image MoneyTextPanel;
    public required Money[] pieces;
    public int ticketCosts { get; private set; }
    public int howMuchWeGiven { get; private set; }
    public int Change { get; private set; }
    ShowsNextStep? help;

    protected override void OnStart()
    {
        SetHowPassengerPaid();
        Change = howManyPassengerPaid - ticketCosts;
        ChangeOddMoney(0);
        help = Node.Add(new ShowsNextStep { next = hand => isPaid ? null : NextStep(hand), patience = Patience });
    }

    public void SetHowPassengerPaid() => SetTicketPrice(Chance.Range(1, prices.Length + 1));

    /// <param name="country">From 1; an unknown one changes nothing.</param>
    public void SetTicketPrice(int country) => ticketCosts = prices.ElementAtOrDefault(country - 1) is > 0 and var price ? price : ticketCosts;

    /// <param name="count">Below 0: a piece was taken back.</param>
    public void ChangeOddMoney(int count)
    {
        howMuchWeGiven += count;
        help?.GotOn();
        var (sign, line) = howMuchWeGiven.CompareTo(Change) switch { < 0 => ("<", "white"), 0 => ("=", "green"), _ => (">", "red") };
        moneyText.Text = $"{howMuchWeGiven} {sign} {Change}";
        MoneyTextPanel.Picture = new Picture(MoneyTextPanel.Picture!.File).Only("line:" + line);
        if (howMuchWeGiven != Change)
        {
            if (howMuchWeGiven > Change) MoneyTextPanel.Node.PunchAngle(4, 0.5f, swings: 4);
            return;
        }
        foreach (var piece in pieces) piece.TurnOff(true);
        Finish(0.3f, MoneyTextPanel.Node);
    }

    /// <summary>Seconds until a waiting child sees what helps now.</summary>
    protected abstract float Patience { get; }
    protected abstract IEnumerator? NextStep(FingerSkeleton hand);
}

/// <summary>For bigger children: they find the pieces themselves, and may take them back.</summary>
public sealed class MoneyPayment : AMoneyPayment
{
    public required Collider table;

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var piece in pieces)
        {
            (piece.dragOnTouch, piece.keepsGrip, piece.takenSound) = (true, true, null);
            piece.ObjTouchStart = _ => piece.PlaySound(..1);
            piece.ObjTouchUp = _ => LayDown(piece);
            piece.Belongs = () => PlaceOf(piece);
        }
    }

    protected override float Patience => 8;

    /// <summary>It lies on the mat, or finds its way there alone.</summary>
    static bool IsGiven(Money piece) => piece.isOnTable != piece.IsSent;
    int Missing => Change - pieces.Where(IsGiven).Sum(p => p.moneyValue);

    /// <summary>To lay out, or to take back; null: the last one is on its way.</summary>
    Money? Next => ChangeHelp.Next(pieces, Missing, p => p.moneyValue, IsGiven);

    protected override IEnumerator? NextStep(FingerSkeleton hand) => Next is { } next && PlaceOf(next) is { } place ? hand.Drag(next.Node, place) : null;

    void LayDown(Money piece)
    {
        bool onTable = table.Touches(piece.Node.Need<Collider>());
        piece.turnBack = !onTable;
        piece.PlaySound(1..);
        if (onTable == piece.isOnTable) return;
        piece.isOnTable = onTable;
        ChangeOddMoney(onTable ? piece.moneyValue : -piece.moneyValue);
    }

    /// <summary>On the mat, where each has a place of its own, or back in the till; null: it does not help.</summary>
    Vector2? PlaceOf(Money piece)
    {
        if (piece.isOnTable) return piece == Next ? piece.moneyStartPos : null;
        int i = Array.IndexOf(pieces, piece);
        return piece.moneyValue <= Missing ? table.Node.Place + new Vector2(0.75f * i - 2.8f, i % 2 == 0 ? 0.6f : -0.6f) : null;
    }
}

/// <summary>For the youngest: the till holds just the change, and a tapped piece hops onto its outline.</summary>
public sealed class MoneyPayment2plus : AMoneyPayment
{
    const float gap = 2.4f;

    /// <summary>An outline for each piece, in the same order.</summary>
    public required Node[] shadows;

    protected override float Patience => 4;

    protected override IEnumerator? NextStep(FingerSkeleton hand) => hand.Tap(Array.Find(pieces, p => p.Node.On && !p.isOnTable)?.Node);

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var node in pieces.Select(p => p.Node).Concat(shadows)) node.On = false;
        var change = PiecesOf(Change).ToArray();
        for (int i = 0; i < change.Length; i++)
        {
            int next = Array.FindIndex(pieces, p => p.moneyValue == change[i] && !p.Node.On);
            var (piece, shadow) = (pieces[next], shadows[next]);
            piece.Node.On = shadow.On = true;
            shadow.Place = shadow.Place with { X = (i - (change.Length - 1) / 2f) * gap };
            piece.ObjTouchStart = _ => Give(piece);
        }
    }

    /// <summary>As few as possible; but for 10 two fives, since one piece is no game.</summary>
    public static IEnumerable<int> PiecesOf(int change)
    {
        foreach (int value in new[] { 10, 5, 2, 1 })
            for (; change >= value && !(value == 10 && change == 10); change -= value) yield return value;
    }

    void Give(Money piece)
    {
        if (piece.isOnTable) return;
        piece.isOnTable = true;
        piece.PlaySound(..);
        var shadow = OutlineFor(piece);
        shadow.On = false;
        piece.MoveTo(shadow.Position);
        ChangeOddMoney(piece.moneyValue);
    }

    /// <summary>Equal pieces fill their outlines from the left.</summary>
    Node OutlineFor(Money piece) => pieces.Zip(shadows).First(p => p.First.moneyValue == piece.moneyValue && p.Second.On).Second;
}
