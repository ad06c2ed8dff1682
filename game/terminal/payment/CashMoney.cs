namespace Game.Scripts.Money;

public enum CashType { Coin, Banknote }
public enum CashState { InPurse, NotInPurse, Paid }

/// <summary>A coin or a banknote of the purse.</summary>
public sealed class CashMoney : Component
{
    public readonly Signal<CashMoney> OnInPurse = new(), OnTouch = new(), OnPosition = new();
    public CashType _type;
    public int _value;
    public bool _isDraggable = true;
    public required Image _face;

    Frame _rect = null!;
    DragItem? _dragItem;
    bool _isInit;

    public CashType Type => _type;
    public int Value => _value;
    public Picture Face => _face.Picture!;
    public float Width => _rect.Size.X;
    public float Height => _rect.Size.Y;
    public float Rotation => CashHolder.Whole(Node.Angle);

    public CashState State => _dragItem!.State switch
    {
        DragItemState.NotReady or DragItemState.Dragging or DragItemState.Flying => CashState.NotInPurse,
        DragItemState.Ready => CashState.InPurse,
        DragItemState.InPosition => CashState.Paid,
        _ => throw new InvalidOperationException($"_dragItem.State = {_dragItem.State}"),
    };

    protected override void OnWake() => Init();

    public void Init()
    {
        if (_isInit) return;
        _isInit = true;
        _rect = Node.NeedFrame();
        if (!_isDraggable) return;
        _dragItem = Node.Need<DragItem>();
        _dragItem.OnReady.Add(this, _ => OnInPurse.Raise(this));
        _dragItem.OnRefused.Add(this, _ => OnInPurse.Raise(this));      // it is there still: tapped in vain
        _dragItem.OnTouch.Add(this, _ => OnTouch.Raise(this));
        _dragItem.TriggerEntered.Add(this, TryHolder);
    }

    /// <summary>Lies down at a place of the purse; notes lie askew to one side or the other.</summary>
    public void Setup(Node position)
    {
        Init();
        Node.Place = position.Place;
        Node.SetParent(position.Parent);
        Node.Size = 1;
        if (_type == CashType.Banknote) Node.Angle = Chance.Value > 0.5f ? 45 : -45;
        Node.On = true;
    }

    void TryHolder(Collider other)
    {
        if (other.Get<CashHolder>() is { } holder && holder.Value == _value && CashHolder.IsSameTurn(holder.Rotation, Rotation)) Pay(holder);
    }

    /// <summary>Flies to its outline.</summary>
    public void Pay(CashHolder holder) =>
        _dragItem!.SetInPosition(holder.Node.Place, () =>
        {
            holder.Occupy();
            OnPosition.Raise(this);
        });
}
