namespace Map;

/// <summary>Lets travellers stroll from door to door, and a shuttle bus bring others and take them back.</summary>
public sealed class MapAntsController : Component
{
    /// <summary>The field stays calm: strollers and the bus together are never more than these.</summary>
    const int mostAtOnce = 2;
    const float driveSeconds = 15;

    static readonly Living<MapAntsController> living = new();
    public static MapAntsController? Instance => living.Value;

    public required PathAnt[] ways;
    public required AntPerson[] persons;
    /// <summary>Each leads to the stop and on from there.</summary>
    public required BusPath[] waysBus, wayBackPath;
    /// <summary>Only the first one drives.</summary>
    public required Bus[] bus;
    public required CharactersLoadingAir personages;
    public required Node airportPoint, busStopPoint;

    /// <summary>The bus drives, or waits until the road is calm enough.</summary>
    bool busIsDue;

    int Strolling => persons.Count(p => p.Node.On);

    protected override void OnWake() => living.Value = this;

    protected override void OnStart()
    {
        foreach (var person in persons) person.onEnterBuild.Add(this, PersonInBuild);
        for (int n = persons.Length > 1 ? 1 + Chance.Below(persons.Length - 1) : 1; n > 0; n--) SpawnCharacter();
        Run(SendWalkers());
        Run(DriveBus());
    }

    public void PersonInBuild(int wayId) => ways[wayId].isfree = true;

    IEnumerator SendWalkers()
    {
        while (true)
        {
            yield return Chance.Range(3f, 7f);
            SpawnCharacter();
        }
    }

    /// <summary>Somebody who is free takes a way that is free.</summary>
    public void SpawnCharacter()
    {
        var resting = Array.FindAll(persons, p => !p.Node.On);
        var open = Array.FindAll(ways, w => w.isFree);
        if (resting.Length == 0 || open.Length == 0 || Strolling + (busIsDue ? 1 : 0) >= mostAtOnce) return;
        var (person, way) = (Chance.Of(resting), Chance.Of(open));
        person.Node.On = true;
        person.SetPath(way.GetPath());
        person.wayId = way.GetID();
        person.SetloopMoving(way.getloopPath());
        person.StartMove();
    }

    IEnumerator DriveBus()
    {
        while (true)
        {
            var there = Chance.Of(waysBus);
            yield return Chance.Range(3f, 7f);
            yield return Drive(there.GetFirstPassPath);
            yield return Walk(busStopPoint, airportPoint);
            yield return Drive(there.GetSecondPassPath);
            yield return Chance.Range(3f, 7f);
            var back = Chance.Of(wayBackPath);
            yield return Drive(back.GetFirstPassPath);
            yield return Walk(airportPoint, busStopPoint);
            yield return Drive(back.GetSecondPassPath);
            yield return Chance.Range(5f, 7f);
        }
    }

    IEnumerator Drive(Node[] way)
    {
        busIsDue = true;
        while (Strolling >= mostAtOnce) yield return null;
        bus[0].CarOption(way, 0, 0);
        bus[0].StartMove(driveSeconds);
        yield return driveSeconds;
        busIsDue = false;
    }

    IEnumerator Walk(Node from, Node to)
    {
        personages.SetPositionCharacters(from);
        personages.StarLoading(to);
        yield return Chance.Range(15f, 17f);
    }
}
