namespace Airport;

/// <summary>The fuel car's driver: walks about beside the plane, and back to the car.</summary>
public sealed class RefuellerCharacter : PersonMovement
{
    const float backSeconds = 3;

    public Node? startPoint;
    public Node[] pathPoints = [];
    public bool refuel, incar = true;
    Routine? walk;

    public bool GetInCar() => incar;

    public void SetPositionCharacter(Node point)
    {
        startPoint = point;
        Node.Place = point.Place;
    }

    public void GoExitCar(Node point, Node[] path)
    {
        startPoint = point;
        pathPoints = path;
        refuel = true;
        incar = false;
        walk?.Stop();
        walk = Run(WalkAbout());
    }

    IEnumerator WalkAbout()
    {
        int last = -1;
        while (refuel)
        {
            int next = Chance.Below(pathPoints.Length);
            if (next == last) next = (next + 1) % pathPoints.Length;
            last = next;
            float seconds = Chance.Range(2f, 4f);
            WalkTo(pathPoints[next], seconds);
            yield return seconds + Chance.Range(2f, 4f);
        }
    }

    public void GoBackCar()
    {
        refuel = false;
        walk?.Stop();
        Stop();         // a walk under way would pull him aside
        WalkTo(startPoint!, backSeconds, () => incar = true);
    }

    void WalkTo(Node point, float seconds, Action? done = null) =>
        MoveTo(new Vector3(point.Place, 0), done, AnimatorState.Walk, AnimatorState.Idle1, speed: seconds);
}
