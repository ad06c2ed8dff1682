namespace Tests.Packing;

/// <summary>The smallest whole game: Loffa asks, the child packs three things, she is glad, back to the map.</summary>
[SceneContent(Scenes.Tuning, Set = ContentSet.Developer)]
sealed class PackingScene : MiniGameScene
{
    public static readonly GameCard Card = new() { Scene = Scenes.Tuning, Level = 1, Coins = 10, Sign = "things/suitcase_small" };

    protected override void BuildGame()
    {
        Picture("places/ticket_hall");
        var suitcase = Picture("things/suitcase_large", 3.4f, -4.3f, order: 1);
        Add("Game", new PackingGame
        {
            loffa = Person("loffa", PersonType.Wumpo, -6, -4.3f),
            things =
            [
                Picture("things/teddy_bear", -3.2f, -3.6f, order: 2).Add(new Draggable { Goals = [suitcase] }),
                Picture("things/swimsuit", -1.3f, -3.6f, order: 2).Add(new Draggable { Goals = [suitcase] }),
                Picture("things/ball", 0.6f, -3.6f, order: 2).Add(new Draggable { Goals = [suitcase] }),
            ],
        });
    }
}
