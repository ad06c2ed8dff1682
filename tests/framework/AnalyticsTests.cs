using ZUB.AnalyticsLog;

namespace Tests;

public class AnalyticsTests
{
    readonly Counter cloud = new(), system = new();

    World Start(SystemKind kind = SystemKind.Android)
    {
        var world = GameRun.Start(new()
        {
            Draws = false, Seed = 1, Scene = "RoomA", Platform = new() { System = kind, CloudCounter = cloud, SystemCounter = system },
        });
        Open(world, "RoomA");
        AnalyticsCloudLog.collectScreenView = true;
        cloud.Sent.Clear();
        system.Sent.Clear();
        return world;
    }

    static void Open(World world, string room)
    {
        if (world.Scenes.Active.Name != room) world.Scenes.Load(room);
        for (int i = 0; i < 6; i++) world.Frame();
    }

    [Theory]
    [InlineData(SystemKind.Android, true)]
    [InlineData(SystemKind.IPhone, true)]
    [InlineData(SystemKind.Desktop, false)]
    public void Only_phones_send_anything(SystemKind kind, bool sends)
    {
        var world = Start(kind);
        AnalyticsManager.Log("TotalCoins", "count", 300);
        Open(world, "RoomB");
        Assert.Equal(sends ? ["TotalCoins count=300(Int64)", "ScreenView ScreenClass=game.scene(String) ScreenName=RoomB(String)"] : [], cloud.Sent);
        Assert.Equal(sends ? ["TotalCoins count=300(Int32)", "LogScreen screen=RoomB(String)"] : [], system.Sent);
        Assert.Equal(kind == SystemKind.IPhone, system.IsPrivate);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(40, true)]
    [InlineData(41, false)]
    [InlineData(0, false)]
    public void A_name_has_one_to_forty_letters(int letters, bool passes)
    {
        Start();
        AnalyticsManager.Log(new string('a', letters));
        Assert.Equal(passes ? [new string('a', letters)] : [], cloud.Sent);
    }

    [Theory]
    [InlineData("level:3;score:2.5;name: bob;note", "level=3(Int32) score=2.5(Single) name=bob(String) message=note(String)")]
    [InlineData("version:1.2.3;depth:-5;much:99999999999", "version=1.2.3(String) depth=-5(String) much=99999999999(String)")]
    [InlineData(";:;", "")]
    public void A_text_becomes_fields(string text, string fields)
    {
        Start();
        AnalyticsManager.LogEvent(AnalyticsEvents.Custom, text);
        Assert.Equal($"Custom {fields}".Trim(), Assert.Single(system.Sent));
    }

    [Fact]
    public void What_a_service_cannot_take_becomes_a_number_or_a_short_text()
    {
        Start();
        AnalyticsManager.Log("Odd", new Dictionary<string, object?> { ["none"] = null, ["half"] = 0.5f, ["long"] = " " + new string('x', 120), ["a.b"] = true });
        Assert.Equal($"Odd none=0(Int64) half=0.5(Double) long={new string('x', 100)}(String) a.b=True(String)", Assert.Single(cloud.Sent));
    }

    [Fact]
    public void One_service_that_refuses_does_not_silence_the_other()
    {
        Start();
        system.Refuses = true;
        AnalyticsManager.OnLogEvent += (_, _) => throw new InvalidOperationException("a listener of a test");
        AnalyticsManager.Log("Still");
        Assert.Equal(["Still"], cloud.Sent);
    }

    [Fact]
    public void A_screen_may_be_renamed_or_left_out()
    {
        var world = Start();
        AnalyticsManager.game_mode = 2;
        AnalyticsManager.OnScreenViewLog += (ref string name, Scene scene) => name = scene.Name == "RoomA" ? "" : name + "!";
        Open(world, "RoomB");
        Open(world, "RoomA");
        Assert.Equal(["LogScreen screen=RoomB_2!(String)"], system.Sent);
    }

    [Theory]
    [InlineData(1, 300, 300)]
    [InlineData(10, 10, 60)]
    public void One_refresh_in_so_many_tells_of_screens(int oneIn, int least, int most)
    {
        Start();
        int telling = 0;
        for (int i = 0; i < 300; i++)
        {
            RemoteSettings.Set("\u0421uttingScreenViewEvent", oneIn);
            if (AnalyticsCloudLog.collectScreenView) telling++;
        }
        Assert.InRange(telling, least, most);
    }
}
