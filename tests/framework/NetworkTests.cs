/*
 * Checks the waits that depend on something outside the game: the network, the store's card for a
 * rating, and its look for a newer version. The constructor starts a game on a simulated Android
 * phone and makes one switch of scenes, so that the look for a version cannot hold up what a test
 * does later. A test then sets phone.Network or phone.Store, starts the wait, acts through Do, and
 * reads the card and the result. The last test starts a second game, because there the first
 * switch itself is the subject.
 */
using ZUB.SceneManagement;
using ZUB.Services;

namespace Tests;

/// <summary>Whatever the network or a store does, the child goes on.</summary>
public class NetworkTests
{
    /// <summary>
    /// The running world holds this same object as its platform, so a test can change the network
    /// in the middle of a wait.
    /// </summary>
    readonly Phone phone = new() { System = SystemKind.Android };
    readonly World world;
    readonly Finger finger;

    public NetworkTests()
    {
        world = GameRun.Start(new() { Draws = false, Seed = 1, Scene = "RoomA", Platform = phone });
        finger = new(world);
        finger.Wait(0.2);
        SceneLoaderBase.SwitchToScene("RoomB");     // the store's look for a newer version is over
        Assert.True(finger.Until(() => !SceneLoaderBase.IsLoadingLevel(), 5));
    }

    /// <summary>What a tap does, or what happens to the network: "" is nothing.</summary>
    void Do(string what)
    {
        // The prefix has eight characters, so "network Local" leaves "Local" to be parsed.
        if (what.StartsWith("network ")) phone.Network = Enum.Parse<Network>(what[8..]);
        else if (what == "beside") finger.TapAt(new(30, 700));
        else if (what != "") finger.Tap(what);
    }

    /// <summary>
    /// The last column lists the state after half a second and, if something was done, the state
    /// after that. Without a network the card stays until the network returns, which allows, or
    /// until it is closed or tapped beside, which refuses. On a carrier with only Wi-Fi wanted,
    /// button_no allows and button_yes refuses, unless the toggle was tapped before it.
    /// </summary>
    [Theory]
    [InlineData(Network.Local, true, "", "over allowed")]
    [InlineData(Network.Carrier, false, "", "over allowed")]
    [InlineData(Network.None, false, "", "waits card")]
    [InlineData(Network.None, false, "network Local", "waits card, over allowed")]
    [InlineData(Network.None, false, "close", "waits card, over refused")]
    [InlineData(Network.None, false, "beside", "waits card, over refused")]
    [InlineData(Network.Carrier, true, "button_no", "waits card, over allowed")]
    [InlineData(Network.Carrier, true, "button_yes", "waits card, over refused")]
    [InlineData(Network.Carrier, true, "toggle button_yes", "waits card, over allowed")]
    public void A_wait_for_the_network_has_a_way_out(Network network, bool onlyWiFi, string then, string told)
    {
        phone.Network = network;
        WaitAllowInternet.isUseWiFiOnly = onlyWiFi;
        var wait = new WaitAllowInternet();
        var routine = RoutineHandler.Start(wait)!;
        // IsAllowed is read only when the routine is over; until then the text tells whether the
        // card is up.
        string Now() => routine.IsOver ? wait.IsAllowed ? "over allowed" : "over refused" : WarningPanel.IsShown ? "waits card" : "waits";
        finger.Wait(0.5);
        string heard = Now();
        if (then != "")
        {
            // A change of network contains a space but is one step, while "toggle button_yes" is
            // two taps.
            foreach (string step in then.StartsWith("network") ? [then] : then.Split(' ')) Do(step);
            finger.Wait(1);
            heard += ", " + Now();
        }
        // The card may remain only where nothing was done and the wait still runs. In the other
        // cases it must have gone with the routine.
        Assert.Equal((told, then == "" && !routine.IsOver), (heard, WarningPanel.IsShown));
    }

