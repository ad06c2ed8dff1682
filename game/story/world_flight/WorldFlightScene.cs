/*
 * Builds the map with its pins, the plane and the clouds, and hands the places to Scene7, which
 * picks the goal from the saved number, moves the plane and chooses the next chapter. Taps on pins
 * and clouds are handled here and leave the flight alone.
 */
namespace Airport.Story;

/// <summary>A little plane flies over a map of the world to the place that was won.</summary>
[SceneContent(Scenes.Scene7, Set = ContentSet.Story, Folder = "story/world_flight")]
sealed class WorldFlightScene : StoryScene
{
    /// <summary>Where the tip of each pin stands, in the order of <see cref="CountryTo"/>.</summary>
    static readonly Vector2[] goals = [new(3.68f, -1.42f), new(-6.33f, -0.56f), new(0.68f, -2.1f), new(2.22f, -1.08f), new(-3.93f, -1.08f), new(5.64f, -1.25f), new(4.79f, -2.79f), new(-4.79f, -2.44f)];
    /// <summary>In the order of <see cref="CountryFrom"/>.</summary>
    static readonly Vector2[] starts = [new(0.51f, 2.22f), new(-0.77f, 1.62f), new(-0.09f, 1.97f)];

    protected override void BuildStory()
    {
        Picture("table", new Picture("game/story/main_menu/art/story_book").Only("table"), order: -50);
        Picture("world_map", order: -40).Size = 0.855f;
        // One index picks the position, the name and the CountryTo value, so all three must keep
        // the same order; Scene7 compares that value with the saved number.
        var places = goals.Select((at, i) =>
        {
            string name = Destinations.Names[i];
            var place = Place(name, at.X, at.Y);
            // The picture sits 0.9 above its place, so the place itself is the tip: the plane
            // lands there, and a punch swells the pin from there.
            var pin = Picture("pin", Art(Destinations.Picture(name).Replace("place_", "pin_")), 0, 0.9f, 10, parent: place);
            var touch = pin.Add(new Collider());
            pin.Add(new TapsInWorld()).OnTap.Add(touch, () =>
            {
                place.PunchSize(0.2f, 0.8f, swings: 3);
                SoundEffectsController.StopAnd_Play_By_Name_Once(name, true);
            });
            return new CountryToInfoExtend((CountryTo)i, place);
        }).ToArray();

        // It needs no position, as Scene7 puts it at a random start. Scene7 also overwrites this
        // node's scale to mirror it, so the size of 0.44 belongs on the child picture.
        var plane = Place("plane");
        Picture("look", new Picture("game/cabin/take_off/art/plane_side").Without("wheels"), order: 20, parent: plane).Size = 0.44f;
        foreach (var (x, y, size, drift) in new[] { (-3.2f, 2.5f, 0.55f, 1.2f), (4.4f, 2.9f, 0.7f, -1.4f), (-1.6f, -2.9f, 0.5f, 1f) }) BuildCloud(x, y, size, drift);

        Add("Game", new Scene7
        {
            countriesToInfo = places, plane = plane,
            countriesFromInfo = [.. starts.Select((at, i) => new CountryFromInfoExtend((CountryFrom)i, Place($"{(CountryFrom)i}", at.X, at.Y)))],
            line = new("dash", node => { node.Add(new Sprite(new Picture("game/story/art/dash").Tinted(new(0xFFE8443A))) { Order = 5 }); return node; }),
        });
    }

    /// <summary>It drifts over the map. A finger lets it puff away, and a while later it is back.</summary>
    void BuildCloud(float x, float y, float size, float drift)
    {
        var cloud = Picture("cloud", x, y, 30);
        cloud.Size = size;
        cloud.Add(new Collider());
        var look = cloud.Need<Sprite>();
        // From 0 to 1 the cloud grows by 40 percent and fades out: one of size 0.5 ends at 0.7,
        // invisible.
        void Puff(float t) => (cloud.Size, look.Alpha) = (size * (1 + 0.4f * t), 1 - t);
        // The state "away" shows nothing of its own, so the cloud stays as the puff left it;
        // "back" runs the puff in reverse.
        var animator = cloud.Add(new Animator
        {
            States = new()
            {
                ["puff"] = new() { Seconds = 0.4f, Next = "away", Show = Puff },
                ["away"] = new() { Seconds = 2.5f, Next = "back" },
                ["back"] = new() { Seconds = 0.8f, Show = t => Puff(1 - t) },
            },
        });
        cloud.Add(new TapsInWorld()).OnTap.Add(animator, () =>
        {
            // An invisible cloud ignores the finger, but one that is coming back can be puffed
            // away again.
            if (animator.Current is "puff" or "away") return;
            AudioController.PlaySound("Syvenir");
            animator.Play("puff");
        });
        // The drift runs on during a puff, since that changes only size and alpha.
        cloud.MoveXTo(x + drift, 9).With(Eases.InOutSine).Loop(-1, LoopKind.BackAndForth);
    }
}
