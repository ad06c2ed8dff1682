using Airport.Classic;
using ButtonMenu;
using static Airport.Classic.Cues;

/// <summary>Ends the ticket hall: the tickets are there, and a second later the map is asked for.</summary>
public sealed class LoadingNextLevelControlller1 : Component
{
    public required GameCard Card;
    bool isOver;

    protected override void OnWake() => Listen("LoadNextLevel", EndLevel, this);
    protected override void OnDestroy() => PersContainer1.Instanse.Dispose();

    void EndLevel()
    {
        if (isOver) return;         // the dog may call twice
        isOver = true;
        new SoudsAndMusicHandler1(Get<AudioSource>()).TurnSoundsOff();
        After(1, () =>
        {
            GameProgress.Finish(Card);
            Destroy();
        });
    }

    /// <summary>Begins the hall anew.</summary>
    public void GoToMenu()
    {
        SceneLoader.SwitchToScene(Scenes.Menu);
        foreach (string name in new[] { "WumpoMama", "WumpoPapa", "Kavuk", "Loffa" }) CharacterManager1.RemoveFromPool(name);
        DogTalkIdleBehaviour1.crutch = false;
        Raise("DestroyPlane");
        Destroy();
    }
}