    [Fact]
    public void A_wait_that_nobody_needs_any_more_takes_its_card_along()
    {
        phone.Network = Network.None;
        bool isWanted = true, isShown = false;
        // The first function says whether anyone still needs the wait, the second whether its card
        // may be seen. While the second is false the wait goes on without a card.
        var routine = RoutineHandler.Start(new WaitAllowInternet(() => isWanted, () => isShown))!;
        finger.Wait(0.5);
        Assert.False(WarningPanel.IsShown);
        isShown = true;
        finger.Wait(0.5);
        Assert.True(WarningPanel.IsShown);
        isWanted = false;
        finger.Wait(0.1);
        Assert.True(routine.IsOver && !WarningPanel.IsShown);

        var stopped = RoutineHandler.Start(Download())!;
        finger.Wait(0.5);
        Assert.True(WarningPanel.IsShown);
        stopped.Stop();
        // No frame passes after Stop, so the card has to go within that call, even though the wait
        // is nested in another routine.
        Assert.False(WarningPanel.IsShown);

        static IEnumerator Download() { yield return new WaitAllowInternet(); }
    }

    /// <summary>
    /// A store that shows its own card, has none or throws lets the caller go on by itself. A
    /// silent one holds the caller until the player closes the waiting card. The last column marks
    /// the stores after which a page is offered instead.
    /// </summary>
    [Theory]
    [InlineData("shows", true, false)]
    [InlineData("shows twice", true, false)]
    [InlineData("has none", true, true)]
    [InlineData("throws", true, true)]
    [InlineData("is silent", false, false)]
    public void Whoever_asks_for_a_rating_goes_on_once(string store, bool answers, bool opensPage)
    {
        ZUBSettings.settings.android_store_url = "https://store.example/apps?id=";
        phone.Store = store;
        int calls = 0;
        InAppReview.Launch(() => calls++);
        Assert.True(WarningPanel.IsShown);
        if (answers) Assert.True(finger.Soon(() => calls > 0));
        else
        {
            finger.Wait(5);
            Assert.Equal(0, calls);
            Do("beside");           // the card says "please wait": closing it ends that
        }
        // Gives the second answer of "shows twice" time to arrive; the count must still be 1.
        finger.Wait(1);
        Assert.Equal((1, opensPage), (calls, WarningPanel.IsShown));
        if (!opensPage) return;
        Assert.Empty(phone.OpenedAddresses);        // a grown-up is asked first
        // Words that are not numbers become 1 so that positions stay put: a text beginning "6 x 7"
        // gives 6, 1, 7, and the first and third make 42, the name of the button to tap.
        int[] numbers = [.. WarningPanel.Instance!.warning_text!.Text.Split(' ').Select(w => int.TryParse(w, out int n) ? n : 1)];
        finger.Tap((numbers[0] * numbers[2]).ToString());
        Assert.StartsWith("https://store.example/apps?id=loffas-airport", Assert.Single(phone.OpenedAddresses));
    }

    /// <summary>
    /// Where the store answers, fails or does not exist, the switch ends within 3 seconds. Where it
    /// hangs, the game gives up after about a minute, hence 59 to 65.
    /// </summary>
    [Theory]
    [InlineData(SystemKind.Desktop, "is silent", 0, 3)]
    [InlineData(SystemKind.Android, "has none", 0, 3)]
    [InlineData(SystemKind.Android, "throws", 0, 3)]
    [InlineData(SystemKind.Android, "is silent", 59, 65)]
    [InlineData(SystemKind.Android, "loads and stops", 59, 65)]
    public void The_look_for_a_newer_version_never_holds_the_game_for_ever(SystemKind system, string store, int least, int most)
    {
        var started = GameRun.Start(new() { Draws = false, Seed = 1, Scene = "RoomA", Platform = new Phone { System = system, Store = store } });
        // The finger from the constructor belongs to the earlier world, so this game needs its
        // own.
        var child = new Finger(started);
        child.Wait(0.2);
        double asked = Time.RealNow;
        SceneLoaderBase.SwitchToScene("RoomB");
        // The limit lies above the longest expected wait, so a switch that is merely late fails by
        // its measured time.
        Assert.True(child.Until(() => !SceneLoaderBase.IsLoadingLevel(), 90));
        Assert.InRange(Time.RealNow - asked, least, most);
        Assert.Equal("RoomB", SceneLoaderBase.GetCurrentSceneName());
    }
}
