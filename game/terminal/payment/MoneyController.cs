using Game.GUI;
using Game.Scripts.Money;

namespace Airport;

/// <summary>
/// Pretend payment in cash: a purse with exactly the money, and an outline for each piece. The scene writes the amount,
/// switches the node on, and goes on when it has switched itself off.
/// </summary>
public sealed class MoneyController : Component
{
    public readonly Signal onSuccesivePayment = new();
    /// <summary>The kinds of money, largest first; the last must be worth 1.</summary>
    public required (int Value, Template<CashMoney> Template)[] _money;
    public required Node[] _moneyPositions;
    public required CashHolder[] _holders;
    public required UIMovablePanel _panel;
    /// <summary>The hand of the hints, and a place on the table.</summary>
    public required Node _finger;
    public required PaymentInfo paymentInfo;
    public float _showPanelDelay = 1, _tutorialDelay = 5, _moveTime = 1.5f;

    const int patientTries = 3;

    readonly List<CashMoney> _moneyInPurse = [];
    int _payed, _cost, vainTries;
    Routine? _tutorialRoutine;

    protected override void OnStart()
    {
        InitMoneyPayment();
        foreach (var piece in _moneyInPurse)
        {
            piece.OnTouch.Add(this, Money_OnTouch);
            piece.OnInPurse.Add(this, Money_OnInPurse);
            piece.OnPosition.Add(this, Money_OnPosition);
        }
        // nothing to pay is paid
        if (_moneyInPurse.Count == 0) Run(SuccessRoutine());
    }

    void InitMoneyPayment()
    {
        _cost = paymentInfo.cost;
        CreateCash(_cost);
        _moneyInPurse.ShuffleThis();
        int offset = (_moneyPositions.Length - _moneyInPurse.Count) / 2;
        for (int k = 0; k < _moneyInPurse.Count; k++) _moneyInPurse[k].Setup(_moneyPositions[offset + k]);
        _moneyInPurse.ShuffleThis();
        for (int k = 0; k < _moneyInPurse.Count; k++)
        {
            _holders[offset + k].Node.On = true;
            _holders[offset + k].Setup(_moneyInPurse[k]);
        }
        LayOut([.. _moneyInPurse.Select(m => m.Node)]);
        LayOut([.. _holders.Where(h => h.Node.On).Select(h => h.Node)]);
        foreach (var holder in _holders) holder._collider.Enabled = false;
        After(_showPanelDelay, () => _panel.Show(() => { foreach (var holder in _holders) holder._collider.Enabled = true; }));
        ShowTutorial();
    }

    /// <summary>Money and outlines lie in the middle, whether they are odd or even. Where there is room they are larger, for small fingers.</summary>
    static void LayOut(Node[] row)
    {
        if (row.Length == 0) return;
        float size = row.Length <= 3 ? 1.35f : 1;
        float middle = (row.Min(n => n.NeedFrame().Position.X) + row.Max(n => n.NeedFrame().Position.X)) / 2;
        foreach (var node in row)
        {
            var frame = node.NeedFrame();
            frame.Position = new((frame.Position.X - middle) * size, frame.Position.Y);
            node.Size = size;
        }
    }

    /// <summary>As few pieces as possible. What finds no place in the purse is not asked for.</summary>
    void CreateCash(int amount)
    {
        int places = Math.Min(_moneyPositions.Length, _holders.Length);
        foreach (var (value, template) in _money)
        {
            for (; value > 0 && amount >= value && _moneyInPurse.Count < places; amount -= value)
                _moneyInPurse.Add(template.Copy(_moneyPositions[0].Parent, on: false));
        }
        if (amount <= 0) return;
        Log.Once($"the purse has no room for an amount of {_cost}");
        _cost -= amount;
    }

    void Money_OnTouch(CashMoney piece)
    {
        AudioController.PlaySound(piece.Type == CashType.Banknote ? "BillCount_1" : "CoinDrop_1");
        StopTutorial();
    }

    void Money_OnInPurse(CashMoney piece)
    {
        // the smallest ones only tap: after some tries each piece finds its way alone
        if (CashHolder.TryGetFree(_holders, piece, out var holder) && holder._collider.Enabled && ++vainTries >= patientTries) piece.Pay(holder);
        else ShowTutorial();
    }

    void Money_OnPosition(CashMoney piece)
    {
        piece.OnPosition.RemoveAll(this);
        SoundPay(piece.Type);
        _payed += piece.Value;
        if (_payed < _cost) ShowTutorial();
        else Run(SuccessRoutine());
    }

    public void SoundPay(CashType type) => AudioController.PlaySound(type == CashType.Banknote ? "BillCount_3" : "CoinDrop_2");

    IEnumerator SuccessRoutine()
    {
        StopTutorial();
        AsksToPay.Thank(this, _panel.Node);
        yield return 0.5f;
        onSuccesivePayment.Raise();
        yield return 0.5f;
        Node.On = false;
    }

    // ---- the hand shows where a piece belongs

    public void ShowTutorial()
    {
        StopTutorial();
        _tutorialRoutine = Run(TutorialRoutine(_tutorialDelay));
    }

    public void StopTutorial()
    {
        _tutorialRoutine?.Stop();
        _finger.On = false;
    }

    IEnumerator TutorialRoutine(float delay)
    {
        yield return delay;
        for (int cursor = 1; _moneyInPurse.Exists(m => m.State != CashState.Paid); cursor++)
        {
            var piece = _moneyInPurse[cursor % _moneyInPurse.Count];
            if (piece.State != CashState.InPurse || !CashHolder.TryGetFree(_holders, piece, out var holder))
            {
                yield return null;
                continue;
            }
            SetFingerToPosition(piece.Node.Place);
            yield return MoveFingerTo(holder.Node.Place);
            _finger.On = false;
            yield return _tutorialDelay;
        }
    }

    void SetFingerToPosition(Vector2 position)
    {
        _finger.Place = position;
        _finger.On = true;
        _finger.Need<SkeletonFinger>().SetAnimation(SkeletonFingerAnimation.Tap_Down, false);
    }

    Tween MoveFingerTo(Vector2 position) => _finger.MoveTo(position, _moveTime).With(Eases.InOutQuad).Loop(2);
}
