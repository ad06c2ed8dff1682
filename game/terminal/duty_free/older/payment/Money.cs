namespace AirportNew.DutyFreeMiniGamesWithPayment;

/// <summary>A note or a coin in the till.</summary>
public sealed class Money : SpriteTouchHandler
{
    static readonly string[] coins = ["CoinDrop_1", "CoinDrop_2", "CoinDrop_3"], notes = ["BillCount_1", "BillCount_2", "BillCount_3"];

    public required int moneyValue;
    /// <summary>It is counted as change.</summary>
    public bool isOnTable;

    /// <summary>Its box in the till.</summary>
    public Vector2 moneyStartPos => new(startPosition.X, startPosition.Y);

    /// <param name="which">The first sound is for a hand that takes it, the others for the table.</param>
    public void PlaySound(Range which) => AudioController.PlaySound(Chance.Of((moneyValue < 5 ? coins : notes)[which]));
}
