namespace Airport.App;

/// <summary>Thirty people who are all busy, to measure the drawing with: <c>--scene People --figures --after 10 --window</c>.</summary>
[SceneContent("People", Set = ContentSet.Developer)]
sealed class PeopleScene : SceneBuilder
{
    static readonly string[] people =
    [
        "loffa", "kavuk", "mother", "father", "matilda", "archie", "stewardess", "captain", "porter", "puma",
        "fox", "cat", "blackcat", "josie", "louie", "pig", "denis", "hamster", "leonard", "grandmother",
        "policeman", "worker", "gardener", "cashier", "panda_mama", "panda_papa", "panda_kid", "fox_mama", "leo_papa", "co_pilot",
    ];
    static readonly string[] movements = ["idle_talk", "joy", "Walk3", "take_passport", "Idle1", "Happy2"];

    protected override void Build()
    {
        Camera(5.4f);
        Picture("places/airfield");
        for (int i = 0; i < people.Length; i++)
        {
            var place = new Node(people[i]) { Position = new(-7.6f + i % 10 * 1.7f, .4f - i / 10 * 2.4f, 0), Turn = i % 2 * 180 };
            place.Add(new FigureRenderer(people[i], movements[i % movements.Length]) { Order = i });
        }
    }
}
