/*
 * Gives the scene tests their rooms and a common way to start. Rooms.Open runs the game in a named
 * room, waits for it and returns the world with a finger to play it. RoomA and RoomB each hold a
 * Lamp, which reports its waking and its end to Heard, while BrokenRoom throws as it is built.
 */
using ZUB.SceneManagement;

namespace Tests;

/// <summary>Two small rooms to go between.</summary>
[SceneContent("RoomA", Set = ContentSet.Developer)]
sealed class RoomA : SceneBuilder
{
    protected override void Build()
    {
        Camera(5);
        Add("lamp", new Lamp());
    }
}

[SceneContent("RoomB", Set = ContentSet.Developer)]
sealed class RoomB : SceneBuilder
{
    protected override void Build()
    {
        Camera(5);
        Add("lamp", new Lamp());
    }
}

[SceneContent("BrokenRoom", Set = ContentSet.Developer)]
sealed class BrokenRoom : SceneBuilder
{
    protected override void Build() => throw new InvalidOperationException("the roof is missing");
}

sealed class Lamp : Component
{
    /// <summary>
    /// Empty unless a test sets it, and then the lamps stay silent.
    /// </summary>
    public static readonly PerRun<Action<string>?> Heard = new();
    protected override void OnWake() => Heard.Value?.Invoke("new scene wakes");
    protected override void OnDestroy() => Heard.Value?.Invoke("old scene ends");
}

static class Rooms
{
    public static (World, Finger) Open(string scene)
    {
        var world = GameRun.Start(new() { Draws = false, Seed = 1, Scene = scene });
        // The loader falls back on this scene when the one asked for cannot be had.
        ZUBSettings.settings.first_scene_name = "RoomA";
        var finger = new Finger(world);
        finger.Until(() => world.Scenes.Active.Name == scene, 2);
        finger.Wait(0.1);
        return (world, finger);
    }

    public static string Now => SceneLoaderBase.GetCurrentSceneName();
}
