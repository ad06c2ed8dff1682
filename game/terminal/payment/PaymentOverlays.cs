/*
 * Builds the node trees of the two payments as templates: card and machine for one, purse and
 * money panel for the other. Card hands its parts to a TerminalController, which judges the card
 * and the keys, and to a TerminalHelper, which shows the hands; Cash hands its parts to a
 * MoneyController. AddMachine and AddKey make the machine from named groups of one picture, first
 * the body with its screen, then key by key. Both templates hold on to the PaymentInfo they are
 * given, and the card payment reads the cost from it only when the card is accepted.
 */
using Game.GUI;
using Game.Scripts;
using Game.Scripts.Money;

namespace Airport;

/// <summary>
/// The two ways of paying, ready to be laid over any scene. Copies are made switched off:
/// <code>var payment = PaymentOverlays.Card(info).Copy(on: false);   payment.Node.On = true;   // and wait until it is off again</code>
/// </summary>
public static class PaymentOverlays
{
    const string art = "game/terminal/payment/art/";
    /// <summary>
    /// Body, screen and keys are cut from this picture, and their bounds are looked up in it by the
    /// same group names, so a renamed group must be renamed here too.
    /// </summary>
    static readonly Picture whole = art + "terminal";
    /// <summary>Above everything of a scene.</summary>
    const int order = 200;

    /// <summary>A picture that stops the finger: nothing of the scene below is touched.</summary>
    static Image Show(Node parent, string name, Picture picture, float x = 0, float y = 0, int order = 0, float scale = 1)
    {
        var node = parent.AddFrame(name, x: x, y: y);
        node.Size = scale;
        var image = node.Add(new Image(picture) { Order = order });
        image.UseOwnSize();
        return image;
    }

    /// <param name="desk">The picture behind card and machine; null: the shop's counter.</param>
    public static Template<TerminalController> Card(PaymentInfo info, Picture? desk = null) => new("card payment", root =>
    {
        root.HoldControls(order, "UI");
        Show(root, "desk", desk ?? art + "card_desk");
        var (machine, screen, amount) = AddMachine(root);

        var card = Show(root, "card", "things/bank_card", -410, -166, 5, 1.75f);
        card.Node.Add(new Collider());
        // Lies at the same spot as the card, because TerminalHelper takes this as the start of the
        // hand's way and returns to it each round.
        var hint = root.AddFrame("card hint", 10, 10, -410, -166, on: false);
        var tap = hint.AddFrame("hand", 1, 1, 60, -30).Add(new SkeletonFinger());

        var cancel = AddKey(machine, "key-no");
        // Made before the digit keys, which need it as their listener, but after the cancel key,
        // which it requires; it joins the root last, when everything is wired.
        var controller = new TerminalController
        {
            cardUiDragger = card.Node.Add(new UIElementDragger()), terminal = machine, _cardHint = hint, terminalText = amount,
            terminalScreen = screen, cancelButton = cancel, paymentInfo = info,
        };
        // Dead until CheckCardPayment accepts the card. The digit keys work from the start, but
        // before that they only make a sound. Afterwards digits and cancel count together, and the
        // fourth such press pays (4 > PatientTries).
        cancel.Interactable = false;
        for (int digit = 0; digit < 10; digit++) AddKey(machine, "key-" + digit).Clicked.Add(controller, controller.PressOtherKey);
        cancel.Clicked.Add(controller, controller.PressOtherKey);
        var pay = AddKey(machine, "key-ok");
        // CheckOnPay makes no sound itself, so the click is a listener of its own and is heard
        // even when the card is still missing and nothing is paid.
        pay.Clicked.Add(controller, controller.PlayButtonPressSound);
        pay.Clicked.Add(controller, controller.CheckOnPay);
        // Stays off until the card is accepted; then TerminalHelper shows it, and hides it again
        // once paid.
        var finger = pay.Node.AddFrame("hand", 1, 1, 20, -20, on: false);
        finger.Add(new SkeletonFinger { FingerAnimation = SkeletonFingerAnimation.Tap });
        root.Add(new TerminalHelper { cardTutor = hint, finger = finger, _cardFinger = tap, screen = amount.Node, card = controller.cardUiDragger });
        return root.Add(controller);
    });

