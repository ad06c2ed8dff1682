using Airport.FamilyXray;

namespace Tests;

public class FamilyXrayTests
{
    static readonly GameCard card = GameCard.Of(Scenes.XRayTwo)!;
    const string toDo = "pp - put each thing on its picture";

    static GameXrayController Open(int seed, out World world, out Finger finger)
    {
        (world, finger) = GamePlay.Open(Scenes.XRayTwo, seed);
        finger.Wait(0.05);
        return GamePlay.Controller<GameXrayController>(world);
    }

    /// <summary>Brings what has hopped out to its picture, if there is anything.</summary>
    static void Unpack(GameXrayController game, Finger finger)
    {
        if (game.current is { } now) finger.Drag(now.Thing.Node, Camera.Main!.ToScreen(now.Slot.Place));
    }

    [Theory]
    [InlineData(1, "sword story"), InlineData(3, "parrot story"), InlineData(4, "lizard story"), InlineData(5, "water story")]
    [InlineData(7, null)]       // nobody wrote a story for it: the visit ends all the same
    public void The_suitcase_is_unpacked_and_the_last_thing_has_its_story(int forbidden, string? story)
    {
        var game = Open(forbidden, out var world, out var finger);
        game.thingsRed = [game.thingsRed.FirstOrDefault(t => t.index == forbidden) ?? game.thingsRed[0] with { index = forbidden }];
        var seen = new HashSet<string>();
        var asked = new List<Picture?>();
        finger.OnFrame = () =>
        {
            foreach (string name in new[] { "sword story", "parrot story", "lizard story", "water story" })
                if (world.Scenes.Active.Find(name) != null) seen.Add(name);
            var picture = game.current?.Thing.Node.Get<Sprite>()?.Picture;
            if (picture != null && !asked.Contains(picture)) asked.Add(picture);
        };
        Assert.True(finger.Until(() =>
        {
            Unpack(game, finger);
            return SceneLoader.IsLoadingLevel();
        }, 240));
        Assert.Equal(6, asked.Count);
        Assert.Equal(story == null ? [] : [story], seen);
        GamePlay.EndsOnTheMap(world, finger, card);
    }

    [Fact]
    public void A_thing_let_go_elsewhere_flies_back_and_can_be_taken_again()
    {
        var game = Open(1, out var world, out var finger);
        Assert.True(finger.Until(() => game.current != null, 120));
        finger.Wait(1);
        var (thing, slot) = game.current!.Value;
        var home = thing.Node.Place;
        // the wrong picture, the floor, out of the window
        Vector2[] wrong = [Camera.Main!.ToScreen(game.forpanel.First(s => s != slot).Place), new(300, 60), new(-200, 2000)];
        foreach (var place in wrong)
        {
            finger.Drag(thing.Node, place);
            Assert.NotEqual(home, thing.Node.Place);
            finger.Wait(1);
            Assert.Equal((home, DraggableObjectState.Empty), (thing.Node.Place, thing.state));
        }
        Assert.NotNull(GamePlay.Tutorial(world, finger, 4));
        finger.Press(finger.PointOf(thing.Node));
        finger.MoveTo(Camera.Main.ToScreen(slot.Place), 0.3);
        Assert.Null(game.current);          // it need not be let go
        finger.Release();
    }

    [Fact]
    public void Who_only_taps_unpacks_the_suitcase_too()
    {
        var game = Open(1, out _, out var finger);
        Assert.True(finger.Until(() => game.current != null, 36));
        for (int tap = 0; tap < 10 && game.passing < 6; tap++)
        {
            if (game.current is { } now) finger.Tap(now.Thing.Node);
            finger.Wait(3);
        }
        Assert.Equal(6, game.passing);
    }

    [Theory, InlineData(1), InlineData(5)]
    public void Loffa_leaves_the_belt_free_until_a_suitcase_is_unpacked_and_each_one_answers_a_finger(int seed)
    {
        var game = Open(seed, out var world, out var finger);
        var belt = Bagaj.instance!;
        var loffa = game._wumpo.Node;
        int tapped = 0;
        CaseInfo? last = null;
        Assert.True(finger.Until(() =>
        {
            if (belt.cases is { } suitcase && suitcase != last && suitcase.Node.Place.X > -5)
            {
                last = suitcase;
                Assert.True(loffa.Place.X < -5.5f, "she stands before the belt");
                var thing = suitcase.Node.Need<LooksOut>().thing;
                finger.Wait(0.1);
                finger.Tap(suitcase.Node);
                Assert.True(AudioController.IsSoundPlaying("tap_bag"));
                Assert.True(finger.Until(() => thing.Need<Sprite>().WorldBounds.Top > suitcase.Node.Need<Sprite>().WorldBounds.Top + 0.3f, 0.5), "nothing looks out");
                tapped++;
            }
            return game.current != null;
        }, 120));
        Assert.Equal(belt.countBagaj, tapped);
        Assert.Equal(PersonController.instance!.atTable.Place, loffa.Place);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6)]
    public void At_most_one_harmless_suitcase_keeps_a_child_waiting_which_then_hears_what_to_do(int seed)
    {
        var game = Open(seed, out _, out var finger);
        Assert.True(finger.Until(() => game.current != null, 36));
        Assert.InRange(Bagaj.instance!.countBagaj, 1, 2);
        finger.Wait(0.5);
        GamePlay.IsSaid(finger, toDo);
        if (seed == 1) GamePlay.IsAskedAgain(finger, toDo);
    }

    [Fact]
    public void Many_visits_with_pauses_never_hang() => GamePlay.ManyVisits(Scenes.XRayTwo, (world, finger, chance) =>
    {
        if (chance.Next(60) == 0) Unpack(GamePlay.Controller<GameXrayController>(world), finger);
    });
}
