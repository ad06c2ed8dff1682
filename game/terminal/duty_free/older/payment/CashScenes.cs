namespace AirportNew.DutyFreeMiniGamesWithPayment;

/// <summary>The older till from above: money in its boxes, a mat for the change, a line with the sum.</summary>
abstract class OlderCashScene : DutyFreeMiniGamesWithPaymentInstaller
{
    const float moneySize = 1.35f, till = -3.3f;
    protected const float matY = 0.8f;

    protected Node Mat { get; private set; } = null!;
    protected (Label Text, Image Panel) Sum { get; private set; }

    protected override void BuildGame()
    {
        Picture("cash_desk").Size = 1.05f;
        Picture("till", 0, till, 1);
        Mat = Picture("mat", 0, matY, 1);
        var sum = Place("sum", 0, 3.7f);
        sum.HoldControls(order: 2);
        var panel = sum.AddPicture("panel", new Picture(Art("sum_line").File).Only("line:white"));
        Sum = (sum.AddFrame("text", 600, 120).Add(new Label("", new() { Size = 100, Bold = true }) { Order = 1 }), panel);
    }

    protected T Install<T>(T game, string request) where T : AMoneyPayment => Install(game, request, -655, 150, order: 8);

    /// <summary>A note or a coin in its box.</summary>
    protected Money Money(int value, float x, float y, int order)
    {
        var piece = Picture($"money {value}", Look(value), x, till + y, 10 + order);
        piece.Size = moneySize;
        piece.Add(new Collider());
        return piece.Add(new Money { moneyValue = value });
    }

    protected Node Outline(int value)
    {
        var outline = Picture(value.ToString(), Look(value).Only(value > 2 ? "note:outline" : "coin:outline"), 0, matY, 5);
        outline.Size = moneySize;
        return outline;
    }

    static Picture Look(int value) => (value > 2 ? "things/note_" : "things/coin_") + value;
}

/// <summary>The till holds just the change.</summary>
[SceneContent(Scenes.DutyFreePayMoneyMiniGameTwoPlus, Set = ContentSet.Cabin, Folder = "terminal/payment")]
sealed class OlderCashTwoPlusScene : OlderCashScene
{
    protected override System.Numerics.Vector2? PausePlace => null;

    protected override void BuildGame()
    {
        base.BuildGame();
        PauseButtonScript.AddTo(Screen("Pause button", 10));
        Money[] pieces = [Money(10, -4.3f, 0, 0), Money(5, -1.6f, 0.12f, 0), Money(5, -1.35f, -0.12f, 1), Money(2, 1.1f, 0, 0), Money(2, 2.9f, 0, 0), Money(1, 4.7f, 0, 0)];
        Install(new MoneyPayment2plus { moneyText = Sum.Text, MoneyTextPanel = Sum.Panel, pieces = pieces, shadows = [.. pieces.Select(p => Outline(p.moneyValue))] }, AsksToPay.Outlines);
    }
}

/// <summary>The till holds more than is needed.</summary>
[SceneContent(Scenes.DutyFreePayMoneyMiniGameFivePlus, Set = ContentSet.Cabin, Folder = "terminal/payment")]
sealed class OlderCashFivePlusScene : OlderCashScene
{
    protected override void BuildGame()
    {
        base.BuildGame();
        Money[] pieces =
        [
            Money(10, -4.3f, 0, 0), Money(5, -1.6f, 0.15f, 0), Money(5, -1.3f, -0.15f, 1),
            Money(2, 1, 0.12f, 0), Money(2, 1.2f, -0.12f, 1), Money(2, 2.9f, 0, 0),
            Money(1, 4.7f, 0.2f, 0), Money(1, 4.7f, 0, 1), Money(1, 4.7f, -0.2f, 2),
        ];
        Install(new MoneyPayment { moneyText = Sum.Text, MoneyTextPanel = Sum.Panel, pieces = pieces, table = Mat.Add(new Collider { Size = new(8, 3) }) }, AsksToPay.Change);
    }
}
