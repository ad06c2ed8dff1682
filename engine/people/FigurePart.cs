namespace Engine;

/// <summary>
/// Draws one limb of a person, with what it holds, in a layer and order of its own: an officer's arm that reaches over
/// the desk while she stands behind it. Its node may lie anywhere outside of the person.
/// </summary>
public sealed class FigurePart : Renderer
{
    readonly FigureRenderer person;
    readonly ulong bones;

    /// <param name="bone">Where the limb begins: "arm_near", or "forearm_near" from the elbow on.</param>
    public FigurePart(FigureRenderer person, string bone)
    {
        this.person = person;
        if (Skeleton.Find(bone) is { } top) bones = Movements.People.Skeleton.Below(top);
        else Log.Once($"people have no bone \"{bone}\"");
    }

    public override Area? Bounds => null;
    protected internal override int Look => person.Look;

    protected internal override void OnEnable()
    {
        base.OnEnable();
        person.SetApart(bones, true);
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        person.SetApart(bones, false);
    }

    protected internal override void Draw(Painter painter)
    {
        if (!person.IsActive) return;
        painter.Move(Node, person.Node);
        painter.Colour = Painter.Multiply(painter.Colour, person.Colour);
        person.Draw(painter, bones);
    }
}
