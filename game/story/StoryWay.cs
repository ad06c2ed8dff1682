namespace Airport.Story;

/// <summary>The way from chapter to chapter.</summary>
static class StoryWay
{
    /// <summary>Where the story has no next chapter yet it ends in its book. A child who is on the way out goes there.</summary>
    public static void GoOn(Scenes next) => GameProgress.GoOn(SceneBook.IsBuilt(next) ? next : Scenes.MainMenu);
}
