using Game.Hints;

namespace AirportNew.DutyFreeMiniGamesWithPayment;

/// <summary>The older till with the card machine.</summary>
abstract class OlderCardScene : DutyFreeMiniGamesWithPaymentInstaller
{
    protected (Node Machine, Image Screen, Label Amount) Machine { get; private set; }

    protected override void BuildGame()
    {
        Picture("card_desk").Size = 1.05f;
        var desk = Place("desk");
        desk.HoldControls(order: 10);
        Machine = PaymentOverlays.AddMachine(desk);
    }

    protected T Install<T>(T game, string request) where T : ACardPayment => Install(game, request, -100, 130, order: 11);

    protected Button Key(string name) => PaymentOverlays.AddKey(Machine.Machine, "key-" + name);
}

/// <summary>The card goes onto the machine.</summary>
[SceneContent(Scenes.DutyFreePayCardMiniGameTwoPlus, Set = ContentSet.Cabin, Folder = "terminal/payment")]
sealed class OlderCardTwoPlusScene : OlderCardScene
{
    protected override System.Numerics.Vector2? PausePlace => null;

    protected override void BuildGame()
    {
        base.BuildGame();
        PauseButtonScript.AddTo(Screen("Pause button", 10));
        var ok = Key("ok");
        var game = Install(new CardPayment2plus { cardText = Machine.Amount, cardTextBg = Machine.Screen, ok_anim = ok.Node.Add(new Hint()) }, AsksToPay.Card);
        ok.Clicked.Add(game, game.OkButton);
        foreach (string key in new[] { "1", "2", "3", "4", "5", "6", "7", "8", "9", "0", "no" }) Key(key).Clicked.Add(game, game.TerminalButton);

        var goal = Place("machine", 3.6f, -0.1f);
        goal.Add(new Collider { Size = new(3.2f, 6.4f) });
        var card = Picture("card", "things/bank_card", -4.1f, -1.66f, 20);
        card.Size = 1.75f;
        var home = card.Place;
        var drag = card.Add(new Draggable { Goals = [goal], Arrived = _ => game.TakeCard(card, home) });
        game.Node.Add(new ShowsNextStep
        {
            // up to the screen: over the keys the hand would seem to press one
            next = hand => drag is { IsThere: false, IsActive: true } ? hand.Drag(card, Machine.Amount.Node) : game.canPressOk && !game.isPaid ? hand.Tap(ok.Node) : null,
            patience = 3,
        });
    }
}

/// <summary>Three digits stand on a slip of paper.</summary>
[SceneContent(Scenes.DutyFreePayCardMiniGameFivePlus, Set = ContentSet.Cabin, Folder = "terminal/payment")]
sealed class OlderCardFivePlusScene : OlderCardScene
{
    protected override void BuildGame()
    {
        base.BuildGame();
        var slip = Place("slip", -4.5f, -1.9f);
        slip.Size = 1.35f;
        slip.HoldControls(order: 20);
        slip.AddPicture("paper", Art("code_slip"));
        // a digit on each spot of the paper, which lies askew
        var code = slip.AddFrame("code", 400, 160, -4, 2).Add(new Label("", new() { Size = 132, Bold = true }) { Order = 1 });
        code.Node.LocalAngle = 4;

        slip.Add(new Hint()).DelayedShowAndRepeat(8);

        Button[] digits = [.. Enumerable.Range(0, 10).Select(digit => Key(digit.ToString()))];
        var no = Key("no");
        var game = Install(new CardPayment { cardText = Machine.Amount, cardTextBg = Machine.Screen, pinOnTableText = code, keys = [.. digits, no] }, AsksToPay.Code);
        for (int i = 0; i < digits.Length; i++)
        {
            int digit = i;
            digits[i].Clicked.Add(game, () => game.TerminalButton(digit));
        }
        no.Clicked.Add(game, game.Clear);
        Key("ok");
    }
}
