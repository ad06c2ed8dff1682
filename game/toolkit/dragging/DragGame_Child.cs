using System.Numerics;
using Engine;
using Scaner;

public enum DragGame_Child_State { defaultState, dropCorrect, drag, dropWrong }

/// <summary>A thing that a <see cref="DragGame"/> lets a child drag.</summary>
public sealed class DragGame_Child : Component, IPress
{
    public PlayerType type;
    public Items item;
    /// <summary>It may not fly.</summary>
    public bool restricted;
    public DragGame_Child_State currentState;
    /// <summary>Where it flies back to.</summary>
    public Vector2 defaultPosition;
    /// <summary>It lies where it belongs; it flies back; the game moves it.</summary>
    public bool placed, busyBack, isInMoveNow;
    public int dragOrderInLayer = 100;
    /// <summary>Sorts its pictures, if it has one.</summary>
    public LayerSorter? layerSorter;
    /// <summary>What its sorter gets back after a drag.</summary>
    public int defaultAdditionalOrder;

    (Renderer Picture, int Order)[] list_orderParams = [];

    protected override void OnStart()
    {
        defaultPosition = Node.Place;
        list_orderParams = [.. Node.GetAll<Renderer>(alsoInactive: true).Select(r => (r, r.Order))];
    }

    void IPress.OnPress(Touch touch) { }        // only what listens is found under a finger

    public void SetState(DragGame_Child_State state) => currentState = state;
    public void SetDefaultPosition() => defaultPosition = Node.Place;

    public void SetTemp__OrderInLayer() => SetTemp__OrderInLayer(dragOrderInLayer);

    /// <summary>Lifts its pictures above their own orders.</summary>
    public void SetTemp__OrderInLayer(int order)
    {
        if (layerSorter != null) layerSorter.AdditionalOrder = order;
        else foreach (var (picture, _) in list_orderParams) picture.Order += order;
    }

    public void ReturnDefault__OrderInLayer()
    {
        if (layerSorter != null) layerSorter.AdditionalOrder = defaultAdditionalOrder;
        else foreach (var (picture, own) in list_orderParams) picture.Order = own;
    }
}
