namespace Airport.SafetyBriefing;

/// <summary>The studio of the safety film: the stewardess beside a board with four signs. It fills a whole view, or the television in the cabin.</summary>
sealed class FilmStudio
{
    /// <summary>How big it is on the television.</summary>
    public const float OnTelevision = 0.27f;

    /// <summary>In the order in which she explains them.</summary>
    static readonly (string Picture, Vector2 Place)[] signs =
    [
        ("sign_belt", new(1.2f, 1.6f)), ("sign_phone", new(4.2f, 1.6f)),
        ("sign_no_smoking", new(1.2f, -1.4f)), ("sign_stewardess", new(4.2f, -1.4f)),
    ];

    public PersonBase Stewardess { get; }
    public Node[] Signs { get; }
    /// <summary>A golden ring, hidden, for the sign she speaks of.</summary>
    public Node Glow { get; }

    readonly Node place;
    readonly int order;
    readonly string layer;

    /// <param name="order">The lowest of the four that it needs.</param>
    /// <param name="winter">The older film: snowflakes hang in a green studio.</param>
    public FilmStudio(Node place, int order = 0, string layer = "Default", bool winter = false)
    {
        (this.place, this.order, this.layer) = (place, order, layer);
        if (winter) Part("film_winter", Art("film_winter"), default, 0);
        Part("film_studio", winter ? Art("film_studio").Without("frame", "wall", "clouds") : Art("film_studio").Without("frame"), default, 0);
        Glow = Part("glow_ring", Art("glow_ring"), default, 1);
        Glow.On = false;
        Signs = [.. signs.Select(s => Part(s.Picture, Art(s.Picture), s.Place, 2))];
        var stage = place.AddChild("film stewardess");
        stage.LocalPosition = new(-4.3f, -3.6f, 0);
        Stewardess = PersonBase.Add(stage, "stewardess", PersonType.Josie, order + 3, layer, size: 1.45f);
    }

    /// <summary>The film itself: at the edges of the view one sees the television.</summary>
    public static FilmStudio FillView(Node place, bool winter = false)
    {
        var studio = new FilmStudio(place, winter: winter);
        foreach (var sign in studio.Signs) sign.Add(new AnswersTap());
        studio.Part("edge", Art("film_studio").Only("frame"), default, 10).Size = 1.01f;        // the widest windows see a little more than the picture
        return studio;
    }

    Node Part(string name, Picture picture, Vector2 at, int above)
    {
        var part = place.AddChild(name);
        part.LocalPosition = new(at, 0);
        part.Add(new Sprite(picture) { Order = order + above, Layer = layer });
        return part;
    }

    internal static Picture Art(string name) => new("game/cabin/safety_briefing/art/" + name);
}
