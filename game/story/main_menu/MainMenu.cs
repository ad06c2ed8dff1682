/// <summary>The book opens: the family runs in while the view comes down to the pages. It sits on the camera.</summary>
public sealed class MainMenu : Component
{
    /// <summary>Units a second of the view.</summary>
    public float speed = 3;
    /// <summary>The chapters.</summary>
    public required Animator canvas;

    protected override void OnStart()
    {
        var family = new Family();
        family.Sort();
        foreach (var (who, place) in family.All.Zip(["LofaWayPoint", "KavukWayPoint", "MamaWayPoint", "PapaWayPoint"]))
        {
            who.walkSpeed = 8;
            who.WalkSetWalkAnimType(WalkAnimType.Run);
            who.Walk(place);
        }
        Run(Process());
    }

    IEnumerator Process()
    {
        yield return Node.MoveAtSpeed(Vector2.Zero, speed).With(Eases.Linear);
        canvas.Play("MenuAnimationNew");
    }
}
