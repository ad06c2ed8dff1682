/*
 * Tries the two ways to pay, with cash laid on outlines and with a card at a terminal, on an
 * otherwise empty scene. The constructor starts that scene, and Open puts one payment on it, with
 * the price passed through the shared info object. The tests then drag, tap or wait with the
 * finger; a payment is over when it has switched its own node off. They cover every amount the
 * purse can hold, odd amounts, wrong keys, hints and children who only tap.
 */
using Game.Scripts.Money;

namespace Tests;

public class PaymentTests
{
    const string counter = "Counter";

    /// <summary>
    /// A scene with nothing but a camera, so that only the payment can take a touch. It belongs to
    /// the developer set, and the constructor has to ask for the same set to find it.
    /// </summary>
    [SceneContent(counter, Set = ContentSet.Developer)]
    sealed class CounterScene : SceneBuilder
    {
        protected override void Build() => Camera(5);
    }

    readonly Finger finger;
    /// <summary>
    /// One object for the whole test: the overlays are given it, and Open changes the cost in it.
    /// </summary>
    readonly PaymentInfo info = new();

    public PaymentTests()
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 5, Scene = counter, Set = ContentSet.Developer });
        finger = new(world);
        Assert.True(finger.Until(() => world.Scenes.Active.Name == counter, 2));
    }

    T Open<T>(Template<T> overlay, int cost) where T : Component
    {
        // The caller has already made the template when this line runs. The price still arrives,
        // because the template shares this info object and the cost is read only afterwards.
        info.cost = cost;
        // Copied while off and then switched on, so the payment begins with the cost in place. The
        // wait gives the pieces time to slide in.
        var payment = overlay.Copy(on: false);
        payment.Node.On = true;
        finger.Wait(1.6);
        return payment;
    }

    /// <summary>
    /// Collects the pieces into an array first, so a caller can move them about while going through
    /// it. Nodes without money give null, which OfType drops.
    /// </summary>
    static CashMoney[] Money(MoneyController cash) => [.. cash.Node.Tree().Select(n => n.Get<CashMoney>()).OfType<CashMoney>()];

    /// <summary>Puts every piece on its outline; true when the payment has closed itself.</summary>
    bool Pays(MoneyController cash)
    {
        foreach (var piece in Money(cash))
        {
            // Looked up again for each piece, as the outlines may change after every payment.
            var holders = cash._holders.Where(h => h.Node.IsActive).ToArray();
            Assert.True(CashHolder.TryGetFree(holders, piece, out var place), $"{info.cost}: no place for a {piece.Value}");
            finger.Drag(piece.Node, place.Node);
            finger.Wait(0.6);
        }
        // An empty purse skips the loop, and the payment still has to close within two seconds.
        return finger.Until(() => !cash.Node.On, 2);
    }

    [Fact]
    public void Every_amount_can_be_paid_in_cash()
    {
        // 0 and what the purse cannot hold have to have an end, too
        foreach (int amount in Enumerable.Range(5, 34).Concat([0, -3, 1, 39, 99, 1000]))
        {
            var cash = Open(PaymentOverlays.Cash(info), amount);
            int paid = 0;
            cash.onSuccesivePayment.Add(cash, () => paid++);
            int inPurse = Money(cash).Sum(m => m.Value);
            // From 0 to 38 the purse holds the exact sum, also for 1. For other amounts only the
            // ending is checked.
            if (amount is >= 0 and <= 38) Assert.Equal(amount, inPurse);
            Assert.True(Pays(cash), $"{amount} cannot be paid");
            // A payment of 0 or -3 closes without reporting success; any positive one reports it
            // exactly once, even 1000.
            Assert.Equal(amount > 0 ? 1 : 0, paid);
            cash.Node.Destroy();
        }
    }

    [Fact]
    public void Money_thrown_off_the_table_comes_back_and_a_closed_payment_locks_nothing()
    {
        // The first payment is destroyed with a piece still in flight. The second repeats the
        // throw and is then paid in full, which would fail if the first had left dragging locked.
        var cash = Open(PaymentOverlays.Cash(info), 38);
        var piece = Money(cash)[0];
        finger.Drag(piece.Node, new System.Numerics.Vector2(-200, 900));
        cash.Node.Destroy();            // while it flies home
        cash = Open(PaymentOverlays.Cash(info), 38);
        piece = Money(cash)[0];
        var home = piece.Node.Place;
        finger.Drag(piece.Node, new System.Numerics.Vector2(-200, 900));
        finger.Wait(1);
        Assert.Equal(CashState.InPurse, piece.State);
        Assert.InRange(System.Numerics.Vector2.Distance(home, piece.Node.Place), 0, 0.001f);
        Assert.True(Pays(cash));
    }

    [Fact]
    public void The_card_pays_once_however_often_the_key_is_hit()
    {
        var till = Open(PaymentOverlays.Card(info), 26);
        int paid = 0;
        till.onSuccesivePayment.Add(till, () => paid++);
        // Without the card the key does nothing.
        finger.Tap("key-ok");
        Assert.False(till.cardSuccess);
        var home = till.cardUiDragger.Node.Place;
        finger.Drag("card", "desk");                                                    // beside the machine
        finger.Wait(1);
        Assert.Equal((false, home), (till.cardSuccess, till.cardUiDragger.Node.Place));
        finger.Drag("card", "terminal");
        Assert.Equal("26$", till.terminalText.Text);
        // Nine quick hits, but the success handler may run only once.
        for (int i = 0; i < 9; i++) finger.Tap("key-ok");
        Assert.True(finger.Until(() => !till.Node.On, 2));
        Assert.Equal(1, paid);
    }

    [Fact]
    public void Who_presses_wrong_keys_pays_with_the_fourth()
    {
        var till = Open(PaymentOverlays.Card(info), 7);
        for (int i = 0; i < 9; i++) finger.Tap("key-5");        // before the card they are only toys
        finger.Drag("card", "terminal");
        // Three keys, none of them right, leave the payment open for at least two seconds. The
        // fourth press closes it, whichever key it is.
        foreach (string key in new[] { "key-1", "key-no", "key-9" }) finger.Tap(key);
        Assert.False(finger.Until(() => !till.Node.On, 2));
        finger.Tap("key-3");
        Assert.True(finger.Until(() => !till.Node.On, 2));
    }

    [Fact]
    public void Who_copies_the_hand_pays()
    {
        var till = Open(PaymentOverlays.Card(info), 7);
        Assert.True(finger.Until(() => till._cardHint.On, 5));
        // Where the hand points, turned from world into screen coordinates, as the finger needs
        // them.
        Vector2 Tip() => Camera.Main!.ToScreen(till._cardHint.GetBelow<PointingHand>()!.Node.Place);
        Vector2 from = Tip(), to = from;
        // The condition is not meant to come true: it is there to run on each frame for 1.2
        // seconds and stretch the end point. Max works on x and y separately, so (300, 500) and
        // (400, 450) give (400, 500). This finds the end of the path only if the hand moves
        // towards larger screen coordinates.
        finger.Until(() => (to = Vector2.Max(to, Tip())) == default, 1.2);
        finger.Press(from);
        finger.MoveTo(to, 0.5);
        finger.Release();
        Assert.True(till.cardSuccess);
    }

    [Fact]
    public void The_hand_leaves_the_card_to_a_child_that_takes_it_and_comes_back()
    {
        var till = Open(PaymentOverlays.Card(info), 7);
        Assert.True(finger.Until(() => till._cardHint.On, 5));
        var home = till._cardHint.Place;
        // Lets the hand get under way, so the last check shows that it begins again from its first
        // place and not from where it was broken off.
        finger.Wait(0.5);
        finger.Press(finger.PointOf(till.cardUiDragger.Node));
        finger.MoveTo(finger.PointOf(finger.Find("desk")), 0.3);
        // As long as the card is held, no hint may appear, even without any movement.
        Assert.False(finger.Until(() => till._cardHint.On, 4));
        finger.Release();
        finger.Drag("card", "desk");        // in vain: it flies home
        Assert.True(finger.Until(() => till._cardHint.On, 4));
        Assert.Equal(home, till._cardHint.Place);
    }

    /// <summary>A slow child or one that drums, five taps a piece: whatever lies in the purse can be paid.</summary>
    [Theory, InlineData(1), InlineData(0.3)]
    public void Who_only_taps_can_pay_in_cash_too(double pause)
    {
        var cash = Open(PaymentOverlays.Cash(info), 38);
        for (int i = 0; i < 15 && cash.Node.On; i++)
        {
            // Taps the first piece still in the purse and leaves the others alone. When none is
            // left, only time passes until the payment closes.
            if (Array.Find(Money(cash), m => m.State == CashState.InPurse) is { } piece) finger.Tap(piece.Node);
            finger.Wait(pause);
        }
        Assert.True(finger.Until(() => !cash.Node.On, 2));
    }

    [Fact]
    public void Money_lies_on_its_outline_also_when_it_was_there_first()
    {
        // Opened without the helper, whose wait would let the money finish sliding in; here it has
        // to be caught on the way.
        info.cost = 20;
        var cash = PaymentOverlays.Cash(info).Copy(on: false);
        cash.Node.On = true;
        finger.Wait(0.1);
        var piece = Money(cash)[0];
        var outline = cash._holders.First(h => h.Node.IsActive).Node;
        // held in its way while it slides in
        finger.Press(finger.PointOf(piece.Node));
        finger.MoveTo(new(640, 640), 0.3);
        finger.Wait(2);
        finger.Release();
        finger.Wait(1);
        // The piece may or may not have been paid when let go. Both are allowed, but in the end it
        // has to lie on its outline.
        if (piece.State != CashState.Paid) finger.Drag(piece.Node, outline);
        Assert.True(finger.Until(() => !cash.Node.On, 3));
        Assert.InRange(Vector2.Distance(outline.Place, piece.Node.Place), 0, 0.01f);
    }

    [Fact]
    public void Who_only_taps_can_pay_by_card_too()
    {
        var till = Open(PaymentOverlays.Card(info), 7);
        for (int i = 0; i < 3; i++)
        {
            // Checked before each of the three taps, so the card may go in with the third at the
            // earliest, and by then it must.
            Assert.False(till.cardSuccess);
            finger.Tap("card");
            finger.Wait(1.2);
        }
        finger.Tap("key-ok");
        Assert.True(finger.Until(() => !till.Node.On, 2));
    }
}
