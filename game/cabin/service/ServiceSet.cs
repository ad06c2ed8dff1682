namespace Airport.Cabin;

/// <summary>
/// The cabin in flight, when the stewardess comes round with her trolley. Behind the curtain is her little kitchen; she
/// serves the right pair of seats first and then moves on to the left.
/// </summary>
sealed class ServiceSet
{
    const int stops = 3;

    public CabinSet Cabin { get; }
    /// <summary>In the order of the seats.</summary>
    public PersonBase[] Passengers { get; }
    public PersonBase Stewardess { get; }
    /// <summary>Where she serves each pair of seats.</summary>
    public Node[] Stops { get; }
    /// <summary>To the right pair again. The last small step turns her to the passengers.</summary>
    public Node[] WayBack { get; }

    readonly Node trolley;

    /// <param name="middle">The place of the cabin that one sees in the middle at first.</param>
    /// <param name="stewardess">Where she serves the right pair.</param>
    /// <param name="ahead">So far before her is the trolley.</param>
    /// <param name="comesFrom">So far to the right of that both begin.</param>
    public ServiceSet(Vector2 middle, string windows, Picture look, float stewardess, float ahead, float comesFrom = 0)
    {
        Cabin = new(-middle, windows);
        Cabin.AddKitchen();
        Cabin.PassBy(0.3f);
        Passengers = Cabin.SeatTravellers();
        Stops = [.. Enumerable.Range(0, stops).Select(pair => Cabin.Spot("serves pair " + pair, stewardess + FromTheRight(pair)))];
        WayBack = [Cabin.Spot("way back", stewardess + 0.3f), Cabin.Spot("way back", stewardess)];

        Stewardess = Cabin.AddStewardess(Cabin.Spot("stewardess", stewardess + comesFrom), facesLeft: true);
        Stewardess.Node.Need<PersonMovement>()._speed = 2.4f;

        trolley = Trolley.Add(Cabin.Spot("trolley", stewardess + comesFrom - ahead, CabinSet.Aisle - 0.2f), look, Stewardess).Node;

        foreach (var (seat, passenger) in Cabin.Seats.Zip(Passengers))
            passenger.Node.Add(new LooksOver { seat = seat, trolley = trolley.Need<Sprite>(), stewardess = Stewardess.Node });
    }

    /// <summary>How far a pair of seats is from the right one.</summary>
    public static float FromTheRight(int pair) => CabinSeat.MiddleOf(pair) - CabinSeat.MiddleOf(stops - 1);

    public TrolleyThing AddThing(string name, float x, float y, float size)
    {
        var thing = TrolleyThing.Add(trolley, name, size);
        thing.Node.LocalPosition = new(x, y, 0);
        return thing;
    }
}
