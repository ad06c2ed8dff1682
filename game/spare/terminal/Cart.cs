using Brask.ScenesManagment;

namespace ScanerController.Brask.ScenesManagment;

/// <summary>
/// A cart on which parcels are piled up. The lowest pile gets the next one. Below it hang "base", its picture, and
/// "CartContent", which holds the parcels.
/// </summary>
public sealed class Cart : Component
{
    const int above = 10;
    const float drop = 0.25f;

    /// <summary>Over each pile: from here the parcels fall.</summary>
    public required Node[] UnderCartPoints;
    public Node _cartContent { get; private set; } = null!;
    int? _previousOrder;
    List<Parcel>[] _pilesOfParcel = [];

    protected override void OnWake()
    {
        _cartContent = Node.Find("CartContent")!;
        _pilesOfParcel = [.. UnderCartPoints.Select(_ => new List<Parcel>())];
    }

    public bool HasCartStuff(Parcel stuff) => _pilesOfParcel.Any(p => p.Contains(stuff));
    public bool IsCartEmpty() => CountParcelsInContent() == 0;
    public int CountParcelsInContent() => _pilesOfParcel.Sum(p => p.Count);
    public List<Parcel> GetLeastBusyPile() => _pilesOfParcel.MinBy(p => p.Count)!;

    /// <param name="height">Of one parcel: the next one lies on top.</param>
    public IEnumerator PutStuffInCart(Parcel stuff, float height, float scaleFactor, float putInSpeed)
    {
        int order = (_previousOrder ?? Node.Find("base")!.Need<Sprite>().Order) + above;
        _previousOrder = order;
        stuff.SetSpriteOrder(order);
        var (thing, pile) = (stuff.Node, GetLeastBusyPile());
        var point = UnderCartPoints[Array.IndexOf(_pilesOfParcel, pile)];
        var ground = new Vector2(point.Place.X, _cartContent.Place.Y + height * pile.Count);
        pile.Add(stuff);
        Tween.Kill(thing, complete: true);
        thing.SetParent(_cartContent);
        thing.Size = 1;
        thing.MoveTo(point.Place, putInSpeed * 0.4f);
        yield return thing.SizeTo(scaleFactor, putInSpeed * 0.4f);
        yield return thing.MoveTo(ground, drop).With(Eases.InQuad);
    }
}

/// <summary>Tells when the one that is waited for comes to the till.</summary>
public sealed class CheckoutCollider : Component, ITrigger
{
    public required Collider Voyager;
    public Action? VoyagerOnCheckOut;

    void ITrigger.OnEnter(Collider other)
    {
        if (other == Voyager) VoyagerOnCheckOut?.Invoke();
    }
}
