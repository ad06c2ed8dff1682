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

    /// <summary>Shows where it goes: its image flies there and back.</summary>
    public IEnumerator PlayTip(Vector2 goal)
    {
        var sample = new Node("sample") { Place = Node.Place, Size = Node.Size };
        try
        {
            sample.Add(new Sprite(Node.Need<Sprite>().Picture!) { Order = 50 }).Alpha = 0.7f;
            yield return sample.PunchSize(0.2f, 0.8f, swings: 2);
            yield return sample.MoveTo(goal, 0.8f);
            yield return sample.MoveTo(Node.Place, 0.8f);
        }
        finally { sample.Destroy(); }       // also when the child goes on
    }

    /// <param name="which">The first sound is for a hand that takes it, the others for the table.</param>
    public void PlaySound(Range which) => AudioController.PlaySound(Chance.Of((moneyValue < 5 ? coins : notes)[which]));
}