    /// <summary>The card machine, still without its keys.</summary>
    internal static (Node Machine, Image Screen, Label Amount) AddMachine(Node root)
    {
        var machine = root.AddFrame("terminal", 320, 640, 360, -10);
        machine.AddPicture("body", whole.Only("body"), order: 1);
        var screen = machine.AddPicture("screen", whole.Only("screen:idle"), order: 2);
        // Without such a group a rectangle 200 wide and 100 high stands in. The label takes 0.8 of
        // it, 160 by 80, and the sign of the height is turned: a middle of -200 in the picture
        // becomes 200 on the node.
        var glass = Pictures.GroupBounds(whole.File, "screen:idle") ?? new(-100, -250, 100, -150);
        var amount = machine.AddFrame("amount", glass.Width * 0.8f, glass.Height * 0.8f, glass.MidX, -glass.MidY)
            .Add(new Label("", new() { Size = 90, Bold = true, BestFit = true }) { Order = 3 });
        return (machine, screen, amount);
    }

    /// <param name="name">"key-0" to "key-9", "key-no" or "key-ok".</param>
    internal static Button AddKey(Node machine, string name)
    {
        var place = Pictures.GroupBounds(whole.File, name) ?? new(-20, -20, 20, 20);
        var key = machine.AddFrame(name, place.Width, place.Height, place.MidX, -place.MidY);
        key.Add(new Image(whole.Only(name)) { Trimmed = true, Order = 2 });
        key.Add(new Collider { Reach = 0.08f });
        return key.Add(new Button());
    }

    public static Template<MoneyController> Cash(PaymentInfo info) => new("cash payment", root =>
    {
        root.HoldControls(order, "UI");
        Show(root, "desk", art + "cash_desk");
        // Starts at 800, which is also the panel's hide position below, so it does not jump when
        // it is first moved.
        var panel = root.AddFrame("panel", 1000, 300, 0, 800);
        panel.Add(new Image(art + "money_panel") { OwnSize = true, Order = 1 });
        var holders = new CashHolder[5];
        var places = new Node[5];
        Picture purse = art + "purse";
        Show(root, "purse", purse.Without("front"), 0, -220, 1);
        // Holder and place with the same index share one x: -380, -190, 0, 190, 380. Five of each
        // match the five kinds of money below.
        for (int i = 0; i < 5; i++)
        {
            var holder = panel.AddFrame("holder " + i, 100, 100, -380 + 190 * i, on: false);
            holders[i] = holder.Add(new CashHolder { _face = holder.Add(new Image { Order = 2 }), _collider = holder.Add(new Collider { Radius = 35 }) });
            places[i] = root.AddFrame("place " + i, 10, 10, -380 + 190 * i, -160);
        }
        // The purse is drawn in two layers, its back at 1 and its front at 6; money is drawn at 4
        // and so seems to stick inside.
        Show(root, "purse front", purse.Only("front"), 0, -220, 6);
        var finger = root.AddFrame("hand", 1, 1, on: false);
        finger.Add(new SkeletonFinger { FingerAnimation = SkeletonFingerAnimation.Idle });
        return root.Add(new MoneyController
        {
            _money = [Money(20, "note_20"), Money(10, "note_10"), Money(5, "note_5"), Money(2, "coin_2"), Money(1, "coin_1")],
            _moneyPositions = places, _holders = holders, _finger = finger, paymentInfo = info,
            _panel = panel.Add(new UIMovablePanel { _showPosition = new(0, 230), _hidePosition = new(0, 800) }),
        });
    });

    static (int, Template<CashMoney>) Money(int value, string name) => (value, new(name, node =>
    {
        var face = node.Add(new Image("things/" + name) { Order = 4 });
        face.UseOwnSize();
        node.NeedFrame().Size *= 1.35f;
        node.Add(new Collider());
        node.Add(new DragItem());
        // By value alone: 5, 10 and 20 are notes, 2 and 1 are coins.
        return node.Add(new CashMoney { _type = value > 2 ? CashType.Banknote : CashType.Coin, _value = value, _face = face });
    }));
}
