/*
 * Puts one person in the middle and lists of choices around it. Build makes the model first, since
 * the walkers need its head to look at and the lists need the methods of its GalleryModel. Column
 * and Row differ only in layout; both hand their entries to Choices, which makes the buttons,
 * lights the chosen one and passes its value to Dress, Move, Show or Hold. Taps on the floor and
 * on the model go to their own components.
 */
using Scaner;
using SkiaSharp;

namespace Airport;

/// <summary>
/// Everybody of the game, in any costume and movement, with any face and thing in hand. A tap on the floor sends two
/// others there, a tap on the person in the middle lets it speak.
/// </summary>
[SceneContent("Gallery", Set = ContentSet.Developer)]
sealed class Gallery : SceneBuilder
{
    const float ListWidth = 330;
    /// <summary>
    /// Wardrobes ends in a slash because the person's name is appended to it.
    /// </summary>
    const string Everyone = "assets/people", Wardrobes = "assets/people/clothes/";

    static readonly SKColor plain = new(0xFFF3F7FC), chosen = new(0xFFFFE9A8);
    static readonly TextStyle words = new() { Size = 32, Align = TextAlign.Left, Wrap = false, BestFit = true };

    protected override void Build()
    {
        Camera(5.4f);
        var model = Person("loffa", PersonType.Wumpo, 0, -4.4f);
        // GalleryModel answers clicks, and the collider gives the person an area that can be
        // tapped.
        model.Node.Add(new Collider());
        var figure = model.Node.Add(new GalleryModel());
        var floor = Picture("places/ticket_hall", order: -1);
        floor.Add(new Collider());
        floor.Add(new GalleryWalkers
        {
            people = [Person("mother", PersonType.Mama, -4, -2.2f), Person("kavuk", PersonType.Kavuk, 4, -2.6f)],
            watched = model.Node.Need<FigureRenderer>().Bone("head"),
        });

        var screen = Screen();
        Column(screen, "people", 0, [.. People()], figure.Dress);
        Column(screen, "movements", 1, [.. Movements.People.All.Select(m => (m, m))], figure.Move);
        Row(screen, "faces", -85, 200, [.. GalleryModel.Faces.Select(f => f.Name)], (button, face) => button.AddText(face, words with { Align = TextAlign.Centre }, 12), figure.Show);
        Row(screen, "things", -185, 125, GalleryModel.Things, (button, thing) =>
        {
            if (thing == "") button.AddText("empty", words with { Align = TextAlign.Centre }, 12);
            else button.AddFrame("picture", 100, 76).Add(new Image("things/" + thing) { Trimmed = true, TakesTouch = false });
        }, figure.Hold);
    }

    PersonBase Person(string costume, PersonType type, float x, float y)
    {
        var person = PersonBase.Add(Place(costume, x, y), costume, type);
        person.Node.Add(new LayerSorter());
        return person;
    }

    /// <summary>All costumes; the family also in what it can put on for the journey.</summary>
    static IEnumerable<(string Name, string Costume)> People()
    {
        foreach (string person in ContentFiles.PicturesIn(Everyone).Select(Path.GetFileName).Order()!)
        {
            yield return (person, person);
            // Pieces are grouped by the part of the name before the first underscore. With hat_a,
            // hat_b and scarf_a, the hats form a group and the single scarf is dropped. This
            // filter also makes ElementAt(0) and ElementAt(1) below valid for each group.
            var pieces = ContentFiles.PicturesIn(Wardrobes + person).Select(Path.GetFileName).Order().GroupBy(p => p!.Split('_')[0]).Where(g => g.Count() > 1).ToList();
            // Outfit 1 takes the first piece of each group and outfit 2 the second, as in
            // fox+plain+hat_a. A person without such groups gets the bare costume alone.
            for (int i = 0; i < 2 && pieces.Count > 0; i++)
                yield return ($"{person}, dressed {i + 1}", $"{person}+plain+{string.Join('+', pieces.Select(p => p.ElementAt(i)))}");
        }
    }

    /// <summary>A list at the left (0) or right (1) edge.</summary>
    static void Column(Node screen, string name, float side, (string Name, string Value)[] entries, Action<string> choose)
    {
        // The factor 1 - 2 * side turns the offset inwards: x is 185 at the left edge and -185 at
        // the right, which leaves a margin of 20.
        Node card = screen.AddFrame(name, ListWidth, 1040, (1 - 2 * side) * (ListWidth / 2 + 20), 0, new(side, 0.5f));
        card.Add(new Image { Colour = SKColors.White, Round = 30 });
        Node view = card.AddFrame("view", ListWidth - 30, 1010);
        view.Add(new Image { Colour = SKColors.White });
        Node lines = view.AddFrame("lines");
        // The lines are tied to the top edge of the view at its full width, with the pivot at the
        // top, so a longer list grows downwards.
        Frame frame = lines.NeedFrame();
        (frame.AnchorMin, frame.AnchorMax, frame.Pivot, frame.Position, frame.Size) = (new(0, 1), new(1, 1), new(0.5f, 1), default, default);
        lines.Add(new Column { Spacing = 6, FitsChildren = true });
        view.Add(new ScrollView { Content = lines });
        Choices(entries, entry => lines.AddFrame(entry, 0, 56), (line, text) => line.AddText(text, words, 14), choose);
    }

    static void Row(Node screen, string name, float y, float width, string[] entries, Action<Node, string> fill, Action<string> choose)
    {
        Node row = screen.AddFrame(name, 10, 10, 0, y, new(0.5f, 1));
        int next = 0;
        // The row is centred: six faces of width 200 stand from -500 to 500. The counter relies on
        // Choices calling place once for each entry, in order.
        Choices([.. entries.Select(e => (e, e))], entry => row.AddFrame(entry, width - 10, 84, (next++ - (entries.Length - 1) / 2f) * width, 0), fill, choose);
    }

    /// <summary>Several buttons; the one chosen last is lit.</summary>
    static void Choices((string Name, string Value)[] entries, Func<string, Node> place, Action<Node, string> fill, Action<string> choose)
    {
        // Shared by the buttons of one call, so each list keeps its own lit entry. It is null
        // until the first choice.
        Image? lit = null;
        foreach (var (name, value) in entries)
        {
            Node button = place(name);
            var image = button.Add(new Image { Colour = plain, Round = 14 });
            button.Add(new Button(() =>
            {
                // The old button is reset before the new one is lit; the other way round, a second
                // tap on the same button would leave it plain.
                if (lit != null) lit.Colour = plain;
                lit = image;
                lit.Colour = chosen;
                choose(value);
            }));
            fill(button, name);
        }
    }
}
