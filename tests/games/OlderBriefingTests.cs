using Airport.Belts;
using Airport.Cabin;
using Airport.SafetyBriefing;
using Airport.Seating;
using AirportNew.AirportEnums;
using AirportNew.ContainersOfSendParametersBetweenScenes;
using AirportNew.DutyFreeGoToShop;
using AirportNew.GamesInsidePlane.SecurityMeasures;
using AirportNew.ParametersBetweenScenesManager;
using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

/// <summary>The older briefing, its film, and the belts for eight.</summary>
public class OlderBriefingTests
{
    static (World, Finger) Open(Scenes scene, int seed = 1) => GamePlay.Open(scene, seed, set: ContentSet.Cabin);

    static bool IsHeard(string line) => AudioControllerHelper.IsSpecificAudioVoicePlaying(line);

    static SM_FB_LevelController OpenBelts(out World world, out Finger finger)
    {
        (world, finger) = Open(Scenes.SecurityTwo);
        var game = GamePlay.Controller<SM_FB_LevelController>(world);
        Assert.True(finger.Until(() => game.beltButtonsParent.On, 30));
        finger.Wait(0.5);
        return game;
    }

    static void FastenAll(Finger finger)
    {
        foreach (var person in World.Current.Scenes.Active.All<MyPassanger>().Where(p => !p.IsFastened).ToArray()) finger.Tap(person.beltButton.Node);
    }

