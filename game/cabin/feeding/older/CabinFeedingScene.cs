using Airport.Cabin;
using AirportNew.GamesInsidePlane.SecurityMeasures;
using AirportNew.ParametersBetweenScenesManager;

namespace Airport.Feeding;

/// <summary>The older lunch, in a plane that is cut open: above it the sky, below the luggage, an engine, and the land.</summary>
[SceneContent(Scenes.FeedPassengers, Set = ContentSet.Cabin, Folder = "cabin/feeding")]
sealed class CabinFeedingScene : MiniGameScene
{
    /// <summary>All of the cabin is in view, so everything in it is smaller.</summary>
    const float size = 0.77f;

    /// <summary>How high the clouds of wishes float: just above the heads, and not on each other.</summary>
    static readonly float[] wishes = [2.95f, 2.35f, 2.9f, 2.05f, 2.95f, 2.05f];

    protected override float CameraSize => 4.5f;

    protected override void BuildGame()
    {
        BuildOutside();
        var cabin = new CabinSet(new(-1.22f, 1.16f), kavuk: CabinSet.OlderKavuk);
        cabin.Root.Size = size;
        cabin.Root.Add(new ClipArea { Area = new(-15, -4.2f, 30, 7.3f) });
        cabin.AddKitchen();
        cabin.Root.Find("sky")!.On = cabin.View.On = false;     // through the windows one sees the sky of this scene
        var told = ParametersBetweenScenesManager.Instance.DeSerializeFromMemory() as ParamsBetween_PassSeat_And_SecMeas;
        var passengers = cabin.SeatAsTold(told);

        var stewardess = cabin.AddStewardess(cabin.Spot("stewardess", -4.143f));
        Add("Game", new FP_LevelController
        {
            stewardess = stewardess,
            food = BuildFood(stewardess),
            likes = BuildLikes(),
            isTwoPlusChosen = told?.IsTwoPlusChosen() ?? true,
            seats = [.. passengers.Select((person, i) => BuildSeat(cabin.Seats[i], person, wishes[i]))],
        });
    }

    void BuildOutside()
    {
        var plane = Art("open_plane");
        Picture("sky", plane.Only("sky"), order: -90);
        Picture("meadow", plane.Only("meadow"), order: -70);
        Picture("hull", plane.Only("hull"), order: -50);
        Picture("engine", plane.Only("engine"), order: -49);
        var fan = Picture("engine_fan", 3.4f, -3.84f, -48);
        fan.Scale = new(0.26f, 0.62f);
        Picture[] looks = [Art("engine_fan").With("fan:1"), Art("engine_fan").With("fan:2")];
        fan.Add(new Animator { First = "runs", States = new() { ["runs"] = new() { Seconds = 0.1f, Loop = true, Show = t => fan.Need<Sprite>().Picture = looks[t < 0.5f ? 0 : 1] } } });

        // small ones near the plane, and big ones
        BuildCloud("grey", 11, 2.3f, 0.5f, goal: -11.68f, 9.5f);
        BuildCloud("pink", 11, 3.9f, 0.4f, goal: -11.68f, 11.5f);
        BuildCloud("white", 11, 2.6f, 0.45f, goal: -11.68f, 13.5f);
        BuildCloud("white", 12, 2.1f, 1, goal: -16.68f, 19.1f);
        BuildCloud("white", 14, 3.6f, 0.9f, goal: -16.68f, 15.4f);
        BuildCloud("white", 16, -3.9f, 0.8f, goal: -16.68f, 13.3f);

        string[] land = ["land_fields", "land_village", "land_river"];
        for (int i = 0; i < land.Length; i++)
        {
            var strip = Place("strip", 12 * (i - 1), -4);
            Picture("left half", Art(land[i]), -3, order: -80, parent: strip).Size = 0.5f;
            Picture("right half", Art(land[(i + 1) % land.Length]), 3, order: -80, parent: strip).Size = 0.5f;
            strip.Add(new BackgroundEarthElement { _endOfMove = -18, _lap = 36 });
        }
    }

