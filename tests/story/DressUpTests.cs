namespace Tests;

public sealed class DressUpTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("clothes").FullName;

    (World, Finger) Open()
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = nameof(Scenes.ShopScene), Set = ContentSet.Story, Platform = new() { DataFolder = folder } });
        var finger = new Finger(world);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.ShopScene, 2));
        return (world, finger);
    }

    public void Dispose() => Directory.Delete(folder, true);

    static Vector2 Middle(Entity piece) => piece.Node.ToWorld(piece.Node.Need<Sprite>().Bounds!.Value.Centre);

    [Fact]
    public void What_was_just_put_on_stays_on_when_the_child_leaves_at_once()
    {
        var (world, finger) = Open();
        finger.Wait(0.1);
        var loffa = EntityController.instance!.list_players[0];
        Assert.True(finger.Until(() => loffa.currentWantedEntity != null, 10));
        string piece = loffa.currentWantedEntity!.Node.Name;
        finger.Wait(0.5);
        Assert.True(StoryRun.IsHeard("loffa " + piece));        // she says what she wishes for
        finger.Tap(loffa.currentWantedEntity.Node);
        finger.Wait(0.1);
        finger.Tap("book");
        Assert.True(finger.Until(() => StoryRun.Here(Scenes.MainMenu), 5));
        GamePlay.GoTo(finger, Scenes.ShopScene);
        finger.Wait(0.1);
        Assert.Contains(piece, EntityController.instance!.list_players[0].Node.Need<FigureRenderer>().Figure.Costume);
        world.Close();
    }

    [Fact]
    public void Everybody_gets_what_the_cloud_shows_and_wears_it_at_the_next_visit()
    {
        var (world, finger) = Open();
        finger.Wait(0.1);
        var players = EntityController.instance!.list_players;
        var wishes = players.SelectMany(p => p.list_MyWantedEntities).ToArray();
        Assert.Equal((16, 16), (wishes.Length, wishes.Distinct().Count()));
        foreach (var player in players)
            foreach (var wish in player.list_MyWantedEntities)
            {
                Assert.True(finger.Until(() => player.CheckAmIWanThisEntity(wish), 30), $"{player} never wishes for {wish}");
                finger.Wait(0.4);
                var other = EntityController.instance.list_allEntities.First(e => e.Node.IsActive && !e.reserved);
                finger.Tap(other.Node);                 // not asked for
                Assert.True(player.CheckAmIWanThisEntity(wish));
                var shelf = Middle(wish);
                finger.Tap(wish.Node);
                Assert.True(Vector2.Distance(shelf, Middle(wish)) < 0.5f, $"{wish} jumps");
            }
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.MainMenu, 40));
        world.Close();

        (world, finger) = Open();
        finger.Wait(0.1);
        foreach (var player in EntityController.instance!.list_players)
        {
            string costume = player.Node.Need<FigureRenderer>().Figure.Costume;
            Assert.True(costume.Contains("+body_") && costume.Contains("+legs_") && costume.Contains("+hand_") && !costume.Contains("+head_"), costume);
            Assert.DoesNotContain(player.list_MyWantedEntities, player.BoughtLastTime);     // something new, please
        }

        // a name that is no piece of hers goes nowhere near a file; A puts on what is saved now
        var figure = EntityController.instance.list_players.Single(p => p.player.playerType == PlayerType.lOfa).Node.Need<FigureRenderer>().Figure;
        string before = figure.Costume;
        foreach (string name in new[] { "../../framework/start", "hand_camera", "" })
        {
            world.Saved.Set("lOfaHand", name);
            finger.Press(Key.A);
            Assert.Equal(before, figure.Costume);
        }
        string newer = before.Contains("hand_ice_cream") ? "hand_beach_bag" : "hand_ice_cream";
        world.Saved.Set("lOfaHand", newer);
        finger.Press(Key.A);
        Assert.Contains(newer, figure.Costume);
        world.Close();
    }
}
