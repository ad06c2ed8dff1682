using Airport.Cabin;

namespace Airport.Feeding;

/// <summary>Lunch on board: somebody dreams of a banana, and the child finds it on the trolley.</summary>
[SceneContent(Scenes.FeedPassengers, Folder = "cabin/feeding")]
sealed class FeedingScene : MiniGameScene
{
    /// <summary>The game goes on in the evening, when passengers call, and ends there.</summary>
    public static readonly GameCard Card = new() { Scene = Scenes.FeedPassengers, AlsoReports = [Scenes.HarmfulClient], Level = 7, Coins = 30, Sign = "things/sign_meal" };

    /// <summary>The boards of the trolley, from above.</summary>
    static readonly string[][] foods =
    [
        ["cola", "apple_red", "banana", "apple_green", "water_glass"],
        ["corn", "sausage", "pear", "chicken_leg"],
        ["bread", "salad", "cheese", "baked_potato"],
    ];

    protected override float CameraSize => 3.8f;

    protected override void BuildGame()
    {
        // at first only the trolley looks out of the kitchen
        var set = new ServiceSet(new(8.98f, -0.4f), "windows_clouds", Art("food_trolley"), stewardess: 13.95f, ahead: 4.03f, comesFrom: 3.2f);
        Add("Game", new GamePassengerFeedController
        {
            view = View, stewardess = set.Stewardess, stewardessInitialPlaceWalkPoints = set.WayBack,
            things = [.. foods.SelectMany((board, row) => board.Select((food, i) => set.AddThing(food, (i - (board.Length - 1) / 2f) * 4.8f / board.Length, 2.95f - row, 0.74f)))],
            // served from the right
            pairs = [.. new[] { 2, 1, 0 }.Select(pair => new PairOfSeats<PassengerFeedPerson>(set.Stops[pair], ServiceSet.FromTheRight(pair), [Eater(set, 2 * pair), Eater(set, 2 * pair + 1)]))],
        });
    }

    static PassengerFeedPerson Eater(ServiceSet set, int seat) => PassengerFeedPerson.Add(set.Passengers[seat], set.Cabin.Seats[seat], set.Cabin.AddWish(seat));
}
