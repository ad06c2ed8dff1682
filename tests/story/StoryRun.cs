using Engine;
using ZUB;

namespace Tests;

/// <summary>Opens a chapter of the story by itself.</summary>
static class StoryRun
{
    public static (World, Finger) Open(Scenes scene, int seed = 1)
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = scene.ToString(), Set = ContentSet.Story });
        var finger = new Finger(world);
        Assert.True(finger.Until(() => Here(scene), 2));
        return (world, finger);
    }

    public static bool Here(Scenes scene) => SceneLoader.GetCurrentScene() == scene && !SceneLoader.IsLoadingLevel();
}
