namespace Airport;

/// <summary>Passengers who walk to a point, one after another, and are gone there.</summary>
public sealed class CharactersLoadingAir : Component
{
    public required PersonMovement[] characters;

    protected override void OnStart() { foreach (var c in characters) c.Node.On = false; }

    public void StarLoading(Node point)
    {
        StopRoutines();
        Run(Walk(point));
    }

    public void StartUnloading(Node point) => StarLoading(point);

    IEnumerator Walk(Node point)
    {
        foreach (var person in characters)
        {
            person.Node.On = true;
            person.MoveTo(new Vector3(point.Place, 0), moveAnimation: AnimatorState.Walk, stateAfterMove: AnimatorState.Idle1, speed: Chance.Range(1.5f, 3f));
            Run(PlayRoutine(1.5f, person.Node));
            yield return Chance.Range(0.5f, 1f);
        }
    }

    public IEnumerator PlayRoutine(float time, Node thing)
    {
        yield return time;
        thing.On = false;
    }

    public void SetPositionCharacters(Node point) { foreach (var c in characters) c.Node.Place = point.Place; }
}