    [Fact]
    public void The_cabin_leads_into_the_film_and_back_and_to_the_belts()
    {
        var (world, finger) = Open(Scenes.SecurityMeasures);
        PlayBriefing(world, finger);
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.SecurityMeasures)!);
    }

    static void PlayBriefing(World world, Finger finger)
    {
        foreach (var (next, second) in new[] { (Scenes.SecurityMeasuresTvClip, 1), (Scenes.SecurityMeasures, 0), (Scenes.SecurityTwo, 0) })
        {
            Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == next, 60), $"{next} never comes");
            finger.Wait(0.1);
            Assert.Equal(second, world.Saved.GetInt(Fleximo4Parameters.SM_SCENE_ENTERED_SECOND_TIME));
        }
        Assert.True(finger.Until(() => world.Scenes.Active.Find("belt buttons") != null, 30));
        finger.Wait(0.5);
        FastenAll(finger);
    }

    [Fact]
    public void Who_boards_in_the_older_set_finds_the_own_seat_in_the_briefing()
    {
        var (world, finger) = Open(Scenes.PassengerSeatingMiniGame);
        finger.Wait(0.1);
        var clouds = GamePlay.Controller<PassengerSeatingsMiniGamePromptsController>(world)._promptsObject;
        SkiaSharp.SKColor[] colours = [.. clouds.Select(c => SeatColorHelper.Tone(c._activeElement.GetColor().Seen()))];
        int frame = 0;
        Assert.True(finger.Until(() =>
        {
            if (frame++ % 40 == 0 && Array.Find(clouds, c => c.Alive() && c.IsActive) is { } cloud) finger.Tap(cloud.Node);
            return GamePlay.IsOnTheMap;
        }, 240), "the boarding never ends");
        Assert.Equal(4, world.Saved.GetInt(Fleximo4Parameters.SCENES_GAMES_COMPLETE));

        GamePlay.GoTo(finger, Scenes.SecurityMeasures);
        Assert.Equal(colours, Enumerable.Range(0, 6).Select(ColorOfSeat));
        PlayBriefing(world, finger);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 20));
        Assert.Equal((5, 2), (world.Saved.GetInt(Fleximo4Parameters.SCENES_GAMES_COMPLETE), world.Saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE)));
    }

    static SkiaSharp.SKColor ColorOfSeat(int seat) =>
        World.Current.Scenes.Active.Find("seat " + seat)!.GetAll<Sprite>().First(s => s.Node.Name == "cushion").Colour;

    [Fact]
    public void Whoever_closes_the_window_in_the_middle_begins_anew()
    {
        string folder = Directory.CreateTempSubdirectory("briefing").FullName;
        try
        {
            for (int visit = 0; visit < 2; visit++)
            {
                var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = nameof(Scenes.SecurityMeasures), Set = ContentSet.Cabin, Platform = new() { DataFolder = folder } });
                new Finger(world).Wait(0.5);
                var game = GamePlay.Controller<BriefingGame>(world);
                Assert.Equal(game.tvTopPoint.Place, game.tv.Place);
                world.Close();
            }
        }
        finally { Directory.Delete(folder, true); }
    }

    [Theory, InlineData(ContentSet.Newest), InlineData(ContentSet.Cabin)]
    public void After_the_film_one_sees_the_whole_cabin_in_whatever_window(ContentSet set)
    {
        var (world, finger) = GamePlay.Open(Scenes.SecurityMeasures, seed: 1, set: set, remembers: saved =>
        {
            saved.Set(Fleximo4Parameters.IS_SECURITY_SECOND_SCENE, 1);
            saved.Set(Fleximo4Parameters.SM_SCENE_ENTERED_SECOND_TIME, 1);
        });
        finger.Wait(0.7);
        world.Screen.Resize(960, 720);
        Assert.True(finger.Until(() => IsHeard("sds-25"), 10));
        Assert.Equal(Camera.Main!.Node.Need<SmartAspectRatio>().FittingSize, Camera.Main.Size, 1e-3f);
    }

    [Theory, InlineData(1280, 720), InlineData(960, 720)]
    public void No_cabin_is_drawn_behind_the_film_until_the_view_leaves_it(int width, int height)
    {
        var (world, finger) = GamePlay.Open(Scenes.SecurityMeasures, seed: 1);
        world.Screen.Resize(width, height);
        float Cabin() => GamePlay.Controller<GameSecurityController>(world).cabin.Alpha;
        finger.Wait(2.5);
        Assert.Equal(1, Cabin());
        Assert.True(finger.Until(() => Cabin() == 0, 1.3));
        Assert.True(finger.Until(() => IsHeard("sds-25"), 60));
        Assert.Equal(1, Cabin());
    }

    [Fact]
    public void Each_tap_skips_a_phrase_of_the_film_but_the_pause_skips_none()
    {
        var (world, finger) = Open(Scenes.SecurityMeasuresTvClip);
        var film = GamePlay.Controller<SM_TV_LevelController>(world);
        finger.Tap(film.Node);      // too early to skip anything
        Assert.True(finger.Until(() => IsHeard("sds-19"), 3));
        finger.Tap("pause");
        finger.Wait(0.5);
        finger.Tap("button_play");
        finger.Wait(0.5);
        Assert.True(IsHeard("sds-19"));
        for (int phrase = 20; phrase <= 24; phrase++)
        {
            finger.Tap(phrase % 2 == 0 ? film.Node : film.discussedIcons[0]);
            finger.Wait(0.1);
            Assert.Equal((true, phrase < 24), (IsHeard("sds-" + phrase), film.imageGlow.On));
            if (phrase < 24) Assert.Equal(film.discussedIcons[phrase - 20].Place, film.imageGlow.Place);
        }
        finger.Tap(film.Node);
        finger.Tap(film.Node);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.SecurityMeasures, 3));
    }

    [Fact]
    public void Three_of_eight_are_fastened_and_a_green_button_is_answered_when_nobody_speaks()
    {
        var game = OpenBelts(out _, out var finger);
        var people = game.passengerBeltsPeople.Cast<MyPassanger>().ToArray();
        Assert.Equal((8, 3, 3), (people.Length, people.Count(p => p.IsFastened), people.Count(p => p.greenButton.Node.On)));
        var green = people.First(p => p.IsFastened).greenButton.Node;
        Assert.True(finger.Until(() => !AudioControllerHelper.IsVoiceSpeaking(), 10));
        finger.Tap(green);
        finger.Wait(0.1);
        Assert.True(IsHeard("sds-29"));
        Assert.True(finger.Until(() => !AudioControllerHelper.IsVoiceSpeaking(), 10));
        for (int i = 0; i < 2; i++)
        {
            Assert.True(finger.Until(() => IsHeard("sds-28"), 12), "nobody reminds the child");
            finger.Tap(green);
            finger.Wait(0.1);
            Assert.False(IsHeard("sds-29"));
        }
        FastenAll(finger);
        finger.Wait(0.1);
        Assert.True(IsHeard("sds-30"));
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 20));
    }

    public static TheoryData<AContainerOfParams?, string, SeatColor> Records => new()
    {
        { null, "father", SeatColor.Purple },
        { ParametrsBetweenDutyFreeAndDutyFreeMiniGame.First(), "father", SeatColor.Purple },
        { new ParamsBetween_PassSeat_And_SecMeas(), "father", SeatColor.Purple },
        { new ParamsBetween_PassSeat_And_SecMeas([ColorsEnum.GREEN], ["leo_son", "nobody"]), "leo_son", SeatColor.Green },
    };

    [Theory, MemberData(nameof(Records))]
    public void Everybody_sits_as_it_was_told_or_as_at_the_boarding(AContainerOfParams? told, string first, SeatColor color)
    {
        var (world, finger) = Open(Scenes.MapNew);
        for (int i = 0; i < 6; i++) CroossSceneData.AddData(new(i, (ColorsEnum)(5 - i)));
        if (told != null) ParametersBetweenScenesManager.Instance.SerializeInMemory(told);
        GamePlay.GoTo(finger, Scenes.SecurityTwo);
        var people = GamePlay.Controller<SM_FB_LevelController>(world).passengerBeltsPeople;
        Assert.Equal((first, 8), (people[0].Node.Name, people.Select(p => p.Node.Name).Distinct().Count()));
        Assert.Equal(SeatColorHelper.Tone(color), ColorOfSeat(0));
    }
}
