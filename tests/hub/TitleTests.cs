/*
 * Plays the title scene and checks what happens there and when: the greeting, the sign, the
 * visitors at the desk, the plane and the play button. The tests of the scene begin with Open,
 * which starts a world, sets the saved flags and runs it until the scene is there; the one about
 * strollers builds a bare world with its own path. What the scene is doing is mostly read from
 * static instances, which the small properties below wrap.
 */
using Assets.Game._Airport_New.Scripts.Munto;
using MainMenuBG;

namespace Tests;

/// <summary>The title: who greets when, who buys a ticket, and the way to the map.</summary>
public class TitleTests
{
    /// <summary>
    /// The flags are set before Until runs the world, so that the scene finds them when it begins.
    /// </summary>
    static MainSceneController Open(out World world, out Finger finger, bool hasRunBefore = false, bool hasGreeted = false, int seed = 1)
    {
        world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = nameof(Scenes.MainScene) });
        if (hasRunBefore) world.Saved.Set("first_start", 1);
        if (hasGreeted) world.Saved.Set("oneGames", 1);
        finger = new Finger(world);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.MainScene, 2));
        return GamePlay.Controller<MainSceneController>(world);
    }

    static bool Speaks => AudioController.IsSoundPlaying("hp-1", StreamGroup.VOICE);

    static AnimatorState DoneBy(PersonBase person) => person.GetPersonAnimator().GetState();

    /// <summary>
    /// The skin is None until the first visitor has got a costume, so it tells whether anybody has
    /// come yet.
    /// </summary>
    static bool HasVisitors => VisitorsLife.Instance!._olderSkin != visitorSkins.None;

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Loffa_greets_on_the_very_first_run_only(bool hasGreeted)
    {
        var title = Open(out var world, out var finger, hasGreeted: hasGreeted);
        finger.Wait(1);
        Assert.Equal((AnimatorState.hi, false), (DoneBy(title.LoffaAnimator), Speaks));
        finger.Wait(1.5);
        Assert.Equal((AnimatorState.Idle_talk2, true, false), (DoneBy(title.LoffaAnimator), Speaks, HasVisitors));
        // She greets in both cases, so oneGames alone does not silence her. It is written only
        // after this moment, when she has finished.
        Assert.Equal(hasGreeted, world.Saved.Has("oneGames"));
        Assert.True(finger.Until(() => HasVisitors, 15));
        finger.Wait(0.1);
        Assert.Equal((AnimatorState.Idle, false, 1), (DoneBy(title.LoffaAnimator), Speaks, world.Saved.GetInt("oneGames")));

        // back from the map she does not say it again
        SceneLoader.SwitchToScene(Scenes.MapNew);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 5));
        finger.Wait(1);
        SceneLoader.SwitchToScene(Scenes.MainScene);
        Assert.True(finger.Until(() => !GamePlay.IsOnTheMap, 5));
        // Until gives up only after the full 10 s, so a false here means silence for all that
        // time.
        Assert.False(finger.Until(() => Speaks, 10));
        Assert.True(HasVisitors);
        var lines = GamePlay.Listen(finger);
        finger.Wait(60);
        Assert.Equal(["hp-title-1", "hp-title-1"], lines);
    }

    [Fact]
    public void The_name_of_the_game_follows_the_language()
    {
        Open(out var world, out var finger);
        var logo = world.Scenes.Active.Find("logo")!;
        ZUBSettings.settings.available_languages = [Languages.Language.English, Languages.Language.Russian, Languages.Language.German];
        // The German sign is a bare board with words on it; the other two carry the name in the
        // picture and need an empty label. German stands in the middle, so the words must come and
        // go again.
        foreach (var (language, sign, words) in new[]
        {
            (Languages.Language.Russian, "logo_ru", ""), (Languages.Language.German, "logo_board", "Loffa's Airport"), (Languages.Language.English, "logo_en", ""),
        })
        {
            Languages.SetLanguage(language);
            finger.Wait(0.5);
            Assert.Equal((sign, words), (Path.GetFileName(logo.Get<Sprite>()!.Picture!.File), logo.GetBelow<Label>()!.Text));
        }
    }

    [Fact]
    public void Everybody_leaves_the_desk_with_a_ticket()
    {
        Open(out _, out var finger, hasRunBefore: true);
        var desk = VisitorsLife.Instance!;
        var costumes = new List<visitorSkins>();
        for (int visit = 0; visit < 12; visit++)
        {
            var (visitor, ticket) = visit % 2 == 0 ? (desk.visitor_first, desk.bilet_visitor_first) : (desk.visitor_second, desk.bilet_visitor_second);
            // The start point is the border: left of it a visitor has come in, at or beyond it he
            // has gone.
            float outside = desk.startPointForVisitor.Place.X;
            Assert.True(finger.Until(() => visitor.Node.Place.X < outside, 16), $"visitor {visit} does not come");
            costumes.Add(desk._olderSkin);
            Assert.False(ticket.On);
            // The ticket wanders through three nodes, from the seller to the table to the visitor,
            // and each must be off once the next is on.
            Assert.True(finger.Until(() => desk.bilet_seller.On, 14) && finger.Until(() => desk.bilet_table.On, 1));
            Assert.False(desk.bilet_seller.On);
            Assert.True(finger.Until(() => ticket.On, 5));
            Assert.False(desk.bilet_table.On);
            Assert.Equal(desk.pointForVisitor.Place.X, visitor.Node.Place.X, 0.01f);
            // the next one is on the way by now
            Assert.True(finger.Until(() => visitor.Node.Place.X >= outside, 8) && ticket.On, $"visitor {visit} does not leave with a ticket");
        }
        // Zip pairs each costume with its follower, 11 pairs for 12 visitors. Neighbours must
        // differ, but a costume may come back later.
        Assert.DoesNotContain(costumes.Zip(costumes.Skip(1)), pair => pair.First == pair.Second);
        Assert.True(costumes.Distinct().Count() > 4);
    }

    [Fact]
    public void The_plane_has_a_new_look_each_time_it_comes_from_the_left()
    {
        Open(out _, out var finger);
        var hall = Sandbox.Instance!;
        var looks = new List<(Picture? Look, bool ToTheRight)>();
        for (int leg = 0; leg < 12; leg++)
        {
            var goal = leg % 2 == 0 ? hall.finishPoint : hall.startPoint;
            finger.Wait(1);
            looks.Add((hall.plane.Picture, hall.plane.FlipX));
            Assert.True(finger.Until(() => hall.plane.Node.Place == goal.Place, 8));
            Assert.True(finger.Until(() => hall.plane.Node.Place != goal.Place, 4.5));
        }
        Assert.Equal(Enumerable.Range(0, 12).Select(leg => leg % 2 == 0), looks.Select(l => l.ToTheRight));
        Assert.All(looks.Chunk(2), way => Assert.Equal(way[0].Look, way[1].Look));
        // The way there and the way back are two entries for one picture, so more than 4 means at
        // least three pictures.
        Assert.True(looks.Distinct().Count() > 4);
    }

    [Fact]
    public void The_play_button_leads_to_the_map_at_any_moment()
    {
        using var log = new HeardLog();
        // 24 moments from 0 to 19.55 s, each in a world of its own, fall before, into and after
        // the greeting.
        for (float moment = 0; moment < 20; moment += 0.85f)
        {
            Open(out var world, out var finger);
            finger.Wait(moment);
            var play = finger.PointOf(finger.Find("play"));
            for (int tap = 0; tap < 3; tap++) finger.TapAt(play);
            bool speaks = false;
            // The voice is collected over the whole wait: hearing her at a single check is enough
            // to fail, even if she is silent when the map comes.
            Assert.True(finger.Until(() => { speaks |= Speaks; return GamePlay.IsOnTheMap; }, 4), $"after {moment} s the button does nothing");
            Assert.False(speaks, $"after {moment} s she still speaks");
            world.Close();
        }
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void Two_clicks_within_one_frame_are_one()
    {
        using var log = new HeardLog();
        Open(out var world, out var finger);
        finger.Wait(1);
        var play = finger.PointOf(finger.Find("play"));
        for (int click = 0; click < 2; click++)
        {
            // The input is fed directly, as no frame may pass between the clicks. It counts y from
            // the opposite edge to the finger, hence the subtraction.
            world.Input.PointerDown(0, play.X, world.Screen.WindowHeight - play.Y);
            world.Input.PointerUp(0, play.X, world.Screen.WindowHeight - play.Y);
        }
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 4));
        Assert.Empty(log.Errors);
    }

    [Theory]
    [InlineData(false, false), InlineData(true, false), InlineData(true, true)]
    public void Strollers_walk_rounds_or_into_a_building(bool loop, bool circle)
    {
        var world = new World(new() { Draws = false });
        Node[] path = [.. new[] { 0, 3, 6 }.Select(x => new Node("point") { Position = new(x, 1, 0) })];
        var stroller = new Node("stroller").Add(new AntPerson { wayId = 7 });
        var freed = new List<int>();
        stroller.onEnterBuild.Add(stroller, freed.Add);
        stroller.SetPath(path);
        stroller.SetloopMoving(loop, circle);
        stroller.StartMove();
        var finger = new Finger(world);
        var stops = new List<float>();
        finger.Until(() =>
        {
            float x = stroller.Node.Place.X;
            // Only exact multiples of 3 count, so he has to land on a point and not just pass it.
            // The look at the last stop keeps a point from counting again while he stays there.
            if (x % 3 == 0 && (stops.Count == 0 || stops[^1] != x)) stops.Add(x);
            return !stroller.Node.On || stops.Count == 6;
        }, 60);
        // Without loop the walk ends at 6, the node goes off and wayId 7 is reported. With loop,
        // circle leads from 6 straight to 0; otherwise he turns round and comes back by 3.
        float[] expected = !loop ? [0, 3, 6] : circle ? [0, 3, 6, 0, 3, 6] : [0, 3, 6, 3, 0, 3];
        Assert.Equal(expected, stops);
        Assert.Equal(loop ? [] : [7], freed);
    }
}
