/*
 * Opens chapters of the second half one at a time and checks where they lead, when they end and
 * what they show. Most tests go through Open, whose remembers callback writes saved values after
 * the game has started but before the test waits for the scene, so a chapter can begin as if
 * earlier ones had been played. Time passes only through the finger, and the limits given to Until
 * are the longest a step may take. Tests that need several games close one world before they open
 * the next.
 */
using Airport.Story;
using Assets.Game._Airport_New.Scripts.Munto;
using static Tests.StoryRun;

namespace Tests;

/// <summary>The second half of the story, each chapter opened by itself.</summary>
public class StoryTripTests
{
    /// <summary>
    /// Scene7 branches by language. With nothing saved the machine's language decides: "fr" leads
    /// to Scene8, "en" and "de" to Scene10. A saved "Polish" leads to Scene8 on an English machine,
    /// while "polish" does not, so case matters.
    /// </summary>
    [Theory]
    [InlineData(Scenes.Scene6_1, "", Scenes.PassengerSeatingMiniGame)]
    [InlineData(Scenes.Scene6_2, "", Scenes.MapNew)]
    [InlineData(Scenes.Scene9, "", Scenes.MainMenu)]
    [InlineData(Scenes.Scene7, "", Scenes.Scene10)]
    [InlineData(Scenes.Scene7, "Polish", Scenes.Scene8)]
    [InlineData(Scenes.Scene7, "polish", Scenes.Scene10)]
    [InlineData(Scenes.Scene7, "", Scenes.Scene8, "fr")]
    [InlineData(Scenes.Scene7, "", Scenes.Scene10, "de")]
    [InlineData(Scenes.Scene7, "Russian", Scenes.Scene10, "it")]
    public void A_chapter_leads_to_the_next(Scenes chapter, string language, Scenes next, string machine = "en")
    {
        // An empty language is not written at all, so the chapter meets a missing key and not an
        // empty value.
        var (world, finger) = Open(chapter, remembers: saved => { if (language.Length > 0) saved.Set("languageManual", language); }, machine: machine);
        Assert.True(finger.Until(() => Here(next), 40), $"{chapter} does not lead to {next}");
        world.Close();
    }

    [Theory]
    [InlineData(Scenes.Scene6_1), InlineData(Scenes.Scene7)]
    public void A_child_who_leaves_at_the_last_moment_comes_to_the_book(Scenes chapter)
    {
        var (world, finger) = Open(chapter);
        Assert.True(finger.Until(SceneLoader.IsLoadingLevel, 40));
        // The first run only measures when the chapter begins to load the next one. The second run
        // has the same seed and so the same course, and can be stopped shortly before that moment.
        double end = Time.Now;
        world.Close();

        using var log = new HeardLog();
        (world, finger) = Open(chapter);
        // The tap comes about 0.2 seconds before the chapter would leave by itself, so its own
        // ending is still pending while the book is opened. Only the book may win, and nothing may
        // be logged as an error.
        finger.Until(() => Time.Now > end - 0.2);
        finger.Tap("book");
        Assert.True(finger.Until(() => Here(Scenes.MainMenu), 5));
        Assert.Empty(log.Errors);
        world.Close();
    }

