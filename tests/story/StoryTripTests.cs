using Airport;
using Airport.Story;
using Assets.Game._Airport_New.Scripts.Munto;
using Engine;
using ZUB;

namespace Tests;

/// <summary>The second half of the story, each chapter opened by itself.</summary>
public class StoryTripTests
{
    static (World, Finger) Open(Scenes scene, Action<SavedValues> remembers)
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = scene.ToString(), Set = ContentSet.Story });
        remembers(world.Saved);
        var finger = new Finger(world);
        Assert.True(finger.Until(() => Here(scene), 2));
        return (world, finger);
    }

    static bool Here(Scenes scene) => SceneLoader.GetCurrentScene() == scene && !SceneLoader.IsLoadingLevel();

    [Theory]
    [InlineData(Scenes.Scene6_1, "", Scenes.PassengerSeatingMiniGame)]
    [InlineData(Scenes.Scene6_2, "", Scenes.MapNew)]
    [InlineData(Scenes.Scene7, "", Scenes.Scene10)]
    [InlineData(Scenes.Scene7, "Polish", Scenes.Scene8)]
    [InlineData(Scenes.Scene7, "polish", Scenes.Scene10)]
    [InlineData(Scenes.Scene9, "", Scenes.MainMenu)]
    public void A_chapter_leads_to_the_next(Scenes chapter, string language, Scenes next)
    {
        var (_, finger) = Open(chapter, saved => { if (language.Length > 0) saved.Set("languageManual", language); });
        Assert.True(finger.Until(() => Here(next), 40), $"{chapter} does not lead to {next}");
    }

    [Fact]
    public void The_photo_shows_every_place_that_can_be_won()
    {
        foreach (var place in Enum.GetValues<CountryTo>())
        {
            var (world, finger) = Open(Scenes.Scene9, _ => Destinations.Save(place));
            finger.Wait(4);
            var photo = world.Scenes.Active.All<Scene9>().Single();
            Assert.Equal(Destinations.Names[(int)place], Assert.Single(photo.cities, c => c.On).Name);
            Assert.Equal((place == CountryTo.Hawaii, place == CountryTo.Mexico), (photo.hawaii.On, photo.mexico.On));
            world.Close();
        }
    }

    [Theory]
    [InlineData(false, 5, 6, 6, 1)]
    [InlineData(false, 3, 6, 3, 1)]
    [InlineData(true, 5, 0, 5, 0)]
    public void The_take_off_counts_from_its_start(bool random, int finger, int level, int newFinger, int games)
    {
        var (world, hand) = Open(Scenes.Scene6_2, saved => { saved.Set("level_finger", finger); MinigamesLoader.PlayIsRandomLevel = random; });
        hand.Wait(0.2);
        Assert.Equal((level, newFinger, games), (world.Saved.GetInt("scenes_games_complete"), world.Saved.GetInt("level_finger"), world.Saved.GetInt("scenes_after_complete")));
        Assert.True(hand.Until(() => Here(Scenes.MapNew), 20));
        Assert.Equal(1, world.Saved.GetInt("AvtoPlane"));
    }
}
