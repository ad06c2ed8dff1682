namespace Tests;

/// <summary>A child that does not get on: the hand comes, and wrong answers help instead of hammering.</summary>
public class WaitingChildTests
{
    readonly World world = GameRun.Start(new() { Draws = false, Seed = 1, Scene = "RoomA" });
    readonly Finger finger;

    public WaitingChildTests()
    {
        finger = new(world);
        finger.Wait(1);
    }

    sealed class Bell : Component, IClick
    {
        public bool IsHeard;
        public void OnClick(Touch touch) => IsHeard = true;
    }

    Node Thing(string name, float x)
    {
        var thing = new Node(name) { Place = new(x, 30) };      // far from everything else
        thing.Add(new Collider { Size = new(1) });
        return thing;
    }

    [Fact]
    public void The_hand_comes_after_a_while_or_after_three_taps_in_vain_and_stays_until_the_child_gets_on()
    {
        Camera.Main!.Node.Place = new(0, 30);
        var (lamp, bell) = (Thing("lamp", -3), Thing("bell", 3));
        lamp.Add(new AnswersTap());
        var heard = bell.Add(new Bell());
        var game = new Node("game").Add(new ShowsNextStep { next = hand => heard.IsHeard ? null : hand.Drag(bell, lamp) });
        PointingHand Hand() => world.Scenes.Active.Find("helping hand", alsoInactive: true)!.Need<PointingHand>();
        bool Comes(double within) => finger.Until(() => Hand().IsActive, within);

        Assert.False(Comes(5.5));
        Assert.True(Comes(1));
        finger.Press(finger.PointOf(lamp));
        finger.MoveTo(finger.PointOf(lamp) + new Vector2(90, 0), 0.2);      // the child drags something itself
        Assert.False(Hand().IsActive);
        finger.Release();

        finger.Press(finger.PointOf(lamp));
        finger.Wait(1);
        game.ShowNow();     // a game that answers a wrong drag with the hand
        finger.Release();
        Assert.True(Comes(0.1));
        game.GotOn();

        for (int i = 0; i < 3; i++)
        {
            Assert.False(Comes(0.8));
            finger.Tap(lamp);
        }
        Assert.True(Comes(0.1));
        finger.Tap(lamp);
        Assert.True(Hand().IsActive);
        finger.Tap(bell);
        finger.Wait(0.1);
        Assert.False(Hand().IsActive);
        Assert.False(Comes(10));
    }

    [Fact]
    public void The_hand_comes_though_a_thumb_rests_on_the_edge()
    {
        Camera.Main!.Node.Place = new(0, 30);
        var bell = Thing("bell", 3);
        var game = new Node("game").Add(new ShowsNextStep { next = hand => hand.Tap(bell) });
        finger.Press(new Vector2(3, 3));
        Assert.True(finger.Until(() => world.Scenes.Active.Find("helping hand") is { } hand && hand.Need<PointingHand>().IsActive, 9));
    }

    [Fact]
    public void Wrong_answers_never_cut_each_other_off_and_leave_a_child_in_peace_after_every_second_one()
    {
        var told = new List<(string What, double When)>();
        void Tell(string what, string line)
        {
            told.Add((what, Time.Now));
            AudioController.PlayVoice(line);
        }
        var wrong = new WrongAnswer { say = () => Tell("wrong", "sds-35"), wish = () => Tell("wish", "gf-2") };
        for (double t = 0; t < 20; t += 0.5)
        {
            int before = told.Count;
            bool speaks = AudioControllerHelper.IsVoiceSpeaking();
            wrong.Give();
            if (speaks) Assert.Equal(before, told.Count);
            finger.Wait(0.5);
        }
        Assert.Equal(["wrong", "wish", "wrong", "wish"], told.Select(t => t.What));
        Assert.InRange(told[1].When - told[0].When, 0, 3);
        Assert.InRange(told[2].When - told[1].When, 9.9, 11);
    }

    [Fact]
    public void Whoever_thinks_between_two_wrong_tries_always_gets_an_answer()
    {
        int told = 0;
        var wrong = new WrongAnswer { say = () => told++, wish = () => told++ };
        for (int tries = 1; tries <= 6; tries++)
        {
            wrong.Give();
            Assert.Equal(tries, told);
            finger.Wait(4);
        }
    }

    [Fact]
    public void A_line_with_several_wordings_never_comes_twice_running()
    {
        string last = "";
        for (int i = 0; i < 40; i++) Assert.NotEqual(last, last = Wording.Of("hp-1", "hp-2", "hp-6"));
        Assert.Equal("hp-3", Wording.Of("hp-3"));
        Assert.Equal("hp-3", Wording.Of("hp-3"));
    }
}
