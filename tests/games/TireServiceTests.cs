/*
 * Plays the tyre service with a fault chosen by the test: lift the plane, loosen the bolts of a
 * bent wheel, fill the holes from the tray, tighten, lower, and correct the air. Visit opens the
 * scene, replaces the fault and has one method for each of these jobs, to be called in that order
 * because each waits for its tool to appear. It also adds up how long the tools are heard. The
 * other tests stop at one job and look at the helping hand, at short taps, at a resting thumb or
 * at spoken hints. The last two check the gauge's sums and the spread of random faults without
 * playing a visit.
 */
using Game.Scripts;
using Game.TireService;

namespace Tests;

public class TireServiceTests
{
    /// <summary>A visit with a chosen fault.</summary>
    sealed class Visit
    {
        public readonly Finger finger;
        public readonly AirplaneController planes;
        public readonly JackController jack;
        public readonly WrenchController wrench;
        public readonly CompressorController air;

        /// <summary>For how many seconds each sound was heard.</summary>
        public readonly Dictionary<string, float> heard = new() { ["tire_jack_work"] = 0, ["tire_inflate"] = 0, ["tire_let_out"] = 0, ["tire_bolt_screw"] = 0 };

        public Visit(WheelCondition wheel, TireInflationStatus tyre, int missing, int plane = 7)
        {
            (var world, finger) = ServiceVisit.Open(Scenes.TireService, 1, plane);
            finger.Wait(0.1);
            planes = GamePlay.Controller<AirplaneController>(world);
            // Overwrites the fault that the scene opened with, so each row of the theory gets just
            // the wheel, tyre and number of missing bolts it names.
            planes.Plane.Init(-1, new(Airplane.BoltCount, false) { WheelCondition = wheel, TireInflation = tyre, MissingBoltCount = missing });
            // Every bolt is put in first and the missing ones are taken out afterwards; the other
            // way round this loop would put them back.
            foreach (var bolt in planes._bolts) bolt.Init(BoltState.ScrewedIn);
            planes.InitMissingBolts(missing);
            (jack, wrench, air) = (GamePlay.Controller<JackController>(world), GamePlay.Controller<WrenchController>(world), GamePlay.Controller<CompressorController>(world));
            finger.OnFrame = () =>
            {
                // A sound counts under its plain name or with one of three endings, once per frame
                // even if several play. Only values of existing keys change; adding a key during
                // this walk would throw.
                foreach (string sound in heard.Keys)
                    if (new[] { "", "_1", "_2", "_3" }.Any(n => AudioController.IsSoundPlaying(sound + n, StreamGroup.FX))) heard[sound] += Time.Delta;
            };
        }

        public void Hold(RemoteControl remote, bool up, Func<bool> until, double limit = 15)
        {
            // The condition must come true while the button is held. After that the finger lets go
            // and taps once more, and the hand has to stay away for 0.8 seconds.
            var button = up ? remote._up : remote._down;
            finger.Press(Middle(button));
            Assert.True(finger.Until(until, limit), $"nothing comes of holding {button}");
            finger.Release();
            finger.TapAt(Middle(button));       // once more, for joy
            Assert.False(finger.Until(HandHelps, 0.8), "the hand shows what is done");
        }

        /// <summary>Where a child presses.</summary>
        public static Vector2 Middle(RemoteButton button) => Vector2.Transform(default, button.Node.GetAbove<Canvas>()!.ToScreen(button.Node));

        public void Lift(bool up)
        {
            // FromBottom tells at which end the jack starts. For lifting the wait is for true and
            // the button is held until it turns false; for lowering it is the reverse.
            Assert.True(finger.Until(() => jack.Jack.IsVisible && jack.ControlPanel.IsShow && jack.FromBottom == up, 30), "the jack never comes");
            finger.Wait(0.6);
            Hold(jack.Remote, up, () => jack.FromBottom != up);
        }