    void BuildCloud(string colour, float x, float y, float size, float goal, float seconds)
    {
        var cloud = Picture("cloud", CabinSet.Art("cloud").With("cloud:" + colour), x, y, -85);
        cloud.Size = size;
        cloud.MoveXTo(goal, seconds).With(Eases.Linear).Loop();
    }

    /// <summary>On the trolley, and in a wide cloud.</summary>
    FP_FoodController BuildFood(PersonBase stewardess)
    {
        var look = Art("small_trolley");
        var trolley = Trolley.Add(new("trolley") { Place = stewardess.Node.Place + new Vector2(1.96f, -0.1f), Size = stewardess.Node.Size }, look.Without("wheel"), stewardess);
        trolley.wheels = [.. new[] { -0.82f, 0.82f }.Select(x => Picture("wheel", look.Only("wheel"), x, 0.18f, 2, parent: trolley.Node))];
        var cloud = Picture("wish_cloud_wide", order: 5, layer: CabinSet.Front);
        (cloud.Size, cloud.On) = (0.92f, false);
        var foods = Place("foods", 0.12f, 1.86f, trolley.Node);
        return foods.Add(new FP_FoodController
        {
            foods = foods.Add(new AlphaGroup { Alpha = 0 }),
            _spriteRenderersOnTable = BuildThree(foods, apart: 0.85f, size: 0.85f, order: 3),
            _foodsSpritesRends = BuildThree(cloud, apart: 1.05f, size: 0.95f, order: 6, CabinSet.Front),
            _cloudOnTable = cloud.Add(new FloatingSign()),
        });
    }

    Sprite[] BuildThree(Node place, float apart, float size, int order, string layer = "Default") => [.. new[] { -1, 0, 1 }.Select(i =>
    {
        var food = Place("food", i * apart, parent: place);
        food.Size = size;
        return food.Add(new Sprite { Order = order, Layer = layer });
    })];

    FP_ClickElement BuildSeat(CabinSeat seat, PersonBase person, float height)
    {
        float x = seat.SitPoint.Place.X;
        var cloud = Picture("wish cloud", CabinSet.Art("wish_cloud"), x + 0.35f, height, 0, CabinSet.Front);
        (cloud.Size, cloud.On) = (0.95f, false);
        cloud.Add(new Collider { Radius = 0.6f });
        var wish = Place("wish", parent: cloud);
        wish.Size = 0.62f;
        seat.Node.Add(new Collider { Centre = new(0.1f, 1.5f), Size = new(1.7f, 2.6f) });
        return seat.Node.Add(new FP_ClickElement
        {
            passenger = person.Node.Add(new SeatedPassenger { personBase = person }), lap = seat.Lap,
            cloud = cloud.Add(new FP_CloudPromptObject { _wishItem = wish.Add(new Sprite { Order = 1, Layer = CabinSet.Front }) }),
            like = BuildThumb("thumb_up", x), disLike = BuildThumb("thumb_down", x),
        });
    }

    /// <summary>Beside the face.</summary>
    Node BuildThumb(string name, float x)
    {
        var thumb = Picture(name, x + 0.68f, 0.3f, 3, CabinSet.Front);
        (thumb.Size, thumb.On) = (0.8f, false);
        return thumb;
    }

    FP_LikesController BuildLikes()
    {
        var look = new Picture("controls/progress_bar");
        var bar = Screen("Likes").AddFrame("likes", 580, 120, 30, -62, anchor: new(0.5f, 1));
        bar.Add(new AlphaGroup());
        bar.Add(new Image(look.Only("track")));
        var fill = bar.AddFrame("fill", 496, 40).Add(new Image(look.Only("fill")) { Trimmed = true, KeepShape = false, FillKind = FillKind.FromLeft, Fill = 0 });
        bar.AddFrame("thumb", 108, 117, -276, 0).Add(new Image(Art("thumb_up")));
        return bar.Add(new FP_LikesController { fill = fill });
    }
}
