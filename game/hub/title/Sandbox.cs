/*
 * Keeps two loops going from OnStart: the strollers are given their paths and walk by themselves,
 * while LifeCyclePlane sends the plane back and forth without end. OnWake publishes the component
 * as Instance.
 */
namespace MainMenuBG;

/// <summary>What goes on in the hall by itself: a plane taxis past the window, two people stroll about.</summary>
public sealed class Sandbox : Component
{
    const float Crossing = 8;

    static readonly Living<Sandbox> instance = new();
    public static Sandbox? Instance => instance.Value;

    public required Sprite plane;
    public required Node startPoint, finishPoint;
    public required List<Picture> skins_plane;
    public required Node[] path1, path2;
    public required AntPerson person, person2;
    /// <summary>Three at least, so that nobody comes twice in a row.</summary>
    public required List<visitorSkins> skinsVisitor;

    protected override void OnWake() => instance.Value = this;

    protected override void OnStart()
    {
        LifeCyclePersonages();
        Run(LifeCyclePlane());
    }

    void LifeCyclePersonages()
    {
        foreach (var (stroller, path) in new[] { (person, path1), (person2, path2) })
        {
            stroller.SetPath(path);
            stroller.SetloopMoving(true, true);
            stroller.StartMove();
        }
    }

    public IEnumerator LifeCyclePlane()
    {
        plane.Node.On = true;
        plane.Node.Place = startPoint.Place;
        while (true)
        {
            // The picture changes once per round trip, while the plane stands at startPoint.
            plane.Picture = Chance.Of(skins_plane);
            yield return Taxi(finishPoint);
            yield return Taxi(startPoint);
        }
    }

    IEnumerator Taxi(Node goal)
    {
        // Two trips make one round, so two flips bring the plane back to the same facing for each
        // direction.
        plane.FlipX = !plane.FlipX;
        plane.Node.MoveTo(goal.Place, Crossing).With(Eases.Linear);
        // The move is not awaited; this wait covers its 8 seconds and adds a rest, 10 to 12 in
        // all.
        yield return Crossing + Chance.Range(2f, 4f);
    }
}