        /// <summary>Circles, or rubs to and fro, until no bolt is left to do.</summary>
        /// <param name="isThereBefore">The finger waits on the screen for the wrench.</param>
        public void Screw(BoltState from, double degrees, bool onlyRubs, bool isThereBefore)
        {
            // Bolts that are screwed in have to come out, all others go in; this sets the
            // direction of turning.
            bool loosens = from == BoltState.ScrewedIn;
            // Pressed at a fixed spot before the wrench is there. The moves below then carry the
            // finger to the wrench without a new press, so the game must accept a finger that was
            // already down.
            if (isThereBefore) finger.Press(new Vector2(600, 400));
            // The wrench's collider marks its working time: the start is awaited through it and
            // the turning ends when it is switched off.
            var reach = wrench.Node.Need<Collider>();
            Assert.True(finger.Until(() => reach.Enabled, 10), "the wrench never comes");
            Assert.True(planes._bolts.Any(b => Vector2.Distance(b._head.Place, wrench.Node.Place) < 0.05f), "the wrench stands beside the bolt");
            double angle = 0;
            // A point on a circle of radius 1.1 round the wrench. The centre is read anew each
            // time, so the finger follows when the wrench moves on to the next bolt.
            Vector2 At() => Camera.Main!.ToScreen(wrench.Node.Place + 1.1f * new Vector2((float)Math.Cos(angle), (float)Math.Sin(angle)));
            if (!isThereBefore) finger.Press(At());
            // The step limit ends the loop if the bolts are never done; the check after it then
            // reports that.
            for (int i = 0; i < 40000 && reach.Enabled; i++)
            {
                // Rubbing goes eight steps forward and eight back, so at 6 degrees a step the
                // finger swings over 48 degrees and ends where it began. Only the part in the
                // right direction can bring the bolt on.
                bool isBackwards = onlyRubs && i / 8 % 2 == 1;
                // The angle grows when loosening forwards or tightening backwards, and shrinks in
                // the other two cases.
                angle += degrees * Math.PI / 180 * (loosens != isBackwards ? 1 : -1);
                finger.MoveTo(At(), 1 / 60.0);
            }
            finger.Release();
            Assert.False(reach.Enabled, "the bolts are never done");
            Assert.False(finger.Until(HandHelps, 2.6), "the hand shows what is done");
        }

        public void PutBolts()
        {
            // An active bolt is not enough: its panel must also have been told to show, as the
            // tray holds the bolts before it comes in.
            Assert.True(finger.Until(() => planes._uIBolts.Any(b => b.Node.IsActive && b.Node.GetAbove<Game.GUI.UIMovablePanel>()!.IsShow), 40), "the tray never comes");
            finger.Wait(1);
            // Takes the first bolt still in the tray until none is left. Each one must vanish from
            // the tray when it is in its hole, or the check at the end of the round fails.
            while (planes._uIBolts.FirstOrDefault(b => b.Node.IsActive) is { } spare)
            {
                // a hole whose way does not lead over the right one
                Vector2 from = spare.Node.Place, own = spare.bolt.Node.Place;
                // Among the holes of another type it takes the one whose straight way from the
                // tray passes farthest from the right hole, since the bolt might drop in there on
                // the way.
                var other = planes._bolts.Where(b => b.Type != spare.Type).MaxBy(b => Away(own, from, b.Node.Place))!;
                finger.Drag(spare.Node, Below(other));
                finger.Wait(0.5);
                Assert.True(spare.Node.On, "a wrong hole takes it");
                finger.Drag(spare.Node, Below(spare.bolt));
                finger.Wait(0.5);
                Assert.False(spare.Node.On, $"{spare.Type} does not go into its hole");
            }
        }

        /// <summary>
        /// Distance from a point to the stretch between two others. The share along the way is
        /// clamped to 0..1 so that the nearest spot stays on the stretch: from (0,0) to (4,0), the
        /// point (2,3) has the share 0.5 and the distance 3. The two ends must differ, as their
        /// squared distance is the divisor.
        /// </summary>
        static float Away(Vector2 point, Vector2 from, Vector2 to) =>
            Vector2.Distance(point, from + Math.Clamp(Vector2.Dot(point - from, to - from) / (to - from).LengthSquared(), 0, 1) * (to - from));

        // what is dragged hangs a little above the finger
        static Vector2 Below(Bolt bolt) => Camera.Main!.ToScreen(bolt.Node.Place - new Vector2(0, 0.8f * Camera.Main.Size / 5));

