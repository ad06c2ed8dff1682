/*
 * Starts the engines, the plane's flight and the sounds together, then a timed routine leads on to
 * the map. Progress is saved at the start, so leaving early still counts the level, while the map
 * card's counter needs the full wait.
 */
using Airport.Story;
using static Assets.Game._Airport_New.Scripts._Munto.Fleximo4Parameters;

/// <summary>The story's take-off. The level counts from the start; the card waits for a child that watches to the end.</summary>
public sealed class Scene6_2 : Component, IStoryChapter
{
    const string avtoPlane = "AvtoPlane";

    public required Animator plane;
    public List<Animator> engines = [];
    public int _currentLvl = 6;

    protected override void OnStart()
    {
        GameProgress.Begin(Scenes.Scene6_2);
        AudioController.PlaySound("Tyrbinu samoleta");
        foreach (var engine in engines) engine.Trigger("Start");
        plane.Play("fly");
        AudioController.PlaySound("story plane engine", Node.Add(new AudioSource()), loop: true);
        if (!MinigamesLoader.PlayIsRandomLevel) CountLevel(World.Current.Saved);
        Run(Process());
    }

    /// <summary>
    /// Both level marks only move forward: the finger goes from 5 to 6 and otherwise stays, so
    /// replaying an early chapter takes nothing back.
    /// </summary>
    void CountLevel(SavedValues saved)
    {
        if (saved.GetInt(SCENES_GAMES_COMPLETE) < _currentLvl) saved.Set(SCENES_GAMES_COMPLETE, _currentLvl);
        if (saved.GetInt(LEVEL_FINGER) == _currentLvl - 1) saved.Set(LEVEL_FINGER, _currentLvl);
        saved.Set(SCENES_AFTER_COMPLETE, saved.GetInt(SCENES_AFTER_COMPLETE) + 1);
    }

    IEnumerator Process()
    {
        AudioController.PlayVoice("hp-15");
        // The flight lasts 5 seconds, so half a second remains before the map.
        yield return 5.5f;
        if (SceneLoader.IsLoadingLevel()) yield break;      // the child is on its way out
        WellDoneController.IsSceneCompleted = true;
        var saved = World.Current.Saved;
        // Counts 0, 1, 2 and then stays at 2.
        if (saved.GetInt(avtoPlane) <= 1) saved.Set(avtoPlane, saved.GetInt(avtoPlane) + 1);
        SceneLoader.SwitchToScene(Scenes.MapNew);
    }
}
