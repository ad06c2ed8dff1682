using Game.Hints;

namespace FlightControl;

// the bar above the sky, and the cards at the end
partial class FlightControlScene
{
    /// <summary>The middle of the cards: Loffa stands on their left.</summary>
    const float besideLoffa = 0.9f;

    /// <summary>A clock that runs out, and a bar that fills with every landing up to its star.</summary>
    (Node Bar, Label Time, Image Ring, Slider Progress, Node Star) BuildBar(Node game)
    {
        var screen = Screen("Bar", 5);
        screen.SetParent(game);
        var bar = screen.AddFrame("bar", 900, 120, 0, -78, new(0.5f, 1));
        var clock = bar.AddFrame("clock", 180, 180, -330);
        clock.Size = 0.72f;
        Picture look = Art("clock");
        clock.AddPicture("case", look.Without("ring", "face"));
        var ring = clock.AddFrame("ring", 180, 180).Add(new Image(look.Only("ring")) { FillKind = FillKind.Around, TakesTouch = false });
        clock.AddPicture("face", look.Only("face"));
        var time = clock.AddFrame("seconds", 90, 70).Add(new Label("", new() { Size = 56, Bold = true, BestFit = true }));

        var rail = bar.AddFrame("progress", 480, 72, 60);
        Picture drawing = "controls/progress_bar";
        rail.AddPicture("track", drawing.Only("track"));
        var fill = rail.AddFrame("fill", 500, 44).Add(new Image(drawing.Only("fill")) { Trimmed = true, FillKind = FillKind.FromLeft, TakesTouch = false });
        var progress = rail.Add(new Slider { Bar = fill, Interactable = false });
        progress.Set(0);
        rail.AddPicture("star", "controls/star_unlit", 270, 4);
        var lit = rail.AddPicture("lit star", "controls/star_lit", 270, 4).Node;
        lit.On = false;
        return (bar, time, ring, progress, lit);
    }

    /// <summary>Every plane has landed.</summary>
    Node BuildTrophy(Node game, out Particles streamers, out Button home, out Button next)
    {
        var panel = BuildCard("trophy card", game, out var paper);
        paper.AddPicture("rays", "game/hub/airfield/art/rays", 0, 30).Node.Size = 0.8f;
        paper.AddPicture("trophy", Art("trophy"), 0, 45);
        (home, next) = AddButtons(paper);
        streamers = Place("over the trophy", besideLoffa, 2.5f, panel).Streamers();
        streamers.Order = 2;
        return panel;
    }

    /// <summary>The time is over: one, two or three stars.</summary>
    Node BuildStars(Node game, List<Node> lit, out Button home, out Button again)
    {
        var panel = BuildCard("star card", game, out var paper);
        foreach (var (x, y, size) in new[] { (-255f, -10f, 1.9f), (0f, 50f, 2.5f), (255f, -10f, 1.9f) })
        {
            var place = paper.AddFrame("star", 150, 150, x, y);
            place.Size = size;
            place.AddPicture("unlit", "controls/star_unlit");
            lit.Add(place.AddPicture("lit", "controls/star_lit", order: 1).Node);
            lit[^1].On = false;
        }
        (home, again) = AddButtons(paper);
        return panel;
    }

    /// <summary>A card of the world, so that Loffa can stand in front of it.</summary>
    Node BuildCard(string name, Node game, out Node paper)
    {
        var panel = Place(name, parent: game);
        Place("veil", parent: panel).Add(new Veil { Layer = "Interface", Colour = new(0x662B2E4A) });
        var table = Place("table", besideLoffa, 0.1f, panel);
        table.HoldControls(order: 1, layer: "Interface");
        paper = table.AddFrame("card", 900, 620);
        paper.AddPicture("paper", "controls/panel");
        paper.Add(new PopsUp());
        panel.On = false;
        return panel;
    }

    /// <summary>The green tick leads to the coins, as on the card of the airfield; or the child plays on.</summary>
    static (Button Home, Button Play) AddButtons(Node paper)
    {
        Button again = paper.AddButton("framework/button_again", x: -120, y: -290, name: "play on"), home = paper.AddButton("controls/button_yes", x: 120, y: -290, name: "home");
        foreach (var button in new[] { again, home }) button.Node.Add(new ZUB.ButtonClickSound());
        home.Node.Add(new Hint { _duration = 0.4f, _period = 5 });     // the card stays until somebody taps
        paper.Add(new ShowsNextStep { next = hand => hand.Tap(home.Node), patience = 8 });
        return (home, again);
    }
}
