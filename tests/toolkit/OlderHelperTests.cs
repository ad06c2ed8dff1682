/*
 * Checks four small helpers: reading colours from hex digits, shuffling a slice of a list, the
 * service object that outlives its scene, and the developers' launcher. The colour tests need no
 * world. The shuffle test makes a bare World for its seed, while the last two start a whole run
 * and let a Finger advance time, because scenes load over several frames.
 * ServiceScriptObjectGetter and the parameters manager are reached through statics, so what one
 * scene leaves there is what the next one finds.
 */
using AirportNew.AirportEnums;
using AirportNew.ColorsInHexContainer;
using AirportNew.GamesInsidePlane.SecurityMeasures;
using AirportNew.ObjectGetter;
using AirportNew.Shaffle;
using AirportNew.СolorСonvertor;
using AirPortNew.DeveloperScene;
using SkiaSharp;
using Manager = AirportNew.ParametersBetweenScenesManager.ParametersBetweenScenesManager;

namespace Tests;

/// <summary>Small helpers of the older games on board, and what opens their scenes for developers.</summary>
public class OlderHelperTests
{
    /// <summary>
    /// Digits are read as red, green, blue, with or without "#" or "0x". A fourth pair is dropped
    /// and the colour stays opaque: D9681100 ends in 00 and still gives FF as its alpha.
    /// </summary>
    [Theory]
    [InlineData("#00FF0CFF", 0xFF00FF0C), InlineData("0x00FF0C", 0xFF00FF0C), InlineData("D9681100", 0xFFD96811)]
    public void A_colour_is_read_from_its_digits(string hex, uint colour) => Assert.Equal(new SKColor(colour), HexColorToColor32Converter.HexToColor(hex));

    [Fact]
    public void Each_colour_of_the_seats_has_its_digits()
    {
        var colors = new ColorsInHexRepresenContainer();
        // Two seats that shared a colour would bring the distinct count below 8.
        Assert.Equal(8, Enum.GetValues<ColorsEnum>().Select(c => HexColorToColor32Converter.HexToColor(colors.GetHexColorRepresent(c))).Distinct().Count());
    }

    [Fact]
    public void Only_a_part_of_a_list_is_shuffled()
    {
        _ = new World(new() { Draws = false, Seed = 5 });
        var seen = new HashSet<string>();
        for (int i = 0; i < 100; i++)
        {
            List<char> list = [.. "01234567"];
            new ShufleHadler<char>().ShufleList(list, 2, 5);
            seen.Add(string.Concat(list));
        }
        // The end index is exclusive: 2 to 5 moves the places 2, 3 and 4, which gives 3! = 6
        // orders. A hundred rounds with a fixed seed reach all six.
        Assert.Equal(["01234567", "01243567", "01324567", "01342567", "01423567", "01432567"], seen.Order());
    }

    [Fact]
    public void The_first_service_object_stays_and_a_later_one_goes_with_its_scene()
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Scene = "Gallery" });
        var finger = new Finger(world);
        finger.Wait(0.5);
        var first = new Node("services").Add<ServiceScriptObjectGetter>();
        var second = new Node("more services").Add<ServiceScriptObjectGetter>();
        // Loading another scene takes the second object away, but the first one lives on and
        // remains the instance.
        world.Scenes.Load("Launcher");
        finger.Wait(0.5);
        Assert.Equal((first, true, false), (ServiceScriptObjectGetter.GetInstance(), first.Alive(), second.Alive()));
        first.Node.Destroy();
        finger.Wait(0.1);
        Assert.Null(ServiceScriptObjectGetter.GetInstance());
    }

    [Theory, InlineData(Scenes.PassengerSeatingMiniGame, true), InlineData(Scenes.MainMenu, false)]
    public void The_launcher_opens_a_scene_and_tells_the_boarding_for_whom_it_is(Scenes scene, bool tells)
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Scene = "Launcher" });
        var finger = new Finger(world);
        finger.Wait(0.5);
        world.Scenes.Active.All<DeveloperCanvasController>().Single().drop.Value = (int)scene;
        finger.Tap("open");
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == scene, 2));
        // For the main menu the pattern does not match, so the result is false without
        // IsTwoPlusChosen being asked.
        Assert.Equal(tells, Manager.Instance.DeSerializeFromMemory() is ParamsBetween_PassSeat_And_SecMeas told && told.IsTwoPlusChosen());
    }
}
