/*
 * Builds the plane album and its opening button as a tree of nodes, and wires them together. Build
 * makes a frame that starts switched off, holding a veil and the book, and ties the panel's Show
 * and Hide to the buttons. BuildCards fills the book with one card for each PlaneEntity and hands
 * the row to SnapScrolling, which moves it from then on. The StorePlane array goes back to the
 * caller in the order of PlaneEntity.All.
 */
using Game.Hints;
using Game.Scripts.Money;
using SkiaSharp;
using AlbumPanel = timBOtak.Components.Panel;

namespace Airport;

/// <summary>The album of planes, and the button that opens it.</summary>
static class Album
{
    static readonly Vector2 leftTop = new(0, 1);

    /// <param name="controls">The hub's controls, where the button goes.</param>
    public static (AlbumPanel Panel, Node Book, Node Button, StorePlane[] Planes) Build(Node controls)
    {
        var screen = new Node("Plane album");
        screen.Add(new Canvas { Order = 15 });
        var whole = screen.AddFrame("album", on: false);
        whole.NeedFrame().Fill();
        var panel = whole.Add(new AlbumPanel());

        var veil = whole.AddFrame("veil");
        veil.NeedFrame().Fill(-400);
        // The first byte is the alpha: 0x66 is 102 of 255, so the hub stays visible at about 60
        // percent.
        veil.Add(new Image { Colour = new SKColor(0x662B2E4A) });
        veil.Add(new Button(panel.Hide));       // a tap beside the book closes it

        var book = whole.AddFrame("book", 1780, 760, y: -20);
        book.Add(new Image(PlanesPart.Art("album")) { OwnSize = true });
        book.Add(new PopsUp());
        var planes = BuildCards(book);
        var close = book.AddButton("controls/button_no", panel.Hide, 850, 350, 0.8f, "close album");
        close.Node.Add(new ButtonClickSound());

        var button = controls.AddButton(PlanesPart.Art("button_album"), panel.Show, 95, -250, 0.9f, "album button", leftTop);
        button.Node.Add(new ButtonClickSound());
        button.Node.Add(new PopTick { trigerPanch = true });
        // Both ways of closing, veil and cross, go through panel.Hide, so the shop signals hang on
        // the panel and not on the buttons. NewCameraObserve stops and resumes pulling the view on
        // them.
        panel.OnVisibilityChanged.Add(panel, shown => (shown ? UIController.OnShowPanelShop : UIController.OnHidePanelShop).Raise());
        return (panel, book, button.Node, planes);
    }

    static StorePlane[] BuildCards(Node book)
    {
        // Cards stand 0.8 * 400 + 60 = 380 apart in SnapScrolling, so 3800 is ten steps, room for
        // eleven cards. Change it together with the card width or panOffset.
        const float window = 1660, cards = 3800;
        var view = book.AddFrame("window", window, 680);
        view.Add(new Image { Colour = SKColors.White.WithAlpha(1) });       // something to pull
        // as wide as the way of the cards, so that the first and the last one can lie in the middle
        var content = view.AddFrame("cards", cards + window, 680);
        // The pivot lies 830 from the left edge, half a window, at 830 / 5460 = 0.152 of the
        // width. Cards are anchored there too, so the strip at X = 0 shows the first card in the
        // middle.
        content.NeedFrame().Pivot = new(window / 2 / (cards + window), 0.5f);
        var scroll = view.Add(new ScrollView { Content = content, Horizontal = true, Vertical = false });
        var planes = PlaneEntity.All.Select(plane => BuildCard(content, plane)).ToArray();
        // It sits on the strip itself, because it scrolls by moving its own node. The cards must
        // be built before, and there must be at least one, since planes[0] gives the width.
        var row = content.Add(new SnapScrolling { planeElement = [.. planes.Select(p => p.Node)], levelButtonTemplate = planes[0].Node, scrollRect = scroll });
        foreach (var plane in planes) plane.Node.Need<Button>().Clicked.Add(row, () => row.Call(plane.Node));
        return planes;
    }

    static StorePlane BuildCard(Node content, PlaneEntity plane)
    {
        var card = content.AddFrame("card " + plane.Id, 400, 500, anchor: content.NeedFrame().Pivot);
        card.Add(new Image(PlanesPart.Art("album_card").Tinted(plane.Colour)) { OwnSize = true });
        card.Add(new Button());
        card.Add(new ButtonClickSound());
        var shadow = Picture("shadow", plane.ShadowPlane, -90);
        var skin = Picture("plane", plane.Skin, 50);
        // It starts switched off, and StorePlane hides the price panel again whenever the card is
        // enabled.
        var price = card.AddFrame("price", on: false);
        return card.Add(new StorePlane
        {
            entity = plane, spriteRenderer = skin, shadow = shadow, hint = skin.Node.Add(new Hint()),
            pricePanel = price.Add(new PricePanel { _price = price.Add(new Label()) }),
        });

        Sprite Picture(string name, Picture picture, float y) => new Node(name, card) { LocalPosition = new(0, y, 0), Size = 0.92f }.Add(new Sprite(picture));
    }
}