    /// <summary>
    /// The second value is the time in seconds between the last of the family going on board and
    /// the start of loading. For 5.5 the test finds no loading after 5.4 seconds and loading after
    /// 5.6.
    /// </summary>
    [Theory]
    [InlineData("Scene6_1", 1), InlineData("Scene6", 5.5)]
    public void All_are_on_board_before_the_run_is_over(string scene, double look)
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = scene, Set = ContentSet.Story });
        var finger = new Finger(world);
        Assert.True(finger.Until(() => world.Scenes.Active.Name == scene, 2));
        // The four are collected while they are still there, so the same people can be asked later
        // whether they were switched off.
        var family = world.Scenes.Active.All<PlayerController>().ToArray();
        Assert.Equal(4, family.Length);
        Assert.True(finger.Until(() => family.All(who => !who.Node.On), 15));
        finger.Wait(look - 0.1);
        Assert.False(SceneLoader.IsLoadingLevel());
        finger.Wait(0.2);
        Assert.True(SceneLoader.IsLoadingLevel());
        Assert.True(finger.Until(() => Here(Scenes.PassengerSeatingMiniGame), 5));
        world.Close();
    }

    /// <summary>
    /// With null nothing is saved, and the plane has to land at the UAE.
    /// </summary>
    [Theory]
    [InlineData(null, "UAE"), InlineData(CountryTo.SriLanka, "Sri Lanka"), InlineData(CountryTo.Hawaii, "Hawaii")]
    public void The_plane_lands_at_the_place_that_was_won_and_leaves_dashes_along_its_way(CountryTo? won, string place)
    {
        var (world, finger) = Open(Scenes.Scene7, remembers: _ => { if (won is { } city) Destinations.Save(city); });
        // The scene is kept in a variable because it is still examined after loading of the next
        // one has begun.
        var flight = world.Scenes.Active;
        Assert.True(finger.Until(SceneLoader.IsLoadingLevel, 30));
        var (goal, plane) = (flight.Find(place)!.Place, flight.All<Scene7>().Single().plane);
        Assert.InRange(Vector2.Distance(goal, plane.Place), 0, 0.05f);
        // Dashes within 0.5 of the goal are left out: so near to it, a tiny shift changes the
        // direction a lot.
        var dashes = flight.Root.Tree().Where(n => n.Name == "dash" && Vector2.Distance(n.Place, goal) > 0.5f).ToArray();
        Assert.InRange(dashes.Length, 3, 30);
        // Checks that a dash points at the goal. For a dash 3 units away, the point (3, 0) in its
        // own coordinates is turned into world coordinates and has to land within 0.1 of the goal.
        Assert.All(dashes, dash => Assert.InRange(Vector2.Distance(dash.ToWorld(new(Vector2.Distance(dash.Place, goal), 0)), goal), 0, 0.1f));
        world.Close();
    }

    [Fact]
    public void The_photo_shows_every_place_that_can_be_won()
    {
        foreach (var place in Enum.GetValues<CountryTo>())
        {
            var (world, finger) = Open(Scenes.Scene9, remembers: _ => Destinations.Save(place));
            finger.Wait(4);
            var photo = world.Scenes.Active.All<Scene9>().Single();
            // The value of the enum serves as the index into Destinations.Names, so both have to
            // keep the same order. Exactly one city may be switched on.
            Assert.Equal(Destinations.Names[(int)place], Assert.Single(photo.cities, c => c.On).Name);
            Assert.Equal((place == CountryTo.Hawaii, place == CountryTo.Mexico), (photo.hawaii.On, photo.mexico.On));
            Assert.True(IsHeard("We are in " + Destinations.Names[(int)place]));
            world.Close();
        }
    }

    /// <summary>
    /// With no name saved, text and picture both fall back to Hawaii. "Atlantis" is shown as text,
    /// but no city and no Hawaii picture is switched on for it.
    /// </summary>
    [Theory]
    [InlineData("", "Hawaii"), InlineData("Atlantis", "Atlantis")]
    public void Without_a_place_the_photo_is_from_hawaii_and_an_unknown_one_still_has_its_name(string saved, string name)
    {
        var (world, finger) = Open(Scenes.Scene9, remembers: values => { if (saved != "") values.Set(Destinations.NameKey, saved); });
        finger.Wait(3);
        var photo = world.Scenes.Active.All<Scene9>().Single();
        Assert.Equal((name, name == "Hawaii", name == "Hawaii"), (photo.cityText.Text, photo.hawaii.On, photo.cities.Any(c => c.On)));
        world.Close();
    }

    /// <summary>
    /// In the first row level_finger rises from 5 to 6, in the second it stays at 3, and in both
    /// scenes_games_complete becomes 6. In the random row level_finger stays at 5 and both counters
    /// of completed scenes at 0.
    /// </summary>
    [Theory]
    [InlineData(false, 5, 6, 6, 1, 0, 1)]
    [InlineData(false, 3, 6, 3, 1, 1, 2)]
    [InlineData(true, 5, 0, 5, 0, 2, 2)]
    public void The_take_off_counts_from_its_start(bool random, int finger, int level, int newFinger, int games, int planes, int newPlanes)
    {
        var (world, hand) = Open(Scenes.Scene6_2, remembers: saved =>
        {
            saved.Set("level_finger", finger);
            saved.Set("AvtoPlane", planes);
            // This is a static value and not a saved one, so every row sets it, also to false;
            // otherwise the random row could influence the others.
            MinigamesLoader.PlayIsRandomLevel = random;
        });
        hand.Wait(0.2);
        // These three are already written shortly after the start, whereas AvtoPlane is compared
        // only once the map is reached.
        Assert.Equal((level, newFinger, games), (world.Saved.GetInt("scenes_games_complete"), world.Saved.GetInt("level_finger"), world.Saved.GetInt("scenes_after_complete")));
        Assert.True(hand.Until(() => Here(Scenes.MapNew), 20));
        Assert.Equal(newPlanes, world.Saved.GetInt("AvtoPlane"));
    }

    [Fact]
    public void A_flight_from_the_book_has_a_goal_before_anything_was_won()
    {
        var (world, finger) = Open(Scenes.MainMenu);
        finger.Wait(4.5);
        finger.Tap("plane");
        Assert.True(finger.Until(() => Here(Scenes.Scene7), 5));
        // Opening the flight without a won place has to save one, with number and name belonging
        // together.
        Assert.Equal(Destinations.Names[world.Saved.GetInt(Destinations.NumberKey)], world.Saved.GetString(Destinations.NameKey));
        world.Close();
    }

    [Fact]
    public void The_book_points_at_the_next_chapter_and_Escape_leads_to_the_title()
    {
        var (world, finger) = Open(Scenes.MainMenu);
        // The rows share one world and build on each other, so their order matters. A bag chapter
        // left in the middle keeps the hand at "bag"; once its end was reached the hand moves to
        // "plane", and after the photo it returns to "ticket".
        foreach (var (opened, next, inTheMiddle) in new[] { ("", "ticket", false), ("bag", "bag", true), ("bag", "plane", false), ("hanger", "plane", true), ("photo", "ticket", false) })
        {
            if (opened != "")
            {
                finger.Tap(opened);
                Assert.True(finger.Until(() => !Here(Scenes.MainMenu) && !SceneLoader.IsLoadingLevel(), 5));
                // after its end the map opens another part of the trip
                if (!inTheMiddle) foreach (var scene in new[] { Scenes.MapNew, Scenes.Scene10 }) GamePlay.GoTo(finger, scene);
                finger.Wait(1);
                finger.Tap("book");
                Assert.True(finger.Until(() => Here(Scenes.MainMenu), 5));
            }
            var pages = world.Scenes.Active;
            // The hand shows itself only after a while, so the test waits for an active one before
            // it measures the distance to its goal.
            Assert.True(finger.Until(() => pages.All<PointingHand>().Any(h => h.IsActive), 15));
            var hand = pages.All<PointingHand>().Single(h => h.IsActive);
            Assert.InRange(Vector2.Distance(hand.Node.Place, PointingHand.PlaceOf(pages.Find(next)!)), 0, 0.5f);
        }
        finger.Press(Key.Escape);
        Assert.True(finger.Until(() => Here(Scenes.MainScene), 5));
        world.Close();
    }

    [Fact]
    public void Over_the_map_the_narrator_waits_for_the_name_of_a_place()
    {
        var (world, finger) = Open(Scenes.Scene7);
        finger.Tap("Mexico");
        Assert.True(finger.Until(() => !IsHeard("Mexico"), 5));
        // Until would also return at once if "Mexico" had never been spoken; the look at the clock
        // rules that out. At the moment the name ends the narrator must still be silent, and then
        // begin within 0.2 seconds.
        Assert.True(Time.RealNow > 0.6 && !IsHeard("Fly towards adventures"));
        Assert.True(finger.Until(() => IsHeard("Fly towards adventures"), 0.2));
        world.Close();
    }

    [Fact]
    public void Whatever_a_finger_touches_answers()
    {
        var (world, finger) = Open(Scenes.Scene7);
        finger.Wait(1);
        finger.Tap("Mexico");
        finger.Wait(0.1);
        Assert.True(IsHeard("Mexico"));
        world.Close();

        (world, finger) = Open(Scenes.Scene9);
        finger.Wait(0.5);
        finger.TapAt(new(300, 150));
        Assert.NotNull(world.Scenes.Active.Find("burst"));
        finger.Wait(2.1);
        Assert.Null(world.Scenes.Active.Find("burst"));
        finger.Press(Key.Escape);
        finger.Wait(0.5);
        // The first point is the one that made a burst before, so only the pause can be the reason
        // that none appears now.
        foreach (var touch in new Vector2[] { new(300, 150), new(20, 700), new(640, 360) }) finger.TapAt(touch);
        Assert.Null(world.Scenes.Active.Find("burst"));        // a pause holds all
        world.Close();

        (world, finger) = Open(Scenes.Scene8);
        var father = world.Scenes.Active.Find("Wumpo_papa")!.Need<Animator>();
        finger.Wait(0.2);
        finger.Tap(father.Node);
        Assert.Equal("glad", father.Current);
        // The laugh may be played by a source in a loaded scene or among the kept nodes, so both
        // are searched. Single also demands that only one such clip is playing.
        float laugh = world.Scenes.Loaded.Append(world.Scenes.Kept).SelectMany(s => s.All<AudioSource>()).Single(s => s.IsPlaying && s.Clip!.Name.Contains("Smex")).Volume;
        Assert.InRange(laugh, 0.1f, 0.5f);       // one still understands what is said
        finger.Wait(2);
        Assert.Equal("idle", father.Current);
        // The walk gets a moment to begin; a tap during it must not replace "Walk" by "glad".
        father.Node.Need<PlayerController>().Walk(1);
        finger.Wait(0.1);
        finger.Tap(father.Node);        // busy
        Assert.Equal("Walk", father.Current);
        world.Close();
    }
}
