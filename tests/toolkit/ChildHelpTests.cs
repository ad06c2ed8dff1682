/*
 * Tests timed help and its helpers, a repeating timer, selection by tap, a fading screen and a
 * small drag-and-drop game. Each test gets a new world without drawing, a finger that taps, drags
 * and lets time pass, and a main camera. Counters and lists filled by callbacks show what
 * happened, so most checks compare them after a wait chosen to fall clearly before or after a
 * limit.
 */
using Brask;
using Brask.InputManagement.Local;
using SkiaSharp;

namespace Tests;

/// <summary>Help after a time, things to choose by a tap, a dark screen, and the older drag-and-drop game.</summary>
public class ChildHelpTests
{
    readonly World world = new(new() { Draws = false });
    readonly Finger finger;

    public ChildHelpTests()
    {
        finger = new(world);
        new Node("Main Camera").Add(new Camera());
    }

    [Fact]
    public void Help_comes_when_nothing_right_was_done_for_a_while()
    {
        var right = new TransferableProp<Action?>();
        var judge = HelpByTimeIfUserDontDoRightAction.GetNewInstance(right, new(), 2);
        int given = 0, taken = 0;
        judge.OnGiveUserHelp.Add(judge, () => given++);
        judge.OnTakeHelpBackFromUser.Add(judge, () => taken++);
        finger.Wait(5);
        Assert.Equal(0, given);                 // the first right action starts the clock
        // Each pause of 1.5 s is under the limit of 2 s, though together they last 4.5 s: a right
        // action must start the clock anew.
        for (int i = 0; i < 3; i++)
        {
            judge.NotifyUserDidRightAction();
            finger.Wait(1.5);
        }
        Assert.Equal(0, given);
        finger.Wait(5);
        // More than 6 s have passed since the last right action, yet the help was given once: it
        // does not repeat while it is open.
        Assert.Equal((1, 0), (given, taken));
        judge.NotifyUserDidRightAction();
        Assert.Equal((1, PopUpStatus.Hiden), (taken, judge.HelpStatus));
        finger.Wait(2.1);
        Assert.Equal(2, given);
        // Help is open at this point. By the end it has been taken back a second time, and the
        // right action after Dispose starts no new clock.
        judge.Dispose();
        judge.NotifyUserDidRightAction();
        finger.Wait(5);
        Assert.Equal((2, 2), (given, taken));
    }

    /// <summary>
    /// Writes its name when it gives help and the name with a minus when it takes help away, so one
    /// list shows the order across helpers.
    /// </summary>
    sealed class Helper(string name, List<string> told) : IUserHepler
    {
        public PopUpStatus HelpStatus { get; private set; } = PopUpStatus.Hiden;
        public void GiveHelpToUser() { HelpStatus = PopUpStatus.Opened; told.Add(name); }
        public void TakeAwayHelpFromUser() { HelpStatus = PopUpStatus.Hiden; told.Add("-" + name); }
    }

    [Fact]
    public void Helpers_are_taken_up_to_the_first_that_is_known_and_left_up_to_the_first_that_is_not()
    {
        var told = new List<string>();
        Helper a = new("a", told), b = new("b", told), c = new("c", told);
        var judge = HelpByTimeIfUserDontDoRightAction.GetNewInstance(2);
        judge.AddUserHelpers(b);
        // a is taken, b is known already and ends the call, so c is not reached. That is why b
        // comes before a below.
        judge.AddUserHelpers(a, b, c);
        judge.NotifyUserDidRightAction();
        finger.Wait(2.1);
        Assert.Equal(["b", "a"], told);
        // a is let go, c is unknown and ends the call, so b stays. Stop then takes help back from
        // b alone, and a gets no call.
        judge.RemoveUserHelpers(a, c, b);
        judge.Stop();
        Assert.Equal(["b", "a", "-b"], told);
    }

    [Theory, InlineData(true, 3), InlineData(false, 1)]
    public void A_timer_ticks_once_or_again_and_again(bool again, int expected)
    {
        int ticks = 0;
        var timer = Brask.Timer.GiveNewInstance(1, "tea", again);
        timer.OnTick.Add(timer, () => ticks++);
        finger.Wait(2);
        // Creating a timer does not start it: two seconds bring no tick.
        Assert.Equal(0, ticks);
        timer.StartWork();
        finger.Wait(3.5);
        // In 3.5 s an interval of 1 s fits three times. The single timer has stopped by itself
        // after one tick.
        Assert.Equal((expected, again), (ticks, timer.IsWorking));
    }

