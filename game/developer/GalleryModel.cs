namespace Airport;

/// <summary>The person in the middle of the gallery: does, wears, shows and holds what is chosen.</summary>
sealed class GalleryModel : Component, IClick
{
    /// <param name="Lids">null, as for the others: what the movement shows.</param>
    public sealed record Face(string Name, string? Lids = null, string? Mouth = null, string? Brows = null);

    public static readonly Face[] Faces =
    [
        new("own face"),
        new("glad", "happy", "wide", "up"),
        new("surprised", "wide", "round", "up"),
        new("sad", "half", "sad", "sad"),
        new("angry", "open", "pressed", "angry"),
        new("asleep", "closed", "small", "calm"),
    ];

    public static readonly string[] Things = ["", "passport", "ticket", "ice_cream", "stamp", "flashlight", "cola", "teddy_bear", "ball"];
    /// <summary>Too big for one hand.</summary>
    static readonly string[] big = ["teddy_bear", "ball"];
    static readonly string[] lines = ["hp-16", "hp-2_M1", "gf-1", "gf-2", "gf-4"];

    PersonBase person = null!;
    FigureRenderer figure = null!;
    Node? held;
    int said;

    protected override void OnWake() => (person, figure) = (Node.Need<PersonBase>(), Node.Need<FigureRenderer>());

    public void Dress(string costume) => figure.Figure.Costume = costume;

    public void Move(string movement)
    {
        figure.Play(movement);
        // tickets belong into the far hand, where one sees them
        if (held.Alive()) Hold(held.Name);
    }

    public void Show(string face) => (_, figure.Figure.Lids, figure.Figure.Mouth, figure.Figure.Brows) = Faces.First(f => f.Name == face);

    public void Hold(string thing)
    {
        if (held.Alive()) held.Destroy();
        if (thing == "") return;
        string bone = big.Contains(thing) ? "toy" : figure.Figure.Track.Current?.Hand ?? "hand_near";
        held = new Node(thing, figure.Bone(bone)) { Size = 0.55f };
        held.Add(new Sprite("things/" + thing));
    }

    public void OnClick(Touch touch)
    {
        StopRoutines();
        bool sits = figure.Figure.Track.Current?.Name.Contains("sit") ?? false;
        Run(person.Say(sits ? AnimatorState.idel_sit_talk : AnimatorState.idle_talk, lines[said++ % lines.Length]));
    }
}