        public void Pump(bool isSoft)
        {
            Assert.True(finger.Until(() => air.Compressor.IsVisible, 20), "the compressor never comes");
            finger.Wait(1);
            var gauge = air.Compressor.Manometer;
            // Compared exactly after the wrong button, which must not move the needle at all.
            float start = gauge.arrow.LocalAngle;
            finger.Press(Middle(isSoft ? air.Remote._down : air.Remote._up));       // the wrong button
            finger.Wait(1);
            finger.Release();
            Assert.Equal(start, gauge.arrow.LocalAngle);
            // Both have to agree that the tyre is normal: the gauge, and the fault stored with the
            // plane.
            Hold(air.Remote, isSoft, () => gauge.CurentWheelState == StateWheel.Normal && planes.Plane.Breakage.TireInflation == TireInflationStatus.Normal);
            float end = gauge.arrow.LocalAngle;
            finger.Wait(0.5);
            Assert.Equal(end, gauge.arrow.LocalAngle);      // it stands still
            // The remainder brings the angle into -180..180 first: a needle at 350 becomes -10 and
            // passes, as does one at 10.
            Assert.InRange(MathF.Abs(MathF.IEEERemainder(end, 360)), 0, 24);
        }
    }

    /// <summary>
    /// A bent wheel has no missing bolts, so those rows start with loosening. The rows also vary
    /// the plane and the degrees per step, and the last one only rubs.
    /// </summary>
    [Theory]
    [InlineData(WheelCondition.MissingBolts, TireInflationStatus.Underinflated, 1, 4, 20, false)]
    [InlineData(WheelCondition.MissingBolts, TireInflationStatus.Underinflated, 2, 7, 12, false)]
    [InlineData(WheelCondition.MissingBolts, TireInflationStatus.Overinflated, 3, 1, 30, false)]
    [InlineData(WheelCondition.BentDamaged, TireInflationStatus.Underinflated, 0, 6, 25, false)]
    [InlineData(WheelCondition.BentDamaged, TireInflationStatus.Overinflated, 0, 11, 6, true)]
    public void The_plane_gets_its_wheel(WheelCondition wheel, TireInflationStatus tyre, int missing, int plane, double degrees, bool onlyRubs)
    {
        var visit = new Visit(wheel, tyre, missing, plane);
        Assert.All(visit.planes._bolts.Where(b => b.State == BoltState.ScrewedIn), b => Assert.True(b._head.IsActive, $"{b.Type} is not there while the plane comes"));
        // Taken relative to the wheel, so the plane's own rolling cancels out and only turning
        // changes it.
        Vector2 FromTheMiddle() => visit.planes._bolts[0].Node.Place - visit.planes._newWheel.Place;
        var before = FromTheMiddle();
        visit.finger.Wait(0.5);
        Assert.True(Vector2.Distance(before, FromTheMiddle()) > 0.1f, "the bolts do not turn with the wheel");
        visit.Lift(up: true);
        // Only a bent wheel needs its bolts taken out; with missing bolts the holes are already
        // empty.
        if (wheel == WheelCondition.BentDamaged) visit.Screw(BoltState.ScrewedIn, degrees, onlyRubs, isThereBefore: true);
        visit.PutBolts();
        // The row with two missing bolts puts the finger down after the wrench has come, the
        // others before, so both ways are played.
        visit.Screw(BoltState.Unscrewed, degrees, onlyRubs, isThereBefore: missing != 2);
        Assert.All(visit.planes._bolts, b => Assert.Equal(BoltState.ScrewedIn, b.State));
        visit.Lift(up: false);
        visit.Pump(tyre == TireInflationStatus.Underinflated);
        // Counts turnings of single bolts. A missing bolt goes in once, while on a bent wheel each
        // bolt comes out and goes in. One missing bolt thus asks for more than 0.4 seconds of
        // sound, and four bolts turned twice would ask for more than 3.2.
        int turned = missing > 0 ? missing : 2 * Airplane.BoltCount;
        Assert.True(visit.heard["tire_jack_work"] > 4 && visit.heard["tire_inflate"] + visit.heard["tire_let_out"] > 4 && visit.heard["tire_bolt_screw"] > 0.4 * turned,
            "a tool works in silence: " + string.Join(" ", visit.heard));
        // The heads are looked at once the plane has rolled more than 1 to the left, not while it
        // still stands.
        float stood = visit.planes.Plane.Node.Place.X;
        Assert.True(visit.finger.Until(() => visit.planes.Plane.Node.Place.X < stood - 1, 10));
        Assert.All(visit.planes._bolts, b => Assert.True(b._head.IsActive, $"{b.Type} is gone as soon as the plane drives"));
        ServiceVisit.EndsOnTheMap(visit.finger, plane);
    }