    [Fact]
    public void A_tap_selects_a_thing_and_a_stroke_does_not()
    {
        var bag = new Node("bag") { Place = new(1, 1) };
        bag.Add(new Collider { Size = new(6, 2) });
        var choice = bag.Add<SelectableBehaviour>();
        var chosen = new List<Node>();
        choice.Selected += touched => chosen.Add(touched.Object);
        finger.Tap("bag");
        finger.Press(finger.PointOf(bag));
        // A move of 200 pixels before the release makes the touch a stroke.
        finger.MoveTo(finger.PointOf(bag) + new Vector2(200, 0), 0.2);
        finger.Release();
        finger.Press(finger.PointOf(bag));
        world.Input.FocusChanged(false);        // the window takes the finger away
        finger.Wait(0.1);
        choice.Enabled = false;
        finger.Tap("bag");
        // Of the tap, the stroke, the touch lost with the focus and the tap while disabled, the
        // first alone has counted.
        Assert.Equal([bag], chosen);
        bag.Destroy();
        finger.Wait(0.1);
        Assert.False(Tap_Selecting.Instance.Enabled);       // nobody listens
        // A new listener must wake the shared tap detector again after it was switched off for
        // want of listeners.
        new Node("box").Add<SelectableBehaviour>().Selected += touched => chosen.Add(touched.Object);
        finger.Tap("box");
        Assert.Equal(2, chosen.Count);
    }

    [Fact]
    public void A_dark_screen_holds_touches_back_until_it_is_done()
    {
        ScreenDarker.FadeScreen(1);
        finger.Wait(0.5);
        var dark = finger.Find("ScreenDarker").GetBelow<Image>()!;
        // The picture's own opacity is halfway, so the colour is compared with full alpha to leave
        // just its hue.
        Assert.Equal((0.5f, SKColors.Black), (MathF.Round(dark.Alpha, 1), dark.Colour.WithAlpha(255)));
        world.Input.Under(new(100, 100), out bool control);
        // The dark picture covers this point and counts as a control, which keeps the touch from
        // what lies behind.
        Assert.True(control);
        finger.Wait(0.6);
        // The fade ends at full alpha with its node inactive, so it no longer covers anything.
        Assert.Equal((1f, false), (dark.Alpha, dark.Node.IsActive));

        dark.Node.Parent!.Destroy();      // its scene is over: the next one gets dark all the same
        finger.Wait(0.1);
        ScreenDarker.FadeScreen(1);
        finger.Wait(0.5);
        Assert.Equal(0.5f, finger.Find("ScreenDarker").GetBelow<Image>()!.Alpha, 0.1f);
    }

    /// <summary>
    /// The smallest playable game: it sets its level and starts itself, and hands each frame's
    /// update to UpdateHard.
    /// </summary>
    sealed class Packing : DragGame
    {
        protected override void OnStart()
        {
            OverrideLevelParams(1, false, "");
            StartGame();
        }

        protected override void OnUpdate() => UpdateHard();
    }

    [Fact]
    public void A_thing_counts_on_its_own_place_and_flies_back_from_any_other()
    {
        int finished = 0;
        DragGame.OnGameFinished.Add(null, () => finished++);
        // Both the thing and its targets need a collider to be touched or hit; the part decides
        // which of the two the node is.
        Node Make(string name, Component part, float x)
        {
            var node = new Node(name) { Place = new(x, 0) };
            node.Add(new Collider { Size = new(1) });
            node.Add(part);
            return node;
        }
        var hat = Make("hat", new DragGame_Child { type = PlayerType.mama }, 0);
        Make("Loffa's bag", new DragGame_Parent { type = PlayerType.lOfa }, -3);
        Make("mother's bag", new DragGame_Parent { type = PlayerType.mama }, 3);
        new Node("game").Add<Packing>();
        finger.Drag("hat", "Loffa's bag");
        // The wrong bag at -3 has let the hat go, and it may already be on its way back, hence the
        // range.
        Assert.InRange(hat.Place.X, -3, -1);
        finger.Wait(2);
        Assert.Equal(0, hat.Place.X, 0.06f);
        Assert.Equal(0, finished);
        finger.Drag("hat", "mother's bag");
        finger.Wait(0.1);
        // The hat is the one thing to place, so placing it on the bag of its own type finishes the
        // game at once.
        Assert.Equal((1, true), (finished, hat.Need<DragGame_Child>().placed));
    }
}
