namespace Airport.Story;

/// <summary>Everybody who steps before the mirror sees how the new clothes look.</summary>
sealed class Mirror : Component
{
    /// <summary>A mirror image is farther away, so it stands higher and is smaller. It comes from the other side.</summary>
    const float floor = -1.75f, size = 0.92f, side = -0.85f;
    static readonly Vector2 glass = new(2.16f, 3.16f);

    readonly List<(Node Person, Node Image)> images = [];

    public void Shows(FigureRenderer person, int order)
    {
        var image = new Node("image", Node);
        images.Add((person.Node, image));
        Node.AddChild("glass").Add(new MirrorImage(person, image) { Glass = glass, Order = order, Alpha = 0.8f });
    }

    protected override void OnLateUpdate()
    {
        foreach (var (person, image) in images)
            (image.Place, image.Size, image.Turn) = (new(side * person.Place.X, floor), size * person.Size, 180 - person.Turn);
    }
}