    static bool HandHelps() => World.Current.Scenes.Active.All<Game.FingerTutorials.FingerSkeleton>().Any(h => h.IsActive);

    [Fact]
    public void The_hand_comes_back_to_a_child_that_has_turned_the_wrench_only_a_little()
    {
        var visit = new Visit(WheelCondition.BentDamaged, TireInflationStatus.Underinflated, 0);
        visit.Lift(up: true);
        var (finger, wrench) = (visit.finger, visit.wrench.Wrench);
        Assert.True(finger.Until(() => wrench.IsVisible && HandHelps(), 30), "no hand at first");
        // Grips the wrench on its right and pulls down, which turns it clockwise, while bolts that
        // are screwed in need the opposite direction.
        void TryTheWrongWay()
        {
            var handle = Camera.Main!.ToScreen(wrench.Node.Place + Vector2.UnitX);
            finger.Press(handle);
            finger.MoveTo(handle - new Vector2(0, 60), 0.2);
            finger.Release();
        }
        for (int i = 0; i < 2; i++)
        {
            TryTheWrongWay();
            finger.Wait(0.1);
            Assert.False(HandHelps());
            Assert.True(finger.Until(HandHelps, 3), "no hand after a try");
        }
        TryTheWrongWay();
        // After the first two tries the hand had 3 seconds to come back; after the third it gets
        // only 1.
        Assert.True(finger.Until(HandHelps, 1), "who tries in vain has to wait");
    }

    [Fact]
    public void The_hand_turns_the_wrench_twice_without_lifting_off()
    {
        var visit = new Visit(WheelCondition.BentDamaged, TireInflationStatus.Underinflated, 0);
        visit.Lift(up: true);
        // The default value means that there is no earlier point yet, so the first frame only
        // stores one.
        Vector2 last = default;
        double turned = 0;
        Assert.True(visit.finger.Until(() => visit.wrench.Wrench.IsVisible && SeenHand.In(World.Current) is { Presses: true }, 30));
        visit.finger.Until(() =>
        {
            // Stops as soon as the hand lifts, so just one unbroken press is measured.
            if (SeenHand.In(World.Current) is not { Presses: true } hand) return true;
            var now = hand.Tip - Camera.Main!.ToScreen(visit.wrench.Node.Place);
            // The signed angle between two neighbouring directions, from their cross and dot
            // products: (1,0) to (0,1) gives a quarter turn. Adding up small steps counts past a
            // full circle, where a single angle would start again.
            if (last != default) turned += Math.Atan2(last.X * now.Y - last.Y * now.X, Vector2.Dot(last, now));
            last = now;
            return false;
        }, 5);
        Assert.Equal(2, Math.Abs(turned) / Math.Tau, 0.1);
    }

    [Fact]
    public void Who_only_taps_does_the_bolts_too()
    {
        var visit = new Visit(WheelCondition.MissingBolts, TireInflationStatus.Underinflated, 2);
        visit.Lift(up: true);
        var (finger, wrench) = (visit.finger, visit.wrench.Wrench);
        // Copied to an array, because the bolts leave the tray during the loop below.
        var spares = visit.planes._uIBolts.Where(b => b.Node.On).ToArray();
        Assert.True(finger.Until(() => spares[0].Node.GetAbove<Game.GUI.UIMovablePanel>()!.IsShow, 10));
        finger.Wait(0.5);       // it slides in
        int taps = 0;
        void Tap(Node thing)
        {
            // Each tap is counted and followed by a pause, in which the bolt or the wrench can
            // finish its move.
            taps++;
            finger.Tap(thing);
            finger.Wait(1.3);
        }
        foreach (var spare in spares)
            while (spare.Node.On && taps < 9) Tap(spare.Node);
        // Two slips and one tap for each of the two bolts.
        Assert.Equal(4, taps);      // the first two are slips
        Assert.True(finger.Until(() => wrench.IsVisible, 10));
        while (wrench.IsVisible && taps < 20) Tap(wrench.Node);
        Assert.All(visit.planes._bolts, b => Assert.Equal(BoltState.ScrewedIn, b.State));
        // Four taps for the tray and three for each of the two bolts make 10; two more are
        // allowed.
        Assert.InRange(taps, 10, 12);       // three turns for each of them
    }

