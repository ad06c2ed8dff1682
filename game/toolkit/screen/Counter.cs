/// <summary>
/// Counts. On a node it also is the coin display of the service games: it shows their money and celebrates a reward.
/// </summary>
public class Counter : Component
{
    const float LargestSize = 1.2f, SwellTime = 0.35f;

    public Label? quantityMoney;
    public Particles[] congratulation = [];

    int _counter;
    SizePlay? pulse;

    public Counter(int value) => _counter = value;
    public Counter() { }

    public void Increment() => _counter++;
    public void Decrement() => _counter--;
    public void SetCounterToZerro() => _counter = 0;
    public int GetCounter() => _counter;

    protected override void OnStart() => showMoneyLeft(GameSettings.GetGameMoney());
    protected override void OnDisable() => pulse?.Stop();

    /// <summary>Coins ring, somebody is glad, stars fly. The amount itself is shown by whoever pays.</summary>
    public void Calculation(int reward)
    {
        AudioController.PlaySound("cash");
        AudioControllerHelper.StopAllVoicesIfAnySpeaking();
        AudioController.PlayRandom("n-22", "n-23", "n-24", "n-25", "n-26").Group(StreamGroup.VOICE).Start();
        foreach (var effect in congratulation) effect.Play();
        pulse ??= new(Node);
        pulse.Start(() => Node.SizeTo(LargestSize, SwellTime).Loop(-1, LoopKind.BackAndForth));
    }

    public void showMoneyLeft(float value)
    {
        if (quantityMoney != null) quantityMoney.Text = ((int)value).ToString();
    }

    /// <summary>The whole display: a gold coin, the number beside it, stars and streamers.</summary>
    public static Counter Add(Node screen, float x, float y, Vector2? anchor = null)
    {
        var coin = screen.AddFrame("coin", 110, 110, x, y, anchor);
        coin.Add(new Image("things/coin") { TakesTouch = false });
        var number = screen.AddFrame("money", 240, 90, x + 190, y, anchor).Add(new Label("", new() { Size = 72, Bold = true, Align = TextAlign.Left }));
        return coin.Add(new Counter { quantityMoney = number, congratulation = [coin.GoldStars(), coin.Streamers()] });
    }
}
