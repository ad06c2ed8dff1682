using Airport.Cabin;

namespace Airport.Feeding;

/// <summary>The classic lunch: the food stands on a tray along the lower edge of the view.</summary>
[SceneContent(Scenes.FeedPassengers, Set = ContentSet.Classic, Folder = "cabin/feeding")]
sealed class ClassicFeedingScene : MiniGameScene
{
    static readonly string[] foods = ["banana", "cola", "apple_red", "sausage", "cheese", "salad", "pear", "corn"];

    protected override float CameraSize => 4;

    protected override void BuildGame()
    {
        View.Node.Place = new(3, -2);
        var set = new ClassicServiceSet(View.Node, "windows_clouds", stewardess: 9);
        PassengerFeedPerson[] people = [.. set.Passengers.Select((person, i) => PassengerFeedPerson.Add(person, set.Cabin.Seats[i], set.AddWish(i)))];
        Add("Game", new FeedGameController
        {
            view = View, stewardess = set.Stewardess,
            things = [.. foods.Select((food, i) => set.AddThing(food, (i - 3.5f) * 1.2f, 0.92f))],
            rows = [.. new[] { 2, 1, 0, 3 }.Select(pair => set.Row(pair, people))],
        });
    }
}