    [Fact]
    public void A_finger_plays_though_a_thumb_rests_below_the_buttons()
    {
        var visit = new Visit(WheelCondition.MissingBolts, TireInflationStatus.Underinflated, 1);
        var (finger, remote) = (visit.finger, visit.jack.Remote);
        Assert.True(finger.Until(() => visit.jack.Jack.IsVisible && visit.jack.ControlPanel.IsShow, 20));
        finger.Wait(0.6);
        var thumb = Visit.Middle(remote._down) with { Y = 20 };
        // The input counts Y from the top of the window and the tests from the bottom, so 20
        // becomes the height less 20. The thumb is a pointer with its own number, besides the
        // finger.
        World.Current.Input.PointerDown(7, thumb.X, World.Current.Screen.WindowHeight - thumb.Y);
        finger.Wait(1.2);
        // Makes sure that the thumb really holds the remote, or the rest would prove nothing.
        Assert.Equal(remote.Node, World.Current.Input.Touch!.Pressed);
        visit.Hold(remote, up: true, () => !visit.jack.FromBottom);
    }

    /// <summary>
    /// One long press, six short ones with long pauses, and ten very short ones in quick
    /// succession; the last value is how soon the hand must come.
    /// </summary>
    [Theory, InlineData(1, 1, 0, 0.6), InlineData(6, 0.1, 0.6, 0.6), InlineData(10, 0.08, 0.2, 1.4)]
    public void Whoever_presses_the_wrong_button_sees_the_hand_on_the_right_one(int presses, double seconds, double pause, double within)
    {
        var visit = new Visit(WheelCondition.MissingBolts, TireInflationStatus.Underinflated, 1);
        var (finger, remote) = (visit.finger, visit.jack.Remote);
        Assert.True(finger.Until(() => visit.jack.ControlPanel.IsShow, 20));
        finger.Wait(0.6);
        for (; presses > 0; presses--)
        {
            finger.Press(Visit.Middle(remote._down));
            finger.Wait(seconds);
            finger.Release();
            // No pause after the last press, so the time allowed for the hand starts at its
            // release.
            if (presses > 1) finger.Wait(pause);
        }
        var hand = GamePlay.Tutorial(World.Current, finger, within);
        Assert.True(hand != null && remote._up.IsUnder(Camera.Main!.ToScreen(hand.Value)), "the hand does not show the upper button");
    }

    [Fact]
    public void Loffa_does_not_think_of_a_wrench_that_has_done_its_work()
    {
        var visit = new Visit(WheelCondition.BentDamaged, TireInflationStatus.Underinflated, 0);
        visit.Lift(up: true);
        int thoughts = 0;
        Assert.True(visit.finger.Until(() => visit.wrench.Wrench.IsVisible, 10));
        // Counted from the moment the wrench is visible; thoughts before that do not matter.
        GamePlay.Controller<CloudHint>(World.Current).OnStartShow.Add(null, () => thoughts++);
        visit.Screw(BoltState.ScrewedIn, 12, onlyRubs: false, isThereBefore: false);
        Assert.Equal(0, thoughts);
    }

