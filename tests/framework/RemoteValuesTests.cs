/*
 * Checks how RemoteConfig and RemoteSettings use values from a service that answers late, wrongly
 * or not at all. Both read the same RemoteValues, which Start hands to the platform in two roles.
 * A test fills Fresh before the start, calls Update and plays on with Soon until the callback has
 * come, since the service answers on a thread of its own. The test runner makes a new instance for
 * each case, so no values carry over.
 */
using ZUB.SceneManagement;
using ZUB.Services;

namespace Tests;

public class RemoteValuesTests
{
    readonly RemoteValues remote = new() { Old = { ["gifts"] = "1" } };

    Finger Start(SystemKind kind) =>
        new(GameRun.Start(new() { Draws = false, Seed = 1, Scene = "RoomA", Platform = new() { System = kind, CloudValues = remote, SystemValues = remote } }));

    /// <summary>
    /// Every getter gets a default of the game's own, so a refused value shows up as "own", 7, true
    /// or own=7. List entries carry their type name, because whole numbers arrive as Int64 and not
    /// as Int32.
    /// </summary>
    static object? Ask(string kind, string key) => kind switch
    {
        "text" => RemoteConfig.GetString(key, "own"),
        "number" => RemoteConfig.GetInt(key, 7),
        "yes or no" => RemoteConfig.GetBool(key, true),
        "list" => RemoteConfig.GetDictionary(key, new() { ["own"] = 7 }) is { } found ? string.Join(' ', found.Select(f => $"{f.Key}={f.Value}({f.Value?.GetType().Name})")) : null,
        _ => RemoteSettings.GetInt(key, 7),
    };

    [Theory]
    [InlineData("text", "hello", "hello")]
    [InlineData("text", null, "own")]
    [InlineData("number", "12", 12)]
    [InlineData("number", "99999999999", 7)]
    [InlineData("number", "many", 7)]
    [InlineData("yes or no", "false", false)]
    [InlineData("yes or no", "perhaps", true)]
    [InlineData("list", """{"a":10,"b":0.5,"c":"x"}""", "a=10(Int64) b=0.5(Double) c=x(String)")]
    [InlineData("list", "", null)]
    [InlineData("list", "[1,2]", "own=7(Int32)")]
    [InlineData("list", """{"a":""", "own=7(Int32)")]
    [InlineData("setting", "12", 12)]
    [InlineData("setting", "1e300", 7)]
    [InlineData("setting", "NaN", 7)]
    [InlineData("setting", "[]", 7)]
    public void A_value_of_the_wrong_kind_leaves_the_game_its_own(string kind, string? sent, object? got)
    {
        // Null leaves the key out altogether, which is not the same as an empty text: an empty
        // list gives null, a missing text gives the default.
        if (sent != null) remote.Fresh["key"] = sent;
        var finger = Start(SystemKind.Android);
        bool isThere = false;
        RemoteConfig.Update(() => isThere = true);
        Assert.True(finger.Soon(() => isThere));
        Assert.Equal(got, Ask(kind, "key"));
    }

    [Fact]
    public void A_desktop_asks_nobody()
    {
        remote.Fresh["gifts"] = "12";
        Start(SystemKind.Desktop);
        int calls = 0;
        RemoteConfig.Update(() => calls++);
        // No frame has passed since Update, so on a desktop the callback must have run inside the
        // call.
        Assert.Equal((1, 7, 7), (calls, RemoteConfig.GetInt("gifts", 7), RemoteSettings.GetInt("gifts", 7)));
        Assert.Throws<KeyNotFoundException>(() => RemoteConfig.GetString("gifts", "", true));
    }

    [Theory]
    [InlineData(false, 12)]
    [InlineData(true, 1)]
    public void Old_values_hold_until_fresh_ones_come_and_everybody_hears_once(bool isOffline, int then)
    {
        remote.Fresh["gifts"] = "12";
        (remote.IsOffline, int calls) = (isOffline, 0);
        // The gate has to be shut before the game starts, or a fetch could slip through and the
        // old value would never be seen.
        remote.MayAnswer.Reset();
        var finger = Start(SystemKind.Android);
        int game = Environment.CurrentManagedThreadId, heardOn = 0;
        RemoteConfig.Update(() => (calls, heardOn) = (calls + 1, Environment.CurrentManagedThreadId));
        if (!isOffline)
        {
            // Ties the fetch to the next switch: with the gate shut, RoomA is still there after
            // three seconds and the old value 1 still holds.
            RemoteConfig.UpdateWhileSceneLoading();
            SceneLoaderBase.SwitchToScene("RoomB");
            finger.Wait(3);
            Assert.Equal((0, "RoomA", 1), (calls, SceneLoaderBase.GetCurrentSceneName(), RemoteConfig.GetInt("gifts")));
        }
        remote.MayAnswer.Set();
        Assert.True(finger.Soon(() => calls > 0 && !SceneLoaderBase.IsLoadingLevel()));
        finger.Wait(0.5);
        // The service calls back on its own thread, but the listener must be heard on the game's.
        // Offline the fetch brings back what was there, so the value stays 1.
        Assert.Equal((1, game, then), (calls, heardOn, RemoteConfig.GetInt("gifts")));
    }
}
