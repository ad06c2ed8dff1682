namespace Tests;

/// <summary>Opens a chapter of the story by itself, and plays it.</summary>
static class StoryRun
{
    /// <param name="remembers">Fills in what was saved before this visit.</param>
    /// <param name="machine">The language of the machine.</param>
    public static (World, Finger) Open(Scenes scene, int seed = 1, Action<SavedValues>? remembers = null, string machine = "en")
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = scene.ToString(), Set = ContentSet.Story, Platform = new() { Language = machine } });
        remembers?.Invoke(world.Saved);
        var finger = new Finger(world);
        Assert.True(finger.Until(() => Here(scene), 2));
        return (world, finger);
    }

    public static bool Here(Scenes scene) => SceneLoader.GetCurrentScene() == scene && !SceneLoader.IsLoadingLevel();

    /// <summary>A line of the story.</summary>
    public static bool IsHeard(string line) => SoundEffectsController.IsThisClipEnded(SoundEffectsController.SelectSingle(line));

    /// <summary>Over the silver, or only along its upper edge.</summary>
    public static void Rub(Finger finger, float y = -0.5f)
    {
        for (int i = 0; i < 8 && !MaskCamera2.Instance!.isCleared; i++)
        {
            finger.Press(Camera.Main!.ToScreen(new(-3.6f, y)));
            finger.MoveTo(Camera.Main.ToScreen(new(3.6f, y)), 0.3);
            finger.Release();
        }
    }

    public static Node BagOf(DragGame_Child thing) => World.Current.Scenes.Active.All<DragGame_Parent>().Single(b => b.type == thing.type).Node;

    public static void Pack(Finger finger)
    {
        var things = ItemSpawn.items.ToArray();
        Assert.InRange(things.Length, 8, 16);
        finger.Wait(0.5);       // they can be taken at once
        foreach (var thing in things) finger.Drag(thing.Node, BagOf(thing));
        Assert.All(things, t => Assert.True(t.placed));
    }

    /// <summary>Brings each thing that is asked for to its place, until another scene begins.</summary>
    public static void BringAll(Finger finger, Func<(DragGame_Child Thing, DragGame_Parent Goal)?> next)
    {
        var scene = SceneLoader.GetCurrentScene();
        while (Here(scene))
        {
            Assert.True(finger.Until(() => !Here(scene) || next() != null, 40), $"nothing more happens in {scene}");
            if (Here(scene) && next() is var (thing, goal)) finger.Drag(thing.Node, goal.Node);
            finger.Wait(0.2);
        }
    }
}