    [Fact]
    public void A_button_is_held_or_tapped_again_and_again()
    {
        var visit = new Visit(WheelCondition.MissingBolts, TireInflationStatus.Underinflated, 1);
        var (finger, remote, jack) = (visit.finger, visit.jack.Remote, visit.jack.Jack);
        Assert.True(finger.Until(() => jack.IsVisible, 20));
        finger.Wait(10);        // all is told
        var up = Visit.Middle(remote._up);
        float Height() => jack._liftPoint.Place.Y;
        float bottom = Height();
        void Tap()
        {
            finger.Press(up);
            finger.Wait(0.1);
            finger.Release();
        }
        for (int slip = 0; slip < 2; slip++) Tap();
        GamePlay.IsSaid(finger, "hp-046");
        Assert.True(finger.Until(HandHelps, 1), "the hand does not show it");
        // Exactly equal: two taps of a tenth of a second must not lift the plane at all.
        Assert.Equal(bottom, Height());

        finger.Press(up);
        finger.Wait(0.8);
        // The finger slides off without letting go. The jack must stop while it is away and go on
        // when it returns, without a new press.
        finger.MoveTo(up + new Vector2(-400, 0), 0.1);      // off the button
        finger.Wait(0.1);
        float stopped = Height();
        Assert.True(stopped > bottom);
        finger.Wait(0.5);
        Assert.Equal(stopped, Height());
        finger.MoveTo(up, 0.1);     // and back
        finger.Wait(0.4);
        Assert.InRange(Height(), stopped + 0.01f, 9);
        finger.Release();

        int taps = 0;
        // The counter rises only while the jack is below the top. If nine taps are not enough it
        // ends at 10, outside the range checked below.
        while (!jack.IsAtTop() && taps++ < 9)
        {
            Tap();
            finger.Wait(0.7);
        }
        Assert.InRange(taps, 3, 6);     // the first two are slips
    }

    [Fact]
    public void Whoever_gets_on_bit_by_bit_hears_only_once_how()
    {
        var visit = new Visit(WheelCondition.MissingBolts, TireInflationStatus.Underinflated, 1);
        var (finger, up) = (visit.finger, visit.jack.Remote._up);
        // Listening starts before the first wait, so the first telling of the hint is on the list
        // too.
        var heard = GamePlay.Listen(finger);
        Assert.True(finger.Until(() => heard.Contains("hp-046") && visit.jack.ControlPanel.IsShow, 20));
        void Press(double seconds)
        {
            finger.Wait(2);
            finger.Press(Visit.Middle(up));
            finger.Wait(seconds);
            finger.Release();
        }
        for (int i = 0; i < 8; i++) Press(i is 0 or 2 ? 0.1 : 0.3);        // some are too short
        // The jack must still be on its way, otherwise the hint could be missing just because the
        // work was done.
        Assert.False(visit.jack.Jack.IsAtTop());
        Assert.Single(heard, "hp-046");
    }

    /// <summary>
    /// At 0 degrees the gauge reads 50 percent. While pumping the needle comes from below, with 340
    /// giving 42; while air is let out it comes from above, with 16 giving 55. The same scale thus
    /// needs to know the direction, and 180 on the way down reads 0.
    /// </summary>
    [Theory]
    [InlineData(230, true, 1), InlineData(270, true, 16), InlineData(340, true, 42), InlineData(0, true, 50)]
    [InlineData(120, false, 94), InlineData(180, false, 0), InlineData(16, false, 55), InlineData(14, false, 55), InlineData(134, false, 99)]
    public void The_gauge_reads(float angle, bool pumps, int percent) => Assert.Equal(percent, Manometer.CalculationPercent(angle, pumps));

    [Fact]
    public void Faults_are_drawn_evenly()
    {
        _ = new World(new() { Draws = false, Seed = 3 });
        var drawn = Enumerable.Range(0, 4000).Select(_ => new Breakage(4, true)).ToArray();
        // Each number from 0 to 3 must turn up and 4 must not. The ranges below allow 45 to 55
        // percent of the 4000 draws.
        Assert.Equal([0, 1, 2, 3], drawn.Select(b => b.MissingBoltCount).Distinct().Order());
        Assert.All(drawn, b => Assert.Equal(b.WheelCondition == WheelCondition.MissingBolts, b.MissingBoltCount > 0));
        Assert.InRange(drawn.Count(b => b.WheelCondition == WheelCondition.BentDamaged), 1800, 2200);
        Assert.InRange(drawn.Count(b => b.TireInflation == TireInflationStatus.Underinflated), 1800, 2200);
    }
}
