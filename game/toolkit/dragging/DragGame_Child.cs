using Scaner;

public enum DragGame_Child_State { defaultState, dropCorrect, drag, dropWrong }

/// <summary>A thing that a <see cref="DragGame"/> lets a child drag.</summary>
public class DragGame_Child : Component, IDrag
{
    /// <summary>The share of its growth in a second.</summary>
    const float Growth = 2;

    public PlayerType type;
    public Items item;
    /// <summary>It may not fly.</summary>
    public bool restricted;
    public DragGame_Child_State currentState;
    /// <summary>Where it flies back to.</summary>
    public Vector2 defaultPosition;
    /// <summary>It lies where it belongs; it flies back; the game moves it.</summary>
    public bool placed, busyBack, isInMoveNow;

    /// <summary>While it is held it is drawn so much further in front, and perhaps in a layer of its own.</summary>
    public int dragOrderInLayer = 100;
    public bool isNeedChangeSortingLayer;
    public string dragSortingLayerName = "UI";

    /// <summary>It grows and shrinks softly: to one size while it is held, to another where it belongs.</summary>
    public bool isNeedChangeSize;
    public float size_Drag = 1, size_End = 1;
    public float size_Default { get; private set; }
    public float size_CurrentTarget { get; private set; }

    /// <summary>What moves it right now, for games that want to end that.</summary>
    public Routine? ieCurrentMover;
    /// <summary>The carrier it was taken from.</summary>
    public Node? parent;
    /// <summary>Sorts its pictures, if it has one.</summary>
    public LayerSorter? layerSorter;
    /// <summary>What its sorter gets back after a drag.</summary>
    public int defaultAdditionalOrder;

    (Renderer Picture, int Order, string Layer)[] list_orderParams = [];

    protected override void OnStart()
    {
        SetDefaultPosition();
        size_Default = size_CurrentTarget = Node.Size;
        list_orderParams = [.. Node.GetAll<Renderer>(alsoInactive: true).Select(r => (r, r.Order, r.Layer))];
    }

    protected override void OnUpdate()
    {
        if (isNeedChangeSize) Node.Size = float.Lerp(Node.Size, size_CurrentTarget, Math.Min(1, Growth * Time.Delta));
    }

    void IDrag.OnDrag(Touch touch) { }      // the game leads it

    public void SetState(DragGame_Child_State state)
    {
        currentState = state;
        size_CurrentTarget = state switch { DragGame_Child_State.drag => size_Drag, DragGame_Child_State.dropCorrect => size_End, _ => size_Default };
        if (state == DragGame_Child_State.drag) BagHints.instance?.ActiveBag(type);
        else BagHints.instance?.OffActiveBag();
    }

    public virtual void SetDefaultPosition() => defaultPosition = Node.Place;
    /// <summary>The same in the world, where a carrier has taken it.</summary>
    internal virtual Vector2 Home => defaultPosition;
    public void SaveParent(Node carrier) => parent = carrier;

    /// <summary>"Here I am."</summary>
    public void Shake() => Get<Animator>()?.Play("ItemAnimation");

    // ---- what lies in front

    public void SetTemp__OrderInLayer() => SetTemp__OrderInLayer(dragOrderInLayer);

    /// <summary>Lifts its pictures above their own orders.</summary>
    public void SetTemp__OrderInLayer(int order)
    {
        if (layerSorter != null) layerSorter.AdditionalOrder = order;
        else foreach (var (picture, own, _) in list_orderParams) picture.Order = own + order;
    }

    public void SetTemp__OrderInLayer(string layer)
    {
        foreach (var (picture, _, _) in list_orderParams) picture.Layer = layer;
    }

    public void SetTemp__OrderInLayer(string layer, int order)
    {
        foreach (var (picture, own, _) in list_orderParams) (picture.Layer, picture.Order) = (layer, own + order);
    }

    public void ReturnDefault__OrderInLayer()
    {
        if (layerSorter != null) layerSorter.AdditionalOrder = defaultAdditionalOrder;
        else foreach (var (picture, own, _) in list_orderParams) picture.Order = own;
    }

    public void SetTemp__SortingLayer()
    {
        if (isNeedChangeSortingLayer) SetTemp__OrderInLayer(dragSortingLayerName);
    }

    public void ReturnDefault__SortingLayer()
    {
        if (!isNeedChangeSortingLayer) return;
        foreach (var (picture, _, own) in list_orderParams) picture.Layer = own;
    }

    /// <summary>It lies among the others again.</summary>
    public void Land()
    {
        ReturnDefault__OrderInLayer();
        ReturnDefault__SortingLayer();
    }
}
