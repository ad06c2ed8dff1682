using Airport.Cabin;

namespace Airport.SafetyBriefing;

/// <summary>It comes down from the ceiling of the cabin. Its screen shows the studio of the film.</summary>
static class Television
{
    /// <summary>Whether one sees nothing else: the view ends on the frame, also at its round corners.</summary>
    public static bool Fills(Area view, Vector2 place)
    {
        const float round = 0.46f;
        var inner = new Vector2(2.34f, 1.4f) - new Vector2(round);
        var corner = Vector2.Max(place - new Vector2(view.X, view.Y), new Vector2(view.Right, view.Top) - place);
        return Vector2.Max(corner - inner, default).Length() < round;
    }

    /// <param name="place">The middle of its screen.</param>
    /// <param name="winter">As in <see cref="FilmStudio"/>.</param>
    public static void Build(Node place, bool winter = false)
    {
        var look = FilmStudio.Art("tv");
        Part("rods", look.Only("rods"), 0);
        var screen = place.AddChild("screen");
        screen.Add(new ClipArea { Area = new(-2.1f, -1.16f, 4.2f, 2.32f), Round = 0.15f });
        var film = screen.AddChild("film");
        film.Size = FilmStudio.OnTelevision;
        _ = new FilmStudio(film, 1, CabinSet.Front, winter);
        Part("frame", look.Only("frame"), 9);

        void Part(string name, Picture picture, int order) => place.AddChild(name).Add(new Sprite(picture) { Order = order, Layer = CabinSet.Front });
    }
}
