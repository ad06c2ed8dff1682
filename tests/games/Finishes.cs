namespace Tests;

/// <summary>What a child has after a first game: the level kept for the signs, the finger's level, flights counted, a hint, coins.</summary>
record Finish(int Level, int Finger, int AvtoPlane, bool Hint, int Coins);

/// <summary>Written down apart from the games' own records, so that a slip there is seen. Every new game adds its row.</summary>
static class Finishes
{
    public static readonly Dictionary<Scenes, Finish> Table = new()
    {
        // in the order of the scenes' names, so that new rows land apart
        [Scenes.DutyFree] = new(Level: 0, Finger: 0, AvtoPlane: 1, Hint: true, Coins: 25),
        [Scenes.FlightControl] = new(Level: 10, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 30),
        [Scenes.FeedPassengers] = new(Level: 7, Finger: 0, AvtoPlane: 1, Hint: true, Coins: 30),
        [Scenes.Game1Remade] = new(Level: 2, Finger: 0, AvtoPlane: 0, Hint: true, Coins: 20),
        [Scenes.Menu] = new(Level: 1, Finger: 1, AvtoPlane: 1, Hint: true, Coins: 20),
        [Scenes.PassengerSeatingMiniGame] = new(Level: 4, Finger: 4, AvtoPlane: 1, Hint: true, Coins: 25),
        [Scenes.PreflightInspection] = new(Level: 6, Finger: 0, AvtoPlane: 1, Hint: true, Coins: 30),
        [Scenes.Scaner] = new(Level: 11, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 35),
        [Scenes.Scene10] = new(Level: 8, Finger: 0, AvtoPlane: 1, Hint: true, Coins: 25),
        [Scenes.Scene8] = new(Level: 9, Finger: 0, AvtoPlane: 1, Hint: true, Coins: 25),
        [Scenes.SecurityMeasures] = new(Level: 5, Finger: 0, AvtoPlane: 1, Hint: true, Coins: 30),
        [Scenes.Tuning] = new(Level: 1, Finger: 1, AvtoPlane: 1, Hint: true, Coins: 10),
        [Scenes.XRayTwo] = new(Level: 3, Finger: 0, AvtoPlane: 1, Hint: true, Coins: 25),
    };
}
