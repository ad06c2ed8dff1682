namespace Airport.Classic.Customs;

/// <summary>The unpacked bag. It stands open on the table, with the find between its two halves.</summary>
public sealed class BagOnTable1 : Component
{
    public required Sprite look, front, find;
    Picture whole = null!;

    public void Dress(BagOnTrack1 bag)
    {
        whole = new Picture("game/classic/art/open_bag").Tinted(BagSprites1.Colours[(int)bag.collor]);
        Node.Size = bag.typeOfBag == TypeOfBagsEnum1.Large ? 1.6f : 1.03f;
        front.Picture = whole.Only("front:open");
        find.Node.On = false;
        Show(isOpen: true);
    }

    /// <summary>Sword or pistol looks out.</summary>
    public void SetCommonItem(Picture thing) => (find.Picture, find.Node.On) = (thing, true);

    public Tween FadeCommonItem() => find.FadeTo(0, 1);

    public void Close() => Show(isOpen: false);

    void Show(bool isOpen)
    {
        look.Picture = isOpen ? whole.Without("front:open").With("bag:open") : whole;
        front.Node.On = isOpen;
        look.Node.PunchSize(0.1f, 0.3f, swings: 2);
    }
}
